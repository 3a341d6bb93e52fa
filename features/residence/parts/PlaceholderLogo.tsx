import { View } from "react-native";
import { SvgXml } from "react-native-svg";
import { Avatar, useTheme } from "@/ui";
import { RESIDENCE_LOGOS } from "../data/logos";

type Props = { logoKey: string | null | undefined; name: string; size: number; testID?: string };

/** A built-in logo in the colours of the theme; for a key that has none, the initials of the name. */
export function PlaceholderLogo({ logoKey, name, size, testID }: Props) {
  const { scheme } = useTheme();
  const logo = logoKey && Object.hasOwn(RESIDENCE_LOGOS, logoKey) ? RESIDENCE_LOGOS[logoKey] : undefined;
  if (!logo) return <Avatar name={name} size={size} />;
  const height = (size * 48) / 40;
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={name}
      style={{ width: size, height }}
      testID={testID}
    >
      <SvgXml xml={logo[scheme]} width={size} height={height} />
    </View>
  );
}
