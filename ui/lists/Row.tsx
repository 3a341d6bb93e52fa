import { isValidElement, type ReactNode } from "react";
import { View, type ViewStyle } from "react-native";
import { ltr } from "@/core/format";
import { Icon } from "../text/Icon";
import { Text, type TextTone } from "../text/Text";
import type { IconName } from "../theme/icons";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";
import { Subtitle } from "./Subtitle";

/** An action that a screen reader offers on a row. */
type RowAction = { name: string; label: string; run: () => void };

export type RowProps = {
  title: string;
  /** Secondary for the name of a fact, which its value then outweighs. */
  titleTone?: TextTone;
  subtitle?: string | null;
  /** The subtitle explains something: it is shown to its end, and so is the title, however many lines that takes. */
  wholeSubtitle?: boolean;
  value?: string | null;
  valueTone?: TextTone;
  /** False for values that are words. */
  ltrValue?: boolean;
  /** Under the value or its badge; not shown alone. */
  valueNote?: string | null;
  valueBadge?: ReactNode;
  /** A sign without words, on the value's own line. */
  valueMark?: ReactNode;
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
  /** The control at the end says all that the row does: a screen reader and the Tab key meet that alone. */
  silent?: boolean;
  testID?: string;
};

/** Groups of digits have no letter that would keep them in their order. */
const PHONE = /^\+?\d+(\s\d+)+$/;
const inOrder = (text: string) => (PHONE.test(text) ? ltr(text) : text);

/** A value of more letters than this is a sentence: it has the width of the row. */
const SENTENCE = 32;
/** One of no more letters than this, such as an amount or a day, always has room at the end. */
const SHORT = 16;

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
  const { colors, textSize } = useTheme();
  const valued = Boolean(value || valueBadge);
  const chevron =
    onPress && props.checked === undefined && props.icon && !props.iconGround && !valued && !trailing;
  // A value then stands beside the title only where both fit, whole.
  const large = textSize >= metrics.largeText;
  const apart = props.ltrValue === false && (value?.length ?? 0) > SENTENCE;
  const lines = large ? 4 : 2;
  const name = (
    <Text
      tone={props.destructive ? "destructive" : props.titleTone}
      // What stands beside it leaves it less room: that may take a line more, never the end of a name.
      numberOfLines={wholeSubtitle || trailing ? undefined : valued ? lines + 1 : lines}
    >
      {inOrder(title)}
    </Text>
  );
  const paired = !!subtitle && !apart;
  const words = !subtitle && !apart && isWords(props);
  const wraps = words || (large && !apart);
  const ends = endsOf(props, apart || words);
  const [first, ...rest] = ends;
  const figure = props.ltrValue !== false && FIGURE;
  const content = (
    <>
      <Leading {...props} />
      <View style={TEXTS}>
        {first && (paired || wraps) ? (
          <View style={[PAIR, wraps && WRAP, words && APART]}>
            <View style={wraps ? WHOLE : { flex: 1 }}>{name}</View>
            <View style={words ? WHOLE : wraps ? AT_END : [VALUE, figure]}>{paired ? first : ends}</View>
          </View>
        ) : (
          name
        )}
        {subtitle ? (
          <Subtitle
            text={inOrder(subtitle)}
            lines={wholeSubtitle ? undefined : lines}
            note={paired && rest.length > 0 && rest}
          />
        ) : null}
        {apart && valued && <View style={UNDER}>{ends}</View>}
      </View>
      {valued && !apart && !paired && !wraps && <View style={[VALUE, figure]}>{ends}</View>}
      {chevron && <Icon name="chevron" color={colors.textSecondary} />}
    </>
  );
  const access = {
    accessibilityActions: actions.map(({ name, label }) => ({ name, label })),
    onAccessibilityAction: (event: { nativeEvent: { actionName: string } }) =>
      actions.find((action) => action.name === event.nativeEvent.actionName)?.run(),
    testID: props.testID,
  };
  const room = {
    minHeight: subtitle ? metrics.rowMinHeight : metrics.touchTarget + spacing.xs,
    gap: large ? spacing.xs : spacing.md,
  };
  const ground = { backgroundColor: colors.background };
  if (!onPress && !props.silent) {
    return (
      <View
        accessible={!trailing}
        accessibilityLabel={props.accessibilityLabel}
        {...access}
        style={[LINE, room, ground]}
      >
        {content}
        {trailing}
      </View>
    );
  }
  const spoken = [title, subtitle, value, valueNote, labelOf(valueBadge)].filter(Boolean).join(", ");
  const button = (
    <Touchable
      onPress={onPress}
      onLongPress={onLongPress}
      accessibilityLabel={props.accessibilityLabel ?? spoken}
      {...(props.checked !== undefined && { accessibilityRole: "checkbox", "aria-checked": props.checked })}
      {...access}
      {...(props.silent && { ...SILENT, disabled: !onPress })}
      style={[LINE, room, trailing ? { flex: 1 } : ground]}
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

/** A pill says a status that no other part of the row may tell. */
const labelOf = (badge: ReactNode) => isValidElement<{ label?: string }>(badge) && badge.props.label;

/** Words that take the room which the name leaves them; where that is too little, they go under it, whole. */
const isWords = ({ value, ltrValue, valueNote, valueBadge }: RowProps) =>
  ltrValue === false && (value?.length ?? 0) > SHORT && !valueNote && !valueBadge;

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

/** What stands at the end of a row, from top to bottom. */
function endsOf({ value, valueTone = "secondary", ltrValue = true, ...row }: RowProps, under = false) {
  const align = under ? "auto" : "end";
  if (!value && !row.valueBadge) return [];
  return [
    value && (
      <View key="value" style={MARKED}>
        {row.valueMark}
        {/* One long word, such as an address, breaks in place of running into the title. */}
        <Text tone={valueTone} tabular ltr={ltrValue} align={align} style={{ flexShrink: 1 }}>
          {value}
        </Text>
      </View>
    ),
    row.valueNote && (
      <Text key="note" variant="subhead" tone="secondary" align={align}>
        {row.valueNote}
      </Text>
    ),
    row.valueBadge && (
      <View key="badge" style={{ flexDirection: "row" }}>
        {row.valueBadge}
      </View>
    ),
  ].filter((end) => !!end);
}

const SILENT = { accessible: false, "aria-hidden": true, tabIndex: -1 } as const;
const LINE: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  paddingHorizontal: metrics.screenMargin,
  paddingVertical: spacing.xs,
};
const TEXTS: ViewStyle = { flex: 1, gap: 2 };
const PAIR: ViewStyle = { flexDirection: "row", columnGap: spacing.xs };
const WRAP: ViewStyle = { flexWrap: "wrap", justifyContent: "space-between" };
const APART: ViewStyle = { columnGap: spacing.md };
const WHOLE: ViewStyle = { maxWidth: "100%" };
const AT_END: ViewStyle = { ...WHOLE, marginStart: "auto", alignItems: "flex-end", gap: 2 };
const UNDER: ViewStyle = { alignItems: "flex-start", gap: 2 };
const VALUE: ViewStyle = { alignItems: "flex-end", gap: 2, maxWidth: "50%" };
/** A billion on the smallest phone. */
const FIGURE: ViewStyle = { maxWidth: "65%" };
const MARKED: ViewStyle = { flexDirection: "row", alignItems: "center", gap: 6, maxWidth: "100%" };
const TILE: ViewStyle = {
  width: metrics.iconTile,
  height: metrics.iconTile,
  borderRadius: metrics.iconTile / 2,
  alignItems: "center",
  justifyContent: "center",
};
