import { expect, type Locator, type Page, type Response } from "@playwright/test";

/** What is on screen; the screens beneath are there too, but hidden. */
export const on = (page: Page, testId: string | RegExp): Locator =>
  page.getByTestId(testId).locator("visible=true").first();

/** The same where other tabs have screens of that name: they lie beneath, out of reach. */
export const inReach = (page: Page, testId: string): Locator =>
  page.locator(`[data-testid="${testId}"]:not([inert] *)`).locator("visible=true").first();

export const shown = (page: Page, text: string | RegExp): Locator =>
  page.getByText(text).locator("visible=true").first();

export const press = (page: Page, label: string) =>
  page.getByText(label, { exact: true }).locator("visible=true").first().click();

export const field = (page: Page, label: string): Locator =>
  page.getByLabel(label, { exact: true }).locator("visible=true");

/** Presses a button of the question or the menu that is open, which may have the same title. */
export const confirm = (page: Page, label: string) =>
  page.getByRole("dialog").getByText(label, { exact: true }).last().click();

/**
 * All is drawn: what guards a form against leaving comes a moment after what was typed. A page that draws nothing new may
 * never be called idle.
 */
export const atRest = (page: Page) =>
  page.evaluate(() => new Promise<void>((done) => requestIdleCallback(() => done(), { timeout: 2000 })));

/** Searches the list in sight until it shows what was found: a row that is pressed before moves away under the finger. */
export async function find(page: Page, text: string): Promise<void> {
  const isFound = (answer: Response) => new URL(answer.url()).searchParams.get("search") === text;
  const found = page.waitForResponse(isFound);
  await inReach(page, "search").fill(text);
  await found;
  await atRest(page);
}

/** The first amount of a row or a screen, in dirhams. A list may have its rows before what they add up to. */
export async function amountOf(place: Locator): Promise<number> {
  const first = place.getByText(/\d,\d\d/).first();
  await first.waitFor();
  await expect(place.getByTestId("figure-awaited")).toHaveCount(0);
  return Number(((await first.textContent()) ?? "").replace(/[^\d,]/g, "").replace(",", "."));
}

/** An amount as the screens write it, thousands apart. */
export const written = (amount: number) =>
  new RegExp(
    amount
      .toFixed(2)
      .replace(".", ",")
      .replace(/\B(?=(\d{3})+,)/g, "\\s"),
  );

const PHOTO =
  "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";

/** Takes a photo with the button that adds one. */
export async function photograph(page: Page, name: string, button = on(page, "add-file")) {
  await button.click();
  const camera = page.waitForEvent("filechooser");
  await on(page, "menu-choice-0").click();
  const buffer = Buffer.from(PHOTO, "base64");
  await (await camera).setFiles({ name, mimeType: "image/png", buffer });
}

/** The idempotency key of each request that makes something at an address with this in it. */
export function keysSent(page: Page, to: string): (string | undefined)[] {
  const keys: (string | undefined)[] = [];
  page.on("request", (request) => {
    if (request.method() === "POST" && request.url().includes(to))
      keys.push(request.headers()["idempotency-key"]);
  });
  return keys;
}

/** Reads of records that are not there (any more). */
export function missedReads(page: Page): string[] {
  const missed: string[] = [];
  page.on("response", (answer) => {
    if (answer.status() === 404) missed.push(answer.url());
  });
  return missed;
}
