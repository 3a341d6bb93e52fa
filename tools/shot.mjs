import { writeFileSync } from "node:fs";
import { parseArgs } from "node:util";
import { buildBrowserApp } from "./lib/browserApp.mjs";
import { findChromium } from "./lib/chromium.mjs";
import { startDemo } from "./lib/demo.mjs";
import { control, device, memory, serverOf } from "./lib/phone.mjs";
import { giveUp } from "./lib/run.mjs";

const USAGE = `node tools/shot.mjs --path /home --out home.png

Takes a picture of a screen, as a phone shows it, from the present sources.
  --path /units          the address of the screen (default /)
  --out shot.png         where the picture goes
  --account syndic       a new account of this kind (see npm start), one that exists (with @), or none
  --lang ar   --dark     language and appearance (default: French, light)
  --sheet                four pictures in one: French and Arabic, light and dark
  --size 360x640         the size of the phone (default 390x844); a tall one shows a long screen whole
  --url http://…         a running npm start, in place of a residence started for this picture
Before the picture, in the order given, as often as needed:
  --click "Enregistrer"  presses what has this text or label
  --fill "Montant=500"   types into a field
  --press Enter   --scroll 600   --wait 500`;

const STEPS = ["click", "fill", "press", "scroll", "wait"];
const text = { type: "string" };

function options() {
  try {
    return parseArgs({
      tokens: true,
      options: {
        path: { ...text, default: "/" },
        out: { ...text, default: "shot.png" },
        account: { ...text, default: "syndic" },
        lang: { ...text, default: "fr" },
        size: { ...text, default: "390x844" },
        url: text,
        dark: { type: "boolean" },
        sheet: { type: "boolean" },
        help: { type: "boolean" },
        ...Object.fromEntries(STEPS.map((name) => [name, { ...text, multiple: true }])),
      },
    });
  } catch (error) {
    return giveUp(`${error.message}\n\n${USAGE}`);
  }
}

const { values, tokens } = options();
if (values.help) giveUp(USAGE);
const steps = tokens.filter(({ name }) => STEPS.includes(name));
const [width, height] = values.size.split("x").map(Number);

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
    const whole = page.getByLabel(value, exact).or(page.getByText(value, exact));
    const found = (await whole.locator("visible=true").count()) ? whole : page.getByText(value);
    await shown(found).click();
  } else if (name === "fill") {
    const [label, ...rest] = value.split("=");
    await shown(page.getByLabel(label).or(page.getByPlaceholder(label))).fill(rest.join("="));
  } else if (name === "press") await page.keyboard.press(value);
  else if (name === "scroll") await page.mouse.wheel(0, Number(value));
  else await page.waitForTimeout(Number(value));
}

async function picture(browser, url, language, dark) {
  const api = await serverOf(url);
  const account = await accountFor(api, language);
  const context = await browser.newContext({
    ...device({ language, dark, width, height }),
    storageState: await memory(url, { account, language }),
  });
  context.setDefaultTimeout(5000);
  const page = await context.newPage();
  const tell = (what) => console.log(`  ${language}${dark ? " dark" : ""}: ${what}`);
  page.on("pageerror", (error) => tell(`ERROR ${error.stack ?? error.message}`));
  page.on("console", (line) => {
    const known = line.text().startsWith("Failed to load resource");
    if (line.type() === "error" && !known) tell(line.text().slice(0, 500));
  });
  page.on("response", (answer) => {
    if (answer.status() >= 400) tell(`${answer.status()} ${answer.request().method()} ${answer.url()}`);
  });
  const settle = watch(page);
  await page.goto(new URL(values.path, url).href);
  await settle();
  for (const step of steps) {
    await take(page, step).catch((error) => {
      tell(`--${step.name} "${step.value}" failed: ${error.message.split("\n")[0]}`);
      process.exitCode = 1;
    });
    await settle();
  }
  const taken = await page.screenshot({ animations: "disabled" });
  await context.close();
  return taken;
}

/** Lays pictures side by side. */
async function sheet(browser, pictures) {
  const page = await browser.newPage({ viewport: { width: (width + 12) * pictures.length, height } });
  const images = pictures.map((png) => `<img src="data:image/png;base64,${png.toString("base64")}">`);
  await page.setContent(
    `<style>body{margin:0;display:flex;gap:12px;background:#888}img{flex:none;width:${width}px}</style>${images.join("")}`,
  );
  return page.screenshot();
}

const url = await serve();
const { chromium } = await import("@playwright/test");
const browser = await chromium.launch({ executablePath: findChromium() });
const looks = values.sheet
  ? ["fr", "ar"].flatMap((language) => [false, true].map((dark) => [language, dark]))
  : [[values.lang, values.dark]];
const pictures = await Promise.all(looks.map((look) => picture(browser, url, ...look)));
writeFileSync(values.out, pictures.length > 1 ? await sheet(browser, pictures) : pictures[0]);
await browser.close();
console.log(values.out);
process.exit();
