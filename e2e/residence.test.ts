/*
 * Follows a residence that has not started yet: its welcome, its setup checklist, and the start
 * that charges its units. The start is the delicate step, because it must happen once even when
 * answers are lost, slow or refused. The tests therefore set up the failures through
 * `residence.next` first, then press, then compare what the page shows with what was sent.
 * Locators go through `inReach`, since the same screen can lie open under more than one tab.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { confirm, inReach, keysSent, shown } from "./screen";

test.use({ like: "demarrage" });

const dialog = (page: Page) => page.getByRole("dialog");

/**
 * Needs the checklist on screen. It opens the question and agrees to it, but does not wait for the
 * outcome, so whatever has to watch the request must be set up before the call.
 */
async function start(page: Page) {
  await inReach(page, "residence-start-button").click();
  await confirm(page, "Démarrer la résidence");
}

test("a new residence is welcomed once, and its checklist leads to each step", async ({ page }) => {
  await page.goto("/home");
  await expect(page).toHaveURL(/\/residence\/welcome$/);
  await expect(inReach(page, "welcome")).toContainText("Résidence Tafoukt");
  await inReach(page, "welcome-start").click();
  await expect(page).toHaveURL(/\/more\/settings$/);

  // The checklist opens under the tab it is reached from: /home/residence-setup by the card here,
  // /more/residence-setup when the welcome is put off below.
  await inReach(page, "tab-home").click();
  await inReach(page, "setup-card").click();
  await expect(page).toHaveURL(/\/home\/residence-setup$/);
  await expect(inReach(page, "setup-progress")).toHaveAttribute("aria-valuenow", "50");
  await expect(inReach(page, "setup-step-details")).toContainText(/Manque\s: adresse.+téléphone/);
  await expect(inReach(page, "setup-step-buildings")).toContainText("Fait");
  await expect(inReach(page, "setup-step-owners")).toContainText("2 lots sans copropriétaire");
  await inReach(page, "setup-welcome").click();
  await inReach(page, "welcome-later").click();
  await expect(page).toHaveURL(/\/more\/residence-setup$/);
  await inReach(page, "setup-step-owners").click();
  await expect(page).toHaveURL(/\/units$/);
});

test("who may not prepare the residence is told so, and follows the steps", async ({ page }) => {
  // Passes on the server's real answer with one permission taken out. Only the page is told so;
  // the account itself is unchanged. The route has to be in place before the page first loads.
  await page.route("**/v1/me/", async (route) => {
    const response = await route.fetch();
    const me = await response.json();
    const permissions = me.permissions.filter((code: string) => code !== "residence.change");
    await route.fulfill({ response, json: { ...me, permissions } });
  });
  await page.goto("/residence/welcome");
  await expect(inReach(page, "welcome")).toContainText("L’administrateur du syndic prépare la résidence.");
  await inReach(page, "welcome-start").click();
  await expect(page).toHaveURL(/\/more\/residence-setup$/);
  await expect(inReach(page, "setup-progress")).toBeVisible();
});

test("the residence is started after a question, once, though the answer was lost", async ({
  page,
  residence,
}) => {
  // The list is live and fills as requests leave, so the listener must be attached before the
  // first press.
  const sent = keysSent(page, "/residence/start/");
  await page.goto("/more/residence-setup");
  await inReach(page, "residence-start-button").click();
  await expect(dialog(page)).toContainText("12 lots actifs");
  await expect(dialog(page)).toContainText(/soldes de départ doivent déjà contenir .* avant 20\d\d/);
  await dialog(page).getByText("Pas encore").click();
  // Declining the question must not have sent anything.
  expect(sent).toEqual([]);

  // The start is carried out but its answer is lost. The slowed reads that follow keep the old
  // checklist, with its button, on screen for a while after the start has succeeded.
  await residence.next({ method: "POST", path: "/residence/start/", cut: true });
  for (const path of ["/me/", "/residence/setup/"]) await residence.next({ path, times: 3, delay: 1500 });
  // Made before the press, or the answer could come before anybody listens for it.
  const answered = page.waitForResponse(
    (answer) => answer.request().method() === "POST" && answer.url().endsWith("/residence/start/"),
  );
  await start(page);
  await answered;
  // Done, but not yet read again: the button is still there, and must not start it a second time.
  await inReach(page, "residence-start-button").click({ force: true });
  await expect(shown(page, "La résidence a démarré : 12 lots débités")).toBeVisible();
  // The forced press on the leftover button must not have opened the question again.
  await expect(dialog(page)).toHaveCount(0);
  await expect(inReach(page, "setup-step-start")).toContainText("Fait");
  await expect(page.getByTestId("residence-start")).toHaveCount(0);
  // Two requests left, the one that was cut and its repeat. A set of size 1 means that both
  // carried the same key, by which they can be known as one start.
  expect(sent).toHaveLength(2);
  expect(new Set(sent).size).toBe(1);

  await inReach(page, "tab-home").click();
  await expect(inReach(page, "follow-owing")).toContainText(/40\s000,00/);
});

test("a start that failed is told, and what is shown is the truth", async ({ page, residence }) => {
  const refusal = { code: "RESIDENCE_NOT_READY", message: "Un lot attend son montant." };
  await residence.next({
    method: "POST",
    path: "/residence/start/",
    refuse: { status: 409, body: refusal },
  });
  // Reading and starting share this path, so the method tells the two plans apart. The refused
  // reads make the page offer "Réessayer", while the 409 above stays in store for the first start.
  await residence.next({ method: "GET", path: "/residence/start/", refuse: { status: 403 }, times: 2 });
  await page.goto("/more/residence-setup");
  await page.getByText("Réessayer").click();
  await start(page);
  // The words of the server's own refusal must reach the user.
  await expect(dialog(page)).toContainText(refusal.message);
  await dialog(page).getByText("OK").click();

  // Cut twice, the app's own repeat is lost as well, so it has to say that no answer came. The
  // start was nevertheless carried out, and the page must find that out by reading again: the step
  // ends as "Fait" and the button is gone.
  await residence.next({ method: "POST", path: "/residence/start/", cut: true, times: 2 });
  await start(page);
  await expect(dialog(page)).toContainText("Pas de réponse");
  await dialog(page).getByText("OK").click();
  await expect(inReach(page, "setup-step-start")).toContainText("Fait");
  await expect(page.getByTestId("residence-start-button")).toHaveCount(0);
});

test.describe(() => {
  test.use({ language: "ar" });

  test("the checklist in Arabic reads from the right, and says when it could not be read", async ({
    page,
    residence,
  }) => {
    // The path is down before the page loads, so the first read fails. It must be up again before
    // the retry is pressed.
    await residence.down("/residence/setup/");
    await page.goto("/more/residence-setup");
    await page.getByText("إعادة المحاولة").waitFor();
    await residence.up();
    await page.getByText("إعادة المحاولة").click();
    const step = inReach(page, "setup-step-details");
    await expect(step).toContainText(/ينقص: العنوان.+الهاتف/);
    const [title, state] = [step.getByText("معلومات الإقامة"), step.getByText("للإنجاز")];
    // Reading from the right, the title stands further right than the state. If either has no box
    // the test fails: a missing title gives undefined, and a missing state gives Infinity, which
    // nothing exceeds.
    expect((await title.boundingBox())?.x).toBeGreaterThan((await state.boundingBox())?.x ?? Infinity);
  });
});
