/*
 * Creates and changes units through their form, together with owners and the past from which the
 * opening balance comes. New owners and lines stay drafts in the form until the unit is submitted,
 * so the tests look at what becomes of them on a refusal, a lost answer, a late response or a
 * colleague's change. Rows are numbered by position, and removing one renumbers those after it.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { atRest, on } from "./screen";
import { todayOf } from "./units";

/**
 * What the calendar's button for going back a year is called, in the language of the test.
 */
const YEAR_BEFORE = { fr: "Année précédente", ar: "السنة السابقة" };

/**
 * An option's test id begins with that of its field: "building" and "building-1" make
 * "building-building-1".
 */
async function choose(page: Page, field: string, option: string) {
  await on(page, field).click();
  await on(page, `${field}-${option}`).click();
}

/**
 * The submit pressed here is that of the owner's form; the unit is still unsent afterwards.
 */
async function addNewOwner(page: Page, name: string) {
  await on(page, "add-owner").click();
  await on(page, "new-owner").click();
  await on(page, "name").fill(name);
  await on(page, "submit").click();
}

for (const language of ["fr", "ar"] as const) {
  test.describe(() => {
    test.use({ language });

    test(`a unit, its new owner and its past are created in one go in ${language}, and once`, async ({
      page,
      residence,
      colleague,
    }) => {
      // Triples the time allowed, as the whole path is walked in one test.
      test.slow();
      // The year is taken from the residence's day, so the test and the form agree about what lies
      // in the past.
      const thisYear = Number((await todayOf(colleague)).slice(0, 4));
      await page.goto("/units");
      await on(page, "add-unit").click();
      await on(page, "reference").fill("A3");
      await choose(page, "unit-type", "type-1");
      await choose(page, "building", "building-1");
      await addNewOwner(page, "Amina Essaidi");
      await expect(on(page, /^draft-new-/)).toContainText("Amina Essaidi");

      await choose(page, "creation", "HISTORY");
      await on(page, "add-charge").click();
      // Two lines on purpose: the second is filled in, and the first stays empty to be refused
      // later.
      await on(page, "add-charge").click();
      await on(page, "row-2-year").fill(String(thisYear - 2));
      await on(page, "row-2-amount").fill("3000");
      await on(page, "add-payment").click();
      await on(page, "row-3-date").click();
      await page.getByLabel(YEAR_BEFORE[language]).click();
      // The calendar is a year back but still in the current month, so the pattern leaves the
      // month open and fixes the tenth.
      await on(page, new RegExp(`^day-${thisYear - 1}-\\d\\d-10`)).click();
      await on(page, "date-ok").click();
      await on(page, "row-3-amount").fill("1200,50");
      // 3000 charged less 1200,50 paid leaves 1799,50. The dot in the pattern accepts whichever
      // space separates the thousands.
      await expect(on(page, "opening-balance")).toContainText(/1.799,50/);

      // The reference is taken, and nothing of what was typed is lost.
      await on(page, "submit").click();
      await expect(page.getByText(/A3/).locator("visible=true").first()).toBeVisible();
      await on(page, "reference").fill("A3 bis");
      // What is wrong with a line goes with it.
      await on(page, "submit").click();
      await expect(on(page, "row-1-amount")).toHaveAttribute("aria-invalid", "true");
      // The lines below move up: the charge of 3000 becomes row 1 and the payment row 2, so there
      // is no row 3. The error must not pass to the line that takes the first place.
      await on(page, "row-1-remove").click();
      await expect(page.getByTestId("row-3-amount")).toHaveCount(0);
      await expect(on(page, "row-1-amount")).toHaveAttribute("aria-invalid", "false");

      // The unit is created but the answer is lost. The form cannot know that, so pressing again
      // must lead to the same unit, not to a second one.
      await residence.next({ method: "POST", path: "/units/", cut: true });
      await on(page, "submit").click();
      await expect(on(page, "refusal")).toBeVisible();
      await on(page, "submit").click();
      await expect(page).toHaveURL(/\/units\/unit\/[\w-]+$/);
      await expect(on(page, /^owner-owner-/)).toContainText("Amina Essaidi");
      await on(page, "open-account").click();
      await expect(
        page
          .getByText(/1.799,50/)
          .locator("visible=true")
          .first(),
      ).toBeVisible();

      await page.goto("/units");
      await on(page, "search").fill("A3 bis");
      // One result shows that the repeated submit made no duplicate.
      await expect(page.getByTestId("unit-A3 bis")).toHaveCount(1);
    });
  });
}

