import { Text, type TextTone } from "../text/Text";
import { metrics, spacing } from "../theme/scale";

/** The line under a field. */
export function Supporting({ id, text, tone }: { id?: string; text?: string; tone: TextTone }) {
  if (!text) return null;
  return (
    <Text
      id={id}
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
  id,
  error,
  supporting,
  tone = "secondary",
}: {
  /** By which the field names this line. */
  id: string;
  error?: string;
  supporting?: string;
  tone?: TextTone;
}) {
  return error ? (
    <Supporting id={id} text={error} tone="destructive" />
  ) : (
    <Supporting text={supporting} tone={tone} />
  );
}
