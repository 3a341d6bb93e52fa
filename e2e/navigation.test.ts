/*
 * Journeys through the tab bar, the ways back, sheets and typed addresses, each checking that the
 * user ends where they would expect to. They press what is in reach on the screen and then compare
 * the address, the list that shows, or how many copies of an element the page holds. Some prepare
 * the browser first: a slow history, stored preferences, or a record that comes back incomplete.
 * Order matters within a journey, since each step back undoes what the steps before it opened.
 */
import { expect, test } from "./journey";
import { atRest, inReach, on } from "./screen";

test("back from another tab's screen leads to where the user was", async ({ page }) => {
  await page.goto("/more/owners");
  await inReach(page, "tab-units").click();
  await inReach(page, "account").click();
  await expect(page).toHaveURL(/\/more\/my-account$/);
  await inReach(page, "back").click();
  await expect(page).toHaveURL(/\/units$/);

  // The same way once more, left with the browser's own back instead of the button. Both have to
  // end on /units, although the account's address lies under /more and that tab was last seen on
  // its owners.
  await inReach(page, "account").click();
  await expect(page).toHaveURL(/\/more\/my-account$/);
  await page.goBack();
  await expect(page).toHaveURL(/\/units$/);

  // The tab that is open leads to its first screen, also from a screen that stands alone in it.
  await inReach(page, "account").click();
  await expect(page).toHaveURL(/\/more\/my-account$/);
  await inReach(page, "tab-more").click();
  await expect(inReach(page, "more-owners")).toBeVisible();
});

test("each press on the cheques shows them; the tab bar leaves the view as it is", async ({ page }) => {
  await page.goto("/home");
  await inReach(page, "follow-cheques").click();
  await expect(inReach(page, "list-cheques")).toBeVisible();
  // Receipts are chosen by hand here. The tab bar has to bring that view back, while the link on
  // the home screen has to replace it with the cheques, also when it is pressed a second time.
  await page.getByRole("tab", { name: "Reçus" }).click();
  await inReach(page, "tab-home").click();
  await inReach(page, "tab-payments").click();
  await expect(inReach(page, "list-receipts")).toBeVisible();

  await inReach(page, "tab-home").click();
  await inReach(page, "follow-cheques").click();
  await expect(inReach(page, "list-cheques")).toBeVisible();
  await page.goBack();
  await inReach(page, "see-payments").click();
  await expect(inReach(page, "list-payments")).toBeVisible();
});

