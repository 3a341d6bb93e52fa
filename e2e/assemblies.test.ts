/*
 * Prepares assemblies in the browser, writes the plan of the coming year and makes its papers, in
 * French and Arabic. The first test builds an agenda and checks its order after each kind of
 * change, also when an answer is lost. The second needs the plan to be saved before its paper can
 * be made, and then makes the paper once per language. The last looks at an assembly that has been
 * held and deletes one made by mistake.
 */
import type { Page } from "@playwright/test";
import { done, expect, test } from "./journey";
import { confirm, missedReads, on, press, written } from "./screen";

/**
 * The hyphen keeps out the input named point, and the filter keeps out points that are on the page
 * but hidden.
 */
const points = (page: Page) => page.getByTestId(/^point-/).locator("visible=true");

test("an assembly is prepared and its agenda put in order, over a line that loses an answer", async ({
  page,
  residence,
}) => {
  await page.goto("/more/assemblies");
  await on(page, "prepare").click();
  const form = on(page, "assembly-form");
  await on(page, "submit").click();
  await expect(form).toContainText("Remplissez ce champ.");
  await on(page, "title").fill("Assemblée extraordinaire");
  await on(page, "place").fill("Hall de l’immeuble B");
  await on(page, "time").click();
  await on(page, "time-input").fill("19:15");
  await on(page, "date-ok").click();
  for (const point of ["Travaux", "Comptes"]) {
    await on(page, "point").fill(point);
    await on(page, "add-point").click();
  }
  // Moves "Comptes", added second, above "Travaux".
  await on(page, "point-2").click();
  await press(page, "Monter");
  // Typed, and not added yet.
  await on(page, "point").fill("Élection du conseil");
  await on(page, "submit").click();

  await expect(on(page, "assembly")).toContainText("à 19:15");
  // The point that was only typed is taken along when the form is sent, and comes last.
  await expect(points(page)).toHaveText([/Comptes$/, /Travaux$/, /Élection du conseil$/]);

  await on(page, "add-point").click();
  await on(page, "text").fill("Questions diverses");
  const agenda = "/assemblies/{assembly_id}/agenda-points/";
  // The server adds the point but its answer is cut, so the sheet stays open with a refusal.
  await residence.next({ method: "POST", path: agenda, cut: true });
  const sheet = on(page, "agenda-point");
  await sheet.getByTestId("submit").click();
  await expect(sheet.getByTestId("refusal")).toBeVisible();
  await sheet.getByTestId("submit").click();
  await expect(sheet).toHaveCount(0);
  // Four and not five: sending the same sheet again didn't add the point twice.
  await expect(points(page)).toHaveCount(4);

  // The third point moves up one place, so the election now stands before the works.
  await on(page, "point-3").click();
  await press(page, "Monter");
  await expect(points(page)).toHaveText([/Comptes$/, /conseil$/, /Travaux$/, /diverses$/]);
});

test("the plan of next year is written, and its paper made and shared in both languages", async ({
  page,
}) => {
  await page.goto("/more/assembly-papers/assembly-2");
  const row = on(page, "paper-YEAR_PLAN");
  await row.click();
  await press(page, "Écrire le plan de l’année");
  // A space between thousands and a decimal comma are accepted; the amount is read back at the end
  // as 45000.5.
  await on(page, "amount-category-1").fill("45 000,5");
  // This could mean 1500 or 1,50, so the form asks which and can't be sent until the field is
  // changed.
  await on(page, "amount-category-2").fill("1,500");
  await expect(on(page, "year-plan")).toContainText("1500 ou 1,50");
  await expect(on(page, "submit")).toBeDisabled();
  await on(page, "amount-category-2").fill("");
  await on(page, "submit").click();
  await expect(page.getByText("Plan enregistré")).toBeVisible();

  // The order matters: the first paper is made, so the second language is offered as making it
  // again.
  for (const [key, language, name] of [
    ["fr", "Français", "Produire"],
    ["ar", "العربية", "Produire à nouveau"],
  ] as const) {
    await on(page, `paper-language-${key}`).click();
    await row.click();
    await press(page, name);
    await expect(row).toContainText(new RegExp(`Produite le.*${language}`));
    await row.click();
    await press(page, "Ouvrir");
    await on(page, "share").click();
    // The shares add up over the loop, one after French and two after Arabic.
    await expect.poll(() => done(page, "shared")).toHaveLength(key === "fr" ? 1 : 2);
    await page.goBack();
  }
  await on(page, "made-YEAR_PLAN").click();
  // The current paper is the one made last, which is the Arabic one.
  await on(page, "open-current").click();
  await expect(on(page, "assembly-paper")).toContainText("العربية");

  // Loads the plan afresh, so the amount shown comes from what was saved and not from the form.
  await page.goto("/meetings/year-plan?id=assembly-2");
  await expect(on(page, "year-plan")).toContainText(written(45_000.5));
});

test.describe("in Arabic", () => {
  test.use({ language: "ar" });

  test("an assembly tells what it decided, and one prepared by mistake can go", async ({ page }) => {
    const missed = missedReads(page);
    await page.goto("/more/assembly/assembly-1");
    await expect(on(page, "decision-3")).toContainText("مرفوض");
    // Opened without an id, the form prepares a new assembly, which leaves assembly-1 and its
    // decisions alone.
    await page.goto("/meetings/assembly?tab=more");
    await on(page, "title").fill("خطأ");
    await on(page, "place").fill("البهو");
    await on(page, "submit").click();
    await on(page, "header-more").click();
    await press(page, "حذف");
    await expect(page.getByText("حذف هذا الجمع العام؟")).toBeVisible();
    await confirm(page, "حذف");
    await expect(page.getByText("حُذف الجمع العام")).toBeVisible();
    expect(missed).toEqual([]);
  });
});
