/*
 * Follows money through the till, the bank, collections, refunds and the opening of the pot. The
 * tests read sums on screen before they act and later expect that start plus or minus what was
 * moved, so they rest on differences more than on the totals of the data. `colleague` talks to the
 * server beside the page, to prepare records or to get in first, and `residence.next` makes the
 * next fitting request lose its answer. Each test carries its sums from step to step, so the order
 * of its steps matters.
 */
import type { Page } from "@playwright/test";
import { done, expect, test } from "./journey";
import { amountOf, confirm, find, on, press, written } from "./screen";
import { todayOf, unitThat } from "./units";

/** The hero of a screen of the More tab, in dirhams. */
async function total(page: Page, place: string, testId: string) {
  await page.goto(`/more/${place}`);
  return amountOf(on(page, testId));
}

/**
 * The part of a paged answer that is needed here: the ids, from which paths, bodies and test ids
 * are built.
 */
interface Rows {
  results: { id: string }[];
}

test("cash of three owners goes to the bank once, and comes back to the till", async ({
  page,
  residence,
  colleague,
}) => {
  const today = await todayOf(colleague);
  const units = await colleague<Rows>("/units/?page_size=20");
  const paid = { amount: "110.00", received_on: today, method: "CASH", confirm_duplicate: true };
  // One after another, so that the payments have a clear order of creation and the next request
  // can ask for the last three. Twenty more rows also make the list of the till long enough to be
  // scrolled.
  for (const { id } of units.results) await colleague("/payments/", { ...paid, unit_id: id });
  const payments = await colleague<Rows>("/payments/?ordering=-created_at&page_size=3");
  const [latest, second, third] = payments.results.map(({ id }) => `cash-PAYMENT-${id}`);

  // Read after the twenty payments. From here on money only moves between till and bank, so the
  // same sum is expected on the home screen at the end.
  const pot = await total(page, "pot", "pot");
  await on(page, "tab-more").click();
  await on(page, "more-cash").click();
  const inTill = await amountOf(on(page, "cash"));
  await on(page, "deposits").click();
  const deposited = await amountOf(on(page, "deposits-list"));
  await page.goBack();
  // Fits the rows of the till by the capital C or P in their test id, as in `cash-PAYMENT-`. The
  // amount of the first row comes from the data, so it is read before the row is chosen.
  const oldest = on(page, /^cash-[CP]/);
  const chosen = await amountOf(oldest);
  await oldest.click();
  for (const row of [second, latest].map((testId = "") => page.getByTestId(testId))) {
    // The next page comes as the list is scrolled.
    await expect(async () => {
      await page
        .getByTestId(/^cash-[CP]/)
        .last()
        .scrollIntoViewIfNeeded();
      // The short timeout makes a round fail quickly, so that `toPass` scrolls to the new last row
      // and looks again. A long wait would stand still on one page of the list.
      await expect(row).toBeVisible({ timeout: 500 });
    }).toPass();
    await row.click();
  }
  await press(page, "Déposer 3 encaissements à la banque");
  await on(page, "bank-reference").fill("BV81234");
  // The colleague deposits the latest payment, one of the three that are chosen on the page, so
  // the submit that follows must be refused.
  const taken = { deposited_on: today, payment_ids: [payments.results[0]?.id], contribution_ids: [] };
  await colleague("/cash-deposits/", taken);
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("vient d’être prise par un autre dépôt");
  await page.getByLabel("Fermer").locator("visible=true").click();
  await press(page, "Quitter");

  // What the colleague took has left the choice.
  await expect(on(page, "deposit")).toContainText("Déposer 2 encaissements");
  // The third payment takes the place of the one that is gone. The deposit now holds the first
  // row, the second payment and this one.
  await page.getByTestId(third ?? "").click();
  await on(page, "deposit").click();
  await on(page, "bank-reference").fill("BV81235");
  await residence.next({ method: "POST", path: "/cash-deposits/", cut: true });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toBeVisible();
  await on(page, "submit").click();
  // With a first row of 300 the notice says 300 + 220 = 520. The till has lost 110 more to the
  // colleague, 630 in all, and a deposit made twice by the repeated submit would not fit these
  // sums.
  await expect(on(page, "notice")).toContainText(written(chosen + 220));
  await expect(page.getByTestId("deposit")).toHaveCount(0);
  await expect(on(page, "cash")).toContainText(written(inTill - 110 - 220 - chosen));

  await on(page, "deposits").click();
  await expect(on(page, "deposits-list")).toContainText(written(deposited + 110 + 220 + chosen));
  await on(page, "deposit-deposit-n2").click();
  // The reference tells this deposit from the colleague's, which was made just before.
  await expect(on(page, "deposit-record")).toContainText("BV81235");
  await on(page, "move-cancel").click();
  await on(page, "reason").fill("Saisi deux fois");
  await on(page, "submit").click();
  await expect(on(page, "deposit-record")).toContainText("Saisi deux fois");
  await page.goBack();
  // Cancelling takes back 220 and the first row, but leaves the colleague's 110 in the bank. The
  // till below is short of the same 110.
  await expect(on(page, "deposits-list")).toContainText(written(deposited + 110));
  await page.goBack();
  await expect(on(page, "cash")).toContainText(written(inTill - 110));
  await on(page, "tab-home").click();
  await expect(on(page, "home")).toContainText(written(pot));
});

