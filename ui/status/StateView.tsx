/*
 * Stacks an optional mark, icon, title, explanation, button and reference in one centred column.
 * Only the title is required; the other parts appear when given, and an empty body or reference
 * counts as not given. The component keeps no state: whether the action is busy comes from the
 * caller.
 */
import { View, type ViewStyle } from "react-native";
import { Button } from "../controls/Button";
import { NelvoMark } from "../identity/NelvoMark";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import type { IconName } from "../theme/icons";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";

type Props = {
  icon?: IconName;
  title: string;
  body?: string;
  /**
   * Handed whole to the secondary Button, so a field added here reaches it as a prop, and one
   * named `variant` would override the look.
   */
  action?: { label: string; busy?: boolean; onPress: () => void };
  /** A reference to quote to support; it can be copied. */
  details?: string;
  brand?: boolean;
};

/** What a screen shows when it has nothing else to show: empty, failed, unavailable. */
export function StateView({ icon, title, body, action, details, brand = false }: Props) {
  const { colors } = useTheme();
  return (
    <View style={COLUMN}>
      {brand && <NelvoMark height={48} />}
      {icon && <Icon name={icon} size={36} color={colors.textSecondary} />}
      <Text variant="headline" align="center" accessibilityRole="header">
        {title}
      </Text>
      {body ? (
        <Text variant="subhead" tone="secondary" align="center">
          {body}
        </Text>
      ) : null}
      {action && (
        <View style={{ alignSelf: "stretch", marginTop: spacing.xs }}>
          <Button variant="secondary" {...action} />
        </View>
      )}
      {details ? (
        <Text variant="caption" tone="secondary" selectable ltr align="center">
          {details}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * Growing into the free height of the parent is what lets the content stand in its middle.
 * Children are centred rather than stretched, so the action's wrapper has to ask for the full
 * width itself.
 */
const COLUMN: ViewStyle = {
  flexGrow: 1,
  alignItems: "center",
  justifyContent: "center",
  gap: spacing.sm,
  padding: spacing.xxl,
};
