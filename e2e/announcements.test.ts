/*
 * Takes announcements from the first words to publication, correction and withdrawal, with most of
 * the care given to what goes wrong on the way. residence.next decides how the server treats the
 * next publication, while colleague writes to the same residence beside the page, so that the page
 * goes on with a state the server has left behind. What the owners may see must then still be what
 * somebody meant to publish, and what was typed must not be lost.
 */
import { done, expect, test } from "./journey";
import { confirm, missedReads, on } from "./screen";

/**
 * Written in French only, which is enough to publish. Its body is compared again after a
 * colleague's publication, to show that nothing replaced it.
 */
const DRAFT = {
  title_fr: "Jardin",
  body_fr: "Taille lundi.",
  title_ar: "",
  body_ar: "",
  is_important: false,
  show_until: null,
};

test("an announcement in two languages is published, corrected, printed and withdrawn", async ({ page }) => {
  await page.goto("/more/announcements");
  await on(page, "write").click();
  const form = on(page, "announcement-form");
  await on(page, "title_fr").fill("Ascenseur arrêté");
  await on(page, "body_fr").fill("Il sera réparé jeudi.");
  await on(page, "language-ar").click();
  // Arabic now has a title and no text. The form is turned back to French so that sending has to
  // bring up the language in which something is missing.
  await on(page, "title_ar").fill("المصعد متوقف");
  await on(page, "language-fr").click();
  // What is missing comes up, in the other language.
  await on(page, "submit").click();
  await expect(on(page, "body_ar")).toBeVisible();
  await expect(form).toContainText("Titre et texte vont ensemble");
  await on(page, "body_ar").fill("سيتم إصلاحه يوم الخميس.");
  await on(page, "submit").click();
  await confirm(page, "Publier");

  const record = on(page, "announcement");
  await expect(on(page, "announcement-state")).toContainText("Affichée");
  await on(page, "share-text-ar").click();
  await expect.poll(() => done(page, "shared")).toHaveLength(1);
  await on(page, "move-edit").click();
  await on(page, "body_fr").fill("Il sera réparé vendredi.");
  await on(page, "submit").click();
  await expect(record).toContainText("vendredi");
  // A correction of a published announcement makes a second version, which becomes the current
  // one.
  await expect(on(page, "version-2")).toContainText("Actuelle");

  await on(page, "move-paper").click();
  await on(page, "make").click();
  await on(page, "print").click();
  await expect.poll(() => done(page, "printed")).toHaveLength(1);
  await page.goBack();
  // The file takes its name from the title, with a hyphen for the space, and from the language.
  await expect(record).toContainText("Ascenseur-arrêté-fr.pdf");

  await on(page, "move-withdraw").click();
  await on(page, "reason").fill("Réparé plus tôt");
  // Looked for inside the withdrawal's own form, so that no other submit button is meant.
  await on(page, "announcement-withdraw").getByTestId("submit").click();
  await expect(record).toContainText("Motif : Réparé plus tôt");
  // Once withdrawn, the announcement can no longer be corrected.
  await expect(on(page, "move-edit")).toHaveCount(0);
});

test("after a publication that failed the draft is kept, and what was taken back is not published", async ({
  page,
  residence,
  colleague,
}) => {
  await page.goto("/meetings/announcement?tab=more");
  await on(page, "title_fr").fill("Réunion");
  await on(page, "body_fr").fill("Samedi à 10 h");
  const publish = async () => {
    await on(page, "submit").click();
    await confirm(page, "Publier");
  };
  // Only the publication is refused, not the saving before it, so the draft already stands on the
  // server when the page shows the failure.
  await residence.next({
    method: "POST",
    path: "/announcements/{announcement_id}/publish/",
    refuse: { status: 503 },
  });
  await publish();
  await expect(on(page, "refusal")).toBeVisible();
  await on(page, "body_fr").fill("Dimanche à 10 h");
  await publish();
  await expect(on(page, "announcement")).toContainText("Dimanche à 10 h");
  // Both tries carried the same title, so a count of one shows that the second went on with the
  // kept draft and made no new announcement.
  const { count } = await colleague<{ count: number }>("/announcements/?search=Réunion");
  expect(count).toBe(1);
});

