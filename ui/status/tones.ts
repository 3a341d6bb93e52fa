/*
 * Maps each tone to names of theme colours instead of the colours themselves, so one table serves
 * light and dark. `toneTint` looks the names up in the colours it is given.
 */
import type { ThemeColors } from "../theme/colors";

/**
 * `satisfies` rejects a name that is no theme colour, while `as const` keeps the exact keys from
 * which TintTone is made.
 */
export const TINTS = {
  brand: { ground: "secondaryContainer", ink: "onPrimaryContainer", bar: "brand" },
  success: { ground: "tagGreen", ink: "tagGreenForeground", bar: "success" },
  warning: { ground: "tagAmber", ink: "tagAmberForeground", bar: "warning" },
  destructive: { ground: "tagRed", ink: "tagRedForeground", bar: "destructive" },
  info: { ground: "tagBlue", ink: "tagBlueForeground", bar: "info" },
  violet: { ground: "tagViolet", ink: "tagVioletForeground", bar: "brand" },
  neutral: { ground: "muted", ink: "textSecondary", bar: "textSecondary" },
} as const satisfies Record<string, Record<"ground" | "ink" | "bar", keyof ThemeColors>>;

export type TintTone = keyof typeof TINTS;

/** The two colours of a row's icon tile. */
export function toneTint(colors: ThemeColors, tone: TintTone) {
  const { ground, ink } = TINTS[tone];
  return { iconGround: colors[ground], iconColor: colors[ink] };
}
