/*
 * Journeys of money received: cash, cheques, duplicates, lost answers, lost connections, and an
 * employee with fewer rights. Most choose a unit that owes at least 500 through a colleague, then
 * record a payment in the page and follow the balance by sums on what was owed at the start. That
 * margin keeps the sums above zero, as the payments made on such a unit stay below it. Amounts are
 * compared as they are written on the screen, and several journeys read the result again through
 * the colleague.
 */
import type { Page } from "@playwright/test";
import { done, expect, test } from "./journey";
import { amountOf, find, on, press, written } from "./screen";
import { todayOf, unitsOf, unitThat } from "./units";

/** Owes more than any payment of these journeys. */
const owes = ({ owed }: { owed: number }) => owed >= 500;

/**
 * Goes by the address and the search, so it works from whichever screen the journey is on. It
 * returns once the button to pay is there, which callers press next.
 */
async function openUnit(page: Page, reference: string) {
  await page.goto("/units");
  await find(page, reference);
  await on(page, `unit-${reference}`).click();
  await expect(on(page, "move-pay")).toBeVisible();
}

/**
 * The part of the message that shows how to write an amount without doubt, in each language.
 */
const NO_AMOUNT = { fr: "1500 ou 1,50", ar: "1500 أو 1,50" };

for (const language of ["fr", "ar"] as const) {
  // test.use holds for a whole group and can't be called inside a test, so each language gets a
  // describe of its own.
  test.describe(() => {
    test.use({ language });

    test(`a cash payment in ${language} is seen wherever money is shown`, async ({ page, colleague }) => {
      const { reference, owed } = await unitThat(colleague, owes);
      await page.goto("/home");
      // The sums are read from the screens before paying, and the journey later returns to those
      // same tabs. They have to show the new amounts without being loaded afresh.
      const received = await amountOf(on(page, "home"));
      await on(page, "tab-payments").click();
      expect(await amountOf(on(page, "list-payments"))).toBe(received);
      await on(page, "tab-more").click();
      await on(page, "more-cash").click();
      const inTill = await amountOf(on(page, "cash"));

      await on(page, "tab-units").click();
      await find(page, reference);
      await on(page, `unit-${reference}`).click();
      await on(page, "move-pay").click();
      // Fifteen hundred for some, one and a half for others.
      await on(page, "amount").fill("1,500");
      await on(page, "submit").click();
      await expect(page.getByText(NO_AMOUNT[language])).toBeVisible();
      await on(page, "amount").fill("150");
      // With 500 owed, the form foretells 350 before anything is sent.
      await expect(on(page, "effect")).toContainText(written(owed - 150));
      await on(page, "submit").click();

      const receipt = on(page, "receipt");
      // The receipt tells the balance before, the amount and the balance after: with 500 owed,
      // 500, 150 and 350.
      for (const amount of [owed, 150, owed - 150]) await expect(receipt).toContainText(written(amount));
      await on(page, "share").click();
      await expect.poll(() => done(page, "shared")).toHaveLength(1);

      // One step back leads from the receipt to the unit; the form that was filled in isn't on the
      // way any more.
      await page.goBack();
      await expect(on(page, "unit")).toContainText(written(owed - 150));
      await on(page, "tab-payments").click();
      await expect(on(page, "list-payments")).toContainText(written(received + 150));
      await expect(on(page, /^payment-/)).toContainText(written(150));
      await on(page, "tab-home").click();
      await expect(on(page, "home")).toContainText(written(received + 150));
      // This tab was left on the cash screen, and a press on it brings that screen back, now with
      // 150 more in the till.
      await on(page, "tab-more").click();
      await expect(on(page, "cash")).toContainText(written(inTill + 150));
      await on(page, "choose-all").click();
      await expect(on(page, "deposit")).toContainText(written(inTill + 150));
    });
  });
}

