/*
 * Resolves the app's setting and the device's scheme into one theme value and shares it through
 * context. The provider hands the same value to PageRoot, which wraps the children, and useTheme
 * reads it back in the components below.
 */
import { createContext, type ReactNode, useContext, useMemo } from "react";
import { useColorScheme } from "react-native";
import { useTextSize } from "@/core/device/textSize";
import type { Language } from "@/core/format";
import { phoneColors, type Scheme, type Theme } from "./colors";
import { PageRoot } from "./PageRoot";

/**
 * What useTheme returns where no provider stands above the component.
 */
const ThemeContext = createContext<Theme>({
  scheme: "light",
  colors: phoneColors("light"),
  language: "fr",
  textSize: 1,
});

type Props = {
  appearance?: "system" | Scheme;
  language?: Language;
  children: ReactNode;
};

export function ThemeProvider({ appearance = "system", language = "fr", children }: Props) {
  const device = useColorScheme();
  const wanted = appearance === "system" ? device : appearance;
  // Whatever isn't "dark" becomes light, so "system" on a device that reports null still gets a
  // full set of colours.
  const scheme: Scheme = wanted === "dark" ? "dark" : "light";
  const textSize = useTextSize();
  // Every element of the app reads this value: it may only change with what it is made of.
  const theme = useMemo(
    () => ({ scheme, colors: phoneColors(scheme), language, textSize }),
    [scheme, language, textSize],
  );
  return (
    <ThemeContext value={theme}>
      <PageRoot theme={theme}>{children}</PageRoot>
    </ThemeContext>
  );
}

export function useTheme(): Theme {
  return useContext(ThemeContext);
}
