/*
 * Covers how a residence gets its units, owners, types and buildings, by workbook or by form, and
 * how its accounts are corrected. `send` builds an Excel file in memory and uploads it; the page
 * then shows errors or a preview, and nothing is imported until the preview is confirmed. Several
 * tests open a list first and change its data elsewhere, to prove that the open list follows
 * without a reload. Where the change or the check has to bypass the page, `colleague` speaks to
 * the server.
 */
import type { Page } from "@playwright/test";
import { type Cell, xlsx } from "../demo/papers/xlsx";
import { done, expect, test } from "./journey";
import { confirm, find, on, press, shown, written } from "./screen";
import { unitsOf } from "./units";

/**
 * The cells of the rows given to `send` stand in this order. A shorter row leaves its last columns
 * out.
 */
const HEAD = ["Référence", "Type de lot", "Immeuble", "Copropriétaire", "Solde de départ"];

/**
 * The wait for the chooser begins before the press that opens it, or its event could be missed.
 */
async function choose(page: Page, name: string, mimeType: string, buffer: Buffer) {
  const chooser = page.waitForEvent("filechooser");
  await on(page, "choose-workbook").click();
  await (await chooser).setFiles({ name, mimeType, buffer });
}

/**
 * The heads take row 1, so the first row passed in is row 2 of the sheet, and errors are told by
 * that number. It returns after the submit, without waiting for the result.
 */
async function send(page: Page, ...rows: Cell[][]) {
  await choose(page, "mes lots.xlsx", "", Buffer.from(xlsx([HEAD, ...rows], false)));
  await on(page, "submit").click();
}

test("a workbook tells its errors by row and column; a good one brings its units into the open list", async ({
  page,
}) => {
  // The list is opened before the import and must show the new unit at the end without being
  // loaded again.
  await page.goto("/units");
  await expect(on(page, "unit-A1")).toBeVisible();
  await on(page, "list-more").click();
  await shown(page, "Importer des lots").click();
  await on(page, "template-fr").click();
  await expect.poll(() => done(page, "shared")).toHaveLength(1);

  // Turned down as soon as it is chosen; submit is not even pressed.
  await choose(page, "mes lots.csv", "text/csv", Buffer.from("A0;Villa"));
  await expect(shown(page, "Ce fichier n’est pas un fichier Excel (.xlsx).")).toBeVisible();

  await send(page, ["A0", "Villa", "Immeuble A"], ["A1", "Duplex", "Immeuble A"]);
  await expect(page.getByTestId("import-error")).toHaveCount(2);
  await expect(page.getByTestId("import-error").first()).toContainText(/Ligne 2.*Type de lot.*Villa/);
  await on(page, "again").click();
  // The list was read before the server had looked the workbook over.
  const earlier = page.getByTestId(/^import-import/).filter({ hasText: "mes lots.xlsx" });
  await expect(earlier).toContainText("Refusé");

  // A positive balance means paid in advance. The amount is written as text here and is still read
  // as a number, but the preview warns that the signs may be the wrong way round.
  await send(page, ["A0", "Duplex", "Immeuble A", "Amina Essaidi", "1 500,00"]);
  await expect(on(page, "preview-A0")).toContainText("d’avance");
  await expect(shown(page, "Vérifiez les signes")).toBeVisible();
  await on(page, "back").click();

  // The same amount with a minus is a debt: the warning goes away, and the list later shows 1
  // 500,00 for the unit.
  await send(page, ["A0", "Duplex", "Immeuble A", "Amina Essaidi", -1500]);
  // Looks at visible matches only, as the earlier preview with its warning may still lie beneath.
  await expect(page.getByText("Vérifiez les signes").locator("visible=true")).toHaveCount(0);
  await expect(on(page, "preview-A0")).toContainText("Amina Essaidi (nouveau)");
  await on(page, "confirm").click();
  await confirm(page, "Importer les lots");
  await on(page, "see-units").click();
  await expect(on(page, "unit-A0")).toContainText("Amina Essaidi");
  await expect(on(page, "unit-A0")).toContainText(/1\s500,00/);

  // The starting debt alone must be enough to bring the new unit into the reminders.
  await on(page, "tab-reminders").click();
  await find(page, "A0");
  await on(page, "arrears-A0").click();
  await expect(shown(page, "Solde de départ")).toBeVisible();
  // Nobody has said since when.
  await expect(page.getByText(/^Depuis le/)).toHaveCount(0);
});

