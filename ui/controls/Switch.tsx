import { Switch as PlatformSwitch, type SwitchProps } from "react-native";
import { useTheme } from "../theme/theme";

/** react-native-web has a name of its own for the thumb that is on. */
const activeThumb = (color: string) => ({ activeThumbColor: color });

type Props = Pick<SwitchProps, "value" | "onValueChange" | "disabled" | "testID"> & {
  /** Read out; the row beside it shows the text. */
  label: string;
};

export function Switch({ label, ...rest }: Props) {
  const { colors } = useTheme();
  return (
    <PlatformSwitch
      accessibilityLabel={label}
      trackColor={{ false: colors.fieldBorder, true: colors.secondaryContainer }}
      thumbColor={rest.value ? colors.brand : colors.background}
      {...activeThumb(colors.brand)}
      {...rest}
    />
  );
}
