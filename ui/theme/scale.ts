import type { TextStyle } from "react-native";

type TypeStep = Pick<TextStyle, "fontSize" | "lineHeight" | "fontWeight">;

export const typeScale = {
  largeTitle: { fontSize: 28, lineHeight: 36 },
  title: { fontSize: 22, lineHeight: 28 },
  headline: { fontSize: 16, lineHeight: 24, fontWeight: "500" },
  body: { fontSize: 16, lineHeight: 24 },
  subhead: { fontSize: 14, lineHeight: 20 },
  footnote: { fontSize: 12, lineHeight: 16 },
  caption: { fontSize: 12, lineHeight: 16, fontWeight: "500" },
  hero: { fontSize: 48, lineHeight: 56 },
  /** Its size on a low screen. */
  heroLow: { fontSize: 36, lineHeight: 44 },
  heroCurrency: { fontSize: 24, lineHeight: 32 },
  sectionHeader: { fontSize: 14, lineHeight: 20, fontWeight: "500" },
  button: { fontSize: 14, lineHeight: 20, fontWeight: "500" },
} as const satisfies Record<string, TypeStep>;

export type TextVariant = keyof typeof typeScale;

export const spacing = { xxs: 4, xs: 8, sm: 12, md: 16, lg: 20, xl: 24, xxl: 32 } as const;

export const metrics = {
  screenMargin: 16,
  /** Lines of text and rows with a value at their end can't be read across a desk. */
  contentWidth: 640,
  rowMinHeight: 72,
  iconTile: 40,
  buttonHeight: 56,
  buttonRadius: 28,
  sectionRadius: 10,
  sheetRadius: 14,
  touchTarget: 48,
  icon: 24,
  /** From this text size on, little has room side by side. */
  largeText: 1.25,
  maxFontScale: 2,
  maxBarFontScale: 1.4,
} as const;
