/*
 * Follows documents through their life: filed with a PDF, found by search, given a second version,
 * moved to another place, shown to owners, thrown away and restored. Most steps go through the
 * page, while the residence fixture loses an answer on purpose and the colleague fixture changes a
 * document behind the open form. A new document's id isn't known beforehand, so its row is found
 * by a pattern, whereas the documents that are there from the start are opened by their id.
 */
import type { Page } from "@playwright/test";
import { done, expect, test } from "./journey";
import { confirm, find, on } from "./screen";

async function addPdf(page: Page, name: string) {
  await on(page, "add-file").click();
  // The promise is kept without awaiting it until the menu choice has been pressed. Awaiting it
  // here would block the test, since nothing has opened the chooser yet.
  const chooser = page.waitForEvent("filechooser");
  await on(page, "menu-choice-2").click();
  await (await chooser).setFiles({ name, mimeType: "application/pdf", buffer: Buffer.from("%PDF-1.4") });
  // Returning only once the file is ready lets callers submit straight away.
  await expect(on(page, "upload-1")).toContainText("Prêt");
}

test("a contract is filed for one building, found, replaced by a new version, thrown away and brought back", async ({
  page,
  residence,
}) => {
  await page.goto("/more/documents");
  await on(page, "file-document").click();
  await on(page, "submit").click();
  await expect(on(page, "category")).toHaveAccessibleDescription("Choisissez la catégorie.");
  await addPdf(page, "gardien.pdf");
  const said = await done(page, "said");
  // Exactly one announcement is expected: none would leave a listener uninformed, and a second
  // would repeat the same news.
  expect(said.filter(({ words }) => words === "gardien.pdf, Prêt")).toHaveLength(1);
  await on(page, "category").click();
  await on(page, "category-CONTRACT").click();
  await on(page, "title").fill("Contrat du gardien de nuit");
  await on(page, "anchor").click();
  await on(page, "anchor-BUILDING").click();
  await on(page, "building").click();
  await on(page, "building-building-2").click();
  await on(page, "submit").click();
  // A locator is looked up again at each use, so this one also serves for the record opened later
  // from the list.
  const document = on(page, "document");
  await expect(document).toContainText("Immeuble B");
  await page.goBack();

  await find(page, "gardien de nuit");
  await on(page, /^document-document-n/).click();

  // The answer is lost on the way: a second press must not keep the file twice.
  await on(page, "move-version").click();
  await addPdf(page, "Gardien signé (2).pdf");
  await on(page, "note").fill("Signé par les deux parties");
  // This has to be in place before the press, because it applies to the next matching POST. The
  // press after the refusal then goes through normally.
  await residence.next({ method: "POST", path: "/documents/{document_id}/versions/", cut: true });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toBeVisible();
  await on(page, "submit").click();
  await expect(on(page, "version-2")).toContainText("Signé par les deux parties");
  await expect(document).toContainText("Gardien signé (2).pdf");
  await expect(on(page, "version-1")).toBeVisible();
  // Version 2 being there while version 3 is not shows that both presses led to a single new
  // version.
  await expect(on(page, "version-3")).toHaveCount(0);

  await on(page, "move-remove").click();
  await on(page, "reason").fill("Contrat résilié");
  await on(page, "document-remove").getByTestId("submit").click();
  await expect(document).toContainText("Mis à la corbeille le");
  await page.goBack();

  await on(page, "search").fill("");
  await on(page, "open-trash").click();
  const removed = on(page, /^removed-document-n/);
  await expect(removed).toContainText("Contrat résilié");
  await expect(removed).toContainText("Dans 30 jours");
  await removed.click();
  await confirm(page, "Restaurer");
  await expect(removed).toHaveCount(0);
  await page.goBack();
  await on(page, "category-CONTRACT").click();
  // The URL carries the chosen category. Waiting for it keeps the next press from landing before
  // the choice has taken hold.
  await expect(page).toHaveURL(/CONTRACT/);
  await on(page, /^document-document-n/).click();
  await expect(document).toContainText("Immeuble B");
  // A restored document no longer offers to be restored, which tells it apart from one that is
  // merely opened from the trash.
  await expect(on(page, "move-restore")).toHaveCount(0);
});

test("a document moves to a unit that is picked, and owners come to see it", async ({ page }) => {
  await page.goto("/more/document/document-5");
  await on(page, "move-edit").click();
  await on(page, "anchor").click();
  await on(page, "anchor-UNIT").click();
  await on(page, "unit").click();
  await on(page, "unit-A2").click();
  await on(page, "submit").click();
  const document = on(page, "document");
  await expect(document).toContainText(/Lot\s.*A2/);
  await on(page, "move-show").click();
  await confirm(page, "Montrer");
  await expect(document).toContainText("Les copropriétaires concernés");
  await expect(on(page, "move-hide")).toBeVisible();
});

test("what a colleague throws away meanwhile can't be edited any more, and its page says why", async ({
  page,
  colleague,
}) => {
  await page.goto("/more/document/document-5");
  await on(page, "move-edit").click();
  await on(page, "title").fill("Contrat de l’ascenseur");
  // The removal comes after the form was opened and changed, so the page still believes the
  // document can be edited when it submits.
  await colleague("/documents/document-5/remove/", {});
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("dans la corbeille");
  await page.goBack();
  // The refused title is still unsaved, so going back asks for confirmation before the record is
  // shown.
  await confirm(page, "Quitter");
  await expect(on(page, "document")).toContainText("Mis à la corbeille le");
  await expect(on(page, "move-edit")).toHaveCount(0);
});

test.describe(() => {
  test.use({ language: "ar" });

  test("the documents are read in Arabic, by category and by search", async ({ page }) => {
    await page.goto("/more/documents");
    const list = on(page, "documents");
    await expect(list).toContainText("آخر الوثائق");
    await on(page, "category-CONTRACT").click();
    // The category must be in force before the row is read, or the check could pass on the list of
    // latest documents.
    await expect(page).toHaveURL(/CONTRACT/);
    await expect(on(page, "document-document-5")).toContainText("العقود");
    await on(page, "search").fill("rien de tel");
    await expect(on(page, "documents")).toContainText("لا وثيقة تطابق");
  });
});
