/*
 * Draws a round picture for a person from the first source that can be shown: the photo, then the
 * built-in picture for the key, then letters. A photo that fails is remembered, which moves the
 * next render one step down. Screen readers skip the circle, so what stands beside it has to carry
 * the name.
 */
import { useState } from "react";
import { Image, View } from "react-native";
import { Text } from "../text/Text";
import { useTheme } from "../theme/theme";
import { avatarImage } from "./avatars";
import { initialsOf } from "./initials";

type Props = {
  name: string;
  size?: number;
  /** Instead of the initials, a unit's reference for example. */
  text?: string;
  photo?: string | null;
  avatarKey?: string | null;
};

/** Arabic letters side by side would join into a word. */
const unjoined = (initials: string) => initials.replace(/(?<=[\u0600-\u06FF])(?=[\u0600-\u06FF])/, "\u200C");

export function Avatar({ name, size = 32, text, photo, avatarKey }: Props) {
  const { colors } = useTheme();
  // Holds the address that failed, not a flag: another address differs from it and is tried
  // without a reset.
  const [failed, setFailed] = useState<string>();
  const shown = photo && photo !== failed ? photo : null;
  const picture = avatarImage(avatarKey);
  // An empty `text` falls back to the initials. Two Arabic initials count three characters with
  // the one between them, so they keep the 0.38 font.
  const letters = text || unjoined(initialsOf(name));
  const fill = { width: size, height: size };
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={{
        ...fill,
        borderRadius: size / 2,
        overflow: "hidden",
        alignItems: "center",
        justifyContent: "center",
        backgroundColor: colors.primaryContainer,
      }}
    >
      {shown ? (
        <Image source={{ uri: shown }} onError={() => setFailed(shown)} style={fill} testID="avatar-photo" />
      ) : picture ? (
        <Image source={picture} style={fill} testID="avatar-image" />
      ) : (
        <Text
          ltr
          numberOfLines={1}
          allowFontScaling={false}
          style={{
            color: colors.onPrimaryContainer,
            fontWeight: "600",
            fontSize: size * (letters.length > 3 ? 0.28 : 0.38),
            lineHeight: size,
          }}
        >
          {letters}
        </Text>
      )}
    </View>
  );
}
