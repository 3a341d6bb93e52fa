import { type StyleProp, StyleSheet, type TextStyle } from "react-native";

/** A browser page writes as the phone would. */
export function enlarged(style: StyleProp<TextStyle>, scale: number): StyleProp<TextStyle> {
  if (scale === 1) return style;
  const { fontSize = 14, lineHeight } = StyleSheet.flatten(style) ?? {};
  return [style, { fontSize: fontSize * scale, lineHeight: lineHeight && lineHeight * scale }];
}

/** Names in the other script take our other face; if no file loads, the system's font serves. */
export const familyStack = (family: string) => {
  const [face, weight] = family.split("-");
  const other = face === "MonaSans" ? "NotoKufiArabic" : "MonaSans";
  return `${family}, ${other}-${weight}, sans-serif`;
};

/** Without it a browser aligns each text by its first letter, and lists of names turn ragged. */
export const START = "start";

/** Otherwise a hint that is too long for its field is cut in the middle of a letter. */
export const HINT = { textOverflow: "ellipsis" };