test("a unit is changed by what differs alone", async ({ page }) => {
  await page.goto("/units/unit/unit-4");
  await on(page, "header-more").click();
  await page.getByTestId("menu-sheet").getByText("Modifier le lot").click();
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("Aucune modification");
  await on(page, "floor").fill("7");
  await expect(page.getByText("Aucune modification")).toHaveCount(0);
  const sent = page.waitForRequest((request) => request.method() === "PATCH");
  await on(page, "submit").click();
  // What was not touched stays out of the request, so it cannot overwrite anything.
  expect((await sent).postDataJSON()).toEqual({ floor: "7" });
  await expect(page).toHaveURL(/\/units\/unit\/unit-4$/);

  // A warning about what was saved is put away in any way, and the form with it.
  await on(page, "header-more").click();
  await page.getByTestId("menu-sheet").getByText("Modifier le lot").click();
  // The land title of unit-4 is given to unit-5 below. The shared title does not stop the saving,
  // but brings a warning after it.
  const title = await on(page, "land-title").inputValue();
  await page.goto("/setup/unit?tab=units&id=unit-5");
  await on(page, "land-title").fill(title);
  await on(page, "submit").click();
  await expect(page.getByTestId("dialog")).toContainText("Lot A5 enregistré, à vérifier");
  await page.keyboard.press("Escape");
  await expect(page.getByTestId("unit-form")).toHaveCount(0);
});

test("a cellar takes over the owners of its apartment", async ({ page }) => {
  await page.goto("/setup/unit?tab=units");
  await addNewOwner(page, "Amina Essaidi");
  await on(page, "apartment").click();
  await on(page, "unit-A3").click();
  await expect(on(page, "apartment")).toContainText("A3");
  // Both owners of A3 come in, and the one typed before gives way to them.
  await expect(page.getByTestId(/^draft-owner-/)).toHaveCount(2);
  await expect(page.getByTestId(/^draft-new-/)).toHaveCount(0);
});

test("owners who come after the unit was sent are not shown as its own", async ({ page }) => {
  // A placeholder until the promise is made. Its function runs at once, so this is the real
  // resolver before anything can call it.
  let saved = () => {};
  const isSaved = new Promise<void>((resolve) => {
    saved = resolve;
  });
  // Holds back the owners of A3 until the test lets them go, which puts their arrival after the
  // saving.
  await page.route(/units\/unit-3\/owners\//, async (route) => {
    await isSaved;
    await route.continue();
  });
  await page.goto("/setup/unit?tab=units");
  await on(page, "reference").fill("P9");
  await choose(page, "unit-type", "type-1");
  await addNewOwner(page, "Amina Essaidi");
  const owners = page.waitForResponse(
    (answer) => answer.url().includes("/units/unit-3/owners/") && answer.request().method() === "GET",
  );
  await on(page, "apartment").click();
  await on(page, "unit-A3").click();
  // Sent while the owners are still on their way, so the unit is saved with Amina Essaidi.
  await on(page, "submit").click();
  await expect(page.getByTestId("dialog")).toContainText("Lot P9 enregistré, à vérifier");
  saved();
  await (await owners).finished();
  await atRest(page);
  // Counted once, without retrying, so the late owners must have arrived and the page settled
  // before this. Had they been taken over, the new owner would be gone, as in the cellar's test.
  expect(await page.getByTestId(/^draft-new-/).count()).toBe(1);
});

test("two people who complete the past of a unit keep each other's lines", async ({ page, colleague }) => {
  const thisYear = Number((await todayOf(colleague)).slice(0, 4));
  // Three charges: 300.00 from three years ago, 200.00 from two and 100.00 from last year. The
  // unit starts with the first, the form adds the second and the colleague the third.
  const [first, second, third] = [3, 2, 1].map((ago) => ({
    kind: "CHARGE",
    amount: `${ago}00.00`,
    year: thisYear - ago,
  }));
  const { id } = await colleague<{ id: string }>("/units/", {
    reference: "Z9",
    unit_type_id: "type-1",
    creation: "HISTORY",
    opening_history: [first],
    owners: [{ owner_id: "owner-1", is_main_contact: true }],
  });
  await page.goto(`/setup/unit?tab=units&id=${id}`);
  await on(page, "add-charge").click();
  // The year is left as the form fills it in. The final check expects two years ago, the year
  // after the first line's.
  await on(page, "row-2-amount").fill("200");
  // The list is sent whole and lacks the line being typed, which the server has not seen yet.
  await colleague(`/units/${id}/`, { creation: "HISTORY", opening_history: [first, third] }, "PATCH");
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("ont changé");
  // The colleague's line has joined as row 3 beside the unsaved one. Submitting again now sends
  // both.
  await expect(on(page, "row-3-amount")).toHaveValue("100,00");
  await on(page, "submit").click();
  await expect(page.getByTestId("unit-form")).toBeHidden();
  const { results } = await colleague<{ results: object[] }>(`/units/${id}/opening-history/?page_size=100`);
  expect(results).toHaveLength(3);
  for (const line of [first, second, third])
    expect(results).toContainEqual(expect.objectContaining({ amount: line?.amount, year: line?.year }));
});
