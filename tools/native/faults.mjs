/*
 * Checks a generated Android project against what a release must say and gives one sentence for
 * each difference, so an empty list means that none was found. Each rule pairs a file with a
 * pattern that has to match its text; where it doesn't, the rule's fault is reported with the
 * file's path behind it. The permission faults follow, worked out from the app's manifest and
 * those of the libraries in node_modules. Some patterns expect attributes in a fixed order, so the
 * same settings in another order count as a fault.
 */
import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { permissionFaults } from "./permissions.mjs";

/**
 * The paths in the rules start from here: "../../build.gradle" climbs out of src/main to
 * android/app/build.gradle.
 */
const MAIN = "android/app/src/main";

/** The number that the project is made with here. */
export const VERSION_CODE = "7";

/** What the release must say, by file: libraries and templates say otherwise unless told. */
const RULES = [
  ["AndroidManifest.xml", /usesCleartextTraffic="false"/, "It allows unencrypted traffic."],
  [
    "AndroidManifest.xml",
    /fullBackupContent="@xml\/secure_store_backup_rules" android:dataExtractionRules="@xml\/secure_store_data_extraction_rules"/,
    "Its session goes into the phone's backup, where no other phone can read it.",
  ],
  [
    "AndroidManifest.xml",
    /hardware\.camera" android:required="false"[\s\S]*hardware\.camera\.autofocus" android:required="false"/,
    "The store hides it from phones with a simple camera.",
  ],
  [
    "AndroidManifest.xml",
    /WRITE_EXTERNAL_STORAGE" android:maxSdkVersion="28"/,
    "It asks for the storage of phones whose camera doesn't need it.",
  ],
  ...["fontScale", "fontWeightAdjustment", "density", "locale", "layoutDirection"].map((change) => [
    "AndroidManifest.xml",
    new RegExp(`configChanges="[^"]*\\b${change}\\b`),
    `An open form is lost with a change of ${change}.`,
  ]),
  ["../../build.gradle", new RegExp(`versionCode ${VERSION_CODE}\\s`), "Every package has the same number."],
  [
    "../../build.gradle",
    /signingConfigs \{[^}]*release \{\s*storeFile file\(System\.getenv[\s\S]*buildTypes \{[\s\S]*release \{[^}]*signingConfigs\.release\s/,
    "A release is signed with the key that everybody has.",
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
  ["res/drawable/splashscreen_logo.xml", /<vector[\s\S]*pathData/, "It starts without its mark."],
  [
    "res/values/styles.xml",
    /android:windowBackground">@color\/splashscreen_background/,
    "It flickers between its mark and the first screen.",
  ],
  ["res/values-night/colors.xml", /name="splashscreen_background"/, "It starts bright at night."],
];

/**
 * A file that isn't there reads as empty text, which none of the patterns matches: its rules then
 * report their faults, and the check goes on to the others.
 */
const textOf = (path) => (existsSync(path) ? readFileSync(path, "utf8") : "");

/** What is wrong with the phone's own project, as it was made in a folder. */
export const nativeFaults = (folder) => [
  ...RULES.filter(([file, rule]) => !rule.test(textOf(join(folder, MAIN, file)))).map(
    ([file, , fault]) => `${fault} (${file})`,
  ),
  ...permissionFaults(folder, join(folder, MAIN, "AndroidManifest.xml")),
];
