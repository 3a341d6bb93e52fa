import { rmSync } from "node:fs";
import { type Browser, test as base, expect, type Page } from "@playwright/test";
import { builtScreens, withRecords } from "../demo/screens";
import { faultsOf, unseenOn, type Wanted } from "../tools/lib/faults.mjs";
import { type Account, control, device, memory, reader, serverOf, watch } from "../tools/lib/phone.mjs";

/*
 * Opens every built screen once, in Arabic on the narrowest phone, and looks for what no screen may show. A new
 * screen is in it as soon as its route names it; demo/screens.ts says with which record it opens.
 */

const url = process.env.NELVO_URL ?? "http://localhost:8081";
const language = process.env.NELVO_LANGUAGE === "fr" ? "fr" : "ar";
/** How many times the usual size the texts are. */
const textSize = Number(process.env.NELVO_TEXT_SIZE ?? 1);
const PICTURES = "build/sweep";

interface Visitor {
  /** The kind of account. */
  like: string;
  /** It comes to the screen by typing its password, */
  signsIn?: boolean;
  /** and then by pressing this. */
  presses?: string;
  mustRead?: boolean;
  /** Whether its phone has already offered to unlock with a finger. */
  biometricOffered?: boolean;
}

/** Screens that only some accounts come to. */
const VISITORS: Record<string, Visitor> = {
  "sign-in/ChooseResidenceScreen": { like: "deux", signsIn: true },
  "sign-in/SignInAddResidenceScreen": { like: "deux", signsIn: true, presses: "add-residence" },
  "sign-in/SecondStepScreen": { like: "code", signsIn: true },
  "sign-in/ChoosePasswordScreen": { like: "nouveau", signsIn: true },
  "sign-in/PendingScreen": { like: "attente", signsIn: true },
  "residence/WelcomeScreen": { like: "demarrage" },
  "residence/SetupScreen": { like: "demarrage" },
  "vendor/MustReadRoute": { like: "syndic", mustRead: true },
  "shell/BiometricOffer": { like: "syndic", biometricOffered: false },
};

/** Larger letters take more lines, and each is higher. */
const atLeast = (count: number) => Math.max(1, Math.floor(count / textSize ** 2));

/** The tabs, with what their first screenful holds whole, and at least how many of it. */
const TABS: Record<string, Wanted> = {
  "/home": { named: "home-fab", least: 1 },
  // In January nearly all of them owe, and a name beside an amount may take a second line.
  "/units": { named: "unit-", least: atLeast(3) },
  "/payments": { named: "payment-", least: atLeast(2) },
  "/reminders": { named: "arrears-", least: atLeast(2) },
  "/more": { named: "more-", least: atLeast(4) },
};

const NARROW = { width: 320, height: 568 };
/** Most cheap phones, less their own bars. */
const USUAL = { width: 360, height: 568 };

/** A phone with the app open. */
class Phone {
  /** What went wrong since it was started. */
  readonly faults: string[] = [];
  private readonly settle: () => Promise<void>;

  private constructor(readonly page: Page) {
    this.settle = watch(page);
    page.on("pageerror", ({ message }) => this.faults.push(`uncaught: ${message}`));
    page.on("console", (line) => {
      const isAnswer = line.text().startsWith("Failed to load resource");
      if (line.type() === "error" && !isAnswer) this.faults.push(`error: ${line.text().slice(0, 300)}`);
    });
    page.on("response", (answer) => {
      const { pathname } = new URL(answer.url());
      if (answer.status() >= 400)
        this.faults.push(`${answer.request().method()} ${pathname}: ${answer.status()}`);
    });
  }

  static async start(
    browser: Browser,
    account?: Account,
    { biometricOffered = true, letters = textSize } = {},
  ): Promise<Phone> {
    const context = await browser.newContext({
      ...device({ language, ...NARROW }),
      storageState: await memory(url, { account, language, biometricOffered }),
    });
    // Else there is nothing to offer on the screen that offers it.
    await context.addInitScript((size) => {
      globalThis.NELVO_BIOMETRICS = { kind: "fingerprint", unlocks: true };
      globalThis.NELVO_TEXT_SIZE = size;
    }, letters);
    const phone = new Phone(await context.newPage());
    await phone.page.goto(url);
    await phone.settle();
    return phone;
  }

