import type { TextStyle } from "react-native";
import type { Language } from "@/core/format";
import { nelvoFamily } from "../theme/fonts";
import { familyStack, START } from "./platform";

/** The face of a text input in a language, at the regular weight. */
export const inputFace = (language: Language): TextStyle => ({
  fontFamily: familyStack(nelvoFamily(language)),
  fontWeight: "normal",
  textAlign: START,
});
