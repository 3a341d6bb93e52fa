/*
 * Drives the unit screens in a browser: searching, filtering and exporting the list, sharing
 * statements and notices, deleting and switching off, and what is shown when a request is slow,
 * down or cut off. Where a check depends on the day's figures, the test first reads them through
 * `colleague` and builds test ids from the answer; elsewhere it names units such as `unit-A3`.
 * `residence` disturbs requests to a given path, so it is called before the step that sends them.
 * Sharing is confirmed by polling the list that `done(page, "shared")` returns, which grows with
 * every share.
 */
import type { Page } from "@playwright/test";
import { done, expect, test } from "./journey";
import { confirm, find, keysSent, on, shown } from "./screen";
import { type Unit, unitsOf, unitThat } from "./units";

const search = (page: Page) => on(page, "search");

for (const language of ["fr", "ar"] as const) {
  test.describe(() => {
    test.use({ language });

    test(`a unit is found by its owner in ${language}, and its statement shared`, async ({ page }) => {
      await page.goto("/home");
      await on(page, "tab-units").click();
      // Outer spaces and lower case must not matter: this still has to find "Meryem Skalli".
      await search(page).fill("  skalli ");
      await expect(on(page, "unit-A3")).toContainText("Meryem Skalli");
      // Seeing A3 alone would prove little, as the unfiltered list can hold it too. A1 has to be
      // gone.
      await expect(page.getByTestId("unit-A1")).toHaveCount(0);
      await on(page, "unit-A3").click();

      await on(page, "open-account").click();
      await expect(page).toHaveURL(/\/units\/account\//);
      // Matches a year, a hyphen and four digits, such as 2027-0012. `\d` takes only the digits 0
      // to 9, so the Arabic screen must write them that way as well.
      await expect(shown(page, /20\d\d-\d{4}/)).toBeVisible();
      await on(page, "statement").click();
      await on(page, "share").click();
      await expect.poll(() => done(page, "shared")).toHaveLength(1);
      // The sheet stays for another period or language.
      await expect(on(page, "share")).toBeEnabled();
    });
  });
}

test("the list of units narrows by view and by building, and is exported as it stands", async ({
  page,
  colleague,
}) => {
  const units = await unitsOf(colleague);
  // Gives the test id of the first fitting unit in order of reference. If no unit fits, it is
  // `unit-undefined`, and the checks for visibility below fail.
  const first = (wanted: (unit: Unit) => boolean) => `unit-${units.find(wanted)?.reference}`;
  // `owed` is the balance with its sign turned: a balance of "-150.00" makes 150 owed. Units at
  // zero or paid in advance both count as settled.
  const [owing, settled] = [first(({ owed }) => owed > 0), first(({ owed }) => owed <= 0)];
  await page.goto("/units");
  await on(page, "view-zero").click();
  await expect(on(page, settled)).toBeVisible();
  await expect(page.getByTestId(owing)).toHaveCount(0);
  await on(page, "view-owes").click();
  await expect(on(page, owing)).toContainText("doit");
  await expect(page.getByTestId(settled)).toHaveCount(0);

  await shown(page, /^Immeuble$/).click();
  await page.getByTestId("menu-sheet").getByText("Immeuble B").click();
  // The view and the building now narrow the list together. This holds as long as the first owing
  // unit by reference lies outside Immeuble B.
  await expect(page.getByTestId(owing)).toHaveCount(0);
  await expect(
    on(
      page,
      first(({ owed, building }) => owed > 0 && building === "Immeuble B"),
    ),
  ).toBeVisible();

  // The wait starts before the press and is awaited later, because `waitForRequest` doesn't see
  // requests that were sent before it was called.
  const asked = page.waitForRequest(/\/units\/export\//);
  await on(page, "list-more").click();
  await shown(page, "Exporter les lots").click();
  // The server knows no views: those who owe nothing are in the file, too.
  await expect(shown(page, /^Tous les lots que gardent les filtres/)).toBeVisible();
  await on(page, "share").click();
  expect((await asked).url()).toMatch(/building=/);
  await expect.poll(() => done(page, "shared")).toHaveLength(1);
  // The `$` also rules out a query string: the list's address carries neither the view nor the
  // building.
  await expect(page).toHaveURL(/\/units$/);
});

test("units that can't be read are no empty residence", async ({ page, residence }) => {
  // Has to come before the page is opened, so that the first read of the balances already fails.
  await residence.down("/unit-balances/");
  await page.goto("/units");
  await shown(page, "Réessayer").waitFor();
  await residence.up();
  await shown(page, "Réessayer").click();
  await expect(on(page, "unit-A1")).toBeVisible();
});

test("the views stay in place while another one is read", async ({ page, residence }) => {
  await page.goto("/units");
  await expect(on(page, "unit-A1")).toBeVisible();
  // Two seconds without an answer make room to look at the screen in between: the old rows are
  // gone, yet the views must still be there. The last check then waits for the new rows.
  await residence.next({ path: "/unit-balances/", delay: 2000 });
  await on(page, "view-owes").click();
  await expect(page.getByTestId("unit-A1")).toHaveCount(0);
  await expect(on(page, "view-zero")).toBeVisible();
  await expect(on(page, /^unit-[A-Z]/)).toContainText("doit");
});

test("a unit whose account can't be read says so, and reads it again", async ({ page, residence }) => {
  await residence.down("/units/{unit_id}/account/");
  await page.goto("/units/unit/unit-3");
  // Only the account is down. The payment button must appear beside the retry, so one failed part
  // doesn't take the whole unit screen with it.
  await on(page, "move-pay").waitFor();
  await on(page, "partly-retry").waitFor();
  await residence.up();
  await on(page, "partly-retry").click();
  await expect(shown(page, /^Montant 20\d\d/)).toBeVisible();
  await expect(page.getByTestId("partly-retry")).toHaveCount(0);
});

test("a notice that was just made is counted on the home screen", async ({ page, colleague }) => {
  const notices = await colleague<{ results: { unit_reference: string }[] }>("/notices/?page_size=100");
  const noticed = new Set(notices.results.map(({ unit_reference }) => unit_reference));
  // Takes a unit that none of the notices read above names, so that its notice can raise the
  // count. One for a unit already counted might leave the number as it was.
  const { reference } = await unitThat(colleague, (unit) => !noticed.has(unit.reference));
  await page.goto("/home");
  // "3 sur 12" gives 3. While the text has no such number the result is NaN, not 0, which lets the
  // poll below tell "not loaded yet" from a true zero.
  const count = async () =>
    Number(/(\d+) sur/.exec((await on(page, "follow-notices").textContent()) ?? "")?.[1]);
  await expect.poll(count).not.toBeNaN();
  const made = await count();
  await on(page, "tab-units").click();
  await find(page, reference);
  await on(page, `unit-${reference}`).click();
  await on(page, "notice").click();
  await page
    .getByTestId("menu-sheet")
    .getByText(/^Partager/)
    .first()
    .click();
  // Waits until the notice is shared before leaving, so that the home screen is not asked for its
  // count too early.
  await expect.poll(() => done(page, "shared")).toHaveLength(1);
  await on(page, "tab-home").click();
  await expect.poll(count).toBe(made + 1);
});

test("an owner becomes the main contact, and a unit with a past is not deleted", async ({ page }) => {
  await page.goto("/units/unit/unit-3");
  const owners = page.locator("[data-testid^=owner-]");
  await expect(owners).toHaveCount(2);
  // A locator is looked up anew at each use. Once the owners change places this one points at
  // another row, so the name is read beforehand, from the label up to its first comma.
  const second = owners.nth(1);
  const [name = ""] = (await second.getAttribute("aria-label"))?.split(",") ?? [];
  await page.getByTestId("row-more").nth(1).click();
  await shown(page, "Faire le contact principal").click();
  // The full stop tells this message from the entry in the history, whose pattern below ends
  // without one.
  await expect(shown(page, /est le contact principal\.$/)).toBeVisible();
  await expect(owners.first()).toContainText(name);
  // Its history tells it, too.
  await expect(page.getByText(/est le contact principal$/)).toBeAttached();

  await on(page, "header-more").click();
  await shown(page, "Supprimer le lot").click();
  await confirm(page, "Supprimer le lot");
  await expect(shown(page, "Nelvo n’a pas pu le faire")).toBeVisible();
});

test("the history of a unit tells at once that it was switched off and on again", async ({ page }) => {
  await page.goto("/units/unit/unit-3");
  await on(page, "header-more").click();
  // Switching off goes through a form with a reason, while switching on again works straight from
  // the menu.
  await shown(page, "Désactiver le lot").click();
  await on(page, "reason").fill("Travaux");
  await on(page, "submit").click();
  // The entry only has to be in the page, not in view. Waiting for it also makes sure the unit is
  // off before the menu is opened for "Réactiver le lot".
  await expect(page.getByText(/^Lot désactivé/)).toBeAttached();
  await on(page, "header-more").click();
  await shown(page, "Réactiver le lot").click();
  await expect(page.getByText(/^Lot réactivé/)).toBeAttached();
});

test.describe("with few rights", () => {
  test.use({ like: "employe" });

  test("units show what they pay a year, and a filter set elsewhere can be seen and cleared", async ({
    page,
  }) => {
    await page.goto("/units-filter?list=units");
    await on(page, "building").click();
    await shown(page, "Immeuble B").click();
    await on(page, "apply").click();
    // The filter was applied on its own screen, and the list reached through the tab must already
    // follow it.
    await on(page, "tab-units").click();

    await expect(on(page, "unit-B1")).toContainText("par an");
    await expect(page.getByTestId("view-owes")).toHaveCount(0);
    await shown(page, /^Immeuble B$/).click();
    await expect(on(page, "unit-A1")).toBeVisible();

    await on(page, "unit-A1").click();
    // Waits for content first: on a screen still loading, the three checks for absence would pass
    // without proving anything.
    await expect(shown(page, "Derniers paiements")).toBeVisible();
    await expect(page.getByTestId("open-account")).toHaveCount(0);
    await expect(page.getByTestId("statement")).toHaveCount(0);
    await expect(page.getByTestId("header-more")).toHaveCount(0);
  });
});

test.describe("before the books begin", () => {
  test.use({ like: "demarrage" });

  test("who goes on while a unit is deleted stays where they are", async ({ page, residence }) => {
    await page.goto("/units");
    await on(page, "unit-A2").click();
    await on(page, "header-more").click();
    await shown(page, "Supprimer le lot").click();
    // Holds the answer back for 1.5 seconds, so that the change of tab below happens while the
    // deletion is still under way. Its message must then appear over the payments without leading
    // away from them.
    await residence.next({ method: "DELETE", path: "/units/{unit_id}/", delay: 1500 });
    await confirm(page, "Supprimer le lot");
    await on(page, "tab-payments").click();
    await expect(shown(page, "Lot A2 supprimé.")).toBeVisible();
    await expect(page).toHaveURL(/\/payments$/);
    // The tab returns to the screen of the deleted unit, which has to say so instead of showing
    // old data.
    await on(page, "tab-units").click();
    await expect(shown(page, "Ce lot n’existe plus.")).toBeVisible();
  });
});

test("a notice whose answer was lost is asked for again, not made twice", async ({ page, residence }) => {
  // Collecting starts before the first share, and the array is read only after the third, when it
  // holds one key for each attempt.
  const keys = keysSent(page, "/notices/");
  await page.goto("/units/unit/unit-3");
  const share = async () => {
    await on(page, "notice").click();
    await on(page, "menu-choice-0").click();
  };
  // Cuts off the first attempt only. Nothing is shared by it, so the second one brings the count
  // to 1 and the third to 2.
  await residence.next({ method: "POST", path: "/units/{unit_id}/notices/", cut: true });
  await share();
  await page.getByText("OK", { exact: true }).click();
  await share();
  await expect.poll(() => done(page, "shared")).toHaveLength(1);
  await share();
  await expect.poll(() => done(page, "shared")).toHaveLength(2);
  const [lost, repeated, next] = keys;
  // The repeated key marks the second attempt as the same request. After a success the key must
  // change, or a further notice would pass for a repeat.
  expect(repeated).toBe(lost);
  expect(next).not.toBe(lost);
});

test("who keeps the accounts without seeing the units gets to the account", async ({ page }) => {
  // Fetches the real answer and replaces only its permissions, so the rest of the profile stays
  // true. The route must be in place before the page asks who is signed in.
  await page.route(/\/me\/$/, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: { ...(await response.json()), permissions: ["charges.see"] } });
  });
  await page.goto("/more/balances");
  await on(page, /^unit-[A-Z]/).click();
  await expect(page).toHaveURL(/\/more\/account\//);
});
