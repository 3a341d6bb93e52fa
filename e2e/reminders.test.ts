/*
 * Journeys through reminders for units in arrears: noting one or forty, changing the rule,
 * cancelling, preparing notices, and noting one while requests fail. Several journeys read the
 * number in the reminders tab first, act, and then hold the new number against the old, so that
 * first read has to come before any act. Rows are followed by a test id taken early, because a
 * locator is looked up anew at each use and would settle on another row once the list changes. The
 * colleague fixture prepares data through the API, and the residence fixture disturbs chosen
 * requests.
 */
import type { Locator, Page } from "@playwright/test";
import { done, expect, test } from "./journey";
import { amountOf, atRest, on, press } from "./screen";
import { unitsOf } from "./units";

/**
 * Anchored at the start, so a test id that merely contains the word elsewhere is no row. It has no
 * g flag and therefore keeps no position between uses.
 */
const ROW = /^arrears-/;

/** How many units the tab says are due today. */
async function dueToday(page: Page): Promise<number> {
  // Reading an attribute doesn't wait for its value to be right, so the assertion first waits
  // until the name ends in a digit. Without it, a tab whose count is still loading would be read
  // too early.
  const tab = on(page, "tab-reminders");
  await expect(tab).toHaveAccessibleName(/\d+$/);
  // A label ending in "12" gives 12. With no digits at its end the result is NaN rather than 0, so
  // a missing count fails the comparisons that follow instead of passing for an empty list.
  return Number(/\d+$/.exec((await tab.getAttribute("aria-label")) ?? "")?.[0]);
}

/**
 * The \D keeps a longer number from matching: waiting for 2 is not satisfied by a name that ends
 * in 12. The assertion retries, so callers needn't wait for the tab to catch up, but they must
 * await the promise it returns.
 */
const leftDue = (page: Page, count: number) =>
  expect(on(page, "tab-reminders")).toHaveAccessibleName(new RegExp(`\\D${count}$`));

const testIdOf = async (row: Locator) => (await row.getAttribute("data-testid")) ?? "";

/** Pulls a row aside as a thumb does. */
async function swipe(page: Page, row: Locator, way: number) {
  // The box is null when the row isn't visible. Stopping here gives a clear message instead of a
  // failure on its coordinates.
  const box = await row.boundingBox();
  if (!box) throw new Error("The row is not on screen.");
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  // Two legs of five steps give the page a run of moves to follow, not one jump. From a centre at
  // x = 400 with way = -300, the pointer passes 250 and ends at 100, while y stays the same so
  // that it doesn't count as scrolling.
  await page.mouse.move(x + way / 2, y, { steps: 5 });
  await page.mouse.move(x + way, y, { steps: 5 });
  await page.mouse.up();
}

// The sign of the last value is the direction: French pulls the row to the left, and Arabic, which
// is read from right to left, pulls it to the right.
for (const [language, call, way] of [
  ["fr", "Appeler", -300],
  ["ar", "اتصال", 300],
] as const) {
  // test.use holds for the group around it, so each language needs a group of its own. Directly in
  // the loop, both settings would fall on the whole file.
  test.describe(() => {
    test.use({ language });

    test(`the morning round in ${language}: the first is called, noted, and off the list`, async ({
      page,
    }) => {
      await page.goto("/reminders");
      const first = on(page, ROW);
      await expect(first).toBeVisible();
      // Count, id and amount are all taken before the swipe, since the row is gone from this list
      // once the reminder is noted.
      const due = await dueToday(page);
      const testId = await testIdOf(first);
      const owed = await amountOf(first);

      await swipe(page, first, way);
      await press(page, call);
      // An array in toMatchObject must also agree in length, so a second link opened by the same
      // press would fail here.
      await expect.poll(() => done(page, "link")).toMatchObject([{ url: expect.stringMatching(/^tel:/) }]);
      await first.click();
      await on(page, "move-record").click();
      expect(await amountOf(on(page, "record-reminder"))).toBe(owed);
      await on(page, "submit").click();
      await expect(page.getByTestId("record-reminder")).toHaveCount(0);

      await expect(on(page, /^entry-/)).toBeVisible();
      await page.goBack();
      await expect(page.getByTestId(testId)).toHaveCount(0);
      await leftDue(page, due - 1);
      // The row has left the list of today but not the arrears: the unit still owes, so the view
      // of all must go on showing it.
      await on(page, "view-all").click();
      await expect(page.getByTestId(testId)).toBeVisible();
    });
  });
}

