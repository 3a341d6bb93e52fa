import { useMutation, useQueryClient } from "@tanstack/react-query";
import { useNavigation } from "expo-router";
import { useRef, useState } from "react";
import { isApiError, isOutdated, isUnanswered, useErrorText } from "@/core/api";
import { showDialog } from "@/core/device/dialogs";
import { haptic } from "@/core/device/haptics";
import { useT } from "@/core/messages";
import { markVisit } from "@/core/session/resets";
import { showNotice } from "@/ui";
import { type Refresh, refreshCorrections, refreshSetup } from "../refresh";

type Write<Answer> = {
  call: () => Promise<Answer>;
  /** The notice after a success. */
  done?: string | ((answer: Answer) => string);
  /** Runs at once after a success, for instance to leave a deleted record; not if the user went on meanwhile. */
  next?: () => void;
};

type Question = {
  title: string;
  body?: string;
  /** Leaves things as they are. */
  keep?: string;
  submit: string;
  destructive?: boolean;
};

/** How a part of the app tells a failure: `useT("mobile.repair")`, for one. */
type Words = (key: "failedTitle" | "ok") => string;
/** In a dialog with those words, in a short notice, or in place: the screen shows `refusal`. */
type Telling = Words | "notice" | "inPlace";

/** What the server refuses field by field: there is no field on screen that would show it. */
const reasonsOf = (error: unknown): string[] =>
  isApiError(error) ? Object.values(error.errors).flatMap((list) => list.map(({ message }) => message)) : [];

/**
 * Writes of one press: `send` runs at once, `ask` asks first. One at a time: done, refreshed and told, or its failure
 * told.
 */
export function useWrite(refresh: Refresh, telling: Telling, leave?: string) {
  const client = useQueryClient();
  const navigation = useNavigation();
  const errorText = useErrorText();
  const cancel = useT("mobile.actions")("cancel");
  const running = useRef(false);
  const [reading, setReading] = useState(false);
  const write = useMutation({ mutationFn: (call: () => Promise<void>) => call() });

  const textOf = (error: unknown) => [errorText(error), ...reasonsOf(error)].join("\n");

  const send = async <Answer>({ call, done, next }: Write<Answer>): Promise<boolean> => {
    if (running.current) return false;
    running.current = true;
    const isSameVisit = markVisit();
    let notice = "";
    try {
      await write.mutateAsync(async () => {
        const answer = await call();
        notice = typeof done === "function" ? done(answer) : (done ?? "");
      });
    } catch (error) {
      if (!isSameVisit()) return false;
      // Without an answer nobody knows whether the server did the work: what is read again will tell.
      if (isUnanswered(error) || isOutdated(error)) void refresh(client);
      haptic.error();
      const message = textOf(error);
      if (telling === "notice") showNotice(message);
      else if (telling !== "inPlace")
        showDialog({ title: telling("failedTitle"), message, buttons: [{ label: telling("ok") }] });
      return false;
    } finally {
      running.current = false;
    }
    if (!isSameVisit()) return true;
    haptic.success();
    if (next && navigation.isFocused()) {
      next();
      // What only the screen that is left has shown isn't read again: a deleted record would not be found.
      await new Promise((resolve) => setTimeout(resolve));
    }
    // The write stands whatever becomes of the reads after it.
    setReading(true);
    await refresh(client).catch(() => undefined);
    setReading(false);
    if (notice && isSameVisit()) showNotice(notice);
    return true;
  };

  const ask = <Answer>(write: Question & Write<Answer>) =>
    showDialog({
      title: write.title,
      message: write.body,
      buttons: [
        { label: write.keep ?? leave ?? cancel, style: "cancel" },
        {
          label: write.submit,
          style: write.destructive ? "destructive" : "default",
          run: () => void send(write),
        },
      ],
    });

  // Until it is read again, the screen still offers what was just done.
  const busy = write.isPending || reading;
  return { busy, send, ask, refusal: write.error && textOf(write.error) };
}

/** Writes on records of money and upkeep. */
export function useConfirmedWrite() {
  const t = useT("mobile.corrections");
  return useWrite(refreshCorrections, (key) => t(key === "ok" ? "ok" : "failed"));
}

/** Writes on the residence's own records: units, owners, buildings, types. */
export function useAct() {
  const t = useT("mobile.setup");
  return useWrite(refreshSetup, (key) => t(key === "ok" ? "ok" : "refused"), t("keep"));
}
