import type { TextStyle } from "react-native";
import type { Language } from "@/core/format";
import { nelvoFamily } from "../theme/fonts";
import { typeScale } from "../theme/scale";
import { familyStack, START } from "./platform";
import { widthOf } from "./width";

/** The face of a text input in a language, at the regular weight. */
export const inputFace = (language: Language): TextStyle => ({
  fontFamily: familyStack(nelvoFamily(language)),
  fontWeight: "normal",
  textAlign: START,
});

/** A hint that is too long for its place is set smaller, where texts are so many times larger than usual. */
export const hintSize = (hint: string, room: number, scale: number): number =>
  Math.max(
    typeScale.footnote.fontSize / scale,
    Math.min(typeScale.body.fontSize, Math.floor(room / (widthOf(hint) * scale))),
  );
