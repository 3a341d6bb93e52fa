import type { ImageSourcePropType } from "react-native";
import { AVATAR_IMAGES } from "./avatar-images";

/** The built-in pictures, as the server names them on people. */
export const AVATAR_KEYS: readonly string[] = Object.keys(AVATAR_IMAGES);

export function avatarImage(key?: string | null): ImageSourcePropType | undefined {
  return key && Object.hasOwn(AVATAR_IMAGES, key) ? AVATAR_IMAGES[key]?.() : undefined;
}
