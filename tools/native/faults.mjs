import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { permissionFaults } from "./permissions.mjs";

const MAIN = "android/app/src/main";

/** What the release must say, by file: libraries and templates say otherwise unless told. */
const RULES = [
  ["AndroidManifest.xml", /usesCleartextTraffic="false"/, "It allows unencrypted traffic."],
  [
    "AndroidManifest.xml",
    /fullBackupContent="@xml\/secure_store_backup_rules" android:dataExtractionRules="@xml\/secure_store_data_extraction_rules"/,
    "Its session goes into the phone's backup, where no other phone can read it.",
  ],
  [
    "java/ma/nelvo/syndics/MainActivity.kt",
    /onCreate\(null\)\s[^}]*setRecentsScreenshotEnabled\(false\)/,
    "Its picture stands among the recent apps.",
  ],
  [
    "res/mipmap-anydpi-v26/ic_launcher.xml",
    /iconBackground[\s\S]*ic_launcher_foreground[\s\S]*<monochrome/,
    "Its icon doesn't take the launcher's shape or colour.",
  ],
  ["res/values/colors.xml", /name="iconBackground">#6F52FF</, "Its icon is not the brand's."],
  ["res/values-night/colors.xml", /name="splashscreen_background"/, "It starts bright at night."],
];

const textOf = (path) => (existsSync(path) ? readFileSync(path, "utf8") : "");

/** What is wrong with the phone's own project, as it was made in a folder. */
export const nativeFaults = (folder) => [
  ...RULES.filter(([file, rule]) => !rule.test(textOf(join(folder, MAIN, file)))).map(
    ([file, , fault]) => `${fault} (${file})`,
  ),
  ...permissionFaults(folder, join(folder, MAIN, "AndroidManifest.xml")),
];
