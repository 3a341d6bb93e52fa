import { View } from "react-native";
import { Icon } from "../text/Icon";
import { useTheme } from "../theme/theme";

/** Stands for a residence of which only the name is known; initials would make it a person. */
export function ResidencePicture({ size = 40 }: { size?: number }) {
  const { colors } = useTheme();
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        alignItems: "center",
        justifyContent: "center",
        backgroundColor: colors.primaryContainer,
      }}
    >
      <Icon name="residence" size={size * 0.55} color={colors.onPrimaryContainer} />
    </View>
  );
}
