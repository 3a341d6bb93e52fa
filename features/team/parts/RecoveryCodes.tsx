/*
 * Shows a set of recovery codes once and lets the user copy or share them before finishing.
 * Copying reports `secret.kept`, sharing reports `secret.handed`, and the button in the foot calls
 * `secret.close`; what these allow is decided by the owner of the secret. `Explained`, the heading
 * over the codes, is also used by other steps.
 */
import { Stack } from "expo-router";
import { View, type ViewStyle } from "react-native";
import { shareText } from "@/core/device/share";
import { useT } from "@/core/messages";
import { FormFrame } from "@/shell/frames";
import { CopyRow } from "@/shell/kits/record/copy";
import { Secret, type SecretOnce } from "@/shell/kits/record/secret";
import { Button, metrics, Row, Section, spacing, Text } from "@/ui";

type Props = {
  title: string;
  heading: string;
  body: string;
  codes: readonly string[];
  /**
   * `unknown` lets a secret of any value type be passed, since the codes come separately.
   */
  secret: Pick<SecretOnce<unknown>, "kept" | "handed" | "close">;
};

/** The codes that open the account without its authenticator. They are told this once; only the button leads on. */
export function RecoveryCodes({ title, heading, body, codes, secret }: Props) {
  const t = useT("syndics.auth.authenticator");
  const words = useT("mobile.secondStep");
  // One code on each line, the same text for copying and for sharing: "a" and "b" become "a", a
  // line break, then "b".
  const text = codes.join("\n");
  // A share that fails counts as false, just like one that reports false, so the codes are marked
  // as handed on only after a share that reports true.
  const share = async () => {
    if (await shareText(text).catch(() => false)) secret.handed();
  };
  // The back button, the header's left side and the swipe back are all turned off, because leaving
  // by one of them would lose codes that aren't shown again. Each code is its own React key, so no
  // two may be equal.
  return (
    <FormFrame
      foot={<Button label={t("done.finish")} onPress={secret.close} testID="finish" />}
      testID="recovery-codes"
    >
      <Stack.Screen
        options={{ title, headerBackVisible: false, headerLeft: () => null, gestureEnabled: false }}
      />
      <Secret>
        <Explained title={heading} body={body} />
        <View style={CODES}>
          {codes.map((code) => (
            <Text key={code} variant="title" ltr tabular selectable align="center" style={{ width: "50%" }}>
              {code}
            </Text>
          ))}
        </View>
        <Section>
          <CopyRow title={t("done.copy")} text={text} onCopied={secret.kept} isSecret />
          <Row icon="share" title={words("share")} onPress={() => void share()} testID="share" />
        </Section>
      </Secret>
    </FormFrame>
  );
}

/** What a step is about, over what it shows. */
export const Explained = ({ title, body }: { title?: string; body: string }) => (
  <View style={EXPLAINED}>
    {title && (
      <Text variant="title" role="heading">
        {title}
      </Text>
    )}
    <Text tone="secondary">{body}</Text>
  </View>
);

const EXPLAINED: ViewStyle = {
  gap: spacing.xs,
  paddingHorizontal: metrics.screenMargin,
  paddingTop: spacing.md,
};
/**
 * Each code is half as wide as the row, so they stand in pairs. The gap is set between rows only:
 * a gap between columns would push two halves past the full width and wrap them one to a line.
 */
const CODES: ViewStyle = {
  flexDirection: "row",
  flexWrap: "wrap",
  rowGap: spacing.sm,
  padding: metrics.screenMargin,
};
