/*
 * Journeys around what owners may see and ask for: giving access to all or to one, taking it away,
 * deciding on their requests, and finding an owner by phone or making one out of a member of
 * staff. Passwords are told once, so the first two journeys try to leave at awkward moments and
 * check that the screen holds on to them. Answers are cut, delayed or failed just before the press
 * they concern.
 */
import type { Page } from "@playwright/test";
import { copied, done, expect, test } from "./journey";
import { confirm, on, shown } from "./screen";

/**
 * The question that holds back a step away from the slips. Answering it with "Rester" keeps the
 * screen and what it has made.
 */
const asks = (page: Page) => page.getByRole("dialog").getByText("Quitter quand même ?");

test("the slips of access for all can't be lost by going back", async ({ page, residence }) => {
  await page.goto("/more/owners");
  await on(page, "access-for-all").click();
  await on(page, "start").click();
  await residence.next({ method: "POST", path: "/owner-access-batches/", cut: true });
  await confirm(page, "Donner l’accès");
  // Nobody knows whether the server has begun: the same request finds its work.
  await expect(page.getByTestId("paper-language-fr")).toHaveCount(0);
  // The cut answer left the batch unconfirmed, so the start is pressed again, and the step back
  // comes while the accesses are being made.
  await on(page, "start").click();
  await expect(shown(page, "Création des accès…")).toBeVisible();
  await page.goBack();
  await expect(asks(page)).toBeVisible();
  await page.getByText("Rester", { exact: true }).click();

  // Having the file ready isn't enough: until it is shared, a step back still meets the question.
  // After the sharing, the last goBack leaves without one.
  await on(page, "download").click();
  await on(page, "share").waitFor();
  await page.goBack();
  await expect(asks(page)).toBeVisible();
  await page.getByText("Rester", { exact: true }).click();

  await on(page, "share").click();
  await expect.poll(() => done(page, "shared")).toHaveLength(1);
  // Those who were invited now have access.
  await expect(on(page, "will")).toContainText("0");
  await page.goBack();
  await expect(page).toHaveURL(/\/more\/owners$/);
});

test("an owner gets a password that is told once", async ({ page, residence }) => {
  await page.goto("/more/owner/owner-4");
  await on(page, "access-action").click();
  // Two seconds give the step back below time to come while the request is under way. The sheet
  // has to stay and show the password when it arrives.
  await residence.next({ method: "POST", path: "/owners/{owner_id}/access/", delay: 2000 });
  await on(page, "submit").click();
  // It is made already, and would be told to nobody.
  await page.goBack();
  await expect(on(page, "secret")).toContainText(/\w{4}-\w{4}/);
  await on(page, "copy").click();
  // What is copied has to start with the password, two groups of four characters joined by a
  // hyphen; more text may follow it.
  await expect.poll(() => copied(page)).toMatch(/^\w{4}-\w{4}/);
  await on(page, "share").click();
  await expect.poll(() => done(page, "shared")).toHaveLength(1);
  await on(page, "done").click();
  await expect(on(page, "access-state")).toContainText("En attente de la première connexion");
  await expect(on(page, "access-action")).toContainText("Nouveau mot de passe provisoire");

  // Announcements count the owners who can read them.
  await on(page, "access-off").click();
  await on(page, "reason").fill("Lot vendu");
  await on(page, "setup-reason").getByTestId("submit").click();
  await expect(shown(page, /^Accès de .* retiré\.$/)).toBeVisible();
});

test("what an owner asks for is confirmed, and then stands in their record", async ({ page }) => {
  await page.goto("/more/owners");
  await on(page, "owner-changes").click();
  await on(page, "kind-name").click();
  await on(page, /^change-/).click();
  await shown(page, "Confirmer").click();
  await expect(shown(page, /^Demande de .* confirmée\.$/)).toBeVisible();
  // The one request about a name has been decided, so the count on its button falls to 0 at once.
  await expect(on(page, "kind-name")).toContainText("0");
  await expect(shown(page, /Confirmée le/)).toBeVisible();

  await on(page, "kind-email").click();
  await on(page, /^change-/).click();
  await shown(page, "Refuser").click();
  await on(page, "reason").fill("Adresse inconnue");
  await on(page, "setup-reason").getByTestId("submit").click();
  await expect(shown(page, /^Demande de .* refusée\.$/)).toBeVisible();
});

test("requests that can't be read are told beside those that were decided", async ({ page }) => {
  // Matches the reading of waiting requests alone. The decided ones get through, so the screen has
  // one half to show and one half to retry.
  const waiting = /\/owner-email-changes\/\?.*PENDING/;
  await page.route(waiting, (route) => route.fulfill({ status: 500 }));
  await page.goto("/more/owner-changes");
  await expect(shown(page, /Confirmée le/)).toBeVisible();
  // Without this, the retry would run into the same 500 again.
  await page.unroute(waiting);
  await on(page, "partly-retry").click();
  await expect(shown(page, /Demandé le/)).toBeVisible();
});

test("a phone number finds its owner, and a member of staff becomes the owner of a unit", async ({
  page,
}) => {
  await page.goto("/more/owner/owner-2");
  // Drops all but digits and plain spaces, so a label or sign around the number isn't typed into
  // the lookup. The search then has to lead back to the owner it was read from.
  const phone = (await shown(page, /06 00/).textContent())?.replace(/[^\d ]/g, "") ?? "";
  await page.goto("/more/owners");
  await on(page, "owner-lookup").click();
  await on(page, "lookup").fill(phone);
  await on(page, "found-owner-2").click();
  await expect(page).toHaveURL(/\/more\/owner\/owner-2$/);

  // The address brings the name and the staff record along, and the form tells where it took them
  // from before anything is saved.
  await page.goto("/people/owner-unit?name=Hicham&from_staff=staff-2");
  await on(page, "unit").click();
  await on(page, "unit-A3").click();
  await on(page, "next").click();
  await expect(shown(page, /repris de la fiche de/)).toBeVisible();
  await on(page, "submit").click();
  await expect(shown(page, /enregistré et ajouté au lot\.$/)).toBeVisible();
});
