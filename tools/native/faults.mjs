import { readFileSync } from "node:fs";
import { join } from "node:path";

const MAIN = "android/app/src/main";
const removed = (name) => new RegExp(`"android\\.permission\\.${name}" tools:node="remove"`);

/** What the release must say, by file: libraries and templates say otherwise unless told. */
const RULES = [
  ["AndroidManifest.xml", removed("RECORD_AUDIO"), "It asks for the microphone."],
  ["AndroidManifest.xml", removed("SYSTEM_ALERT_WINDOW"), "It asks to draw over other apps."],
  ["AndroidManifest.xml", /usesCleartextTraffic="false"/, "It allows unencrypted traffic."],
  [
    "java/ma/nelvo/syndics/MainActivity.kt",
    /onCreate\(null\)\s[^}]*setRecentsScreenshotEnabled\(false\)/,
    "Its picture stands among the recent apps.",
  ],
  ["res/values-night/colors.xml", /name="splashscreen_background"/, "It starts bright at night."],
];

/** What is wrong with the phone's own project, as it was made in a folder. */
export const nativeFaults = (folder) =>
  RULES.filter(([file, rule]) => !rule.test(readFileSync(join(folder, MAIN, file), "utf8"))).map(
    ([file, , fault]) => `${fault} (${file})`,
  );
