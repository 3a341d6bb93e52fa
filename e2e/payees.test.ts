/*
 * Journeys about those whom the residence pays: workers, their employers, suppliers, and the
 * categories their expenses fall under. A cash withdrawal made ahead of each test gives the
 * expenses something to be paid from. Most journeys create or change a record, act on it, and go
 * back to see that it shows the result without being reloaded. A colleague works beside the page,
 * either to prepare money or to change a record while the user has it open.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { confirm, on, press, written } from "./screen";

test.beforeEach(async ({ colleague }) => {
  // The day comes from the residence's own books and not from the clock of the machine that runs
  // the tests. The 9000 is more than the largest expense paid here, 4100.
  const { as_of: withdrawn_on } = await colleague<{ as_of: string }>("/pot/");
  await colleague("/small-cash/withdrawals/", { amount: "9000.00", withdrawn_on });
});

/** The expense form knows who is paid; cash needs no proof to begin with. */
async function pay(page: Page, name: string, amount: string) {
  // The expense form has to be open with the payee already filled in, as it is after a press on
  // the record's own button. When this returns, the new expense is on the screen, so one step back
  // leads to the payee.
  const form = on(page, "expense-form");
  await expect(form).toContainText(name);
  await on(page, "amount").fill(amount);
  await on(page, "category").click();
  await press(page, "Gardiennage");
  await on(page, "method").click();
  await on(page, "method-CASH").click();
  await form.getByTestId("submit").click();
  await expect(on(page, "expense")).toContainText(name);
}

test("a guard is hired with a new job and paid, and the record shows it at once", async ({ page }) => {
  await page.goto("/more/workers");
  await on(page, "add-workers").click();
  const form = on(page, "worker-form");
  await on(page, "name").fill("Brahim Ouchen");
  await on(page, "job").click();
  await on(page, "job-__new").click();
  await on(page, "name-fr").fill("Veilleur de nuit");
  await on(page, "name-sheet").getByTestId("submit").click();
  // The job made in the sheet is chosen in the form straight away; the user doesn't have to look
  // for it in the list.
  await expect(on(page, "job")).toContainText("Veilleur de nuit");
  await form.getByTestId("submit").click();
  // The first press comes without a salary. The form stays open with its name and job, and only
  // the salary has to be added.
  await expect(form).toContainText("Indiquez un salaire supérieur à zéro.");
  await on(page, "salary").fill("2900");
  await form.getByTestId("submit").click();

  const worker = on(page, "worker");
  await expect(worker).toContainText("Aucun paiement");
  await on(page, "move-pay").click();
  await pay(page, "Brahim Ouchen", "2900");
  // Back on the worker, who had no payment a moment ago. The record must have been read anew after
  // the expense was saved.
  await page.goBack();
  await expect(worker.getByTestId(/^paid-/)).toContainText(written(2900));

  await page.goBack();
  await on(page, "workers-view-jobs").click();
  await expect(on(page, "jobs")).toContainText("Veilleur de nuit");
});

test("a worker is sent by a new employer, who is paid as a supplier", async ({ page }) => {
  await page.goto("/corrections/worker");
  await on(page, "name").fill("Said Zerouali");
  await on(page, "job").click();
  await press(page, "Gardien");
  await on(page, "salary").fill("3000");
  await on(page, "employer").click();
  await on(page, "employer-__new").click();
  // The worker's form has a field called name as well, so the fields are looked up inside the
  // supplier's form.
  const company = on(page, "supplier-form");
  await company.getByTestId("name").fill("Vigie du Sud");
  await company.getByTestId("rib").fill("1234");
  await company.getByTestId("submit").click();
  await expect(company).toContainText("Un RIB a 24 chiffres.");
  // Spaces don't count: 3, 3 and 18 digits make the 24 that a RIB needs, while the four digits
  // tried before were refused.
  await company.getByTestId("rib").fill("007 780 000112340000056789");
  await company.getByTestId("submit").click();
  const form = on(page, "worker-form");
  await expect(on(page, "employer")).toContainText("Vigie du Sud");
  // With an employer chosen, the salary field goes away, along with the 3000 typed before. The
  // worker's record then has no button to pay either, since the employer is the one who is paid.
  await expect(form.getByTestId("salary")).toHaveCount(0);
  await form.getByTestId("submit").click();
  await expect(on(page, "worker")).toContainText("Payé par son employeur");
  await expect(page.getByTestId("move-pay")).toHaveCount(0);

  await page.goto("/more/workers");
  await on(page, "workers-view-employers").click();
  await on(page, "employers").getByText("Vigie du Sud").click();
  const supplier = on(page, "supplier");
  // Nothing has been paid to the new employer yet; this is the starting point for the 4100 further
  // down.
  await expect(supplier).toContainText(written(0));
  await on(page, "move-expense").click();
  await pay(page, "Vigie du Sud", "4100");
  await page.goBack();
  await expect(supplier).toContainText(written(4100));
  await expect(supplier.getByTestId(/^paid-/)).toContainText("Gardiennage");
});

