/*
 * Draws a state pill, a title marked as a header for screen readers and a secondary line, one
 * under the other. The pill sits in a row of its own, since a child of a column would by default
 * be stretched to the full width.
 */
import { View } from "react-native";
import { metrics, StatusPill, spacing, Text, type TintTone } from "@/ui";

type Props = { title: string; line: string; state: string; tone: TintTone; testID: string };

/** What a record is, under the state that it is in. */
export function RecordHead({ title, line, state, tone, testID }: Props) {
  return (
    <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.lg, gap: spacing.xxs }}>
      <View style={{ flexDirection: "row" }}>
        <StatusPill label={state} tone={tone} testID={testID} />
      </View>
      <Text variant="title" accessibilityRole="header">
        {title}
      </Text>
      <Text tone="secondary">{line}</Text>
    </View>
  );
}
