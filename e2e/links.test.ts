/*
 * Opens sheets and forms by their address, as a link from outside would, and checks that they rely
 * on the residence's records and not on the words in the link. The expected names are read from
 * the server through `colleague`, apart from the phone under test. Links that lack a kind fall
 * back to a usual sheet, and those that lack a usable record end on the page that says so. The
 * last test turns to names already in sight, which must not wait for the server.
 */
import { expect, test } from "./journey";
import { on, shown } from "./screen";
import { unitsOf } from "./units";

test("a link names what it acts on as the residence knows it, and does nothing else than it asks for", async ({
  page,
  colleague,
}) => {
  const [unit] = await unitsOf(colleague);
  const reference = unit?.reference ?? "";
  const repair = await colleague<{ title: string }>("/repairs/repair-1/");
  const worker = await colleague<{ name: string }>("/workers/worker-1/");
  const owner = await colleague<{ name: string }>("/owners/owner-2/");
  // False names under several keys, added to each link below. If a sheet took its words from the
  // address, "Fausse" would show up in it.
  const said = "label=Fausse&reference=Fausse&name=Fausse&fr=Fausse&debt=1";
  const links: [address: string, sheet: string, name: string][] = [
    ["/reason?kind=repair-cancel&id=repair-1", "reason-sheet", repair.title],
    ["/setup-reason?kind=access-off&id=owner-2", "setup-reason", owner.name],
    ["/corrections-date?kind=worker-end&id=worker-1", "date-sheet", worker.name],
    [`/record-reminder?unit=${unit?.id}`, "record-reminder", reference],
    [`/setup/correction?unit=${unit?.id}`, "correction-form", reference],
  ];
  for (const [address, sheet, name] of links) {
    await page.goto(`${address}&${said}`);
    await expect(on(page, sheet)).toContainText(name);
    await expect(on(page, sheet)).not.toContainText("Fausse");
  }
});

test("a link that doesn't say what to do opens the usual sheet, with its record named", async ({
  page,
  colleague,
}) => {
  const [unit] = await unitsOf(colleague);
  const { results } = await colleague<{ results: { id: string; unit_id: string }[] }>("/reminders/");
  const repair = await colleague<{ title: string }>("/repairs/repair-1/");
  const worker = await colleague<{ name: string }>("/workers/worker-1/");
  const owner = await colleague<{ name: string }>("/owners/owner-2/");
  // Each address already holds a question mark, even with nothing behind it, so that the loop can
  // append "&kind=…" to it.
  const links: [address: string, sheet: string, says: string][] = [
    ["/reason?id=repair-1", "reason-sheet", `Annuler « ${repair.title}`],
    [`/setup-reason?id=${unit?.id}`, "setup-reason", `Désactiver le lot ${unit?.reference}`],
    ["/corrections-date?id=worker-1", "date-sheet", worker.name],
    [`/reminder-undo?id=${results[0]?.id}&unit=${results[0]?.unit_id}`, "reminder-undo", "relance"],
    ["/corrections-name?", "name-sheet", "catégorie"],
    ["/setup-name?", "name-sheet", "immeuble"],
    ["/owner-access?owner=owner-2", "access", `Donner l’accès à ${owner.name}`],
  ];
  for (const [address, sheet, says] of links) {
    // "toString" is a name that plain JavaScript objects inherit. Looking up such a kind in a
    // table without care finds a function instead of nothing, so it has to lead to the same sheet
    // as no kind at all.
    for (const kind of ["", "&kind=toString&action=toString"]) {
      await page.goto(address + kind);
      await expect(on(page, sheet)).toContainText(says);
    }
  }
});

test("a link to a record that it doesn't name leads to no page", async ({ page }) => {
  const links = [
    "/reason?kind=expense-cancel&id=nothing",
    "/reason?kind=contribution-cancel&id=contribution-1",
    "/corrections-date?kind=contribution-cashed&id=contribution-1",
    "/reminder-undo?kind=note&id=note-1",
    "/owner-access",
    "/setup/correction",
  ];
  for (const address of links) {
    await page.goto(address);
    await expect(shown(page, "Cette page n’existe pas.")).toBeVisible();
    // Looked for after the message has appeared, when the page has settled; before that, a missing
    // button would say little.
    await expect(page.getByTestId("submit")).toHaveCount(0);
  }
});

test("money is recorded for no unit that the form can't name", async ({ page }) => {
  // The form still opens with an unknown unit. It must treat the unit as not chosen and ask for it
  // when the amount is sent.
  await page.goto("/money/payment?unit=nothing");
  await on(page, "amount").fill("100");
  await on(page, "submit").click();
  await expect(shown(page, "Choisissez le lot.")).toBeVisible();
});

test("what was in sight is named at once, however slow the line", async ({ page, residence }) => {
  await page.goto("/more/expense-categories");
  await on(page, "category-category-1").click();
  // The read is broken only once the category is open, so the name in the next sheet has to come
  // from what the phone already holds.
  await residence.down("/expense-categories/");
  await shown(page, "Renommer").click();
  await expect(on(page, "name-sheet")).toContainText(/Renommer.+Gardiennage/);

  await page.goto("/reminders");
  const row = on(page, /^arrears-/);
  // The row's test id carries the reference of its unit: "arrears-B4" would give "B4".
  const reference = (await row.getAttribute("data-testid"))?.replace("arrears-", "") ?? "";
  for (const path of ["/units/{unit_id}/", "/units/{unit_id}/account/"]) await residence.down(path);
  // Held for 800 milliseconds, which brings up the row's actions, the payment among them. Both
  // reads of the unit fail by now, so the form can name it only from the row.
  await row.click({ delay: 800 });
  await shown(page, "Enregistrer un paiement").click();
  await expect(on(page, "payment-form")).toContainText(reference);
});
