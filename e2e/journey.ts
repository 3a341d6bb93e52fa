import { type Browser, test as base, expect, type Page } from "@playwright/test";
import { MODALS } from "../shell/gate/modals";
import {
  type Account,
  control,
  device,
  type Language,
  memory,
  type Reader,
  reader,
  serverOf,
} from "../tools/lib/phone.mjs";
import { watchOld } from "./old";

/** A residence started for the journeys, else the one of npm start. */
const url = process.env.NELVO_URL ?? "http://localhost:8081";

/** What the next fitting request of this journey's account meets. */
interface Trouble {
  method?: "GET" | "POST" | "PATCH" | "PUT" | "DELETE";
  /** As the client writes it: "/units/{unit_id}/". */
  path: string;
  times?: number;
  /** An answer in place of the work. */
  refuse?: { status: number; body?: object; retry_after?: number };
  /** The work takes this long, in milliseconds. */
  delay?: number;
  /** The line breaks at once, and the answer is lost. */
  cut?: boolean;
}

interface Residence {
  /** The next request that fits is refused, delayed or cut. */
  next(trouble: Trouble): Promise<unknown>;
  /** A read fails, however often it is tried, until `up`. */
  down(path: string): Promise<unknown>;
  up(): Promise<unknown>;
  /** The residence's clock goes on by so much. */
  later(hours: number): Promise<unknown>;
  /** The access token runs out, or the whole session. */
  expire(what: "token" | "session"): Promise<unknown>;
}

interface Options {
  /** The kind of account, as npm start lists them. */
  like: string;
  language: Language;
  /** False for journeys that begin at the sign-in. */
  signedIn: boolean;
  /** A message of the vendor waits to be read and confirmed. */
  mustRead: boolean;
  /** The account's other residences ask for a code at the door. */
  codeAtSwitch: boolean;
}

interface Fixtures {
  /** An account of this journey alone, with a residence of its own. */
  account: Account;
  residence: Residence;
  /** Somebody else at work in the residence, on a phone that nobody sees. */
  colleague: Reader;
}

/**
 * A sheet has closed by itself, and its address is still there. The browser would take that way back and the next one
 * for one.
 */
async function leavesSheet(page: Page): Promise<boolean> {
  const [, name = ""] = new URL(page.url()).pathname.split("/");
  const isSheet = MODALS[name]?.toLowerCase().endsWith("sheet") ?? false;
  return isSheet && (await page.getByTestId("sheet-sheet").count()) === 0;
}

/**
 * A tab that was pressed opens a moment later, and what is in reach until then belongs to the one that is being left:
 * nothing is pressed or looked at before.
 */
const awaitTabs = (page: Page) =>
  page.addLocatorHandler(page.locator('[role="tab"][aria-selected="false"]:focus:hover'), async () => {});

/**
 * Each journey has a phone and an account of its own, so all of them run side by side. `page` is the
 * phone, already signed in. An error that no screen caught fails the journey.
 */
export const test = base.extend<Options & Fixtures>({
  like: ["syndic", { option: true }],
  language: ["fr", { option: true }],
  signedIn: [true, { option: true }],
  mustRead: [false, { option: true }],
  codeAtSwitch: [false, { option: true }],

  baseURL: url,

  account: async ({ like, language, mustRead, codeAtSwitch }, use) => {
    const wanted = { like, language, must_read: mustRead, code_at_switch: codeAtSwitch };
    await use(await control<Account>(await serverOf(url), "accounts", wanted));
  },

  residence: async ({ account }, use) => {
    const api = await serverOf(url);
    const ask = (name: string, wish: object) => control(api, name, { account: account.email, ...wish });
    await use({
      next: (trouble) => ask("next", trouble),
      down: (path) => ask("next", { path, times: 1000, refuse: { status: 500 } }),
      up: () => ask("up", {}),
      later: (hours) => ask("later", { hours: String(hours) }),
      expire: (what) => ask("expire", { session: what === "session" }),
    });
  },

  colleague: async ({ account }, use) => use(await reader(await serverOf(url), account)),

  contextOptions: async ({ language }, use) =>
    use({ ...device({ language }), permissions: ["clipboard-read", "clipboard-write"] }),

  storageState: async ({ account, language, signedIn }, use) => {
    await use(await memory(url, { language, account: signedIn ? account : undefined }));
  },

  page: async ({ page, account }, use) => {
    const errors: Error[] = [];
    page.on("pageerror", (error) => errors.push(error));
    const goBack = page.goBack.bind(page);
    page.goBack = async (options) => {
      await expect.poll(() => leavesSheet(page)).toBe(false);
      // The way back may close the tab that was pressed last: from here on it isn't awaited.
      await page.locator("html").hover({ position: { x: 0, y: 0 } });
      return goBack(options);
    };
    await awaitTabs(page);
    const expectNothingOld = await watchOld(page, await serverOf(url), account);
    await use(page);
    expect(errors, "errors that no screen caught").toEqual([]);
    await expectNothingOld();
  },
});

/** The phone of somebody else: of a colleague, or of a newcomer who has yet to sign in. */
export async function anotherPhone(browser: Browser, account?: Account): Promise<Page> {
  const context = await browser.newContext({
    ...device(),
    baseURL: url,
    storageState: await memory(url, { account }),
  });
  const page = await context.newPage();
  await awaitTabs(page);
  return page;
}

/** The text that was copied last. */
export const copied = (page: Page) => page.evaluate(() => navigator.clipboard.readText());

/** What the phone was asked to do outside the app: shared and printed files, opened links. */
export const done = (page: Page, what: string) =>
  page.evaluate((name) => (globalThis.NELVO_RECORD ?? []).filter((entry) => entry.what === name), what);

export { expect };