test("a corrected account moves what the unit owes, everywhere", async ({ page, colleague }) => {
  // The first unit that owes is corrected; the second stays as it is, to show later that the
  // filtered list is still drawn.
  const [unit, next] = (await unitsOf(colleague)).filter(({ owed }) => owed > 0);
  const { reference = "", owed = 0 } = unit ?? {};
  await page.goto("/units");
  await on(page, "view-owes").click();
  // The amount is matched as the screen writes it: 1500 becomes the pattern 1\s500,00.
  await expect(on(page, `unit-${reference}`)).toContainText(written(owed));
  await on(page, `unit-${reference}`).click();
  await on(page, "open-account").click();
  await on(page, "header-correct").click();

  await on(page, "submit").click();
  await expect(shown(page, "Indiquez la raison de la correction.")).toBeVisible();
  // Taking off the whole debt leaves exactly nothing, so the effect must read "(à jour)" before
  // anything is sent.
  await on(page, "amount").fill(String(owed));
  await on(page, "reason").fill("Année comptée deux fois");
  await expect(on(page, "effect")).toContainText("(à jour)");
  await on(page, "submit").click();

  await expect(shown(page, "Correction enregistrée.")).toBeVisible();
  await expect(shown(page, /Année comptée deux fois/)).toBeVisible();
  // Two steps back, from the account to the unit and on to the list of those who owe. The
  // corrected unit must have left it, while the other is still there.
  await on(page, "back").click();
  await expect(on(page, "unit")).toBeVisible();
  await on(page, "back").click();
  await expect(on(page, `unit-${next?.reference}`)).toBeVisible();
  await expect(page.getByTestId(`unit-${reference}`)).toHaveCount(0);
});

test("a type of units is made, keeps its own name, and its next amount is decided and taken back", async ({
  page,
}) => {
  await page.goto("/more/buildings?segment=types");
  await on(page, "add-type").click();
  // The name is already taken, which is told on submit. Only the name is then changed; the amount
  // typed before must still be in the form.
  await on(page, "name").fill("Duplex");
  await on(page, "amount").fill("0");
  await on(page, "submit").click();
  await expect(shown(page, "Un autre type porte déjà ce nom.")).toBeVisible();
  await on(page, "name").fill("Cave");
  await on(page, "submit").click();
  await shown(page, /^Cave$/).click();

  await on(page, "move-amount").click();
  await on(page, "amount").fill("250");
  // The type has just been made, so there is no unit that the new amount could apply to.
  await expect(on(page, "effect")).toContainText("Ne s’applique à aucun lot");
  await on(page, "submit").click();
  // The change is announced with its year, so the pattern leaves the year open and fixes only the
  // amount.
  await expect(shown(page, /^En 2\d+\s:\s250,00/)).toBeVisible();

  await shown(page, "Prévu").click();
  await shown(page, "Retirer le changement").click();
  await on(page, "submit").click();
  // A change taken back is marked as withdrawn, and its announcement must be gone from hidden
  // screens as well.
  await expect(shown(page, "Retiré")).toBeVisible();
  await expect(page.getByText(/^En 2\d+\s:\s250,00/)).toHaveCount(0);
});

