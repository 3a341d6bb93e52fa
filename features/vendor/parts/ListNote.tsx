import { metrics, spacing, Text } from "@/ui";

/** What a list holds, above its rows. */
export const ListNote = ({ text }: { text: string }) => (
  <Text tone="secondary" style={{ paddingHorizontal: metrics.screenMargin, paddingVertical: spacing.xs }}>
    {text}
  </Text>
);