test("a post-dated cheque waits, is cashed, comes back unpaid and is replaced by cash", async ({
  page,
  residence,
  colleague,
}) => {
  const { reference, owed } = await unitThat(colleague, owes);
  await openUnit(page, reference);
  await on(page, "move-pay").click();
  await on(page, "amount").fill("200");
  await on(page, "method").click();
  await on(page, "method-CHEQUE").click();
  await on(page, "submit").click();
  await expect(page.getByText("Écrivez le numéro du chèque.")).toBeVisible();
  await on(page, "reference").fill("7654321");
  await on(page, "cheque-date").click();
  // The 15th of next month lies ahead on whatever day the journey runs, so the cheque is
  // post-dated each time.
  await page.getByLabel("Mois suivant").click();
  await on(page, /^day-.*-15$/).click();
  await on(page, "date-ok").click();
  await on(page, "timing").click();
  await on(page, "timing-WHEN_CASHED").click();
  // The user chose to have the cheque count when it is cashed, so the balance stays as it is for
  // now and the journey arrives at a waiting payment, not at a receipt.
  await expect(on(page, "effect")).toContainText("ne bouge pas avant l’encaissement");
  await on(page, "submit").click();

  const payment = on(page, "payment");
  await expect(payment).toContainText("Chèque en attente");
  await page.goto("/payments?view=cheques");
  await page
    .getByTestId(/^cheque-/)
    .filter({ hasText: "7654321" })
    .click();
  await on(page, "move-cash").click();
  // The cheque is marked as cashed although the answer is lost. The second press has to end in
  // success and lead to the receipt, not in an error about a cheque that was cashed before.
  await residence.next({ method: "POST", path: "/payments/{payment_id}/mark-cashed/", cut: true });
  await press(page, "Marquer encaissé et faire le reçu");
  // By now it is read as cashed; whoever asks again learns that it worked.
  await expect(on(page, "mark-cashed-sheet")).toContainText("a déjà été remis");
  await press(page, "Marquer encaissé et faire le reçu");
  await press(page, "Voir le reçu");
  // The cheque's 200 come off the balance only now: 500 becomes 300.
  await expect(on(page, "receipt")).toContainText(written(owed - 200));
  await on(page, "open-payment").click();

  await on(page, "move-cancel").click();
  // Cancelling puts the 200 back, so the form foretells the whole amount owed at the start. The
  // bank's fee is typed after this check.
  await expect(on(page, "effect")).toContainText(written(owed));
  await on(page, "reason").fill("Chèque revenu impayé");
  await on(page, "bank-fee").fill("50");
  await residence.next({ method: "POST", path: "/payments/{payment_id}/cancel/", cut: true });
  const cancel = on(page, "cancel-payment-sheet").getByTestId("submit");
  await cancel.click();
  await expect(on(page, "refusal")).toBeVisible();
  // The same request again after a lost answer. It leads on to the replacement, and the balance on
  // the receipt below shows that the fee was added once.
  await cancel.click();
  await press(page, "Le bon paiement");

  await expect(on(page, "payment-form")).toContainText("Les champs reprennent le paiement annulé.");
  await on(page, "method").click();
  await on(page, "method-CASH").click();
  await on(page, "submit").click();
  // The fee of 50 was added to the unit and the 200 now came in cash: with 500 owed at first, 500
  // + 50 - 200 makes 350.
  await expect(on(page, "receipt")).toContainText(written(owed + 50 - 200));
  await on(page, "open-payment").click();
  // From the new payment to the cancelled one and its link the other way, so the two have to know
  // of each other.
  await payment.getByText("Ce paiement remplace un paiement annulé").click();
  await expect(on(page, "payment")).toContainText("Frais de banque ajoutés au lot");
  await expect(on(page, "payment")).toContainText("Voir le paiement qui le remplace");
});

test("a recorded payment stays recorded when its receipt can't be read, and tells the balance it met", async ({
  page,
  residence,
  colleague,
}) => {
  const { id: unit_id, reference, owed } = await unitThat(colleague, owes);
  await openUnit(page, reference);
  await on(page, "move-pay").click();
  await on(page, "amount").fill("100");
  // Waited for on purpose: the form must have read the balance before the colleague's 30 come in,
  // or it wouldn't be out of date when it is sent.
  await expect(on(page, "effect")).toContainText(written(owed - 100));
  const received_on = await todayOf(colleague);
  const other = { unit_id, amount: "30.00", received_on, method: "CASH", receipt_language: "fr" };
  await colleague("/payments/", other);

  // The payment goes through, but its receipt can't be read. The screen has to say that the money
  // is recorded, and the retry has to fetch the receipt without paying again.
  await residence.down("/receipts/{receipt_id}/");
  await on(page, "submit").click();
  await expect(on(page, "told")).toContainText("Paiement enregistré");
  await expect(on(page, "told")).toContainText(written(100));
  await residence.up();
  await press(page, "Réessayer");
  // With 500 owed, the form spoke of 400, but the colleague's 30 came first. The receipt has to
  // tell 470 before and 370 after the payment.
  for (const balance of [owed - 30, owed - 130])
    await expect(on(page, "receipt")).toContainText(written(balance));
});

