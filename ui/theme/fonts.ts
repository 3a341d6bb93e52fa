import type { Language } from "@/core/format";

export const MATERIAL_SYMBOLS = "MaterialSymbolsRounded";
export const MATERIAL_SYMBOLS_FILLED = "MaterialSymbolsRoundedFilled";

/** All families that the app registers before it draws, with their files. */
export const NELVO_FONTS = {
  "MonaSans-Regular": require("@/packages/assets/fonts/mona-sans-regular.ttf"),
  "MonaSans-SemiBold": require("@/packages/assets/fonts/mona-sans-semibold.ttf"),
  "MonaSans-Bold": require("@/packages/assets/fonts/mona-sans-bold.ttf"),
  "NotoKufiArabic-Regular": require("@/packages/assets/fonts/noto-kufi-arabic-regular.ttf"),
  "NotoKufiArabic-SemiBold": require("@/packages/assets/fonts/noto-kufi-arabic-semibold.ttf"),
  "NotoKufiArabic-Bold": require("@/packages/assets/fonts/noto-kufi-arabic-bold.ttf"),
  [MATERIAL_SYMBOLS]: require("@/packages/assets/fonts/material-symbols-rounded.ttf"),
  [MATERIAL_SYMBOLS_FILLED]: require("@/packages/assets/fonts/material-symbols-rounded-filled.ttf"),
};

/** The weight is carried by the font file alone: the phone never thickens a face by itself. */
export function nelvoFamily(language: Language, weight = "400"): string {
  const base = language === "ar" ? "NotoKufiArabic" : "MonaSans";
  const number = weight === "bold" ? 700 : Number(weight);
  if (number >= 700) return `${base}-Bold`;
  return number >= 500 ? `${base}-SemiBold` : `${base}-Regular`;
}
