/*
 * Draws a page's title with an optional label above it and an optional line below. On a low screen
 * the top padding shrinks and the gaps close entirely. An empty label or line is left out just as
 * a missing one is, so no blank row takes up a gap.
 */
import { View } from "react-native";
import { Text } from "../text/Text";
import { metrics, spacing } from "../theme/scale";
import { useLowScreen } from "../theme/useLowScreen";

type Props = {
  /** What the title tells, where it is no name. */
  label?: string;
  title: string;
  line?: string;
};

export function PageTitle({ label, title, line }: Props) {
  const low = useLowScreen();
  const paddingTop = low ? spacing.xs : spacing.lg;
  return (
    <View style={{ paddingHorizontal: metrics.screenMargin, paddingTop, gap: low ? 0 : spacing.xxs }}>
      {label ? <Text tone="secondary">{label}</Text> : null}
      <Text variant="largeTitle" accessibilityRole="header" maxFontSizeMultiplier={metrics.maxBarFontScale}>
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