test("a cheque entered again with another number waits as before; only other money in its place came today", async ({
  page,
  colleague,
}) => {
  type Cheque = { id: string; reference: string; cheque_date: string; unit: { reference: string } };
  const waiting = async () =>
    (await colleague<{ results: Cheque[] }>("/waiting-cheques/?page_size=100")).results;
  const owedBy = async (unit: string) =>
    (await unitThat(colleague, ({ reference }) => reference === unit)).owed;
  const today = await todayOf(colleague);
  // The dates start with the year, then the month and the day, so comparing them as text puts them
  // in order. A cheque dated today isn't taken, as it no longer waits for its day.
  const wrong = (await waiting()).find(({ cheque_date }) => cheque_date > today);
  if (!wrong) throw new Error("No cheque waits for its date.");
  // Read before the cancelling, since the balance at the very end is held against it.
  const owed = await owedBy(wrong.unit.reference);
  await colleague(`/payments/${wrong.id}/cancel/`, { reason: "Mauvais numéro" });

  await page.goto(`/money/payment?replaces=${wrong.id}`);
  const form = on(page, "payment-form");
  const day = on(page, "received-on");
  await expect(form).toContainText("Jour du paiement annulé");
  // The day of the cancelled payment, as the button tells it. It is kept so that the form can be
  // seen to return to it after the detour through cash.
  const before = (await day.getAttribute("aria-label")) ?? "";
  await on(page, "method").click();
  await on(page, "method-CASH").click();
  // A date without a time is read as midnight UTC. Formatted in a zone west of it, the same date
  // would come out as the day before.
  const long = new Intl.DateTimeFormat("fr", { dateStyle: "long", timeZone: "UTC" });
  // Cash in place of the cheque is other money, so the day jumps to today.
  await expect(day).toHaveAccessibleName(new RegExp(long.format(new Date(today))));
  await expect(form).not.toContainText("Jour du paiement annulé");
  await on(page, "method").click();
  await on(page, "method-CHEQUE").click();
  await expect(on(page, "reference")).toHaveValue(wrong.reference);
  await on(page, "reference").fill("99887766");
  // Choosing a cheque again brings back the old day and the old number; only the number is then
  // changed.
  await expect(day).toHaveAccessibleName(before);
  await on(page, "submit").click();
  await expect(form).toBeHidden();
  const right = (await waiting()).find(({ reference }) => reference === "99887766");
  expect(right).toMatchObject({ cheque_date: wrong.cheque_date, unit: wrong.unit });
  // The replacement leaves the unit where it stood: same cheque date, same unit, same balance.
  expect(await owedBy(wrong.unit.reference)).toBe(owed);
});

test("a payment that looks like another one is only recorded when the user says so", async ({
  page,
  colleague,
}) => {
  const { reference } = await unitThat(colleague, owes);
  // Ends at the press on submit, because the first payment leads to a receipt and the second to a
  // question.
  const pay = async () => {
    await openUnit(page, reference);
    await on(page, "move-pay").click();
    await on(page, "amount").fill("123");
    await on(page, "submit").click();
  };
  await pay();
  await expect(on(page, "receipt")).toBeVisible();
  await pay();
  // Looking first is no consent: the form stays with a warning, and submitting it asks again. Only
  // the answer below records the second payment.
  await press(page, "Vérifier");
  await expect(on(page, "effect")).toContainText("Un paiement semblable existe déjà");
  await on(page, "submit").click();
  await press(page, "Enregistrer celui-ci aussi");
  await expect(on(page, "receipt")).toContainText(written(123));
});

test("on a small phone the form leads to what is missing", async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await page.goto("/money/payment");
  await on(page, "note").fill("Chez le gardien");
  // The journey means something only if the empty field has left the screen, so this is made sure
  // of before the press. The form then has to scroll back to it.
  await expect(on(page, "unit")).not.toBeInViewport();
  await on(page, "submit").click();
  await expect(page.getByText("Choisissez le lot.")).toBeInViewport();
});