test.describe(() => {
  test.use({ language: "ar" });

  test("a building is added in Arabic, and refused without a name", async ({ page }) => {
    await page.goto("/more/buildings");
    await on(page, "add-building").click();
    // Two faults are told at once: the missing name, and 1.5 for floors, which must be a whole
    // number.
    await on(page, "floors").fill("1.5");
    await on(page, "submit").click();
    await expect(shown(page, "الاسم إلزامي.")).toBeVisible();
    await expect(shown(page, "أدخل عددا صحيحا، 0 أو أكثر.")).toBeVisible();
    await on(page, "name").fill("عمارة النخيل");
    // Zero is a valid number of floors and reads as a ground floor only; it must not be taken for
    // an empty field.
    await on(page, "floors").fill("0");
    await on(page, "submit").click();
    await expect(page.getByTestId(/^building-building-n/)).toContainText("طابق أرضي");
  });
});

test("a building's new name stands at once on its repairs", async ({ page }) => {
  // The repairs are read here under the old name. When the tab is opened again below there is no
  // reload, so the new name must have reached what was already drawn.
  await page.goto("/home/repairs");
  await expect(shown(page, /^Immeuble A/)).toBeVisible();
  await on(page, "tab-more").click();
  await on(page, "more-buildings").click();
  await on(page, "building-building-1").click();
  await press(page, "Modifier");
  await on(page, "name").fill("Les Palmiers");
  await on(page, "submit").click();
  await expect(on(page, "building-building-1")).toContainText("Les Palmiers");
  await on(page, "tab-home").click();
  await expect(shown(page, /^Les Palmiers/)).toBeVisible();
});

test("somebody of the staff becomes an owner without being typed again, and an owner's other roles are told", async ({
  page,
}) => {
  await page.goto("/setup/owner?tab=more");
  await on(page, "existing-person").click();
  // `find` waits for the answer to this search, so the row pressed next does not move away.
  await find(page, "samira");
  await on(page, "person--staff-1-").click();
  // Name and phone come from the person chosen; nothing was typed into the form.
  await expect(on(page, "name")).toHaveValue("Samira Alaoui");
  await expect(on(page, "phone")).toHaveValue("06 00 00 01 00");

  await page.goto("/units/unit/unit-15");
  await page
    .getByTestId(/^owner-/)
    .first()
    .click();
  await expect(on(page, "role-worker-worker-5")).toContainText("Plombier");
  await on(page, "add-role").click();
  await expect(page.getByTestId("menu-sheet")).toContainText("Membre du conseil");
});

test.describe(() => {
  test.use({ like: "demarrage" });

  test("a workbook that was checked before the start says what its balances have to hold after it", async ({
    page,
    colleague,
  }) => {
    await page.goto("/units/unit-imports");
    // Z1 brings a starting balance and Z2 has none, which makes the difference once the residence
    // has started.
    await send(page, ["Z1", "Duplex", "", "Amina Essaidi", -1500], ["Z2", "Duplex", "", "Omar Tazi"]);
    // \D* lets no other digit stand between the label and the count, so the number matched is the
    // whole first figure.
    await expect(on(page, "unit-import")).toContainText(/Lignes de l’année\D*0/);
    await on(page, "confirm").click();
    await expect(on(page, "dialog")).not.toContainText("doivent comprendre");
    // Cancelled on purpose: the workbook must still be waiting, checked but not imported, when the
    // start happens.
    await confirm(page, "Annuler");

    // The start comes from outside the page, which still holds the older check. Pressing confirm
    // must bring that up to date: Z2 is now charged the year, and Z1's balance has to include it
    // already.
    await colleague("/residence/start/", {});
    await on(page, "confirm").click();
    await expect(on(page, "holds-year")).toContainText(/doivent comprendre l’année 20\d\d/);
    // The one without a balance is charged the year.
    await expect(on(page, "unit-import")).toContainText(/Lignes de l’année\D*1/);
    // Pressed again after the preview has changed; the question now has to carry the new condition
    // too.
    await on(page, "confirm").click();
    await expect(on(page, "dialog")).toContainText(/doivent comprendre l’année 20\d\d/);
    await confirm(page, "Importer les lots");
    await expect(on(page, "see-units")).toBeVisible();
  });
});
