/*
 * Runs the chosen measures one after another in a single browser, prints a table row for each
 * result, and ends with code 1 when a limit was broken. Packages and Chromium are readied first,
 * since the builds and the launch need them. Then four exports are made side by side: Nelvo and an
 * empty app, each for browser and phone. The browser builds are served by two demonstration
 * residences and reach the measures as URLs, the phone builds as folders.
 */
import { mkdtempSync, readdirSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { buildBrowserApp } from "./lib/browserApp.mjs";
import { launchOptions } from "./lib/chromium.mjs";
import { startDemo } from "./lib/demo.mjs";
import { makeEmptyApp } from "./lib/emptyApp.mjs";
import { installChromium, installPackages } from "./lib/packages.mjs";
import { giveUp, root, run } from "./lib/run.mjs";

/*
 * Every file of tools/bench/ is one measure. It gets both apps and a browser and gives rows:
 * { what, value, unit, against?, most? }. `most` limits the ratio to what the value is held against, or
 * the value itself where there is nothing to compare.
 */

const all = readdirSync(new URL("bench", import.meta.url)).sort();
const wanted = process.argv.slice(2);
/**
 * A name picks the files that begin with it, so "units" runs unitsList.mjs; without names all of
 * them run.
 */
const measures = wanted.length ? all.filter((file) => wanted.some((name) => file.startsWith(name))) : all;
if (!measures.length) giveUp(`npm run bench -- [${all.map((file) => file.replace(".mjs", "")).join("] [")}]`);

const scratch = mkdtempSync(join(tmpdir(), "nelvo-bench-"));
// An exit handler can't wait for promises, so the removal has to be synchronous.
process.on("exit", () => rmSync(scratch, { recursive: true, force: true }));

async function build(platform, cwd, name) {
  const folder = join(scratch, name);
  const args = ["export", "--platform", platform, "--output-dir", folder];
  // As in a release, what only serves to find faults lies in a file beside the bytecode.
  if (platform === "android") args.push("--source-maps");
  const { ok, output } = await run("expo", args, { cwd });
  return ok ? folder : giveUp(`The ${name} app could not be built.`, output);
}

async function browserApp() {
  const { ok, output, folder } = await buildBrowserApp();
  return ok ? folder : giveUp("The app could not be built.", output);
}

await installPackages();
const missing = await installChromium();
if (missing) giveUp(missing);

console.log("Building Nelvo and an empty app…\n");
const emptyApp = makeEmptyApp();
const [web, phone, emptyWeb, emptyPhone] = await Promise.all([
  browserApp(),
  build("android", root, "phone"),
  build("web", emptyApp, "empty-browser"),
  build("android", emptyApp, "empty-phone"),
]);
const [{ url }, { url: emptyUrl }] = await Promise.all([startDemo(web), startDemo(emptyWeb)]);
/**
 * Imported only here: a static import would be resolved before installPackages has run.
 */
const { chromium } = await import("@playwright/test");
const browser = await chromium.launch(launchOptions());
const apps = { app: { url, phone }, empty: { url: emptyUrl, phone: emptyPhone } };

/**
 * Under 10 one decimal is kept, so 2.34 MB prints as 2.3 MB and 1234.4 ms as 1234 ms. The trim is
 * for rows with an empty unit.
 */
const figure = (value, unit) => `${value < 10 ? Number(value.toFixed(1)) : Math.round(value)} ${unit}`.trim();
const line = (...cells) =>
  console.log(cells.map((cell, at) => (at ? cell.padStart(10) : cell.padEnd(52))).join(""));

line("", "Nelvo", "against", "ratio", "at most");
let holds = true;
for (const file of measures) {
  const { measure } = await import(new URL(`bench/${file}`, import.meta.url));
  for (const { what, value, unit, against, most } of await measure({ ...apps, browser })) {
    // With 1500 ms against 1000 ms this is 1.5, which breaks a limit of 1.4.
    const compared = against ? value / against : value;
    const ratio = against ? [figure(against, unit), `${compared.toFixed(2)}×`] : ["", ""];
    const limit = most === undefined ? "" : against ? `${most}×` : figure(most, unit);
    const fits = most === undefined || compared <= most;
    // One broken limit keeps this false, yet the remaining rows are still measured and printed.
    holds &&= fits;
    line(`${fits ? " " : "✗"} ${what}`, figure(value, unit), ...ratio, limit);
  }
}
await browser.close();
process.exit(holds ? 0 : 1);
