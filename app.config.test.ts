import { spawnSync } from "node:child_process";
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";

const SETTINGS = {
  NELVO_API_ORIGIN: "https://api.example",
  NELVO_FILES_HOST: "files.example",
  NELVO_LANDING_ORIGIN: "https://example",
  NELVO_POLICY_URL: "",
  NELVO_VERSION_CODE: "12",
};

const folder = mkdtempSync(join(tmpdir(), "nelvo-config-"));
afterAll(() => rmSync(folder, { recursive: true }));

/** Writes the settings into a package as the phone's own build does; gives them, or what it complains of. */
function packed(kind: "development" | "production", settings: NodeJS.Dict<string>): string {
  const script = join(__dirname, "node_modules/expo-constants/scripts/getAppConfig.js");
  const { status, stderr } = spawnSync("node", [script, __dirname, folder, "android", "false", kind], {
    env: { PATH: process.env.PATH, NODE_ENV: "production", ...settings },
    encoding: "utf8",
  });
  return status === 0 ? readFileSync(join(folder, "app.config"), "utf8") : stderr;
}

test("a release without one of its settings is not made", () => {
  expect(packed("production", SETTINGS)).toContain('"apiOrigin":"https://api.example"');
  const { NELVO_POLICY_URL: _, ...rest } = SETTINGS;
  expect(packed("production", { ...rest, NELVO_API_ORIGIN: "" })).toContain(
    "needs NELVO_API_ORIGIN, NELVO_POLICY_URL.",
  );
  expect(packed("development", {})).toContain('"demo":false');
});
