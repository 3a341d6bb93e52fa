import type { NativeStackNavigationOptions } from "expo-router";
import { createElement } from "react";
import type { Language } from "@/core/format";
import type { ThemeColors } from "../theme/colors";
import { nelvoFamily } from "../theme/fonts";
import { metrics } from "../theme/scale";
import { HeaderTitle } from "./HeaderTitle";

/** The header of every stack. */
export function stackOptions(colors: ThemeColors): NativeStackNavigationOptions {
  return {
    headerLargeTitleEnabled: false,
    headerLargeTitleShadowVisible: false,
    headerShadowVisible: false,
    headerTransparent: false,
    headerTintColor: colors.text,
    headerTitle: ({ children }) => createElement(HeaderTitle, { title: children }),
    headerStyle: { backgroundColor: colors.background },
    headerTitleAlign: "left",
    headerBackButtonDisplayMode: "minimal",
    contentStyle: { backgroundColor: colors.background },
  };
}

/**
 * A screen shown as a sheet; one that needs the whole height sets its detents to 1 alone. The phone lays a sheet out
 * at its full height whatever part of it shows: opened at half, its buttons would lie below the screen.
 */
export function sheetOptions(colors: ThemeColors): NativeStackNavigationOptions {
  return {
    presentation: "formSheet",
    sheetGrabberVisible: true,
    sheetAllowedDetents: [0.5, 1],
    sheetInitialDetentIndex: "last",
    sheetCornerRadius: metrics.sheetRadius,
    headerShown: false,
    contentStyle: { backgroundColor: colors.surfaceContainer },
  };
}

/** The native tab bar. */
export function tabBarLook(colors: ThemeColors, language: Language) {
  return {
    tintColor: colors.text,
    iconColor: { default: colors.textSecondary, selected: colors.onPrimaryContainer },
    indicatorColor: colors.secondaryContainer,
    backgroundColor: colors.surfaceContainer,
    badgeBackgroundColor: colors.destructive,
    labelVisibilityMode: "labeled" as const,
    labelStyle: {
      default: { fontFamily: nelvoFamily(language, "500"), color: colors.textSecondary },
      selected: { fontFamily: nelvoFamily(language, "700"), color: colors.text },
    },
  };
}
