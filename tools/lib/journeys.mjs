import { existsSync, mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { buildBrowserApp } from "./browserApp.mjs";
import { startDemo } from "./demo.mjs";
import { installChromium } from "./packages.mjs";
import { run } from "./run.mjs";

/** Journeys have a day of their own, so that they end the same whenever they are walked. */
const { NELVO_DAY = "2027-06-15" } = process.env;

/**
 * Walks the browser journeys through the present sources, against a residence started for them.
 * Pictures and traces of failed ones stay in a folder that the output names.
 */
export async function runJourneys({ args = [], log, live } = {}) {
  const missing = await installChromium({ log });
  if (missing) return { ok: false, output: missing };
  const built = await buildBrowserApp({ log });
  if (!built.ok) return built;
  const demo = await startDemo(built.folder, { log, extra: { NELVO_DAY } });
  const scratch = mkdtempSync(join(tmpdir(), "nelvo-journeys-"));
  const results = join(scratch, "journeys.json");
  const extra = { NELVO_URL: demo.url, PLAYWRIGHT_JSON_OUTPUT_NAME: results };
  const options = ["--config", "e2e", "--output", join(scratch, "failed"), "--reporter", "list,json"];
  const outcome = await run("playwright", ["test", ...options, ...args], { extra, log, live });
  demo.stop();
  const stats = existsSync(results) && JSON.parse(readFileSync(results, "utf8")).stats;
  if (outcome.ok) rmSync(scratch, { recursive: true });
  if (!stats) return { ...outcome, ok: false };
  const { expected, flaky, unexpected } = stats;
  return { ...outcome, tests: { passed: expected + flaky, failed: unexpected } };
}
