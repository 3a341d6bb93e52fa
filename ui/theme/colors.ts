/*
 * Turns the light or dark palette into the named colour roles that components read. Most roles are
 * taken over from the palette as they are; the containers and the brand tint are blended from the
 * brand colour by `mix`. The type ThemeColors is derived from the result, so a role added in
 * `phoneColors` is at once known to the tables that name roles.
 */
import type { Language } from "@/core/format";
import { nelvoDark, nelvoLight } from "./palette";

export type Scheme = "light" | "dark";

/** Blends two colours; `weight` is the share of the first. */
export function mix(a: string, b: string, weight: number): string {
  // Reads two hex digits, so colours must be written as #RRGGBB: a short form such as #FFF ends in
  // NaN, and digits for opacity are ignored.
  const channel = (color: string, at: number) => Number.parseInt(color.slice(at, at + 2), 16);
  // For #FF0000 over #FFFFFF at 0.2, green is 0 × 0.2 + 255 × 0.8 = 204, or CC, and the blend is
  // #FFCCCC. A weight outside 0 to 1 could leave the range of a channel.
  const blend = (at: number) => Math.round(channel(a, at) * weight + channel(b, at) * (1 - weight));
  // The offsets skip the "#" and point at red, green and blue. Padding keeps a channel below 16 at
  // two digits, so 5 becomes 05.
  return `#${[1, 3, 5].map((at) => blend(at).toString(16).padStart(2, "0")).join("")}`.toUpperCase();
}

/** Every colour on screen is one of these roles. */
export function phoneColors(scheme: Scheme) {
  const dark = scheme === "dark";
  // Both palettes have to offer each field read below.
  const p = dark ? nelvoDark : nelvoLight;
  return {
    brand: p.brand,
    brandForeground: p.brandForeground,
    brandTint: mix(p.brand, p.background, dark ? 0.2 : 0.12),
    background: p.background,
    groupedBackground: dark ? p.background : p.secondary,
    surface: p.card,
    text: p.foreground,
    textSecondary: p.mutedForeground,
    separator: p.border,
    fieldBorder: p.input,
    muted: p.muted,
    destructive: p.destructive,
    destructiveForeground: p.destructiveForeground,
    success: p.success,
    successForeground: p.successForeground,
    warning: p.warning,
    info: p.info,
    destructiveSurface: p.destructiveSurface,
    destructiveBorder: p.destructiveBorder,
    destructiveIcon: p.destructiveIcon,
    destructiveInk: p.destructiveInk,
    warningSurface: p.warningSurface,
    warningBorder: p.warningBorder,
    warningIcon: p.warningIcon,
    warningInk: p.warningInk,
    infoSurface: p.infoSurface,
    infoBorder: p.infoBorder,
    infoIcon: p.infoIcon,
    infoInk: p.infoInk,
    destructiveField: p.destructiveField,
    destructiveFieldBorder: p.destructiveFieldBorder,
    markLeft: p.brandMark1,
    markTop: p.brandMark2,
    markFront: p.brandMark3,
    markInk: p.brandMarkInk,
    surfaceContainer: mix(p.brand, p.background, 0.05),
    surfaceContainerHigh: mix(p.brand, p.background, 0.09),
    secondaryContainer: mix(p.brand, p.background, 0.2),
    primaryContainer: mix(p.brand, p.background, 0.22),
    onPrimaryContainer: mix(p.brand, p.foreground, 0.55),
    tagRed: p.tagRed,
    tagRedForeground: p.tagRedForeground,
    tagAmber: p.tagAmber,
    tagAmberForeground: p.tagAmberForeground,
    tagViolet: p.tagViolet,
    tagVioletForeground: p.tagVioletForeground,
    tagBlue: p.tagBlue,
    tagBlueForeground: p.tagBlueForeground,
    tagGreen: p.tagGreen,
    tagGreenForeground: p.tagGreenForeground,
  };
}

export type ThemeColors = ReturnType<typeof phoneColors>;

export type Theme = {
  scheme: Scheme;
  colors: ThemeColors;
  language: Language;
  /** How many times the usual size the user has set for texts. */
  textSize: number;
};
