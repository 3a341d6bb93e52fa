/*
 * Covers expenses from the quick form to their aftermath: a photo attached in few presses,
 * recording from another record, duplicates, a small cash that runs short, signed slips,
 * cancelling and replacing, and categories. Helpers count presses, wait for an upload and pay in
 * cash, and the tests combine them with amounts read before and after. Uncommon amounts such as
 * 123 or 321 serve to recognise an expense in a list. Where an answer is lost or a route is down,
 * the tests check that the form keeps its content and that nothing is recorded twice.
 */
import type { Page } from "@playwright/test";
import { done, expect, test } from "./journey";
import { amountOf, on, photograph, press, shown, written } from "./screen";

interface Rows {
  results: { id: string; amount: string; method: string; status: string }[];
}

/** What a thumb does from now on, counted: the form is filled in standing in a stairwell. */
async function thumb(page: Page) {
  // The handle points at the live object inside the page, so reading it later gives the count at
  // that moment. Loading a new document would discard both the object and its listener, so callers
  // must start counting after their last page load.
  const hand = await page.evaluateHandle(() => {
    const counted = { presses: 0 };
    const count = () => {
      counted.presses += 1;
    };
    // Capturing on the window counts a press before an element's own handler can stop it from
    // spreading.
    addEventListener("pointerdown", count, { capture: true });
    return counted;
  });
  return async () => (await hand.jsonValue()).presses;
}

/**
 * The pattern accepts the French and the Arabic word, so both languages share this helper. It
 * returns a promise that has to be awaited.
 */
const fileIsReady = (page: Page) => expect(on(page, /^upload-/)).toContainText(/Prêt|جاهز/);

for (const language of ["fr", "ar"] as const) {
  test.describe(() => {
    test.use({ language });

    test(`an expense with its photo takes nine presses from home in ${language}`, async ({
      page,
      colleague,
    }) => {
      const left = async () => Number((await colleague<{ left: string }>("/dashboard/pot/")).left);
      const inPot = await left();
      await page.goto("/more/expenses");
      // The month's total is not assumed but read beforehand, so the final check holds whatever
      // expenses were there already.
      const spent = await amountOf(on(page, "expenses"));
      await on(page, "tab-home").click();

      const presses = await thumb(page);
      await on(page, "action-expense").click();
      await on(page, "amount").click();
      await page.keyboard.type("150,5");
      await on(page, "category").click();
      await on(page, "pick-category-5").click();
      await on(page, "payee").click();
      await on(page, "pick-payee-3").click();
      await photograph(page, "facture.png");
      await fileIsReady(page);
      await on(page, "submit").click();
      // Seven presses are visible above, from the home action to submit, and the photograph takes
      // the other two. Typing the amount adds none, since only pointer presses are counted.
      expect(await presses()).toBe(9);

      const expense = on(page, "expense");
      await expect(expense).toContainText(written(150.5));
      await expect(expense).toContainText("Jardins Azalaï");
      await expect(expense.getByTestId(/^file-/)).toHaveCount(1);
      // The subtraction is done in floating point, so the amounts are compared to within a
      // rounding error.
      expect(await left()).toBeCloseTo(inPot - 150.5);
      await on(page, "tab-more").click();
      await expect(on(page, "expenses")).toContainText(written(spent + 150.5));
    });
  });
}

const RECORDS = [
  { record: "supplier", id: "payee-3", by: "move-expense", shows: "Jardins Azalaï" },
  { record: "repair", id: "repair-1", by: "move-expense", shows: "Portail du parking" },
  { record: "collection", id: "collection-2", by: "add-expense", shows: "Peinture de l’entrée" },
];

for (const { record, id, by, shows } of RECORDS) {
  test(`an expense recorded from a ${record} is seen there at once`, async ({ page }) => {
    await page.goto(`/more/${record}/${id}`);
    await on(page, by).click();
    await expect(on(page, "expense-form")).toContainText(shows);
    await on(page, "amount").fill("151");
    await on(page, "category").click();
    await on(page, "pick-category-5").click();
    // Starting from a supplier already settles who is paid. The other two records leave the payee
    // open, so it is picked here.
    if (record !== "supplier") {
      await on(page, "payee").click();
      await on(page, "pick-payee-3").click();
    }
    await photograph(page, "facture.png");
    await fileIsReady(page);
    await on(page, "submit").click();
    await expect(on(page, "expense")).toContainText("Jardins Azalaï");
    // Going back, without a reload, checks that the record already on the stack takes in the new
    // expense.
    await page.goBack();
    await expect(on(page, /^(supplier|repair|collection-record)$/)).toContainText(written(151));
  });
}

test("a collection that can't be read is asked for again: the pot doesn't pay in its place", async ({
  page,
  residence,
}) => {
  await residence.down("/collections/{collection_id}/");
  await page.goto("/forms/expense?tab=more&collection=collection-2");
  // The failure must be on screen before the route returns; otherwise the form could load normally
  // and never offer a retry.
  await page.getByText("Réessayer").locator("visible=true").first().waitFor();
  await residence.up();
  await press(page, "Réessayer");
  await expect(on(page, "expense-form")).toContainText("Peinture de l’entrée");
});

