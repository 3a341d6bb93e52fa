import { defineConfig } from "@playwright/test";
import { launchOptions } from "../tools/lib/chromium.mjs";

/** Journeys walk through a running residence: npm run journeys starts one for them. */
export default defineConfig({
  testDir: ".",
  testMatch: "*.test.ts",
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: "100%",
  // Generous: what a busy machine does late is no failure.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  reporter: "list",
  use: {
    // A journey ends before its scripts would gain from being optimized.
    launchOptions: launchOptions({ args: ["--js-flags=--no-opt --no-maglev"] }),
    actionTimeout: 30_000,
    screenshot: "only-on-failure",
    // The picture of a failure is taken by itself; a film of each journey would take a fifth of the time.
    trace: { mode: "retain-on-failure", screenshots: false },
  },
});
