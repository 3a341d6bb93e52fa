import { existsSync } from "node:fs";
import { delimiter, join } from "node:path";

/** The one without windows comes first: the same browser, for two thirds of the work. */
const NAMES = [
  "chromium-headless-shell",
  "chromium",
  "chromium-browser",
  "google-chrome",
  "google-chrome-stable",
];
const PLACES = [
  "/Applications/Chromium.app/Contents/MacOS/Chromium",
  "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
];

/** The system's Chromium, or the one that CHROMIUM names. */
export function findChromium() {
  const folders = (process.env.PATH ?? "").split(delimiter);
  const found = folders.flatMap((folder) => NAMES.map((name) => join(folder, name)));
  return [process.env.CHROMIUM, ...found, ...PLACES].find((path) => path && existsSync(path));
}

/**
 * A whole browser readies its address bar's pop-ups for each new window, and that takes as long as the app's own start.
 * Only the last list of features counts, so what Playwright switches off stands here, too.
 */
const FEATURES_OFF = [
  "WebUIOmniboxPopup",
  "WebUIOmniboxAimPopup",
  "WebUIOmniboxFullPopup",
  "AimEnabled",
  "AvoidCorsURLLoaderRestartOnRedirect",
  "AvoidUnnecessaryBeforeUnloadCheckSync",
  "DestroyProfileOnBrowserClose",
  "HttpsFirstBalancedModeAutoEnable",
  "HttpsUpgrades",
  "LensOverlay",
  "MediaRouter",
  "NetworkTimeServiceQuerying",
  "OptimizationHints",
  "PaintHolding",
  "PreconnectToSearch",
  "SuppressFullscreenFromUnfocusedView",
  "TcpPortRandomizationWin",
  "ThirdPartyStoragePartitioning",
];

/** How journeys, measures and pictures start it. */
export const launchOptions = ({ args = [] } = {}) => ({
  executablePath: findChromium(),
  // Without windows it would widen letters to whole pixels.
  args: ["--font-render-hinting=none", `--disable-features=${FEATURES_OFF.join()}`, ...args],
});
