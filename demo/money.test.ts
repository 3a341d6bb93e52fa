/*
 * Checks the money side of the demo through its own requests: make a change, read the totals again
 * and compare. The recurring idea is that several views must agree, such as till, bank deposits,
 * pot, home page, budget and collection accounts. Amounts travel as strings like "710.00" and are
 * turned into whole hundredths before any arithmetic, so sums are compared exactly. Within a test
 * the steps build on one another, since later expectations rely on the records and snapshots made
 * earlier.
 */
import { addDays } from "@/core/format/days";
import { AWKWARD_DAYS, type Client, cents, client } from "./client";

/**
 * Reads all three figures anew at each call, so a result kept in a variable is a snapshot to
 * compare with later. In hundredths, "710.00" is 71000.
 */
const books = ({ read }: Client) => ({
  till: cents(read("/undeposited-cash/").summary.total),
  deposited: cents(read("/cash-deposits/").summary.year_total),
  pot: cents(read("/dashboard/pot/").left),
});

test("cash goes to the bank once, and is in the till again when the deposit is cancelled", () => {
  const syndic = client();
  const before = books(syndic);
  const till = syndic.read("/undeposited-cash/?ordering=received_on");
  expect(till.summary.bank).toEqual({ bank_name: syndic.read("/residence/").bank_name });
  // The deposit below is expected to hold three items, so the demo data must have at least that
  // many undeposited.
  const items: Record<string, string>[] = till.results.slice(0, 3);
  const total = items.reduce((sum, { amount = "" }) => sum + cents(amount), 0);
  // The till mixes payments and contributions, but a deposit takes their ids in two separate
  // lists.
  const idsOf = (kind: string) => items.filter((item) => item.kind === kind).map(({ id }) => id);
  const body = {
    deposited_on: syndic.read("/pot/").as_of,
    bank_reference: "BV81234",
    payment_ids: idsOf("PAYMENT"),
    contribution_ids: idsOf("CONTRIBUTION"),
  };

  const deposit = syndic.call("POST", "/cash-deposits/", { body }).body;
  expect(deposit).toMatchObject({ item_count: 3, status: "RECORDED" });
  expect(cents(deposit.amount)).toBe(total);
  // A deposit moves cash from one place to another: the till loses exactly what the bank gains,
  // and the pot, which counted the money already, does not move.
  expect(books(syndic)).toEqual({
    till: before.till - total,
    deposited: before.deposited + total,
    pot: before.pot,
  });
  // Sending the same body again must be refused as a conflict, or the same cash would be counted
  // at the bank twice.
  expect(syndic.call("POST", "/cash-deposits/", { body })).toMatchObject({
    status: 409,
    body: { code: "CASH_ALREADY_DEPOSITED" },
  });

  syndic.call("POST", `/cash-deposits/${deposit.id}/cancel/`, { body: { reason: "Mauvais bordereau" } });
  expect(books(syndic)).toEqual(before);
  // A cancelled deposit can still be read and keeps its count of items, even though these are back
  // in the till.
  expect(syndic.read(`/cash-deposits/${deposit.id}/`)).toMatchObject({ status: "CANCELLED", item_count: 3 });
});

test("cash that is at the bank stays there when its payment is recorded anew", () => {
  const syndic = client();
  const today = syndic.read("/pot/").as_of;
  const cash = { unit_id: "unit-5", amount: "710.00", received_on: today, method: "CASH" };
  const { id: wrong } = syndic.call("POST", "/payments/", { body: cash }).body;
  // Taken after the wrong payment is recorded, so the till here includes its 710.00; both later
  // comparisons count from this point.
  const before = books(syndic);
  // One day before the cash was received, which must be refused with an error on deposited_on. The
  // same payment is then deposited under today's date, so the refusal must not have used it up.
  const slip = { deposited_on: addDays(today, -1), payment_ids: [wrong] };
  const early = syndic.call("POST", "/cash-deposits/", { body: slip });
  expect(early).toMatchObject({ status: 422, body: { errors: { deposited_on: [{}] } } });
  const { id } = syndic.call("POST", "/cash-deposits/", { body: { ...slip, deposited_on: today } }).body;

  syndic.call("POST", `/payments/${wrong}/cancel/`, { body: { reason: "Montant" } });
  // It is replaces_id that links the new payment to the cancelled one and lets it take over the
  // place in the deposit.
  const again = { ...cash, amount: "701.00", replaces_id: wrong };
  const { id: right } = syndic.call("POST", "/payments/", { body: again }).body;
  // The till has lost the 710.00 deposited and nothing else: the replacement of 701.00 went
  // straight to the bank and did not pass through the till.
  expect(books(syndic).till).toBe(before.till - 71_000);
  expect(syndic.read(`/payments/${right}/`).cash_deposit).toMatchObject({ deposited_on: today });
  // The deposit follows the correction, with the new amount and the replacement as its single
  // item.
  expect(syndic.read(`/cash-deposits/${id}/`)).toMatchObject({ amount: "701.00", items: [{ id: right }] });

  syndic.call("POST", `/cash-deposits/${id}/cancel/`, { body: { reason: "Mauvais bordereau" } });
  // Cancelling the deposit brings back 701.00 and not 710.00, so the till ends 71000 - 70100 = 900
  // hundredths below the snapshot.
  expect(books(syndic).till).toBe(before.till - 900);
});

