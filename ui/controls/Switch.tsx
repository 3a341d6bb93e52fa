import { Switch as PlatformSwitch, type SwitchProps } from "react-native";
import { useTheme } from "../theme/theme";

/** react-native-web has a name of its own for the thumb that is on. */
const activeThumb = (color: string) => ({ activeThumbColor: color });

type Props = Pick<SwitchProps, "value" | "onValueChange" | "disabled" | "testID"> & {
  /** Read out; the row beside it shows the text. */
  label: string;
  /** Being on raises an alarm. */
  alarming?: boolean;
};

export function Switch({ label, alarming = false, ...rest }: Props) {
  const { colors, scheme } = useTheme();
  // At night a thumb of the ground's colour would be a hole in the track.
  const off = scheme === "dark" ? colors.textSecondary : colors.background;
  const [track, thumb] = alarming
    ? [colors.destructive, colors.destructiveForeground]
    : [colors.secondaryContainer, colors.brand];
  return (
    <PlatformSwitch
      accessibilityLabel={label}
      trackColor={{ false: colors.fieldBorder, true: track }}
      thumbColor={rest.value ? thumb : off}
      {...activeThumb(thumb)}
      {...rest}
    />
  );
}