/** A cash expense needs no proof to begin with. */
async function payInCash(page: Page, amount: string) {
  await page.goto("/more/small-cash");
  await on(page, "move-pay").click();
  await on(page, "amount").fill(amount);
  await on(page, "category").click();
  await on(page, "pick-category-5").click();
  await on(page, "payee").click();
  await on(page, "pick-payee-3").click();
  await on(page, "submit").click();
}

test("a duplicate is asked about and, with its answer lost, still recorded once", async ({
  page,
  colleague,
  residence,
}) => {
  await payInCash(page, "123");
  await expect(on(page, "expense")).toContainText(written(123));
  // The same amount, category and payee as just before is what brings up the question.
  await payInCash(page, "123");
  const question = page.getByRole("dialog");
  await expect(question).toContainText(written(123));
  await residence.next({ method: "POST", path: "/expenses/", cut: true });
  await question.getByText("Enregistrer quand même").click();
  await expect(on(page, "refusal")).toContainText("ne sera pas enregistrée deux fois");
  await press(page, "Réessayer");
  await expect(on(page, "expense")).toContainText(written(123));
  const { results } = await colleague<Rows>("/expenses/?ordering=-paid_on");
  // Two is the right number: the first payment and the one confirmed as a duplicate. A third would
  // mean that the retry had recorded it again.
  expect(results.filter(({ amount }) => amount === "123.00")).toHaveLength(2);
});

test("a small cash too short says so, and is filled without losing the expense", async ({ page }) => {
  await payInCash(page, "5000");
  await expect(on(page, "refusal")).toContainText("Pas assez d’argent en petite caisse");
  await on(page, "withdraw").click();
  // The expense form has an amount and a submit of its own, so these are looked up inside the
  // withdrawal form. 6000 is more than the 5000 needed.
  await on(page, "withdrawal-form").getByTestId("amount").fill("6000");
  await on(page, "withdrawal-form").getByTestId("submit").click();
  await expect(on(page, "expense-form")).toContainText("Jardins Azalaï");
  // There is enough now, and nobody fills it a second time.
  await expect(page.getByTestId("refusal")).toHaveCount(0);
  await expect(page.getByTestId("withdraw")).toHaveCount(0);
  // Nothing is typed again: the expense kept its content while the cash was filled.
  await on(page, "submit").click();
  await expect(on(page, "expense")).toContainText(written(5000));
  await page.goBack();
  await expect(on(page, "small-cash")).toContainText("Retrait à la banque");
});

test("the slip of a cash payment is signed, and its photo isn't lost by leaving at once", async ({
  page,
}) => {
  await payInCash(page, "321");
  await on(page, "move-slip").click();
  await on(page, "menu-choice-1").click();
  await expect.poll(() => done(page, "shared")).toHaveLength(1);
  await photograph(page, "facture.png", shown(page, "Ajouter la photo"));
  // Leaving right after the photo, with no wait for it to be ready, is the point: the upload must
  // finish without its page.
  await page.goBack();
  const row = page.getByTestId(/^expense-/).filter({ hasText: written(321) });
  await expect(row).toBeVisible();
  await expect(row).not.toContainText("Pièce manquante");
});

test("a wrong expense is cancelled and replaced, and its proofs go along", async ({ page, colleague }) => {
  const { results } = await colleague<Rows>("/expenses/?ordering=-paid_on");
  // What was paid in cash may have no proof.
  const proven = results.find(({ method, status }) => method !== "CASH" && status !== "CANCELLED");
  await page.goto(`/more/expense/${proven?.id}`);
  await on(page, "move-cancel").click();
  await on(page, "reason").fill("Mauvais montant");
  await on(page, "reason-sheet").getByTestId("submit").click();
  await expect(on(page, "expense")).toContainText("Raison : Mauvais montant");
  await on(page, "move-again").click();
  await on(page, "amount").fill("77");
  await on(page, "submit").click();
  const expense = on(page, "expense");
  await expect(expense).toContainText(written(77));
  // No file was added to the replacement, so the one it shows came from the cancelled expense.
  await expect(expense.getByTestId(/^file-/)).toHaveCount(1);
  await on(page, "replaces").click();
  // One link leads to the cancelled expense and the other back again, so seeing 77 once more
  // proves that both work.
  await on(page, "replaced-by").click();
  await expect(expense).toContainText(written(77));
});

test("only who sees all buildings learns that a category is unused, and may delete it", async ({ page }) => {
  // A function, so that the row is looked up afresh before and after the reload.
  const unused = () => page.getByTestId(/^category-/).filter({ hasText: "Décorations de fête" });
  await page.goto("/more/expense-categories");
  await expect(unused()).toContainText("Aucune dépense");
  await unused().click();
  await expect(shown(page, "Supprimer")).toBeVisible();

  // The real answer is fetched and only all_buildings is changed, so the rest of the profile stays
  // as it was. The route must be set before the reload, which asks for the profile again.
  await page.route("**/v1/me/", async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: { ...(await response.json()), all_buildings: false } });
  });
  await page.reload();
  // This heading shows that the narrower view has loaded, so the missing text below isn't just a
  // page still loading.
  await expect(shown(page, "Dépenses · pour vos immeubles")).toBeVisible();
  await expect(unused()).not.toContainText("Aucune dépense");
  await unused().click();
  // Without sight of all buildings, the category can be switched off but not deleted.
  await expect(shown(page, "Désactiver")).toBeVisible();
  await expect(page.getByText("Supprimer")).toHaveCount(0);
});
