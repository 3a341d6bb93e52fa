/*
 * Boots the app and keeps the start picture up until there is something to draw. Once the boot is
 * ready the gate takes over; a start that takes long shows the waiting screen before that. Both
 * sit inside the same providers, so theme, messages and direction are there for either.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { useFonts } from "expo-font";
import { LocaleProvider } from "expo-router";
import * as SplashScreen from "expo-splash-screen";
import { useEffect } from "react";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { useBoot, usePreferences } from "@/core/boot";
import { isRtl } from "@/core/device/direction";
import { I18nProvider } from "@/core/messages";
import { queryClient } from "@/core/session";
import { APP_VERSION, POLICY_URL } from "@/core/settings";
import { NELVO_FONTS, ThemeProvider } from "@/ui";
import { startWithMe } from "../me";
import { Awaited } from "./Awaited";
import { followFocus } from "./focus";
import { Gate } from "./Gate";

// Called as the module loads, before the first render; otherwise the start picture could hide
// itself while the boot goes on.
void SplashScreen.preventAutoHideAsync();
followFocus();

export function RootLayout() {
  const { ready, awaited, language, setLanguage, outdated } = useBoot({
    appVersion: APP_VERSION,
    policyUrl: POLICY_URL,
    startSession: startWithMe,
  });
  const appearance = usePreferences((preferences) => preferences.appearance);
  // A font that fails to load is no reason to keep the user out.
  const [loaded, failed] = useFonts(NELVO_FONTS);
  // Awaited but not ready, with fonts loaded, is enough to draw the waiting screen. Ready with
  // fonts still loading draws nothing yet.
  const drawn = (ready || awaited) && (loaded || failed !== null);

  // An effect runs after the content is committed, so the picture does not give way to an empty
  // screen.
  useEffect(() => {
    if (drawn) SplashScreen.hide();
  }, [drawn]);

  if (!drawn) return null;
  return (
    <SafeAreaProvider>
      <ThemeProvider appearance={appearance} language={language}>
        <I18nProvider language={language}>
          <QueryClientProvider client={queryClient}>
            <LocaleProvider direction={isRtl() ? "rtl" : "ltr"}>
              {ready ? (
                <Gate outdated={outdated} language={language} setLanguage={setLanguage} />
              ) : (
                <Awaited />
              )}
            </LocaleProvider>
          </QueryClientProvider>
        </I18nProvider>
      </ThemeProvider>
    </SafeAreaProvider>
  );
}
