import { existsSync, realpathSync } from "node:fs";
import { isAbsolute, resolve, sep } from "node:path";
import type { ExpoConfig } from "expo/config";

/**
 * Build settings come from the environment, so that a release never carries a developer's values.
 * NELVO_DEMO switches on what only the demonstration residence needs.
 */
const env = process.env;

const demo = env.NELVO_DEMO === "1";

/** Grows with every package: the store refuses one whose number it has seen. */
const versionCode = Number(env.NELVO_VERSION_CODE ?? 1);

/** Without these the app on the phone would have no server, and say nothing of it, or would be signed by nobody. */
const RELEASE = [
  "NELVO_API_ORIGIN",
  "NELVO_FILES_HOST",
  "NELVO_LANDING_ORIGIN",
  "NELVO_VERSION_CODE",
  "NELVO_KEY_STORE",
  "NELVO_KEY_STORE_PASSWORD",
  "NELVO_KEY_ALIAS",
];

// This script writes the settings into a package, and is told its kind. The phone's build runs it each time, but asks for
// the app's own code only when that has changed.
const [, script = "", ...told] = process.argv;
if (script.endsWith("getAppConfig.js") && told.at(-1) === "production") {
  if (demo) throw new Error("A release is no demonstration: unset NELVO_DEMO.");
  const missing = RELEASE.filter((name) => !env[name]?.trim());
  // An empty one says that there is no version policy.
  if (env.NELVO_POLICY_URL === undefined) missing.push("NELVO_POLICY_URL");
  if (missing.length)
    throw new Error(`A release needs ${missing.join(", ")}. README.md says how it is made.`);
  // Such as that of a demonstration, left over in the shell. The phone lets a release call no such address.
  const open = Object.keys(env).filter((name) => /^NELVO_/.test(name) && /^\s*http:/i.test(env[name] ?? ""));
  if (open.length) throw new Error(`A release needs https:// in ${open.join(", ")}.`);
}

/** Without links: a folder may be known by several paths. */
const placeOf = (path: string) => (existsSync(path) ? realpathSync(path) : resolve(path));

// Making the phone's project anew deletes all that is in its folder, as soon as these settings are read. Whoever loses
// their key can't publish the next package.
const key = env.NELVO_KEY_STORE;
if (key && (!isAbsolute(key) || placeOf(key).startsWith(placeOf("android") + sep)))
  throw new Error("NELVO_KEY_STORE must be a whole path, to a place outside android/.");

/**
 * What libraries ask for and the app never uses: it records no sound, draws over no other app, and gets pictures from
 * the system's own picker only.
 */
const NOT_ASKED = [
  "RECORD_AUDIO",
  "SYSTEM_ALERT_WINDOW",
  "READ_MEDIA_IMAGES",
  "READ_EXTERNAL_STORAGE",
  "ACCESS_WIFI_STATE",
];

const config: ExpoConfig = {
  name: "Nelvo",
  slug: "nelvo",
  scheme: "nelvo",
  orientation: "portrait",
  userInterfaceStyle: "automatic",
  platforms: ["android", "web"],
  android: {
    package: "ma.nelvo.syndics",
    versionCode,
    icon: "./packages/assets/launcher/old.png",
    adaptiveIcon: {
      foregroundImage: "./packages/assets/launcher/layer.png",
      monochromeImage: "./packages/assets/launcher/layer.png",
      // The brand's.
      backgroundColor: "#6F52FF",
    },
    softwareKeyboardLayoutMode: "resize",
    blockedPermissions: NOT_ASKED.map((name) => `android.permission.${name}`),
  },
  web: { bundler: "metro", output: "single", name: "Nelvo" },
  // Granular: in the browser a screen's script comes when it is opened, also when several addresses show it.
  experiments: { typedRoutes: true, reactCompiler: true, chunking: { mode: "granular" } },
  plugins: [
    ["expo-router", { root: "./routes", sitemap: false }],
    ["expo-secure-store", { configureAndroidBackup: true }],
    "expo-font",
    "expo-local-authentication",
    [
      "expo-splash-screen",
      {
        drawable: { icon: "./packages/assets/launcher/start.xml" },
        // The theme's ground, by day and by night.
        backgroundColor: "#FFFFFF",
        dark: { backgroundColor: "#16161C" },
      },
    ],
    "@react-native-community/datetimepicker",
    "./tools/native/plugin.js",
  ],
  extra: {
    demo,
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
