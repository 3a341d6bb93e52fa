import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from "node:fs";
import { tmpdir } from "node:os";
import { join, relative } from "node:path";
import { runJourneys } from "./lib/journeys.mjs";
import { installPackages } from "./lib/packages.mjs";
import { giveUp, lastLines, root, run } from "./lib/run.mjs";
import { nativeFaults, VERSION_CODE } from "./native/faults.mjs";

if (process.argv.length > 2)
  giveUp(`npm test checks everything. For a part of it:

  npx jest core/format/format.test.ts         the tests of one file
  npm run journeys -- payments                the journeys of one feature
  npm run journeys -- sweep --grep expenses   its screens, in Arabic`);

const scratch = mkdtempSync(join(tmpdir(), "nelvo-test-"));
const began = Date.now();
const failures = [];
const counts = { passed: 0, failed: 0 };

const seconds = (since) => `${((Date.now() - since) / 1000).toFixed(1)} s`;

/** Runs one step and says how it went. A step that fails with no test of its own to blame counts as one failure. */
async function step(name, work) {
  const start = Date.now();
  const log = join(scratch, `${name.toLowerCase().replaceAll(" ", "-")}.log`);
  const { ok, output, tests } = await work(log);
  counts.passed += tests?.passed ?? 0;
  counts.failed += ok ? 0 : tests?.failed || 1;
  if (!ok) failures.push({ name, output, log });
  const told = tests ? `${tests.passed} passed${tests.failed ? `, ${tests.failed} failed` : ""}` : "";
  console.log(`${ok ? "✓" : "✗"} ${name.padEnd(16)}${seconds(start).padStart(8)}  ${told}`.trimEnd());
}

async function types(log) {
  // The typed addresses of the routes are made on the spot: they are not kept with the sources.
  const made = await run("expo", ["customize", "tsconfig.json"], { log });
  return made.ok ? run("tsc", ["--noEmit"], { log }) : made;
}

async function tests(log) {
  const results = join(scratch, "tests.json");
  const outcome = await run("jest", ["--json", `--outputFile=${results}`], { log });
  if (!existsSync(results)) return { ...outcome, ok: false };
  const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites } = JSON.parse(
    readFileSync(results, "utf8"),
  );
  // A file that can't even start has no tests to count.
  const failed = numFailedTests + numRuntimeErrorTestSuites;
  return { ...outcome, tests: { passed: numPassedTests, failed } };
}

const phoneBundle = (log) =>
  run("expo", ["export", "--platform", "android", "--output-dir", join(scratch, "phone")], { log });

/** Making the native project rewrites files, so it works on a copy. */
async function nativeProject(log) {
  const copy = join(scratch, "native");
  const apart = /^(\.git|\.expo|node_modules|build|dist|android)(\/|$)/;
  cpSync(root, copy, { recursive: true, filter: (path) => !apart.test(relative(root, path)) });
  symlinkSync(join(root, "node_modules"), join(copy, "node_modules"));
  const made = await run("expo", ["prebuild", "--platform", "android", "--no-install"], {
    cwd: copy,
    extra: { NELVO_VERSION_CODE: VERSION_CODE },
    log,
  });
  const faults = made.ok ? nativeFaults(copy) : [];
  return faults.length ? { ok: false, output: faults.join("\n") } : made;
}

await installPackages();
await Promise.all([
  step("Lint", (log) => run("biome", ["ci"], { log }))
    .then(() => step("Unused code", (log) => run("knip", ["--no-progress"], { log })))
    .then(() => step("Types", types)),
  step("Phone bundle", phoneBundle).then(() => step("Native project", nativeProject)),
  step("Tests", tests),
  step("Journeys", (log) => runJourneys({ log })),
]);

for (const { name, output, log } of failures) {
  console.log(`\n── ${name} failed. All of it: ${log}\n${lastLines(output, 40)}`);
}
if (!failures.length) rmSync(scratch, { recursive: true, force: true });
console.log(`\n${failures.length ? "Something fails" : "All is well"}, after ${seconds(began)}.`);
console.log(`${counts.passed} passed, ${counts.failed} failed`);
process.exitCode = failures.length ? 1 : 0;
