import { View } from "react-native";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";

export function PageTitle({ title, line }: { title: string; line?: string }) {
  return (
    <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop: spacing.lg, gap: spacing.xxs }}>
      <Text variant="largeTitle" accessibilityRole="header">
        {title}
      </Text>
      {line ? (
        <Text variant="subhead" tone="secondary">
          {line}
        </Text>
      ) : null}
    </View>
  );
}
