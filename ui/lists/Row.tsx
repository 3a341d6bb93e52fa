import type { ReactNode } from "react";
import { PixelRatio, View, type ViewStyle } from "react-native";
import { Icon } from "../text/Icon";
import { Text, type TextTone } from "../text/Text";
import type { IconName } from "../theme/icons";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";
import { Subtitle } from "./Subtitle";

/** An action that a screen reader offers on a row. */
export type RowAction = { name: string; label: string; run: () => void };

export type RowProps = {
  title: string;
  /** Secondary for the name of a fact, which its value then outweighs. */
  titleTone?: TextTone;
  subtitle?: string | null;
  /** The subtitle explains something: it is shown to its end, however many lines that takes. */
  wholeSubtitle?: boolean;
  value?: string | null;
  valueTone?: TextTone;
  /** False for values that are words. */
  ltrValue?: boolean;
  /** Under the value or its badge; not shown alone. */
  valueNote?: string | null;
  valueBadge?: ReactNode;
  icon?: IconName;
  /** Turns the icon into a tile; take both colours from `toneTint`. */
  iconGround?: string;
  iconColor?: string;
  leading?: ReactNode;
  trailing?: ReactNode;
  /** The row is being chosen or left out: a tick takes the place of its icon or picture. */
  checked?: boolean;
  onPress?: () => void;
  onLongPress?: () => void;
  destructive?: boolean;
  actions?: readonly RowAction[];
  accessibilityLabel?: string;
  testID?: string;
};

/** From this text size on, title and value have no room side by side. */
const LARGE_TEXT = 1.3;

export function Row(props: RowProps) {
  const {
    title,
    subtitle,
    wholeSubtitle = false,
    value,
    valueNote,
    valueBadge,
    trailing,
    onPress,
    onLongPress,
    actions = [],
  } = props;
  const { colors } = useTheme();
  const valued = Boolean(value || valueBadge);
  const chevron =
    onPress && props.checked === undefined && props.icon && !props.iconGround && !valued && !trailing;
  const large = PixelRatio.getFontScale() > LARGE_TEXT;
  const lines = large ? 4 : 2;
  const content = (
    <>
      <Leading {...props} />
      <View style={TEXTS}>
        <Text tone={props.destructive ? "destructive" : props.titleTone} numberOfLines={lines}>
          {title}
        </Text>
        {subtitle ? <Subtitle text={subtitle} lines={wholeSubtitle ? undefined : lines} /> : null}
        {valued && large && <Value {...props} under />}
      </View>
      {valued && !large && <Value {...props} />}
      {chevron && <Icon name="chevron" color={colors.textSecondary} />}
    </>
  );
  const access = {
    accessibilityActions: actions.map(({ name, label }) => ({ name, label })),
    onAccessibilityAction: (event: { nativeEvent: { actionName: string } }) =>
      actions.find((action) => action.name === event.nativeEvent.actionName)?.run(),
    testID: props.testID,
  };
  const height = { minHeight: subtitle ? metrics.rowMinHeight : metrics.touchTarget + spacing.xs };
  const ground = { backgroundColor: colors.background };
  if (!onPress) {
    return (
      <View
        accessible={!trailing}
        accessibilityLabel={props.accessibilityLabel}
        {...access}
        style={[LINE, height, ground]}
      >
        {content}
        {trailing}
      </View>
    );
  }
  const spoken = [title, subtitle, value, valueNote].filter(Boolean).join(", ");
  const button = (
    <Touchable
      onPress={onPress}
      onLongPress={onLongPress}
      accessibilityLabel={props.accessibilityLabel ?? spoken}
      {...(props.checked !== undefined && { accessibilityRole: "checkbox", "aria-checked": props.checked })}
      {...access}
      style={[LINE, height, trailing ? { flex: 1 } : ground]}
    >
      {content}
    </Touchable>
  );
  if (!trailing) return button;
  // Beside the button, not inside it: a switch or a button within a button can't be reached.
  return (
    <View style={[{ flexDirection: "row", alignItems: "center", paddingEnd: metrics.screenMargin }, ground]}>
      {button}
      {trailing}
    </View>
  );
}

function Leading({ icon, iconGround, iconColor, leading, checked }: RowProps) {
  const { colors } = useTheme();
  if (checked !== undefined)
    return (
      <Icon
        name={checked ? "checked" : "unchecked"}
        filled={checked}
        color={checked ? colors.brand : colors.textSecondary}
      />
    );
  if (!icon) return leading;
  if (!iconGround) return <Icon name={icon} color={iconColor ?? colors.textSecondary} />;
  return (
    <View style={[TILE, { backgroundColor: iconGround }]}>
      <Icon name={icon} size={20} color={iconColor ?? colors.onPrimaryContainer} />
    </View>
  );
}

function Value({ under = false, ...props }: RowProps & { under?: boolean }) {
  const { value, valueTone = "secondary", ltrValue = true, valueNote, valueBadge } = props;
  const align = under ? "auto" : "end";
  return (
    <View style={under ? UNDER : VALUE}>
      {value ? (
        <Text tone={valueTone} tabular ltr={ltrValue} align={align}>
          {value}
        </Text>
      ) : null}
      {valueNote ? (
        <Text variant="subhead" tone="secondary" align={align}>
          {valueNote}
        </Text>
      ) : null}
      {valueBadge ? <View style={{ flexDirection: "row" }}>{valueBadge}</View> : null}
    </View>
  );
}

const LINE: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  gap: spacing.md,
  paddingHorizontal: metrics.screenMargin,
  paddingVertical: spacing.xs,
};
const TEXTS: ViewStyle = { flex: 1, gap: 2 };
const UNDER: ViewStyle = { alignItems: "flex-start", gap: 2 };
const VALUE: ViewStyle = { alignItems: "flex-end", gap: 2, maxWidth: "50%" };
const TILE: ViewStyle = {
  width: metrics.iconTile,
  height: metrics.iconTile,
  borderRadius: metrics.iconTile / 2,
  alignItems: "center",
  justifyContent: "center",
};
