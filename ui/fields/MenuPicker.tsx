/*
 * Offers a list of options under a field that opens and closes it. Only the open state is kept
 * here; the choice is the parent's, looked up among the options on each render and shown by its
 * label. A press on an option gives the focus back to the field, closes the list and then reports
 * the key. The list stands in the flow of the form, so it pushes down what follows rather than
 * covering it.
 */
import { useId, useRef, useState } from "react";
import { type HostInstance, View, type ViewStyle } from "react-native";
import { useInSight } from "../frames/sight";
import { raised } from "../overlays/raised";
import { Icon } from "../text/Icon";
import { Text } from "../text/Text";
import type { IconName } from "../theme/icons";
import { metrics, spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";
import { Touchable } from "../touch/Touchable";
import { OutlinedBox } from "./OutlinedBox";
import { Below } from "./Supporting";
import { spoken } from "./spoken";
import { faultOf, type Theirs } from "./theirs";

/**
 * Keys must differ as text too: String(key) is the React key, so 1 and "1" in one list would
 * clash.
 */
export type ChoiceOption<Key = string> = { key: Key; label: string; icon?: IconName };

type Props<Key> = {
  name?: string;
  label: string;
  value: Key | null | undefined;
  options: readonly ChoiceOption<Key>[];
  /** Asks for a choice while none of the options is chosen. */
  placeholder?: string;
  /** Also called for the option that is already selected. */
  onChange: (key: Key) => void;
  error?: string;
  theirs?: Theirs<Key | null>;
  testID?: string;
};

/**
 * Keys must be plain values: they are compared with === and written into the testID, and two
 * objects of equal content wouldn't match.
 */
export function MenuPicker<Key extends string | number | boolean>(props: Props<Key>) {
  const { name, label, value, options, placeholder = "", onChange, testID } = props;
  const { colors } = useTheme();
  const line = useId();
  const [open, setOpen] = useState(false);
  const field = useRef<HostInstance>(null);
  const menu = useInSight(open);
  // Compared by key and not by truth, so false and 0 can be chosen like others. A value that no
  // option has counts as none and shows the placeholder.
  const selected = options.find((option) => option.key === value);
  const shown = selected?.label ?? placeholder;
  // With options "a" and "b", a "b" in theirs gives its label, null gives an empty text and "c"
  // gives undefined.
  const error = faultOf(
    props.error,
    props.theirs,
    // One that isn't offered yet is not the same as none.
    (theirs) => options.find(({ key }) => key === theirs)?.label ?? (theirs ? undefined : ""),
  );
  return (
    <View style={{ paddingTop: spacing.xxs }}>
      <Touchable
        ref={field}
        onPress={() => setOpen(!open)}
        ripple="none"
        {...spoken(`${label}, ${shown}`, error, line)}
        aria-expanded={open}
        testID={testID}
      >
        <OutlinedBox
          name={name}
          label={label}
          focused={open}
          error={Boolean(error)}
          inset={spacing.sm}
          style={LINE}
        >
          <Text tone={selected ? "default" : "secondary"} style={{ flex: 1 }}>
            {shown}
          </Text>
          <Icon
            name="dropdown"
            color={open ? colors.brand : colors.textSecondary}
            style={open && { transform: [{ rotate: "180deg" }] }}
          />
        </OutlinedBox>
      </Touchable>
      {open && (
        <View
          ref={menu}
          accessibilityRole="menu"
          style={[MENU, { backgroundColor: colors.surfaceContainer }]}
        >
          {options.map((option) => (
            <Touchable
              key={String(option.key)}
              onPress={() => {
                // The option that has the keyboard's focus goes.
                field.current?.focus();
                setOpen(false);
                onChange(option.key);
              }}
              accessibilityRole="menuitem"
              accessibilityLabel={option.label}
              aria-selected={option === selected}
              testID={testID && `${testID}-${option.key}`}
              style={[OPTION, option === selected && { backgroundColor: colors.secondaryContainer }]}
            >
              {option.icon && <Icon name={option.icon} color={colors.textSecondary} />}
              <Text style={{ flex: 1 }}>{option.label}</Text>
              {option === selected && <Icon name="check" />}
            </Touchable>
          ))}
        </View>
      )}
      <Below id={line} error={error} />
    </View>
  );
}

const LINE: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  gap: spacing.xs,
};
/**
 * The overflow cuts the colour of the first and last option to the rounded corners.
 */
const MENU: ViewStyle = { marginTop: spacing.xxs, borderRadius: 4, overflow: "hidden", ...raised(3) };
/**
 * A minimum and not a fixed height: a label that wraps makes its option taller.
 */
const OPTION: ViewStyle = {
  flexDirection: "row",
  alignItems: "center",
  gap: spacing.md,
  minHeight: metrics.touchTarget,
  paddingHorizontal: metrics.screenMargin,
  paddingVertical: spacing.xs,
};
