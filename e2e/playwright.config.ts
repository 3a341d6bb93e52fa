import { defineConfig } from "@playwright/test";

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

/** Journeys walk through a running residence: npm run journeys starts one for them. */
export default defineConfig({
  testDir: ".",
  testMatch: "*.test.ts",
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: "75%",
  // Generous: what a busy machine does late is no failure.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  reporter: "list",
  use: {
    launchOptions: {
      executablePath: process.env.CHROMIUM ?? "/usr/bin/chromium",
      args: [`--disable-features=${FEATURES_OFF.join()}`],
    },
    actionTimeout: 30_000,
    screenshot: "only-on-failure",
    // The picture of a failure is taken by itself; a film of each journey would take a fifth of the time.
    trace: { mode: "retain-on-failure", screenshots: false },
  },
});
