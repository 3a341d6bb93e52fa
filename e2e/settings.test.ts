/*
 * Changes the settings of a residence and checks that the rest of the app follows: tabs, a
 * contract's status, bank details, logo and printed letterhead. Most steps move through the app by
 * its own tabs and buttons, because a fresh load would hide a screen that had failed to update.
 * Where the page alone proves too little, the tests look at the request sent, the text copied, the
 * stored image or what was shared.
 */
import type { Page } from "@playwright/test";
import { copied, done, expect, test } from "./journey";
import { on, press } from "./screen";

/** One pixel, clear all over. */
const CLEAR_PNG = Buffer.from(
  "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==",
  "base64",
);

/**
 * Returns the expectation's promise, so a caller has to await it. Only visible matches count, as a
 * screen beneath may hold the same words.
 */
const notice = (page: Page, text: string) =>
  expect(page.getByText(text).locator("visible=true").first()).toBeVisible();

test("a changed setting changes the app at once, for as long as it is kept", async ({ page }) => {
  await page.goto("/more/settings");
  await expect(on(page, "tab-units")).toBeVisible();
  // The switch works in both directions with no save and no reload: the tab goes away and comes
  // back.
  await on(page, "residence-simple-switch").click();
  await expect(page.getByTestId("tab-units")).toHaveCount(0);
  await on(page, "residence-simple-switch").click();
  await expect(on(page, "tab-units")).toBeVisible();

  // Walks to the contract through the tabs, without loading the page anew, so the status must have
  // followed the setting by itself. It ends at the top of the "more" tab, where the next steps
  // look for more-settings.
  const statusIs = async (words: string) => {
    await on(page, "tab-more").click();
    await on(page, "more-contracts").click();
    await on(page, "contract-contract-1").click();
    await expect(on(page, "contract-status")).toHaveText(words);
    await on(page, "tab-more").click();
  };
  await statusIs("Échéance proche");
  await on(page, "more-settings").click();
  await on(page, "residence-preferences").click();
  // A locator is looked up anew at each use, so this one stays good after the screen has been left
  // and opened again.
  const warning = on(page, "setting-suppliers.contract_warning_days");
  await expect(warning).toContainText("Valeur par défaut");
  await warning.click();
  // One above the upper bound of 180: the range is told while typing, and submit stays disabled
  // until the value fits.
  await on(page, "value").fill("181");
  await expect(on(page, "preference")).toContainText("Entre 1 et 180.");
  await expect(on(page, "submit")).toBeDisabled();
  await on(page, "value").fill("10");
  await on(page, "submit").click();
  await notice(page, "Préférence enregistrée.");
  await expect(warning).toContainText("10");
  // With a warning of only 10 days the same contract no longer counts as close to its end.
  await statusIs("En cours");

  await on(page, "more-settings").click();
  await on(page, "residence-preferences").click();
  await warning.click();
  await on(page, "reset").click();
  await expect(warning).toContainText("Valeur par défaut");
});

test("details are changed field by field, and a new account number is told to everybody", async ({
  page,
}) => {
  await page.goto("/more/settings");
  await on(page, "residence-edit").click();
  // An untouched form has nothing to send.
  await expect(on(page, "submit")).toBeDisabled();
  await on(page, "rib").fill("1234");
  await on(page, "submit").click();
  await expect(on(page, "residence-edit")).toContainText("24 chiffres.");
  // 3 + 3 + 16 + 2 makes 24 digits; the spaces do not count.
  await on(page, "rib").fill("111 222 3333333333333333 44");
  // Waited for from before the press, so that the request is not missed.
  const sent = page.waitForRequest((request) => request.method() === "PATCH");
  await on(page, "submit").click();
  // An exact comparison: the fields that were not touched must not be sent along.
  expect((await sent).postDataJSON()).toEqual({ rib: "111 222 3333333333333333 44" });
  await expect(on(page, "residence")).toContainText("Nouvelles coordonnées bancaires");
  await on(page, "residence-rib").click();
  // The number is kept as typed but copied without its spaces. The copy lands some time after the
  // press, hence the poll.
  await expect.poll(() => copied(page)).toBe("111222333333333333333344");
});

test.describe(() => {
  test.use({ like: "demarrage" });

  test("the last missing detail of a new residence leads back to its other steps", async ({ page }) => {
    await page.goto("/more/settings");
    await expect(on(page, "residence-required")).toHaveText(/adresse · téléphone/);
    await on(page, "residence-required").click();
    await on(page, "address").fill("3, rue de la Mer");
    await on(page, "submit").click();
    // Allows signs before the word but no other word, so "adresse" must be gone from the list.
    await expect(on(page, "residence-required")).toHaveText(/^\W*téléphone/);
    await on(page, "residence-required").click();
    await on(page, "phone").fill("0528000000");
    await on(page, "submit").click();
    // The first save stayed in the settings because the phone was still missing; the save that
    // completes the details goes on to the checklist.
    await expect(page).toHaveURL(/\/more\/residence-setup$/);
    await expect(on(page, "setup-step-details")).toContainText("Fait");
  });
});

test("a logo keeps its clear parts; without one, a built-in logo is chosen", async ({ page }) => {
  await page.goto("/more/settings");
  await on(page, "residence-placeholder-choose").click();
  await on(page, "placeholder-l-07").click();
  await notice(page, "Logo provisoire enregistré.");
  await on(page, "residence-placeholder-choose").click();
  await expect(on(page, "placeholder-l-07")).toHaveAttribute("aria-pressed", "true");
  await on(page, "placeholder-reset").click();

  await on(page, "residence-logo-change").click();
  // The wait for the file chooser starts together with the press; begun after it, the event could
  // be missed.
  const [chooser] = await Promise.all([page.waitForEvent("filechooser"), press(page, "Choisir une photo")]);
  await chooser.setFiles({ name: "logo.png", mimeType: "image/png", buffer: CLEAR_PNG });
  const shown = await on(page, "residence-logo").locator("img").getAttribute("src");
  const kept = await page.request.get(shown ?? "");
  // A PNG begins with one byte followed by the letters "PNG", so bytes 1 to 3 tell the format. A
  // logo turned into a JPEG, which has no transparency, would fail here.
  expect((await kept.body()).subarray(1, 4).toString()).toBe("PNG");
  // Counts hidden elements too: with a logo of its own, the residence is no longer offered a
  // built-in one.
  await expect(page.getByTestId("residence-placeholder-choose")).toHaveCount(0);
});

test.describe(() => {
  test.use({ language: "ar" });

  test("settings in Arabic, with a page to try the letterhead in either language", async ({ page }) => {
    await page.goto("/more/settings");
    await expect(on(page, "residence")).toContainText("إقامة أشجار البرتقال");
    await on(page, "residence-print-preview").click();
    const asked = page.waitForRequest((request) => request.url().includes("/residence/print-preview/"));
    await on(page, "share").click();
    // The preview is asked for in the language that the app is shown in.
    expect(new URL((await asked).url()).searchParams.get("lang")).toBe("ar");
    await expect.poll(() => done(page, "shared")).toHaveLength(1);
  });
});