test("what a supplier gives back is tied to its expense, until it is cancelled", async ({ page }) => {
  await page.goto("/more/supplier/payee-3");
  await on(page, /^paid-/).click();
  await on(page, "move-refund").click();
  const form = on(page, "supplier-refund-form");
  await expect(form).toContainText("Jardins Azalaï");
  await expect(form.getByTestId("category")).toHaveCount(0);
  // A decimal comma is taken as one: "61,5" has to appear as 61.50 both on the refund and on the
  // expense it belongs to.
  await on(page, "amount").fill("61,5");
  await on(page, "description").fill("Plantes mortes");
  await form.getByTestId("submit").click();
  const refund = on(page, "supplier-refund");
  await expect(refund).toContainText(written(61.5));
  await on(page, "refunded-expense").click();
  await expect(on(page, "expense")).toContainText(written(61.5));
  // From the expense back to the refund, which is the record to be cancelled.
  await page.goBack();
  await on(page, "move-cancel").click();
  await on(page, "reason").fill("Saisi deux fois");
  await on(page, "reason-sheet").getByTestId("submit").click();
  await expect(refund).toContainText("Saisi deux fois");
});

test("a colleague's new bank account outlives the change of a phone number", async ({
  page,
  colleague,
  residence,
}) => {
  const rib = "011780000099990000012345";
  await page.goto("/more/supplier/payee-1");
  await expect(on(page, "supplier")).toContainText("Karim Naciri");
  // Changed after the page has shown the supplier, so what the page holds of the name and the
  // account is out of date when the form opens.
  await colleague("/payees/payee-1/", { name: "Ascenseurs Tafoukt", rib }, "PATCH");
  await on(page, "header-more").click();
  await press(page, "Modifier");
  const form = on(page, "supplier-form");
  await form.getByTestId("phone").fill("0600112233");
  // Nothing is sent before the record was read again, nor before its new account was seen.
  await residence.down("/payees/{payee_id}/");
  // Three presses, three outcomes. This one can't read the record and saves nothing. The next one
  // reads it, finds it changed and shows the new account. The last one saves, now that the user
  // has had the new values before them.
  await form.getByTestId("submit").click();
  await expect(on(page, "refusal")).toContainText("Rien n’est enregistré");
  await residence.up();
  await form.getByTestId("submit").click();
  await expect(on(page, "refusal")).toContainText("ont changé");
  await expect(form.getByTestId("rib")).toHaveValue(/12345$/);
  await form.getByTestId("submit").click();
  await expect(on(page, "supplier")).toContainText("06 00 11 22 33");
  // Had the form sent the account it opened with, the colleague's new one would be gone here.
  expect((await colleague<{ rib: string }>("/payees/payee-1/")).rib).toBe(rib);
});

test.describe("in Arabic", () => {
  test.use({ language: "ar" });

  test("a category is added, renamed and switched off", async ({ page }) => {
    await page.goto("/more/expense-categories");
    await on(page, "add-category").click();
    const sheet = on(page, "name-sheet");
    await on(page, "name-fr").fill("Piscine");
    await on(page, "name-ar").fill("المسبح");
    await sheet.getByTestId("submit").click();
    await press(page, "المسبح");
    // The menu's choices are found by their position: the first opens the sheet with the names,
    // the second switches the category off after a question.
    await on(page, "menu-choice-0").click();
    await on(page, "name-ar").fill("مسبح الأطفال");
    await sheet.getByTestId("submit").click();
    await press(page, "مسبح الأطفال");
    await on(page, "menu-choice-1").click();
    await confirm(page, "تعطيل");
    // A category that is switched off isn't deleted; it moves to a view of its own.
    await on(page, "categories-view-off").click();
    await expect(on(page, "categories")).toContainText("مسبح الأطفال");
  });
});
