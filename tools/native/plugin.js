const {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAndroidStyles,
  withAppBuildGradle,
  withMainActivity,
} = require("expo/config-plugins");

/** An encrypted line only, also on phones that would allow any other. Developers' builds bring an exception. */
const withEncryptedTraffic = (config) =>
  withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$["android:usesCleartextTraffic"] = "false";
    return mod;
  });

/** The camera of Android 9 and older writes its photo to the shared storage; newer ones need no permission for it. */
const withStorageOfOldCameras = (config) =>
  withAndroidManifest(config, (mod) => {
    const asked = mod.modResults.manifest["uses-permission"] ?? [];
    for (const { $: permission } of asked)
      if (permission["android:name"] === "android.permission.WRITE_EXTERNAL_STORAGE")
        permission["android:maxSdkVersion"] = "28";
    return mod;
  });

/**
 * Who may use the camera is taken to need one with autofocus: the store would hide the app from the cheapest phones.
 * A photo can be chosen just as well.
 */
const withOptionalCamera = (config) =>
  withAndroidManifest(config, (mod) => {
    mod.modResults.manifest["uses-feature"] = ["camera", "camera.autofocus"].map((name) => ({
      $: { "android:name": `android.hardware.${name}`, "android:required": "false" },
    }));
    return mod;
  });

/** What the user can change in the phone's settings while a form is open. The screens follow each. */
const FOLLOWED = ["fontScale", "fontWeightAdjustment", "density", "locale", "layoutDirection"];

/** For any change that it doesn't follow, Android starts the screens anew: what was typed would be lost. */
const withChangesFollowed = (config) =>
  withAndroidManifest(config, (mod) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    const followed = activity.$["android:configChanges"]?.split("|") ?? [];
    activity.$["android:configChanges"] = [...new Set([...followed, ...FOLLOWED])].join("|");
    return mod;
  });

/** Between the start picture and the first screen the window shows, in the colour of both. */
const withQuietStart = (config) =>
  withAndroidStyles(config, (mod) => {
    mod.modResults = AndroidConfig.Styles.assignStylesValue(mod.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: "android:windowBackground",
      value: "@color/splashscreen_background",
    });
    return mod;
  });

const ONCE = `    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) setRecentsScreenshotEnabled(false)`;

const OLDER_PHONES = `  /** Phones before Android 13 leave out the picture of a secret window only; in front it is none. */
  private var isSecretWhileAway = false

  override fun onPause() {
    val secret = android.view.WindowManager.LayoutParams.FLAG_SECURE
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.TIRAMISU && (window.attributes.flags and secret) == 0) {
      isSecretWhileAway = true
      window.addFlags(secret)
    }
    super.onPause()
  }

  override fun onResume() {
    if (isSecretWhileAway) window.clearFlags(android.view.WindowManager.LayoutParams.FLAG_SECURE)
    isSecretWhileAway = false
    super.onResume()
  }
`;

/**
 * Keeps the app's picture out of the list of recent apps, with all that lies over its screens: a paused app draws no
 * cover any more, and menus and dialogs are windows of their own.
 */
const withoutRecentsPicture = (config) =>
  withMainActivity(config, (mod) => {
    const insert = (src, tag, newSrc, anchor, offset) =>
      CodeGenerator.mergeContents({ src, tag, newSrc, anchor, offset, comment: "//" }).contents;
    const created = insert(mod.modResults.contents, "recents", ONCE, /super\.onCreate\(/, 1);
    mod.modResults.contents = insert(created, "recents-before-13", OLDER_PHONES, /class MainActivity/, 1);
    return mod;
  });

// Without a key the build stops at the name of the setting, as at that of a file that isn't there.
const OWN_KEY = `        release {
            storeFile file(System.getenv('NELVO_KEY_STORE') ?: 'NELVO_KEY_STORE')
            storePassword System.getenv('NELVO_KEY_STORE_PASSWORD')
            keyAlias System.getenv('NELVO_KEY_ALIAS')
            keyPassword System.getenv('NELVO_KEY_PASSWORD') ?: System.getenv('NELVO_KEY_STORE_PASSWORD')
        }`;

/** Signs a release with the key of whoever builds it. Their passwords are read at each build and written nowhere. */
const withOwnKey = (config) =>
  withAppBuildGradle(config, (mod) => {
    const release = /(release \{[^}]*signingConfig signingConfigs\.)debug/;
    mod.modResults.contents = CodeGenerator.mergeContents({
      src: mod.modResults.contents.replace(release, "$1release"),
      tag: "own-key",
      newSrc: OWN_KEY,
      anchor: /signingConfigs \{/,
      offset: 1,
      comment: "//",
    }).contents;
    return mod;
  });

/** What the phone's own project needs and no setting can say. */
module.exports = (config) =>
  [
    withEncryptedTraffic,
    withStorageOfOldCameras,
    withOptionalCamera,
    withChangesFollowed,
    withQuietStart,
    withoutRecentsPicture,
    withOwnKey,
  ].reduce((made, add) => add(made), config);