test.describe("in a large residence", () => {
  test.use({ like: "grande" });

  test("a unit far down is noted at once and stays in its place, and the list is never drawn whole", async ({
    page,
  }) => {
    let read = 0;
    // Listening starts before the page is opened, so the first read of the list is counted too.
    page.on("request", (request) => {
      if (request.url().includes("/arrears/?")) read += 1;
    });
    await page.goto("/reminders");
    await on(page, "view-all").click();
    await expect(on(page, ROW)).toBeVisible();
    // The wheel turns whatever lies under the pointer, so the pointer has to be over the list
    // first.
    await page.mouse.move(200, 400);
    // Each retry scrolls another 3000 pixels, and the block passes once a ninth read of the list
    // has gone out.
    await expect(async () => {
      await page.mouse.wheel(0, 3000);
      expect(read).toBeGreaterThan(8);
    }).toPass({ intervals: [100] });
    await atRest(page);
    const drawn = await page.getByTestId(ROW).count();
    const due = page.getByTestId(ROW).filter({ hasText: "À relancer" });
    // The id is fixed now because the filter asks for "À relancer": once this row is noted it
    // drops out of the filter, and last() would mean another row.
    const testId = (await due.last().getAttribute("data-testid")) ?? "";
    const row = page.getByTestId(testId);
    await row.scrollIntoViewIfNeeded();
    await atRest(page);
    await row.click();
    await expect(on(page, "move-record")).toBeVisible();
    expect(await page.getByTestId(ROW).count()).toBeLessThanOrEqual(drawn);

    // The list is not read again any further than this.
    await page.route(/arrears\/\?.*\bpage=2\b/, () => undefined);
    // The handler above neither answers nor continues a request for page 2, so such a request
    // stays pending. The row has to show its new state without it.
    await on(page, "move-record").click();
    await on(page, "submit").click();
    await expect(page.getByTestId("record-reminder")).toHaveCount(0);
    await page.goBack();
    await expect(row).toBeInViewport();
    await expect(row).not.toContainText("À relancer");
  });

  test("forty units are noted in one go, and who was left out is told with the reason", async ({
    page,
    colleague,
  }) => {
    const owing = await colleague<{ results: { unit: { id: string } }[] }>(
      "/arrears/?view=all&ordering=-debt",
    );
    const [first] = owing.results.map(({ unit }) => unit.id);
    const { as_of } = await colleague<{ as_of: string }>(`/units/${first}/arrears/`);
    // This is the reminder that makes the later one a duplicate: same unit, same method, and the
    // server's own date rather than the clock of the machine. The message about a skipped unit
    // depends on this unit being among the forty chosen.
    await colleague(`/units/${first}/reminders/`, { method: "WHATSAPP", given_on: as_of });
    await page.goto("/reminders");
    const due = await dueToday(page);

    await on(page, "view-all").click();
    await on(page, "header-choose").click();
    const unchosen = page.getByRole("checkbox", { checked: false });
    for (let count = 1; count <= 40; count += 1) {
      const told = on(page, "record-bulk").filter({ hasText: `(${count})` });
      // A press on a list that still moves only stops it.
      await expect(async () => {
        // A retry presses only if the last press wasn't counted. unchosen.first() moves on to the
        // next free box as soon as one is ticked, so pressing again without this check could
        // choose one unit too many.
        if (!(await told.isVisible())) await unchosen.first().click();
        await expect(told).toBeVisible({ timeout: 5000 });
      }).toPass();
    }
    // A search or another view lets go of nobody.
    await on(page, "view-today").click();
    await expect(on(page, "record-bulk")).toContainText("(40)");
    await on(page, "record-bulk").click();
    await on(page, "method").click();
    await on(page, "method-WHATSAPP").click();
    await on(page, "submit").click();

    const skipped = on(page, "skipped-units");
    await expect(skipped).toContainText("Un lot n’a pas été relancé");
    await expect(skipped).toContainText("déjà notée ce jour-là");
    await on(page, "close-skipped").click();
    await expect(page.getByTestId("record-bulk")).toHaveCount(0);
    await expect(page.getByRole("checkbox")).toHaveCount(0);
    // The fall isn't a fixed number: the units were chosen among all arrears, where some need not
    // be due today. Polling gives the tab time to take in the new count.
    await expect.poll(() => dueToday(page)).toBeLessThan(due);
  });
});

