/*
 * Runs Expo's config script in a child process for each case, so that app.config.ts is read afresh
 * with the environment and build kind under test. The helper gives one string either way, the
 * written settings or the error text, and the tests search it for the words they expect.
 */
import { spawnSync } from "node:child_process";
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { version } from "./package.json";

const SETTINGS = {
  NELVO_API_ORIGIN: "https://api.example",
  NELVO_FILES_HOST: "files.example",
  NELVO_LANDING_ORIGIN: "https://example",
  NELVO_POLICY_URL: "",
  NELVO_VERSION_CODE: "12",
  NELVO_KEY_STORE: "/keys/nelvo.p12",
  NELVO_KEY_STORE_PASSWORD: "of the key store",
  NELVO_KEY_ALIAS: "nelvo",
};

const folder = mkdtempSync(join(tmpdir(), "nelvo-config-"));
afterAll(() => rmSync(folder, { recursive: true }));

/** Writes the settings into a package as the phone's own build does; gives them, or what it complains of. */
function packed(kind: "development" | "production", settings: NodeJS.Dict<string>): string {
  const script = join(__dirname, "node_modules/expo-constants/scripts/getAppConfig.js");
  // This env replaces the parent's, so NELVO_ values in a developer's shell can't change a result.
  // PATH stays, since node is found through it.
  const { status, stderr } = spawnSync("node", [script, __dirname, folder, "android", "false", kind], {
    env: { PATH: process.env.PATH, NODE_ENV: "production", ...settings },
    encoding: "utf8",
  });
  return status === 0 ? readFileSync(join(folder, "app.config"), "utf8") : stderr;
}

test("a release without one of its settings is not made", () => {
  const made = packed("production", SETTINGS);
  expect(made).toContain('"apiOrigin":"https://api.example"');
  expect(made).toContain(`"version":"${version}"`);
  expect(made).not.toMatch(/key store|nelvo\.p12/);
  // Taken out, not emptied: an empty policy address passes, an absent one is added after the blank
  // NELVO_API_ORIGIN.
  const { NELVO_POLICY_URL: _, ...rest } = SETTINGS;
  expect(packed("production", { ...rest, NELVO_API_ORIGIN: "" })).toContain(
    "needs NELVO_API_ORIGIN, NELVO_POLICY_URL.",
  );
  expect(packed("development", {})).toContain('"demo":false');
});

test.each([
  [{ NELVO_DEMO: "1" }, "unset NELVO_DEMO"],
  [{ NELVO_API_ORIGIN: "http://192.168.1.5:8000" }, "https:// in NELVO_API_ORIGIN."],
])("no release is made with %j, left over from a demonstration", (settings, refusal) => {
  expect(packed("production", { ...SETTINGS, ...settings })).toContain(refusal);
});

test.each(["nelvo.p12", join(__dirname, "android/app/nelvo.p12")])(
  "the settings can't be read while the key is %s, so that nothing deletes it",
  (NELVO_KEY_STORE) => {
    // A development build is refused too, as the key's place is checked outside the release
    // branch.
    expect(packed("development", { NELVO_KEY_STORE })).toContain("a whole path, to a place outside android/");
  },
);
