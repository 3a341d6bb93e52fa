/*
 * Tests the machines of a residence and their service visits: recording a visit moves the next
 * service day, correcting an old one doesn't, and a machine can be added and taken out of service.
 * The page does the work, while the colleague fixture reads the stored records before and after,
 * so a result is checked beyond what the screen says. The residence fixture takes routes down and
 * brings them up again to show what the forms and records do when part of their data can't be
 * read.
 */
import { expect, test } from "./journey";
import { on, press } from "./screen";
import { todayOf } from "./units";

interface Machine {
  next_service_on: string;
  last_serviced_on: string;
}

test("a lift gets its yearly visit, and its next one moves by a year", async ({ page, colleague }) => {
  const read = () => colleague<Machine>("/equipment/equipment-1/");
  const before = await read();
  await page.goto("/more/equipment");
  await on(page, "search").fill("ascenseur");
  await expect(on(page, "equipment-list")).not.toContainText("Surpresseur");
  await on(page, "view-OVERDUE").click();
  await on(page, "equipment-equipment-1").click();
  // The machine starts out overdue, so the later change to up to date can only come from the visit
  // recorded in between.
  await expect(on(page, "equipment-state")).toHaveText("En retard");

  await on(page, "move-visit").click();
  const form = on(page, "visit-form");
  await expect(form).toContainText("Ascenseurs Tafoukt");
  await expect(form).toContainText("Tous les 12 mois");
  await on(page, "name").fill("Karim");
  await on(page, "submit").click();
  await expect(on(page, "equipment-state")).toHaveText("À jour");
  const after = await read();
  // After a 29 February it is the 28th.
  expect(after.next_service_on.slice(4, 7)).toBe(after.last_serviced_on.slice(4, 7));
  // Dates written year first, then month and day, sort as text in calendar order. With the month
  // unchanged, a later date means a later year: 2026-03-10 comes after 2025-03-10.
  expect(after.next_service_on > before.next_service_on).toBe(true);
  await expect(on(page, /^visit-/)).toContainText(/Ascenseurs Tafoukt.*Karim/);
});

test("a visit whose answer was lost is not recorded twice, though the next day was proposed only then", async ({
  page,
  residence,
  colleague,
}) => {
  type Visits = { count: number };
  const read = () => colleague<Visits>("/equipment/equipment-2/services/");
  const { count } = await read();
  const today = await todayOf(colleague);
  // The proposal is asked for while its route still answers. The test needs the day itself,
  // because the form will have to do without it.
  const { next_service_on: proposed } = await colleague<{ next_service_on: string }>(
    `/equipment/equipment-2/next-service-proposal/?serviced_on=${today}`,
  );
  // The route goes down before the page loads, so the form opens without a proposal and the day
  // has to be picked by hand.
  await residence.down("/equipment/{equipment_id}/next-service-proposal/");
  await page.goto("/upkeep/visit?equipment=equipment-2");
  await on(page, "partly-retry").waitFor();
  await on(page, "next").click();
  // This machine is serviced monthly, so the proposed day lies in the following month: for a visit
  // on 10 March it would be 10 April.
  await page.getByLabel("Mois suivant").click();
  await on(page, `day-${proposed}`).click();
  await on(page, "date-ok").click();
  await residence.up();
  // Only the answer is lost, not the visit, so the second press meets a visit that is already
  // stored.
  await residence.next({ method: "POST", path: "/equipment/{equipment_id}/services/", cut: true });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toBeVisible();
  // The form knows the proposal now.
  await expect(on(page, "visit-form")).toContainText("Tous les mois");
  await on(page, "submit").click();
  await expect(on(page, "visit-form")).toBeHidden();
  // One more than before, although submit was pressed twice.
  expect((await read()).count).toBe(count + 1);
});

test("an old visit is corrected, and one that is gone is not recorded anew", async ({ page, colleague }) => {
  // The record shows the first page of the visits; this one is on the next.
  await page.goto("/upkeep/visit?equipment=equipment-2&visit=visit-2-25");
  const form = on(page, "visit-form");
  await expect(form).toContainText("Corriger une visite ne change pas la prochaine date.");
  // Submitting an untouched correction is refused and leaves the form open, so the note can be
  // filled in right after.
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("Rien n’a changé.");
  await on(page, "note").fill("Câble changé");
  await on(page, "submit").click();
  await expect(form).toBeHidden();
  // The larger page size brings in the visit that the first page leaves out.
  const { results } = await colleague<{ results: { id: string; note: string }[] }>(
    "/equipment/equipment-2/services/?page_size=100",
  );
  expect(results.find(({ id }) => id === "visit-2-25")?.note).toBe("Câble changé");

  await page.goto("/upkeep/visit?equipment=equipment-2&visit=gone");
  await expect(page.getByText("Cette page n’existe pas.")).toBeVisible();
  await expect(on(page, "submit")).toBeHidden();
});

test("a pump is added, planned, taken out of service and found again", async ({ page }) => {
  await page.goto("/more/equipment");
  await on(page, "add-equipment").click();
  await on(page, "name").fill("Pompe de relevage");
  // 61 is just past the upper limit of 60, so it tests the edge of the allowed range.
  await on(page, "interval").fill("61");
  await on(page, "submit").click();
  await expect(on(page, "equipment-form")).toContainText("Entre 1 et 60 mois.");
  await on(page, "interval").fill("6");
  await on(page, "submit").click();
  await expect(on(page, "equipment-state")).toHaveText("Non planifié");
  await page.getByLabel("Plus d’actions").locator("visible=true").click();
  await press(page, "Retirer du service");
  await on(page, "reason").fill("Remplacée");
  await on(page, "equipment-off").getByTestId("submit").click();
  await expect(on(page, "equipment")).toContainText("— Remplacée");
  await page.goBack();
  // The list leaves out machines that are out of service until the filter asks for them.
  await expect(on(page, "equipment-list")).not.toContainText("Pompe de relevage");
  await on(page, "filter-active").click();
  await press(page, "Retirés");
  await expect(on(page, "equipment-list")).toContainText("Pompe de relevage");
});

test("contracts that could not be read are not told as missing", async ({ page, residence }) => {
  await residence.down("/contracts/");
  await page.goto("/more/equipment/equipment-1");
  const record = on(page, "equipment");
  // The retry button shows that loading has ended. Without this wait, the check for absent text
  // could pass on a page that is still empty.
  await expect(on(page, "partly-retry")).toBeVisible();
  await expect(record).not.toContainText("Aucun contrat");
  await on(page, "partly-retry").waitFor();
  await residence.up();
  await on(page, "partly-retry").click();
  await expect(on(page, /^contract-/)).toContainText("Ascenseurs Tafoukt");
});

test.describe(() => {
  test.use({ language: "ar" });

  test("machines and their visits are read from right to left", async ({ page }) => {
    await page.goto("/more/equipment");
    await on(page, "equipment-equipment-2").click();
    await expect(on(page, "equipment-state")).toHaveText("قريبًا");
    await on(page, "more-visits").click();
    await expect(on(page, "visit-visit-2-26")).toContainText("بواسطة");
    // The button goes away once the remaining visits are loaded, as there is nothing further to
    // fetch.
    await expect(on(page, "more-visits")).toBeHidden();
  });
});
