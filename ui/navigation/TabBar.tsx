/*
 * Draws a row of equally wide tabs from a list that its caller has already filtered and ordered.
 * An entry with a label becomes a button, and one with a key alone becomes an empty view of the
 * same style, so the others don't shift when its details arrive. The bar holds no state: which tab
 * is selected and what a press does both come with each entry.
 */
import { View, type ViewStyle } from "react-native";
import { Badge } from "../status/CountBadge";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import type { IconName } from "../theme/icons";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";

/**
 * The presence of label is what tells a full tab from a bare key, so a placeholder must not carry
 * one, not even undefined.
 */
type Tab = {
  key: string;
  label: string;
  icon: IconName;
  /**
   * Zero is treated like undefined: no badge is drawn, and the spoken label has no number. With 3,
   * a tab labelled "Units" is read as "Units, 3".
   */
  badge?: number;
  selected: boolean;
  onPress: () => void;
};

/** The browser's twin of the phone's own tab bar. A tab that is not known yet keeps its place. */
export function TabBar({ tabs }: { tabs: readonly (Tab | { key: string })[] }) {
  const { colors } = useTheme();
  return (
    <View accessibilityRole="tablist" style={[BAR, { backgroundColor: colors.surfaceContainer }]}>
      {tabs.map((tab) =>
        "label" in tab ? (
          <TabButton {...tab} key={tab.key} name={tab.key} />
        ) : (
          <View key={tab.key} style={TAB} />
        ),
      )}
    </View>
  );
}

/**
 * React keeps key to itself and doesn't pass it on as a prop, so the same value comes in again as
 * name for the test ID.
 */
function TabButton({ name, label, icon, badge, selected, onPress }: Omit<Tab, "key"> & { name: string }) {
  const { colors } = useTheme();
  return (
    <Touchable
      onPress={onPress}
      accessibilityRole="tab"
      accessibilityLabel={badge ? `${label}, ${badge}` : label}
      aria-selected={selected}
      ripple="none"
      testID={`tab-${name}`}
      style={TAB}
    >
      <View style={[INDICATOR, selected && { backgroundColor: colors.secondaryContainer }]}>
        <View style={{ paddingHorizontal: spacing.xxs }}>
          <Icon
            name={icon}
            filled={selected}
            color={selected ? colors.onPrimaryContainer : colors.textSecondary}
          />
          {badge ? <Badge count={badge} /> : null}
        </View>
      </View>
      <Text
        allowFontScaling={false}
        variant="footnote"
        numberOfLines={1}
        align="center"
        style={{
          fontWeight: selected ? "700" : "500",
          color: selected ? colors.text : colors.textSecondary,
        }}
      >
        {label}
      </Text>
    </Touchable>
  );
}

const BAR: ViewStyle = {
  flexDirection: "row",
  minHeight: 80,
  paddingTop: spacing.sm,
  paddingBottom: spacing.md,
};
/**
 * Shared by buttons and placeholders: the equal flex gives both the same width.
 */
const TAB: ViewStyle = { flex: 1, alignItems: "center", gap: spacing.xxs };
const INDICATOR: ViewStyle = {
  width: 56,
  height: 32,
  borderRadius: 16,
  alignItems: "center",
  justifyContent: "center",
};
