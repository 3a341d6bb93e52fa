/*
 * Goes through long lists as a hand or a keyboard would: searching, holding a row, scrolling to
 * the end, coming back. Where the words on screen matter, the same journey runs in French and in
 * Arabic with the words of each. What leaves the app or is read aloud is taken from the phone's
 * record through `done`. Lists are read in pieces and draw their rows as they come into sight, so
 * the tests scroll before they expect a distant row.
 */
import { done, expect, test } from "./journey";
import { find, on } from "./screen";

for (const [language, call] of [
  ["fr", "Appeler"],
  ["ar", "اتصال"],
] as const) {
  test.describe(() => {
    test.use({ language });

    test(`an owner is found, called and opened in ${language}`, async ({ page }) => {
      await page.goto("/more/owners");
      // Spaces at both ends and small letters: the search has to find the owner in spite of them.
      await on(page, "search").fill(" brahim chraibi ");
      const row = on(page, /^owner-owner-/);
      await expect(row).toContainText("Brahim Chraibi");
      await expect(page.getByTestId(/^owner-owner-/)).toHaveCount(1);
      // Holding the row brings up its actions; the short click further down opens the owner.
      await row.click({ delay: 800 });
      await page.getByText(call, { exact: true }).click();
      await expect.poll(() => done(page, "link")).toHaveLength(1);
      await row.click();
      await expect(page).toHaveURL(/more\/owner\//);
    });
  });
}

test("an owner is added to a unit from the list of owners", async ({ page }) => {
  await page.goto("/setup/owner-pick?unit=unit-5&tab=units");
  await find(page, "skalli");
  // Waiting starts before the click and is awaited after it, or the request could be gone before
  // anyone listens.
  const sent = page.waitForRequest(/units\/unit-5\/owners\//);
  await on(page, /^pick-/).click();
  expect((await sent).postDataJSON()).toMatchObject({ is_main_contact: false });
  await expect(page).not.toHaveURL(/owner-pick/);
  await page.goto("/units/unit/unit-5");
  await expect(page.getByText("Meryem Skalli").first()).toBeAttached();
});

test("a list keeps its end in mind while it is read again, and says when it can't go on", async ({
  page,
  residence,
}) => {
  await page.goto("/units");
  await expect(on(page, "unit-A1")).toBeVisible();
  // Broken once the first rows are there, so that it is a later piece of the list that fails.
  await residence.down("/unit-balances/");
  // The wheel turns whatever lies under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(200, 400);
  const down = () => page.mouse.wheel(0, 4000);
  await down();
  await expect(on(page, "partly-retry")).toBeVisible();
  await on(page, "partly-retry").waitFor();
  await residence.up();
  await on(page, "partly-retry").click();
  // One turn of the wheel reaches only the end of what is loaded. Each try scrolls again, until
  // the further reads have brought the last unit.
  await expect
    .poll(async () => {
      await down();
      return page.getByTestId("unit-C14").count();
    })
    .toBe(1);
  // What narrows the list comes back on the way up.
  await page.mouse.wheel(0, -200);
  await on(page, "view-owes").click();
  await expect(on(page, "unit-A3")).toBeVisible();
});

for (const { language, units, found, clear } of [
  { language: "fr", units: "Lots · Nelvo", found: "1 résultat", clear: "Effacer la recherche" },
  { language: "ar", units: "الوحدات · Nelvo", found: "نتيجة واحدة", clear: "مسح البحث" },
] as const)
  test.describe(() => {
    test.use({ language });

    test(`the keyboard alone goes down a long list, opens a row and comes back to it in ${language}`, async ({
      page,
    }) => {
      await page.goto("/units");
      await expect(on(page, "unit-A1")).toBeVisible();
      await expect(page).toHaveTitle(units);
      // On the way down and up again, rows are drawn in the place of others.
      await page.mouse.move(200, 400);
      await page.mouse.wheel(0, 4000);
      await expect(page.getByTestId("unit-C2")).toBeVisible();
      await page.mouse.wheel(0, -1500);
      // Tab follows the order in the document, not the one on screen. After the scrolling, the
      // rows that were reused still have to follow each other there as B5, B6 and B7.
      await on(page, "unit-B4").focus();
      for (const next of ["unit-B5", "unit-B6", "unit-B7"]) {
        await page.keyboard.press("Tab");
        await expect(page.getByTestId(next)).toBeFocused();
      }
      await page.keyboard.press("Enter");
      await expect(page).toHaveURL(/units\/unit\//);
      await expect(page).toHaveTitle(/B7.* · Nelvo/);
      await page.goBack();
      await expect(page).toHaveTitle(units);
      // Coming back restores both the focus and the place in the list; without the first, the
      // keyboard would have to start again from the top.
      await expect(page.getByTestId("unit-B7")).toBeFocused();
      await expect(page.getByTestId("unit-B7")).toBeInViewport();
    });

    test(`what a search finds is said once, and its button says that it empties it in ${language}`, async ({
      page,
    }) => {
      await page.goto("/more/owners");
      await on(page, "search").fill("brahim chraibi");
      // The whole record is compared: a count spoken on the way to the result would make it
      // longer, and it would never match.
      await expect.poll(() => done(page, "said")).toEqual([{ what: "said", words: found }]);
      await page.getByRole("button", { name: clear }).press("Space");
      await expect(on(page, "search")).toHaveValue("");
    });
  });
