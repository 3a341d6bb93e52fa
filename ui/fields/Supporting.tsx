import { Text, type TextTone } from "../text/Text";
import { metrics, spacing } from "../theme/scale";

/** The line under a field. */
export function Supporting({ text, tone }: { text?: string; tone: TextTone }) {
  if (!text) return null;
  return (
    <Text
      variant="footnote"
      tone={tone}
      accessibilityLiveRegion={tone === "destructive" ? "polite" : "none"}
      style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xxs }}
    >
      {text}
    </Text>
  );
}

/** An error replaces the supporting text. */
export function Below({
  error,
  supporting,
  tone = "secondary",
}: {
  error?: string;
  supporting?: string;
  tone?: TextTone;
}) {
  return error ? (
    <Supporting text={error} tone="destructive" />
  ) : (
    <Supporting text={supporting} tone={tone} />
  );
}
