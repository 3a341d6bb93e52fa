import { Switch as PlatformSwitch, type SwitchProps, View, type ViewStyle } from "react-native";
import { Icon } from "../text/Icon";
import { spacing } from "../theme/scale";
import { useTheme } from "../theme/theme";

/** react-native-web has a name of its own for the thumb that is on. */
const activeThumb = (color: string) => ({ activeThumbColor: color });

type Props = Pick<SwitchProps, "value" | "onValueChange" | "disabled" | "testID"> & {
  /** Read out; the row beside it shows the text. */
  label: string;
  /** Being on raises an alarm. */
  alarming?: boolean;
  /** Whoever sees it can't change it; `disabled` is for a moment. */
  locked?: boolean;
};

export function Switch({ label, alarming = false, locked = false, ...rest }: Props) {
  const { colors, scheme } = useTheme();
  // At night a thumb of the ground's colour would be a hole in the track.
  const off = scheme === "dark" ? colors.textSecondary : colors.background;
  const [track, thumb] = alarming
    ? [colors.destructive, colors.destructiveForeground]
    : [colors.secondaryContainer, colors.brand];
  const control = (
    <PlatformSwitch
      accessibilityLabel={label}
      trackColor={{ false: colors.fieldBorder, true: track }}
      thumbColor={rest.value ? thumb : off}
      {...activeThumb(thumb)}
      {...rest}
      disabled={locked || rest.disabled}
      style={locked && { opacity: 0.5 }}
    />
  );
  if (!locked) return control;
  return (
    <View style={LOCKED}>
      <Icon name="lock" size={18} color={colors.textSecondary} />
      {control}
    </View>
  );
}

const LOCKED: ViewStyle = { flexDirection: "row", alignItems: "center", gap: spacing.xs };