test("an answer that was lost is asked for again, and the money counts once", async ({
  page,
  residence,
  colleague,
}) => {
  const { reference, owed } = await unitThat(colleague, owes);
  await openUnit(page, reference);
  await on(page, "move-pay").click();
  await on(page, "amount").fill("150");
  // The form has to know the balance before the payment, so that what the receipt tells later can
  // be held against it.
  await expect(on(page, "effect")).toContainText(written(owed - 150));
  await residence.next({ method: "POST", path: "/payments/", cut: true });
  await on(page, "submit").click();
  await expect(on(page, "refusal")).toContainText("ne peut pas l’enregistrer deux fois");
  // By now the form has read the balance anew; the receipt still tells the one before the payment.
  await expect(on(page, "payment-form")).toContainText(written(owed - 150));
  await press(page, "Réessayer");
  // The receipt tells what was owed before the payment, although the form has since read the lower
  // balance.
  await expect(on(page, "receipt")).toContainText(written(owed));
  await openUnit(page, reference);
  // Two requests, one payment: 500 becomes 350 and not 200.
  await expect(on(page, "unit")).toContainText(written(owed - 150));
});

test("without a connection nothing is sent and nothing typed is lost", async ({
  page,
  context,
  colleague,
}) => {
  const { reference } = await unitThat(colleague, owes);
  await openUnit(page, reference);
  await on(page, "move-pay").click();
  await on(page, "amount").fill("150");
  await context.setOffline(true);
  // The button is off while there is no connection, so no request can start that would be lost. It
  // comes back with the connection, and the amount is still there.
  await expect(on(page, "submit")).toBeDisabled();
  await context.setOffline(false);
  await expect(on(page, "amount")).toHaveValue("150");
  await on(page, "submit").click();
  await expect(on(page, "receipt")).toBeVisible();
});

test.describe(() => {
  // Holds for the whole group: its page belongs to an employee with fewer rights.
  test.use({ like: "employe" });

  test("an employee who doesn't see the accounts records a payment, and can't cancel it", async ({
    page,
  }) => {
    await page.goto("/payments");
    await on(page, "record-payment").click();
    await on(page, "unit").click();
    await on(page, /^unit-[A-Z]/).click();
    await expect(on(page, "unit")).toContainText(/[AB]\d/);
    // The unit can be chosen, but what it owes isn't told to someone who doesn't see the accounts.
    await expect(on(page, "payment-form")).not.toContainText("Doit");
    await on(page, "amount").fill("150");
    await on(page, "submit").click();
    await on(page, "open-payment").click();
    // Waiting for a button that does appear shows that the payment has been drawn. The two counts
    // of zero below would also pass on a screen that is still empty.
    await expect(on(page, "open-unit")).toBeVisible();
    await expect(page.getByTestId("move-cancel")).toHaveCount(0);
    await expect(page.getByTestId("open-account")).toHaveCount(0);
  });
});

test("cash chosen for the bank stays chosen while an older payment is recorded", async ({
  page,
  colleague,
}) => {
  const received_on = await todayOf(colleague);
  // The first unit is set aside for the older payment; the others fill the till with today's cash.
  const [unit, ...others] = await unitsOf(colleague);
  const cash = { amount: "110.00", method: "CASH", receipt_language: "fr", confirm_duplicate: true };
  // Both parameters fall back on the first unit and today, so the loop names just the unit, while
  // the late payment names its day too.
  const paid = (unit_id = unit?.id, day = received_on) =>
    colleague("/payments/", { ...cash, unit_id, received_on: day });
  for (const { id } of others.slice(0, 50)) await paid(id);
  // Counted after the loop, so it takes in the new payments along with whatever lay in the till
  // before.
  const { count } = await colleague<{ count: number }>("/undeposited-cash/");
  await page.goto("/more/cash");
  await on(page, "choose-all").click();
  await expect(on(page, "deposit")).toContainText("Déposer");

  // It comes before all others in the till, and moves them on.
  await paid(unit?.id, `${Number(received_on.slice(0, 4)) - 1}-12-01`);
  await on(page, "tab-units").click();
  await find(page, unit?.reference ?? "");
  await on(page, `unit-${unit?.reference}`).click();
  await on(page, "move-pay").click();
  await on(page, "amount").fill("150");
  await on(page, "submit").click();
  await expect(on(page, "receipt")).toBeVisible();
  await on(page, "tab-more").click();
  // Two more payments were recorded since the choice was made, one dated last year and one through
  // the form. The choice still has to hold the number it had, in the button as well as in the form
  // that opens.
  await expect(on(page, "deposit")).toContainText(`Déposer ${count} encaissements`);
  await on(page, "deposit").click();
  await expect(on(page, "deposit-form")).toContainText(`${count} encaissements`);
});
