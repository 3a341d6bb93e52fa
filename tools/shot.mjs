import { mkdirSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";
import { parseArgs } from "node:util";
import { buildBrowserApp } from "./lib/browserApp.mjs";
import { launchOptions } from "./lib/chromium.mjs";
import { startDemo } from "./lib/demo.mjs";
import { faultsOf } from "./lib/faults.mjs";
import { control, device, memory, serverOf, watch } from "./lib/phone.mjs";
import { giveUp } from "./lib/run.mjs";

const USAGE = `node tools/shot.mjs --path /home --out home.png

Takes a picture of a screen, as a phone shows it, and tells what is cut or has no name on it.
  --path /units          the address of the screen (default /); several stand in one picture
  --size 360x640         the size of the phone (default 390x844); several stand side by side
  --lang ar   --dark     language and appearance (default: French, light)
  --text 1.3             texts so many times larger, as set in the phone
  --sheet                French and Arabic, light and dark, side by side
  --account syndic       a new account of this kind (see npm start), one that exists (with @), or none
  --out shot.png         where the picture goes
  --url http://…         a running npm run dev, which shows the present sources at once, or npm start;
                         without it the app is built first
After the path that they belong to, in the order given, as often as needed:
  --click "Enregistrer"  presses what has this text, label or test id
  --fill "Montant=500"   types into a field
  --press Enter   --scroll 600   --wait 500`;

const STEPS = ["click", "fill", "press", "scroll", "wait"];
const text = { type: "string" };
const many = { ...text, multiple: true };

function options() {
  try {
    return parseArgs({
      tokens: true,
      options: {
        path: many,
        size: { ...many, default: ["390x844"] },
        out: { ...text, default: "shot.png" },
        account: { ...text, default: "syndic" },
        lang: { ...text, default: "fr" },
        url: text,
        text: { ...text, default: "1" },
        dark: { type: "boolean" },
        sheet: { type: "boolean" },
        help: { type: "boolean" },
        ...Object.fromEntries(STEPS.map((name) => [name, many])),
      },
    });
  } catch (error) {
    return giveUp(`${error.message}\n\n${USAGE}`);
  }
}

const { values, tokens } = options();
if (values.help) giveUp(USAGE);

/** Each path with the steps that follow it. */
const visits = values.path ? [] : [{ path: "/", steps: [] }];
for (const { name, value } of tokens) {
  if (name === "path") visits.push({ path: value, steps: [] });
  else if (STEPS.includes(name)) visits.at(-1)?.steps.push({ name, value });
}

const looks = values.sheet
  ? ["fr", "ar"].flatMap((language) => [false, true].map((dark) => ({ language, dark })))
  : [{ language: values.lang, dark: values.dark }];
const phones = looks.flatMap((look) =>
  values.size.map((size) => {
    const [width, height] = size.split("x").map(Number);
    return { ...look, width, height, name: `${look.language}${look.dark ? " dark" : ""} ${size}` };
  }),
);

async function serve() {
  if (values.url) return values.url;
  const { ok, output, folder } = await buildBrowserApp();
  return ok ? (await startDemo(folder)).url : giveUp("The app could not be built.", output);
}

async function accountFor(api, language) {
  const { account } = values;
  if (account === "none") return undefined;
  if (!account.includes("@")) return control(api, "accounts", { like: account, language });
  const known = await fetch(`${api}/_control/accounts`).then((answer) => answer.json());
  return known.find(({ email }) => email === account) ?? giveUp(`There is no account ${account}.`);
}

const shown = (found) => found.locator("visible=true").first();

async function take(page, { name, value }) {
  if (name === "click") {
    const exact = { exact: true };
    const whole = page.getByLabel(value, exact).or(page.getByText(value, exact)).or(page.getByTestId(value));
    const found = (await whole.locator("visible=true").count()) ? whole : page.getByText(value);
    await shown(found).click();
  } else if (name === "fill") {
    const [label, ...rest] = value.split("=");
    await shown(page.getByLabel(label).or(page.getByPlaceholder(label))).fill(rest.join("="));
  } else if (name === "press") await page.keyboard.press(value);
  else if (name === "scroll") {
    // The wheel moves what lies under the mouse, and a header doesn't scroll.
    const { width, height } = page.viewportSize();
    await page.mouse.move(width / 2, height / 2);
    await page.mouse.wheel(0, Number(value));
  } else await page.waitForTimeout(Number(value));
}

/** Opens every path on one phone, and gives a picture of each. */
async function pictures(browser, url, phone) {
  const { language, name } = phone;
  const account = await accountFor(await serverOf(url), language);
  const taken = [];
  for (const { path, steps } of visits) {
    // Each tab has a session of its own, so each path has a phone of its own.
    const context = await browser.newContext({
      ...device(phone),
      storageState: await memory(url, { account, language }),
    });
    await context.addInitScript((size) => {
      globalThis.NELVO_TEXT_SIZE = size;
    }, Number(values.text));
    context.setDefaultTimeout(5000);
    const page = await context.newPage();
    const tell = (what) => console.log(`  ${name} ${path}: ${what}`);
    page.on("pageerror", (error) => tell(`ERROR ${error.stack ?? error.message}`));
    page.on("console", (line) => {
      const known = line.text().startsWith("Failed to load resource");
      if (line.type() === "error" && !known) tell(line.text().slice(0, 500));
    });
    page.on("response", (answer) => {
      if (answer.status() >= 400) tell(`${answer.status()} ${answer.request().method()} ${answer.url()}`);
    });
    const settle = watch(page);
    await page.goto(new URL(path, url).href, { timeout: 60_000 });
    await settle();
    for (const step of steps) {
      await take(page, step).catch((error) => {
        tell(`--${step.name} "${step.value}" failed: ${error.message.split("\n")[0]}`);
        process.exitCode = 1;
      });
      await settle();
    }
    for (const fault of await faultsOf(page)) tell(fault);
    taken.push(await page.screenshot({ animations: "disabled" }));
    await context.close();
  }
  return taken;
}

/** Lays the pictures out: the phones side by side, and as many paths beside each other as can be seen. */
async function sheet(browser, columns) {
  const page = await browser.newPage({ viewport: { width: 100, height: 100 } });
  const across = columns.length * Math.min(visits.length, Math.max(1, Math.floor(6 / columns.length)));
  const images = visits.flatMap((_, row) =>
    columns.map((taken, at) => {
      const source = `data:image/png;base64,${taken[row].toString("base64")}`;
      return `<img src="${source}" width="${phones[at].width}">`;
    }),
  );
  await page.setContent(
    `<style>body{margin:0;display:inline-grid;grid-template-columns:repeat(${across},auto);` +
      `align-items:start;gap:12px;background:#888}</style>${images.join("")}`,
  );
  return page.locator("body").screenshot();
}

const url = await serve();
const { chromium } = await import("@playwright/test");
const browser = await chromium.launch(launchOptions());
const columns = await Promise.all(phones.map((phone) => pictures(browser, url, phone)));
const isOne = phones.length === 1 && visits.length === 1;
mkdirSync(dirname(values.out), { recursive: true });
writeFileSync(values.out, isOne ? columns[0][0] : await sheet(browser, columns));
await browser.close();
console.log(values.out);
process.exit();