  get path() {
    return new URL(this.page.url()).pathname;
  }

  async signIn({ email, password }: Account, { presses }: Visitor) {
    const fields = this.page.getByRole("textbox");
    await fields.nth(0).fill(email);
    await fields.nth(1).fill(password);
    await this.page.keyboard.press("Enter");
    await this.page.waitForURL((now) => now.pathname !== "/sign-in");
    if (presses) await this.page.getByTestId(presses).click();
    await this.settle();
    // An account that may not come in is refused.
    this.faults.length = 0;
  }

  /** The app opens an address by itself: much faster than loading it anew. */
  async open(address: string) {
    await this.page.evaluate((path) => {
      history.pushState(null, "", path);
      dispatchEvent(new PopStateEvent("popstate"));
    }, address);
    await this.settle();
  }

  /** What is cut on this phone and, on screens that every visit begins with, on the next wider one. */
  async look(isFirst: boolean, wanted?: Wanted) {
    const { page, faults } = this;
    faults.push(...(await faultsOf(page)));
    if (!isFirst) return;
    faults.push(...(await unseenOn(page, wanted)));
    await page.setViewportSize(USUAL);
    await this.settle();
    const wider = [...(await faultsOf(page)), ...(await unseenOn(page, wanted))];
    faults.push(...wider.map((fault) => `${USUAL.width} wide: ${fault}`));
    if (!wider.length) await page.setViewportSize(NARROW);
  }

  close = () => this.page.context().close();
}

const accountFor = async ({ like, mustRead = false }: Visitor) =>
  control<Account>(await serverOf(url), "accounts", { like, language, must_read: mustRead });

interface Home {
  /** The phone that is open, or a new one after it showed a fault. */
  phone: () => Promise<Phone>;
  read: (path: string) => Promise<unknown>;
}

const test = base.extend<object, { home: Home }>({
  /** Opening a screen changes nothing, so that most of them share a phone. */
  home: [
    async ({ browser }, use) => {
      const account = await accountFor({ like: "syndic" });
      let phone: Promise<Phone> | undefined;
      await use({
        phone: () => (phone ??= Phone.start(browser, account)),
        read: await reader(await serverOf(url), account),
      });
      await (await phone)?.close();
    },
    { scope: "worker" },
  ],
});

test.use({ trace: "off", screenshot: "off" });

async function visit(browser: Browser, visitor: Visitor): Promise<Phone> {
  const account = await accountFor(visitor);
  const phone = await Phone.start(browser, visitor.signsIn ? undefined : account, visitor);
  if (visitor.signsIn) await phone.signIn(account, visitor);
  return phone;
}

for (const { name, address, beforeSignIn } of builtScreens())
  test(name, async ({ browser, home }) => {
    const visitor = VISITORS[name];
    const ownPhone = visitor ? visit(browser, visitor) : beforeSignIn && Phone.start(browser);
    const phone = await (ownPhone || home.phone());
    const wanted = await withRecords(address, home.read);
    const [path = ""] = wanted.split("?");
    if (phone.path !== path) await phone.open(wanted);

    const { page, faults } = phone;
    const picture = `${PICTURES}/${name.replace("/", "-")}.png`;
    rmSync(picture, { force: true });
    if (phone.path !== path) faults.push(`leads to ${phone.path}`);
    await phone.look(beforeSignIn || path in TABS, TABS[path]);
    if (faults.length) await page.screenshot({ path: picture });
    if (ownPhone) await phone.close();
    if (!faults.length) return;
    const report = [wanted, ...faults, picture].join("\n  ");
    // Where this line stands is of no use to anybody.
    throw Object.assign(new Error(report), { stack: report });
  });

test("forms in letters twice as large", async ({ browser }) => {
  const phone = await Phone.start(browser, await accountFor({ like: "syndic" }), { letters: 2 });
  for (const form of ["/money/payment", "/money/deposit"]) {
    await phone.open(form);
    expect(await faultsOf(phone.page), form).toEqual([]);
  }
  await phone.close();
});
