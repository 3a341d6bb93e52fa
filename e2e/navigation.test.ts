import type { Page } from "@playwright/test";
import { expect, test } from "./journey";

/** What can be pressed: the other tabs lie beneath, out of reach. */
const on = (page: Page, testId: string) =>
  page.locator(`[data-testid="${testId}"]:not([inert] *)`).locator("visible=true").first();

test("back from another tab's screen leads to where the user was", async ({ page }) => {
  await page.goto("/more/owners");
  await on(page, "tab-units").click();
  await on(page, "account").click();
  await expect(page).toHaveURL(/\/more\/my-account$/);
  await on(page, "back").click();
  await expect(page).toHaveURL(/\/units$/);

  await on(page, "account").click();
  await expect(page).toHaveURL(/\/more\/my-account$/);
  await page.goBack();
  await expect(page).toHaveURL(/\/units$/);

  // The tab that is open leads to its first screen, also from a screen that stands alone in it.
  await on(page, "account").click();
  await expect(page).toHaveURL(/\/more\/my-account$/);
  await on(page, "tab-more").click();
  await expect(on(page, "more-owners")).toBeVisible();
});

test("each press on the cheques shows them; the tab bar leaves the view as it is", async ({ page }) => {
  await page.goto("/home");
  await on(page, "follow-cheques").click();
  await expect(on(page, "list-cheques")).toBeVisible();
  await page.getByRole("tab", { name: "Reçus" }).click();
  await on(page, "tab-home").click();
  await on(page, "tab-payments").click();
  await expect(on(page, "list-receipts")).toBeVisible();

  await on(page, "tab-home").click();
  await on(page, "follow-cheques").click();
  await expect(on(page, "list-cheques")).toBeVisible();
  await page.goBack();
  await on(page, "see-payments").click();
  await expect(on(page, "list-payments")).toBeVisible();
});

test("a row that leads to a tab shows its list, not a second one on top of a record", async ({ page }) => {
  await page.goto("/payments");
  await on(page, "list-payments").getByRole("button", { name: /DH/ }).first().click();
  await expect(page).toHaveURL(/\/payments\/payment\//);
  await on(page, "tab-home").click();
  await on(page, "see-payments").click();
  await expect(on(page, "list-payments")).toBeVisible();
  await expect(page.getByTestId("list-payments")).toHaveCount(1);
});

test("a sheet leaves the list under it as it was", async ({ page }) => {
  await page.goto("/more/units");
  const title = page.getByRole("heading", { name: "Lots", exact: true });
  const before = await title.boundingBox();
  const row = await on(page, "units").boundingBox();
  await on(page, "list-more").click();
  await page.getByText("Exporter les lots").click();
  await expect(page).toHaveURL(/\/units-export$/);
  expect(await title.boundingBox()).toEqual(before);
  expect(await page.getByTestId("units").boundingBox()).toEqual(row);
});

test("an address that anybody could have written breaks no screen", async ({ page }) => {
  await page.goto("/payments");
  await page.getByRole("tab", { name: "Reçus" }).click();
  await on(page, "list-receipts").getByRole("button", { name: /DH/ }).first().click();
  await expect(page).toHaveURL(/\/payments\/receipt\//);
  const receipt = page.url();
  for (const query of ["before=abc", "before=1.00&before=2.00", "recorded=1&recorded=1", "before=%E0%A4%A"]) {
    await page.goto(`${receipt}?${query}`);
    await expect(on(page, "receipt")).toContainText("DH");
  }
  await page.goto("/money/payment?tab=units&tab=home&unit=a&unit=b");
  await expect(on(page, "submit")).toBeVisible();

  const remember = (choices: object) =>
    page.evaluate((changed) => {
      const kept = JSON.parse(localStorage.getItem("nelvo.preferences") ?? "{}");
      localStorage.setItem("nelvo.preferences", JSON.stringify({ ...kept, ...changed }));
      return kept;
    }, choices);
  // Nothing on this phone could unlock the app again.
  await remember({ biometricOffered: false });
  await page.goto("/biometric-offer");
  await expect(page).toHaveURL(/\/home$/);
  await page.reload();
  await expect(on(page, "home")).toBeVisible();
  // A lock that was chosen stays.
  await page.addInitScript(() => {
    globalThis.NELVO_BIOMETRICS = { kind: "fingerprint", unlocks: true };
  });
  await remember({ biometricUnlock: true });
  await page.goto("/biometric-offer");
  await expect(on(page, "home")).toBeVisible();
  await expect(page).toHaveURL(/\/home$/);
  expect(await remember({})).toMatchObject({ biometricUnlock: true });
  await page.goto("/_sitemap");
  await expect(page.getByText("Cette page n’existe pas.")).toBeVisible();
});

test("a screen that breaks takes no other along", async ({ page, residence }) => {
  await page.goto("/units");
  await residence.next({ path: "/units/{unit_id}/", refuse: { status: 200, body: { id: "u" } } });
  await on(page, "units").getByTestId("unit-A3").click();
  await expect(page.getByText("Nelvo n’a pas pu charger cette page.")).toBeVisible();
  await page.getByRole("button", { name: "Réessayer" }).click();
  await expect(on(page, "unit")).toBeVisible();
  await on(page, "back").click();
  await expect(on(page, "units")).toBeVisible();
});