test("a draft kept after a publication without an answer is told as what it is: published", async ({
  page,
  residence,
}) => {
  await page.goto("/meetings/announcement?tab=more");
  await on(page, "title_fr").fill("Réunion");
  await on(page, "body_fr").fill("Samedi à 10 h");
  // Unlike a refusal, a cut lets the server finish: the announcement is published, and only the
  // page doesn't know.
  await residence.next({
    method: "POST",
    path: "/announcements/{announcement_id}/publish/",
    cut: true,
  });
  await on(page, "submit").click();
  await confirm(page, "Publier");
  await expect(on(page, "refusal")).toBeVisible();
  // What was only to be kept doesn't reach the owners.
  await on(page, "body_fr").fill("Dimanche à 10 h");
  // The changed text was meant as a draft, but the server has already published, so saving it is
  // refused rather than shown to the owners as a correction.
  await on(page, "draft").click();
  await expect(on(page, "refusal")).toContainText("déjà été publiée");
  // With the published words back in place there is nothing left to change, so the page can say
  // that it is published, and no second version arises.
  await on(page, "body_fr").fill("Samedi à 10 h");
  await on(page, "draft").click();
  await expect(on(page, "notice")).toContainText("publiée");
  await expect(on(page, "announcement-state")).toContainText("Affichée");
  await expect(on(page, "version-2")).toHaveCount(0);
});

test("what is kept as a draft doesn't reach the owners when a colleague has published it meanwhile", async ({
  page,
  colleague,
}) => {
  const { id } = await colleague<{ id: string }>("/announcements/", DRAFT);
  await page.goto(`/meetings/announcement?tab=more&id=${id}`);
  await on(page, "body_fr").fill("À vérifier");
  // Published after the page has taken up the draft and a change has been typed, so the page still
  // believes it is saving a draft.
  await colleague(`/announcements/${id}/publish/`, {});
  await on(page, "draft").click();
  await expect(on(page, "refusal")).toContainText("ont changé");
  // The form turns into one for a correction and keeps the typed words, so that sending them
  // becomes a choice of its own.
  await expect(on(page, "announcement-form")).toContainText("Enregistrer la correction");
  await expect(on(page, "body_fr")).toHaveValue("À vérifier");
  // Asked of the server itself, since the page shows the typed text and not what the owners read.
  expect(await colleague(`/announcements/${id}/`)).toMatchObject({ body_fr: "Taille lundi." });
});

test("a draft that a colleague has published isn't deleted as one that was never shown", async ({
  page,
  colleague,
}) => {
  const { id } = await colleague<{ id: string }>("/announcements/", DRAFT);
  await page.goto(`/meetings/announcement?tab=more&id=${id}`);
  // Waits until the page has loaded the draft; if the colleague published earlier, the page might
  // never offer to delete it.
  await expect(on(page, "delete")).toBeVisible();
  await colleague(`/announcements/${id}/publish/`, {});
  await on(page, "delete").click();
  await expect(on(page, "refusal")).toContainText("ont changé");
  // The refusal ends the matter: no question is left open, and the button is gone.
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await expect(page.getByTestId("delete")).toHaveCount(0);
});

test("a correction of what a colleague has withdrawn can't be sent, and can still be read", async ({
  page,
  colleague,
}) => {
  const { id } = await colleague<{ id: string }>("/announcements/", DRAFT);
  // Published before the page opens, so the form starts as a correction, and it is the withdrawal
  // that overtakes it.
  await colleague(`/announcements/${id}/publish/`, {});
  await page.goto(`/meetings/announcement?tab=more&id=${id}`);
  await on(page, "body_fr").fill("Taille mardi.");
  await colleague(`/announcements/${id}/withdraw/`, { reason: "Pluie" });
  await on(page, "submit").click();
  const closed = on(page, "announcement-closed");
  await expect(closed).toContainText("Cette annonce est retirée.");
  // The typed correction stays on the page to be read or copied, though there is no button left to
  // send it.
  await expect(closed).toContainText("Taille mardi.");
  await expect(page.getByTestId("submit")).toHaveCount(0);
});

test.describe(() => {
  test.use({ language: "ar" });

  test("in Arabic a draft opens in its own form, is looked at on paper, and deleted", async ({ page }) => {
    // Set up before the first page opens, so that it covers the whole visit; the list is compared
    // with an empty one at the very end.
    const missed = missedReads(page);
    await page.goto("/more/announcements");
    await on(page, "view-draft").click();
    await on(page, "announcement-announcement-1").click();
    await expect(on(page, "announcement-state")).toContainText("مسودة");
    await on(page, "move-edit").click();
    await expect(on(page, "title_ar")).toHaveValue("تنظيف المرآب");
    await on(page, "preview").click();
    await on(page, "share").click();
    await expect.poll(() => done(page, "shared")).toHaveLength(1);
    // Back from the paper to the announcement, from where the form is opened once more to delete
    // the draft.
    await page.goBack();
    await on(page, "move-edit").click();
    await on(page, "delete").click();
    await confirm(page, "حذف");
    await expect(on(page, "announcements")).toBeVisible();
    await expect(on(page, "announcement-announcement-1")).toHaveCount(0);
    expect(missed).toEqual([]);
  });
});
