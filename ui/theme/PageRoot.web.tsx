/*
 * Wraps the app in its column and brings the browser page into line with the theme. The direction
 * is set on the view at each render, while language, colour scheme and colour variables go onto
 * the document's root element in an effect.
 */
import { type ReactNode, useEffect } from "react";
import { View, type ViewProps } from "react-native";
import { isRtl } from "@/core/device/direction";
import type { Theme } from "./colors";
import { COLUMN } from "./column";
import { PAGE_STYLES, pageVariables } from "./page-styles.web";

/** react-native-web takes start and end from the nearest view that names a direction. */
const direction = (): ViewProps & { dir: string } => ({ dir: isRtl() ? "rtl" : "ltr" });

export function PageRoot({ theme, children }: { theme: Theme; children: ReactNode }) {
  const { scheme, language, colors } = theme;
  useEffect(() => {
    const page = document.documentElement;
    page.lang = language;
    page.style.colorScheme = scheme;
    // PAGE_STYLES reads these variables, so a change of theme recolours its rules without the
    // sheet being written again.
    for (const [name, color] of Object.entries(pageVariables(colors))) page.style.setProperty(name, color);
  }, [language, scheme, colors]);
  return (
    <View style={[COLUMN, { backgroundColor: colors.background }]} {...direction()}>
      <style href="nelvo-page" precedence="default">
        {PAGE_STYLES}
      </style>
      {children}
    </View>
  );
}
