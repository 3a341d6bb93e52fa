/*
 * Journeys that take a problem from report to repair, including photos that fail to upload and a
 * report whose answer is lost. An attachment appears under an upload- id while it is being sent
 * and under a file- id once it belongs to the repair, and the counts of both show how far it has
 * come. The residence fixture makes chosen requests fail, and must be told so before the step that
 * sends them. The colleague fixture asks the API directly, to prepare data or to check what was
 * really stored.
 */
import { expect, test } from "./journey";
import { confirm, on, photograph, press } from "./screen";

test("a leak is reported with two photos, followed, repaired by the plumber and tied to his invoice", async ({
  page,
}) => {
  await page.goto("/more/repairs");
  await on(page, "report-problem").click();
  await on(page, "title").fill("Fuite sous l’évier du gardien");
  await on(page, "building").click();
  await on(page, "building-building-1").click();
  await photograph(page, "fuite.png");
  await photograph(page, "tuyau.png");
  // Both uploads must be ready before the report is sent; otherwise the two files expected on the
  // repair below would depend on timing.
  await expect(page.getByTestId(/^upload-/).filter({ hasText: "Prêt" })).toHaveCount(2);
  await on(page, "submit").click();

  const repair = on(page, "repair");
  await expect(repair).toContainText("État : À faire");
  await expect(repair.getByTestId(/^file-/)).toHaveCount(2);
  await on(page, "move-start").click();
  await expect(repair).toContainText("État : En cours");

  await on(page, "move-note").click();
  await on(page, "body").fill("Le plombier passe jeudi à 10 h.");
  await on(page, "repair-note").getByTestId("submit").click();
  await expect(repair.getByTestId("note").first()).toContainText("jeudi à 10 h");

  await on(page, "move-complete").click();
  // Sent without a repairer on purpose: a repair can't be completed until at least one is given.
  await on(page, "submit").click();
  await expect(on(page, "repair-complete")).toContainText("Donnez au moins un réparateur.");
  await on(page, "repairer").click();
  await on(page, "pick-payee-5").click();
  await on(page, "repair-complete").getByTestId("submit").click();
  await expect(repair).toContainText("État : Réparé");
  await expect(repair).toContainText("Plomberie Ba Lahcen");

  await on(page, "move-link").click();
  const invoice = on(page, "link-expense").getByText("Plomberie Ba Lahcen").first();
  await invoice.click();
  await expect(repair.getByTestId(/^linked-/)).toContainText("Plomberie Ba Lahcen");
  await expect(repair).not.toContainText("Aucun coût");

  await page.goBack();
  // Only visible matches count, so a copy of the text on a page that is hidden but still in the
  // document doesn't fail this.
  await expect(page.getByText("Fuite sous l’évier").locator("visible=true")).toHaveCount(0);
  await on(page, "view-done").click();
  await expect(on(page, "repairs")).toContainText("Fuite sous l’évier");
});

test("a report that was sent without its photos gets them from the repair, however bad the line", async ({
  page,
  residence,
  colleague,
}) => {
  await page.goto("/forms/problem?tab=more");
  await on(page, "title").fill("Vitre fendue");
  // Two refusals for two photos: each fails once, and a later retry gets through.
  await residence.next({ method: "POST", path: "/files/", refuse: { status: 503 }, times: 2 });
  await photograph(page, "vitre.png");
  await photograph(page, "de-pres.png");
  const form = on(page, "problem-form");
  await expect(form.getByLabel("Réessayer")).toHaveCount(2);
  // The report is cut off once and then sent again. The count of 1 at the end shows that two sends
  // leave a single repair.
  await residence.next({ method: "POST", path: "/repairs/", cut: true });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toBeVisible();
  // Only one photo is retried here. The other goes along unsent, which is why the repair then
  // shows one file- and one upload- entry.
  await form.getByLabel("Réessayer").first().click();
  await expect(form.getByTestId(/^upload-/).first()).toContainText("Prêt");
  await on(page, "submit").click();

  const repair = on(page, "repair");
  await expect(repair.getByTestId(/^file-/)).toHaveCount(1);
  await expect(repair.getByTestId(/^upload-/)).toHaveCount(1);
  await repair.getByLabel("Réessayer").click();
  await expect(repair.getByTestId(/^file-/)).toHaveCount(2);
  expect(await colleague("/repairs/?search=vitre")).toMatchObject({ count: 1 });
});

test.describe("staff who can't add a photo later", () => {
  test.use({ like: "employe" });

  test("send or drop it before their report goes out", async ({ page, residence }) => {
    await page.goto("/forms/problem?tab=more");
    await on(page, "title").fill("Vitre fendue");
    await on(page, "building").click();
    await on(page, "building-building-1").click();
    // A single refusal, so the first attempt fails and the retry below succeeds.
    await residence.next({ method: "POST", path: "/files/", refuse: { status: 503 } });
    await photograph(page, "vitre.png");
    await expect(on(page, "upload-1").getByLabel("Réessayer")).toBeVisible();
    // Unlike in the journey before, an unsent photo holds the report back here, since these staff
    // couldn't add it to the repair afterwards.
    await on(page, "submit").click();
    await expect(on(page, "refusal")).toContainText("Un fichier n’est pas parti");
    await on(page, "upload-1").getByLabel("Réessayer").click();
    await expect(on(page, "upload-1")).toContainText("Prêt");
    await on(page, "submit").click();
    await expect(on(page, "repair").getByTestId(/^file-/)).toHaveCount(1);
  });
});

test("a problem stays with the machine that it was opened for, one of very many, though that can't be read at once", async ({
  page,
  residence,
  colleague,
}) => {
  // The expected name is fetched before the address is taken down, and compared once the form has
  // loaded.
  const { name } = await colleague<{ name: string }>("/equipment/equipment-1/");
  for (let other = 0; other < 100; other += 1)
    await colleague("/equipment/", { name: `0 ${other}`, kind: "OTHER", building_id: null });
  // Unlike next, which is given a number of times, this lasts until up is called. The machine
  // named in the address must outlive the error page and be there after the retry.
  await residence.down("/equipment/{equipment_id}/");
  await page.goto("/forms/problem?tab=more&equipment=equipment-1");
  await expect(page.getByText("Nelvo n’a pas pu charger cette page.")).toBeVisible();
  await residence.up();
  await press(page, "Réessayer");
  await expect(on(page, "problem-form")).toContainText(name);
});

test.describe("in Arabic", () => {
  test.use({ language: "ar" });

  test("the list is searched, and a repair that a colleague deleted says so", async ({ page }) => {
    await page.goto("/more/repairs");
    await expect(on(page, "repair-repair-1")).toContainText("مستعجل");
    await on(page, "header-search").click();
    // The search word is French although the interface is Arabic. It must remove the first repair
    // and keep the second, which is opened next.
    await on(page, "search").fill("ascenseur");
    await expect(page.getByTestId("repair-repair-1")).toHaveCount(0);
    await on(page, "repair-repair-2").click();
    await on(page, "move-delete").click();
    await confirm(page, "حذف");
    await expect(on(page, "repairs")).toBeVisible();
    // The repair no longer exists, so its own address must lead to a page with a way back.
    await page.goto("/more/repair/repair-2");
    await press(page, "رجوع");
  });
});