test("what a collection brings in and pays stays out of the pot", () => {
  const syndic = client();
  const { pot } = books(syndic);
  const collection = syndic.call("POST", "/collections/", { body: { name: "Arbres" } }).body;
  const gift = { unit_id: "unit-5", received_on: syndic.read("/pot/").as_of, method: "CASH" };
  const give = (amount: string) =>
    syndic.call("POST", "/contributions/", { body: { ...gift, amount, collection_id: collection.id } });

  const { body: first } = give("250.00");
  give("80.00");
  syndic.call("POST", `/contributions/${first.id}/cancel/`, { body: { reason: "Mauvais lot" } });
  // 250.00 and 80.00 were given and the 250.00 was cancelled, which leaves 80.00 collected;
  // nothing was spent, so all of it is left.
  const account = { collected: "80.00", spent: "0.00", left: "80.00" };
  expect(syndic.read(`/collections/${collection.id}/account/`)).toEqual(account);
  expect(books(syndic).pot).toBe(pot);

  syndic.call("POST", `/collections/${collection.id}/close/`);
  // Closing stops new contributions with a conflict.
  expect(give("90.00")).toMatchObject({ status: 409, body: { code: "COLLECTION_CLOSED" } });

  // An expense that a collection paid counts in its account alone.
  const expense = syndic.read("/expenses/?collection=collection-1").results[0];
  // A function, because the figure is read before and after the cancellation.
  const spent = () => cents(syndic.read("/collections/collection-1/account/").spent);
  // Holds only while this expense is the sole one counted in the collection, which is also why
  // cancelling it must bring the figure to zero.
  expect(spent()).toBe(cents(expense.amount));
  syndic.call("POST", `/expenses/${expense.id}/cancel/`, { body: { reason: "Doublon" } });
  expect(spent()).toBe(0);
  expect(books(syndic).pot).toBe(pot);
});

test("an owner gets back what was paid in advance, and not more", () => {
  const syndic = client();
  // Sorted by falling balance, so the first unit is the one furthest in advance; a positive
  // balance is money paid ahead.
  const [ahead] = syndic.read("/unit-balances/?ordering=-balance").results;
  const unitId: string = ahead.unit.id;
  const advance = cents(ahead.balance);
  const { pot } = books(syndic);
  const balance = () => cents(syndic.read(`/units/${unitId}/account/`).balance);
  // Takes hundredths and sends a string with two decimals: 12345 becomes "123.45".
  const refund = (amount: number) =>
    syndic.call("POST", "/refunds/", {
      body: {
        unit_id: unitId,
        amount: (amount / 100).toFixed(2),
        refunded_on: syndic.read("/pot/").as_of,
        method: "TRANSFER",
        paid_to: "Ghita Rami",
        reason: "Lot vendu",
      },
    });

  // One hundredth too much is refused. The full advance then goes through and brings the balance
  // to exactly zero, which also shows that the refused attempt took nothing.
  expect(refund(advance + 1)).toMatchObject({ status: 409, body: { code: "REFUND_EXCEEDS_ADVANCE" } });
  const { body } = refund(advance);
  expect([balance(), books(syndic).pot]).toEqual([0, pot - advance]);
  syndic.call("POST", `/refunds/${body.id}/cancel/`, { body: { reason: "Virement rejeté" } });
  // Cancelling the refund must restore both sides, the unit's balance and the pot.
  expect([balance(), books(syndic).pot]).toEqual([advance, pot]);
});