test("a row that leads to a tab shows its list, not a second one on top of a record", async ({ page }) => {
  await page.goto("/payments");
  await inReach(page, "list-payments").getByRole("button", { name: /DH/ }).first().click();
  await expect(page).toHaveURL(/\/payments\/payment\//);
  await inReach(page, "tab-home").click();
  await inReach(page, "see-payments").click();
  await expect(inReach(page, "list-payments")).toBeVisible();
  // toHaveCount counts hidden elements too, so a second list kept underneath would be found, which
  // a check on visibility alone would miss.
  await expect(page.getByTestId("list-payments")).toHaveCount(1);
});

test("a sheet leaves the list under it as it was", async ({ page }) => {
  await page.goto("/more/units");
  const title = page.getByRole("heading", { name: "Lots", exact: true });
  // Both boxes are measured before the menu opens. They are compared by exact position and size
  // further down, so a list that scrolls, shifts or gets narrower under the sheet fails the
  // journey.
  const before = await title.boundingBox();
  const row = await inReach(page, "units").boundingBox();
  await inReach(page, "list-more").click();
  await page.getByText("Exporter les lots").click();
  await expect(page).toHaveURL(/\/units-export/);
  expect(await title.boundingBox()).toEqual(before);
  expect(await page.getByTestId("units").boundingBox()).toEqual(row);
});

test("the way back takes a calendar along, and Escape a sheet with the cursor in it", async ({ page }) => {
  await page.goto("/more/contract/contract-1");
  await inReach(page, "move-renew").click();
  await inReach(page, "ends-on").click();
  await expect(page.getByTestId("dialog")).toBeVisible();
  // Two layers are open by now, the calendar on top of the renewal sheet. A single step back has
  // to take both.
  await page.goBack();
  await expect(page.getByTestId("contract-renew")).toHaveCount(0);
  await expect(page.getByTestId("dialog")).toHaveCount(0);

  await inReach(page, "move-renew").click();
  await inReach(page, "amount").click();
  await page.keyboard.press("Escape");
  await expect(page.getByTestId("contract-renew")).toHaveCount(0);
  // Escape closes the sheet and goes no further: the contract under it stays open.
  await expect(page).toHaveURL(/\/more\/contract\/contract-1$/);
});

test("Escape leaves a long text where it is, and closes its sheet while that is empty", async ({ page }) => {
  await page.goto("/more/repair/repair-1");
  await inReach(page, "move-note").click();
  await inReach(page, "body").fill("Le plombier passe jeudi.");
  await page.keyboard.press("Escape");
  await expect(inReach(page, "body")).toHaveValue("Le plombier passe jeudi.");
  // Emptied, the field has nothing to lose, so the same key that did nothing before now closes the
  // sheet.
  await inReach(page, "body").fill("");
  await page.keyboard.press("Escape");
  await expect(page.getByTestId("repair-note")).toHaveCount(0);
});

test("a browser that is slow to go back stays on what was just recorded", async ({ page }) => {
  await page.goto("/units");
  await inReach(page, "view-owes").click();
  await on(page, /^unit-[A-Z]/).click();
  await inReach(page, "move-pay").click();
  await inReach(page, "amount").fill("150");
  // Not awaited here, since the promise is fulfilled by a popstate that only the press on submit
  // brings about. Awaiting it at this point would hang the journey.
  const wentBack = page.evaluate(() => {
    // Bound to history, because the browser's go throws when it is called without its object. The
    // replacement then puts each step off by 300 ms.
    const go = history.go.bind(history);
    history.go = (steps) => void setTimeout(() => go(steps), 300);
    return new Promise<void>((done) => addEventListener("popstate", () => done(), { once: true }));
  });
  await inReach(page, "submit").click();
  // The receipt is looked for after the late step back has come and the screen is at rest; checked
  // sooner, it could still be swept away by that step.
  await wentBack;
  await atRest(page);
  await expect(inReach(page, "receipt")).toBeVisible();
});

test("an address that anybody could have written breaks no screen", async ({ page }) => {
  await page.goto("/payments");
  await page.getByRole("tab", { name: "Reçus" }).click();
  await inReach(page, "list-receipts").getByRole("button", { name: /DH/ }).first().click();
  await expect(page).toHaveURL(/\/payments\/receipt\//);
  const receipt = page.url();
  // A value that is no number, one that is given twice, and one whose last percent escape lacks a
  // digit, on which decodeURIComponent throws.
  for (const query of ["recorded=abc", "recorded=1&recorded=1", "recorded=%E0%A4%A"]) {
    await page.goto(`${receipt}?${query}`);
    await expect(inReach(page, "receipt")).toContainText("DH");
  }
  await page.goto("/money/payment?tab=units&tab=home&unit=a&unit=b");
  await expect(inReach(page, "submit")).toBeVisible();

  // Merges the choices into the stored preferences and gives back what was stored before the
  // merge. Called with an empty object it therefore just reads, as the last check on the lock
  // does. Preferences that were never stored count as an empty object.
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
  await expect(inReach(page, "home")).toBeVisible();
  // A lock that was chosen stays.
  await page.addInitScript(() => {
    // An init script runs ahead of the page's own scripts from the next navigation on, so the page
    // that is open now doesn't see this value, but the one loaded by the goto below does.
    globalThis.NELVO_BIOMETRICS = { kind: "fingerprint", unlocks: true };
  });
  await remember({ biometricUnlock: true });
  await page.goto("/biometric-offer");
  await expect(inReach(page, "home")).toBeVisible();
  await expect(page).toHaveURL(/\/home$/);
  expect(await remember({})).toMatchObject({ biometricUnlock: true });
  await page.goto("/_sitemap");
  await expect(page.getByText("Cette page n’existe pas.")).toBeVisible();
});

test("a screen that breaks takes no other along", async ({ page, residence }) => {
  await page.goto("/units");
  // The status says all went well, but the body holds nothing except an id, so the screen breaks
  // on the missing fields and not on a failed request. This holds for one answer; the retry below
  // gets the real unit.
  await residence.next({ path: "/units/{unit_id}/", refuse: { status: 200, body: { id: "u" } } });
  await inReach(page, "units").getByTestId("unit-A3").click();
  await expect(page.getByText("Nelvo n’a pas pu charger cette page.")).toBeVisible();
  await page.getByRole("button", { name: "Réessayer" }).click();
  await expect(inReach(page, "unit")).toBeVisible();
  await inReach(page, "back").click();
  await expect(inReach(page, "units")).toBeVisible();
});