test("the list of today follows the rule, and its letters are made in Arabic", async ({ page }) => {
  await page.goto("/reminders");
  const due = await dueToday(page);
  await on(page, "header-more").click();
  await press(page, "Règle des relances");
  // Five lies below the allowed 7 to 180 days, so the form must refuse it before 30 is accepted.
  await on(page, "interval").fill("5");
  await on(page, "submit").click();
  await expect(page.getByText("Entre 7 et 180 jours.")).toBeVisible();
  await on(page, "interval").fill("30");
  await on(page, "minimum").fill("5 000");
  await on(page, "submit").click();
  await expect(on(page, "notice")).toContainText("Règle enregistrée");
  await expect(on(page, "reminder-rule")).toContainText("Modifiée le");
  await expect(on(page, "submit")).toBeDisabled();
  // dueToday waits for a number, not for a changed one, so it is read only after the page has
  // confirmed the saved rule. The letters below must then speak of exactly this many units.
  const left = await dueToday(page);
  expect(left).toBeLessThan(due);

  await on(page, "open-letters").click();
  await expect(on(page, "selection")).toContainText(String(left));
  await on(page, "language").click();
  await on(page, "language-ar").click();
  await on(page, "submit").click();
  await expect(on(page, "letters-ready")).toContainText(`${left} lettres prêtes`);
  await on(page, "share").click();
  await expect.poll(() => done(page, "shared")).toMatchObject([{ type: "application/pdf" }]);
});

test("a reminder noted by mistake is cancelled with its reason, and the unit is due again", async ({
  page,
}) => {
  await page.goto("/reminders");
  const due = await dueToday(page);
  const testId = await testIdOf(on(page, ROW));
  await on(page, ROW).click();
  await on(page, "move-record").click();
  await on(page, "submit").click();
  // Seeing the count fall first proves that its return to the old value at the end comes from the
  // cancelling.
  await leftDue(page, due - 1);

  await on(page, /^entry-/).click();
  await press(page, "Annuler la relance");
  // Several forms use the test id "submit", so the button is looked for inside the cancelling
  // form. Its first press, without a reason, must be refused.
  const undo = on(page, "reminder-undo").getByTestId("submit");
  await undo.click();
  await expect(page.getByText("Dites pourquoi la relance est annulée.")).toBeVisible();
  await on(page, "reason").fill("Mauvais lot");
  await undo.click();
  await expect(on(page, /^entry-/)).toContainText("Mauvais lot");
  await page.goBack();
  await expect(page.getByTestId(testId)).toBeVisible();
  await leftDue(page, due);
});

test("notices for all who still owe are prepared in one file, and each is found again", async ({
  page,
  colleague,
}) => {
  const owing = (await unitsOf(colleague)).filter(({ owed }) => owed > 0);
  await page.goto("/more/notice-batch");
  await on(page, "scope").click();
  await on(page, "scope-OWING").click();
  await expect(on(page, "effect")).toContainText(`${owing.length} lots concernés`);
  await on(page, "tab-units").click();
  await on(page, "view-owes").click();
  // One owing unit pays everything while the batch form stays behind in its own tab. On return the
  // form must still have its scope but a new count: with 12 units owing, 12 before and 11 after.
  await on(page, `unit-${owing[0]?.reference}`).click();
  await on(page, "move-pay").click();
  await on(page, "all-owed").click();
  await on(page, "submit").click();
  await expect(on(page, "receipt")).toBeVisible();
  await page.goBack();
  await on(page, "tab-more").click();
  await expect(on(page, "effect")).toContainText(`${owing.length - 1} lots concernés`);
  await on(page, "submit").click();
  await expect(on(page, "notice-batch")).toBeVisible();
  await page.goBack();
  // They are made while nobody looks at them.
  const made = on(page, /^batch-/).filter({ hasText: `${owing.length - 1} avis` });
  await expect(made).toContainText("Prêts");
  await made.click();
  await expect(on(page, "notice-batch")).toContainText("avis prêts");
  await on(page, "open-file").click();
  await press(page, "Partager");
  await expect.poll(() => done(page, "shared")).toHaveLength(1);
  await page.goto("/more/notices");
  await on(page, /^notice-notice/).click();
  await press(page, "Imprimer");
  await expect.poll(() => done(page, "printed")).toHaveLength(1);
});

test("who has paid leaves the list of today also when the line was gone just after", async ({
  page,
  residence,
}) => {
  await page.goto("/reminders");
  const first = on(page, ROW);
  const testId = await testIdOf(first);
  await first.click();
  await on(page, "move-record").click();
  // Set up only now, because the earlier reads of the list could otherwise use up the two cuts.
  await residence.next({ path: "/arrears/", cut: true, times: 2 });
  await on(page, "submit").click();
  await expect(page.getByTestId("record-reminder")).toHaveCount(0);
  await page.goBack();
  // Twice the usual 30 seconds, since the list has failed reads to get over before the row can go.
  await expect(page.getByTestId(testId)).toHaveCount(0, { timeout: 60_000 });
});