test.each(AWKWARD_DAYS)(
  "every year of the pot adds up, and begins with what the last one left: %s",
  (day) => {
    const syndic = client("syndic", day);
    const year: number = syndic.read("/pot/").year;
    // The earlier year comes first; the last expectation relies on this order when it compares one
    // year's end with the next one's start.
    const told = [year - 1, year].map((each) => syndic.read(`/pot/?year=${each}`));
    for (const pot of told) {
      // Payments and money returned by suppliers add to the pot, refunds to owners and expenses
      // take from it. With 100.00 at the start, 50.00 paid, 10.00 refunded, 30.00 spent and 5.00
      // given back, the end must be 115.00.
      const moved =
        cents(pot.paid_by_owners) -
        cents(pot.refunded_to_owners) -
        cents(pot.spent) +
        cents(pot.given_back_by_payees);
      expect(cents(pot.at_start) + moved).toBe(cents(pot.at_end));
      // Needs at least one month in the year, since reading left from a missing last month would
      // throw.
      expect(pot.months.at(-1).left).toBe(pot.at_end);
      // Categories carry net costs, so their sum is compared with spending less what suppliers
      // gave back.
      const net = pot.by_category.reduce((sum: number, { net }: { net: string }) => sum + cents(net), 0);
      expect(net).toBe(cents(pot.spent) - cents(pot.given_back_by_payees));
    }
    expect(told[1].at_start).toBe(told[0].at_end);
  },
);

test("home and pot tell the same; pot and budget, what each category cost once suppliers gave money back", () => {
  const syndic = client();
  const { year, as_of: today } = syndic.read("/pot/");
  const body = {
    payee_id: "payee-1",
    category_id: "category-1",
    amount: "75.00",
    received_on: today,
    method: "TRANSFER",
    description: "Avoir",
  };
  // Recorded before any figure is read for comparison, so that net and gross costs differ by this
  // 75.00 and a view that forgot it would show.
  expect(syndic.call("POST", "/payee-refunds/", { body }).status).toBe(200);
  const pot = syndic.read("/pot/");
  expect(syndic.read("/dashboard/pot/")).toMatchObject({
    left: pot.at_end,
    year_opening: pot.at_start,
    paid_this_year: pot.paid_by_owners,
    spent_this_year: pot.spent,
  });
  const budget = syndic.read(`/budget/${year}/`);
  // Budget rows with nothing spent are dropped, as "0.00" becomes 0, because the pot is expected
  // to list only categories with a cost. The comparison below also requires the same order in
  // both.
  const costs = budget.rows.flatMap(({ category, spent }: Record<string, { id: string }>) =>
    Number(spent) ? [{ category: expect.objectContaining({ id: category?.id }), net: spent }] : [],
  );
  expect(pot.by_category).toEqual(costs);
  expect(syndic.read(`/budget/${year}/monthly/`).total).toBe(budget.totals.spent);
});

test.each(AWKWARD_DAYS)("what home tells of a pot adds up: %s", (day) => {
  const { read } = client("syndic", day);
  const { left, year_opening, paid_this_year, spent_this_year } = read("/dashboard/pot/");
  expect(cents(year_opening) + cents(paid_this_year) - cents(spent_this_year)).toBe(cents(left));
});

test("a year that has not begun has used nothing", () => {
  const syndic = client();
  const year = syndic.read("/pot/").year + 1;
  const [{ id }] = syndic.read("/assemblies/").results;
  const lines = [{ category_id: "category-1", amount: "5000.00" }];
  syndic.call("PUT", `/assemblies/${id}/year-plan/`, { body: { year, lines } });
  // With none of the year elapsed, the part of the 5000.00 planned to date is 0.00, and no
  // spending against it still counts as on track. The rows must match in number too, so the plan's
  // single line gives a single row.
  expect(syndic.read(`/budget/${year}/`)).toMatchObject({
    elapsed_share: 0,
    rows: [{ spent: "0.00", used_percent: 0, planned_to_date: "0.00", state: "ON_TRACK" }],
  });
});

test("before the pot was opened there is nothing to tell", () => {
  const syndic = client("demarrage");
  const { year, as_of: today } = syndic.read("/pot/");
  // The pot is opened today with 900.00 and nothing moves afterwards, so the year starts and ends
  // on that amount.
  syndic.call("POST", "/pot/opening/", { body: { amount: "900.00", as_of: today } });
  expect(syndic.read("/pot/")).toMatchObject({ at_start: "900.00", at_end: "900.00" });
  // The year before the opening reads as zeros with an empty list of months; it neither fails nor
  // borrows the 900.00.
  expect(syndic.read(`/pot/?year=${year - 1}`)).toMatchObject({
    at_start: "0.00",
    at_end: "0.00",
    months: [],
  });
});