test("a collection is opened, paid into, spent from and closed, and the pot does not move", async ({
  page,
}) => {
  // Compared again at the very end: neither the contribution of 150 nor the expense of 40 may show
  // in the pot.
  const pot = await total(page, "pot", "pot");
  await page.goto("/more/contributions");
  await on(page, "new-collection").click();
  await on(page, "submit").click();
  await expect(page.getByText("Donnez un nom à la collecte.")).toBeVisible();
  await on(page, "name").fill("Arbres de la cour");
  await on(page, "suggested").fill("150");
  await on(page, "submit").click();

  const collection = on(page, "collection-record");
  await expect(collection).toContainText("Aucune contribution pour l’instant.");
  await on(page, "move-record").click();
  await on(page, "unit").click();
  await on(page, "unit-A4").click();
  await expect(on(page, "effect")).toContainText("Rien encore pour cette collecte.");
  await press(page, "Montant suggéré");
  await on(page, "submit").click();
  await expect(on(page, "receipt")).toContainText("Arbres de la cour");
  await page.goBack();
  await expect(collection).toContainText(written(150));

  await on(page, "move-record").click();
  await on(page, "unit").click();
  await on(page, "unit-A4").click();
  await expect(on(page, "effect")).toContainText("A déjà donné");
  await on(page, "amount").fill("150");
  await on(page, "submit").click();
  // The same unit gives the same amount a second time, so the form asks for a check before it
  // records. The test then closes it and leaves without recording.
  await press(page, "Vérifier");
  await page.getByLabel("Fermer").locator("visible=true").click();
  await press(page, "Quitter");

  await on(page, "add-expense").click();
  await on(page, "amount").fill("40");
  await on(page, "category").click();
  await on(page, "pick-category-5").click();
  await on(page, "payee").click();
  await on(page, "pick-payee-3").click();
  // From the small cash, it may do without a proof.
  await on(page, "method").click();
  await on(page, "method-CASH").click();
  await on(page, "submit").click();
  await expect(on(page, "expense")).toContainText("Arbres de la cour");
  await page.goBack();
  // 150 − 40 = 110. Had the second contribution been recorded after all, this would be 260.
  await expect(collection).toContainText(written(110));

  await on(page, "move-close").click();
  await confirm(page, "Clôturer");
  await expect(on(page, "move-reopen")).toBeVisible();
  await expect(page.getByTestId("move-record")).toHaveCount(0);
  await on(page, "tab-home").click();
  await expect(on(page, "home")).toContainText(written(pot));
});

test("an owner is given back what was paid in advance, with the paper to sign", async ({
  page,
  colleague,
}) => {
  const { reference, owner, owed } = await unitThat(colleague, (unit) => unit.owed < 0);
  // A negative debt is money paid ahead: `owed` of -300 makes an advance of 300.
  const advance = -owed;
  await page.goto("/more/refunds");
  const refunded = await amountOf(on(page, "refunds"));
  await on(page, "give-refund").click();
  await on(page, "unit").click();
  await find(page, reference);
  await on(page, `unit-${reference}`).click();
  await expect(on(page, "paid-to")).toHaveValue(owner);
  // One more than the advance is the smallest whole amount that has to be turned down.
  await on(page, "amount").fill(String(advance + 1));
  await expect(on(page, "effect")).toContainText("on ne rend que l’avance");
  await on(page, "refund-all").click();
  await expect(on(page, "effect")).toContainText("ne doit rien");
  await on(page, "submit").click();
  await expect(page.getByText("Écrivez la raison.")).toBeVisible();
  await on(page, "reason").fill("Lot vendu");
  await on(page, "submit").click();

  await on(page, "notice-action").click();
  await press(page, "Partager en français");
  // Sharing ends some time after the press, so the list of what was shared is asked for repeatedly
  // until it holds one entry.
  await expect.poll(() => done(page, "shared")).toHaveLength(1);
  await expect(on(page, "refunds")).toContainText(written(refunded + advance));
});

test.describe(() => {
  test.use({ language: "ar" });

  test("the opening of the pot is corrected once, in Arabic, though its answer was lost", async ({
    page,
    residence,
  }) => {
    const pot = await total(page, "pot", "pot");
    await on(page, "pot-opening").click();
    const opening = await amountOf(on(page, "pot-opening-view"));
    await on(page, "correct").click();
    await on(page, "amount").fill(String(opening + 1000));
    await on(page, "reason").fill("خطأ في الكتابة");
    await residence.next({ method: "POST", path: "/pot/opening/correct/", cut: true });
    await on(page, "submit").click();
    await expect(on(page, "refusal")).toBeVisible();
    await on(page, "submit").click();
    // The form sends the new amount and not the difference, so the pot rises by the same 1000
    // whether the correction arrives once or twice. That is why the earlier amounts are looked at
    // as well.
    await expect(on(page, "pot")).toContainText(written(pot + 1000));
    await on(page, "pot-opening").click();
    await expect(page.getByText("المبالغ السابقة")).toBeVisible();
    await expect(on(page, "pot-opening-view").getByText(written(opening))).toHaveCount(1);
  });
});

test.describe("before the pot has an opening", () => {
  test.use({ like: "demarrage" });

  test("an amount that a colleague entered first is corrected by what was typed", async ({
    page,
    colleague,
  }) => {
    await page.goto("/office/pot-opening");
    await on(page, "amount").fill("5000");
    const today = await todayOf(colleague);
    // The form was opened when there was no opening, and now there is one. The submit is refused,
    // and the form goes on as a correction, which wants a reason.
    await colleague("/pot/opening/", { amount: "-4500.00", as_of: today });
    await on(page, "submit").click();
    await expect(on(page, "refusal")).toContainText("déjà saisi");
    await expect(on(page, "pot-opening-form")).toContainText(written(4500));
    await on(page, "reason").fill("Le chèque de mars manquait");
    await on(page, "submit").click();
    await expect(on(page, "notice")).toBeVisible();
    // Asked of the server, to see that the typed 5000 replaced the colleague's amount, sign
    // included.
    const opening = await colleague<{ current: { amount: string } }>("/pot/opening/");
    expect(opening.current.amount).toBe("5000.00");
  });
});
