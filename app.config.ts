import type { ExpoConfig } from "expo/config";

/**
 * Build settings come from the environment, so that a release never carries a developer's values.
 * NELVO_DEMO switches on what only the demonstration residence needs.
 */
const env = process.env;

const config: ExpoConfig = {
  name: "Nelvo",
  slug: "nelvo",
  scheme: "nelvo",
  version: "1.0.0",
  orientation: "portrait",
  userInterfaceStyle: "automatic",
  platforms: ["android", "web"],
  android: { package: "ma.nelvo.syndics", softwareKeyboardLayoutMode: "resize" },
  web: { bundler: "metro", output: "single", name: "Nelvo" },
  // Granular: in the browser a screen's script comes when it is opened, also when several addresses show it.
  experiments: { typedRoutes: true, reactCompiler: true, chunking: { mode: "granular" } },
  plugins: [
    ["expo-router", { root: "./routes" }],
    ["expo-secure-store", { configureAndroidBackup: true }],
    "expo-font",
    "expo-image",
    "expo-local-authentication",
    "expo-splash-screen",
    "@react-native-community/datetimepicker",
  ],
  extra: {
    demo: env.NELVO_DEMO === "1",
    apiOrigin: env.NELVO_API_ORIGIN ?? "",
    filesPort: env.NELVO_FILES_PORT ?? "",
    filesHost: env.NELVO_FILES_HOST ?? "",
    landingOrigin: env.NELVO_LANDING_ORIGIN ?? "",
    policyUrl: env.NELVO_POLICY_URL ?? "",
    chatHost: env.NELVO_CHAT_HOST ?? "wa.me",
    supportsRTL: true,
  },
};

export default config;
