import type { Href } from "expo-router";
import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import { usePreventScreenCapture } from "@/core/device/screenCapture";
import { tellsWhatWasTaken } from "@/core/device/share";
import { useT } from "@/core/messages";
import { metrics, spacing, Text } from "@/ui";
import { useGoBack, useGoOn } from "../../addresses";
import { useLeaveQuestion } from "../../frames";

export type SecretOnce<T> = {
  value: T | undefined;
  /** Call it where the answer comes in, and give that answer to nobody else: caches outlive the screen. */
  show: (value: T) => void;
  /** The same for an answer that is still to come: until it is there, the screen can't be left. */
  ask: (answer: Promise<T>) => Promise<void>;
  /** It was copied: the screen may be left. */
  kept: () => void;
  /** It went to the share sheet or the print dialog: the screen may be left if the system tells that it was taken. */
  handed: () => void;
  /** The user says that they are done with it: the screen closes and asks nothing more. */
  close: () => void;
  /** The same, and on to another screen. */
  goOn: (place: Href, said?: string) => void;
};

/**
 * Something that the server tells only once: a password, a sheet of them, recovery codes. It lives in the screen alone,
 * and leaving before it was kept asks first. Draw it inside `Secret`.
 *
 * `coming`: the server is at work on it, and nobody else will be told.
 */
export function useSecret<T>(coming = false): SecretOnce<T> {
  const t = useT("mobile.secret");
  const [value, setValue] = useState<T>();
  const [safe, setSafe] = useState<"no" | "perhaps" | "yes">("no");
  const [asked, setAsked] = useState(false);
  const [done, setDone] = useState<{ next?: Href; said?: string }>();
  const question = {
    title: t("leaveTitle"),
    body: t(safe === "perhaps" ? "leaveUnsure" : "leaveBody"),
    keep: t("keep"),
    submit: t("leave"),
  };
  useLeaveQuestion(!done && (asked || coming || (value !== undefined && safe !== "yes")), question, asked);
  // Once the guard is down.
  const goBack = useGoBack();
  const goOn = useGoOn();
  const leave = useEffectEvent(({ next, said }: NonNullable<typeof done>) =>
    next ? goOn(next, said) : goBack(),
  );
  useEffect(() => {
    if (done) leave(done);
  }, [done]);
  const show = (next: T) => {
    setValue(() => next);
    setSafe("no");
  };
  return {
    value,
    show,
    ask: async (answer) => {
      setAsked(true);
      try {
        show(await answer);
      } finally {
        setAsked(false);
      }
    },
    kept: () => setSafe("yes"),
    handed: () => setSafe((before) => (tellsWhatWasTaken || before === "yes" ? "yes" : "perhaps")),
    close: () => setDone({}),
    goOn: (next, said) => setDone({ next, said }),
  };
}

/** As long as it shows, the screen can't be captured. */
export function Secret({ children }: { children: ReactNode }) {
  usePreventScreenCapture("secret");
  return children;
}

type Props = { label?: string; text: string; note?: string; testID?: string };

/** A password or a key, large enough to be read out. */
export function SecretText({ label, text, note, testID = "secret" }: Props) {
  return (
    <View
      style={{
        alignItems: "center",
        gap: spacing.xs,
        paddingHorizontal: metrics.screenMargin,
        paddingVertical: spacing.lg,
      }}
    >
      {label && (
        <Text variant="footnote" tone="secondary" align="center">
          {label}
        </Text>
      )}
      <Text
        ltr
        tabular
        selectable
        align="center"
        style={{ fontSize: 30, lineHeight: 38, letterSpacing: 2 }}
        testID={testID}
      >
        {text}
      </Text>
      {note && (
        <Text variant="footnote" tone="secondary" align="center">
          {note}
        </Text>
      )}
    </View>
  );
}
