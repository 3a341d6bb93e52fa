/*
 * Checks which books an expense or a withdrawal moves and what is refused. `filled` puts cash in,
 * `spending` builds a valid expense, and `books` reads the pot, the small cash and one collection
 * in centimes for comparison before and after. The cash expenses need the withdrawal first,
 * because the small cash can't pay more than it holds.
 */
import { AWKWARD_DAYS, type Client, cents, client, type Json } from "./client";

const books = ({ read }: Client) => ({
  pot: cents(read("/dashboard/pot/").left),
  smallCash: cents(read("/small-cash/").left),
  collection: cents(read("/collections/collection-2/account/").left),
});

/**
 * Valid as it stands for a cash expense of today; `more` comes last, so it can replace any field.
 */
const spending = ({ read }: Client, more: Json = {}): Json => ({
  amount: "120.00",
  category_id: "category-5",
  payee_id: "payee-3",
  paid_on: read("/small-cash/").as_of,
  method: "CASH",
  ...more,
});

const filled = (syndic: Client, amount = "1000.00") => {
  const body = { amount, withdrawn_on: syndic.read("/small-cash/").as_of };
  return syndic.call("POST", "/small-cash/withdrawals/", { body }).body;
};

test.each(AWKWARD_DAYS)(
  "a withdrawal only fills the small cash; an expense empties what paid it, until it is cancelled: %s",
  (day) => {
    const syndic = client("syndic", day);
    const start = books(syndic);
    const withdrawal = filled(syndic);
    // 1000.00 adds 100,000 to the small cash, and the pot stays put: moving money into cash isn't
    // spending it.
    const before = { ...start, smallCash: start.smallCash + 100_000 };
    expect(books(syndic)).toEqual(before);

    const pay = (more: Json) => syndic.call("POST", "/expenses/", { body: spending(syndic, more) }).body;
    const inCash = pay({});
    expect(books(syndic)).toEqual({
      ...before,
      pot: before.pot - 12_000,
      smallCash: before.smallCash - 12_000,
    });
    const byCollection = pay({ amount: "130.00", collection_id: "collection-2" });
    // Paid in cash, 130.00 comes out of the same small cash: 12,000 and 13,000 make 25,000. It is
    // charged to the collection, so the pot stays at the first expense alone.
    expect(books(syndic)).toEqual({
      pot: before.pot - 12_000,
      smallCash: before.smallCash - 25_000,
      collection: before.collection - 13_000,
    });

    const body = { reason: "Mauvais montant" };
    // The expenses go first, because a withdrawal can't be taken back while its money is spent.
    for (const { id } of [inCash, byCollection]) syndic.call("POST", `/expenses/${id}/cancel/`, { body });
    expect(books(syndic)).toEqual(before);
    syndic.call("POST", `/small-cash/withdrawals/${withdrawal.id}/cancel/`, { body });
    expect(books(syndic)).toEqual(start);
  },
);

test("a withdrawal whose money is spent can't be cancelled before the expenses that it paid", () => {
  const syndic = client();
  const withdrawal = filled(syndic);
  const start = books(syndic).smallCash;
  // Spends the small cash to the last centime; `toFixed(2)` turns a count such as 123450 back into
  // "1234.50".
  const { body: paid } = syndic.call("POST", "/expenses/", {
    body: spending(syndic, { amount: (start / 100).toFixed(2) }),
  });
  const cancel = (path: string) => syndic.call("POST", `${path}cancel/`, { body: { reason: "Erreur" } });
  const path = `/small-cash/withdrawals/${withdrawal.id}/`;
  // Nothing is left to give back, so the cancellation is refused and tells what the cash holds.
  expect(cancel(path)).toMatchObject({
    status: 409,
    body: { code: "SMALL_CASH_INSUFFICIENT", left: "0.00" },
  });
  cancel(`/expenses/${paid.id}/`);
  expect(cancel(path).status).toBe(204);
  // `start` was read after the withdrawal, so undoing it ends 100,000 lower.
  expect(books(syndic).smallCash).toBe(start - 100_000);
});

test("what looks like a duplicate, or is more than the small cash holds, is refused with the reason", () => {
  const syndic = client();
  filled(syndic);
  const body = spending(syndic);
  const pay = (more: Json) => syndic.call("POST", "/expenses/", { body: { ...body, ...more } });
  pay({});
  expect(pay({})).toMatchObject({
    status: 409,
    body: { code: "EXPENSE_POSSIBLE_DUPLICATE", matches: [{ paid_on: body.paid_on, amount: "120.00" }] },
  });
  // The same expense passes once the sender confirms that it is meant.
  expect(pay({ confirm_duplicate: true }).status).toBe(200);
  const { left } = syndic.read("/small-cash/");
  // The new amount rules out a duplicate, and the answer repeats exactly what the small cash
  // reports as left.
  expect(pay({ amount: "90000.00" })).toMatchObject({
    status: 409,
    body: { code: "SMALL_CASH_INSUFFICIENT", left },
  });
  // Outside cash, a reference and a proof are required. Exact equality means that nothing else in
  // the body is at fault.
  expect(pay({ method: "CHEQUE", amount: "5.00" }).body.errors).toEqual({
    reference: [expect.anything()],
    proof_file_ids: [expect.anything()],
  });
});

test("a cancelled expense is recorded again once, with its proofs", () => {
  const syndic = client();
  const [wrong] = syndic
    .read("/expenses/?page_size=100")
    .results.filter(({ status }: Json) => status === "CANCELLED");
  const again = `/expenses/${wrong.id}/record-again/`;
  // No proof is sent, so the single attachment on the new expense has to come from the cancelled
  // one.
  const body = spending(syndic, { method: "TRANSFER", proof_file_ids: [], carry_proofs: true });
  const right = syndic.call("POST", again, { body }).body;
  expect(right).toMatchObject({ replaces: wrong.id, attachments: [{ file: expect.anything() }] });
  expect(syndic.read(`/expenses/${wrong.id}/`).replaced_by).toBe(right.id);
  // The amount is changed so that the 409 comes from the expense being replaced already, not from
  // the duplicate check.
  expect(syndic.call("POST", again, { body: { ...body, amount: "7.00" } }).status).toBe(409);
});
