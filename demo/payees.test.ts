/*
 * Checks, through calls to the demo server, how money given back by a supplier moves the accounts
 * and which records refuse deletion. The first test compares the same three figures before a
 * refund, after it and after its cancellation. The second sets people and jobs in use against a
 * payee created on the spot.
 */
import { type Client, cents, client, type Json } from "./client";

/**
 * Picks the three figures that a refund moves, in cents so that they can be added exactly. A
 * category without an entry counts as zero spent.
 */
function books({ read }: Client, category: string) {
  const { at_end, given_back_by_payees, by_category } = read("/pot/");
  const ofCategory = by_category.find((entry: { category: Json }) => entry.category.name === category);
  return { pot: cents(at_end), back: cents(given_back_by_payees), spent: cents(ofCategory?.net ?? "0") };
}

test("what a supplier gives back returns to the pot and to its category, until it is cancelled", () => {
  const syndic = client();
  const payee = syndic.read("/payees/?search=Azalaï").results[0].id;
  const expense = syndic
    .read(`/payees/${payee}/payments/?type=EXPENSE`)
    .results.find(({ status }: Json) => status === "RECORDED");
  const before = books(syndic, expense.category.name);
  const body = {
    payee_id: payee,
    expense_id: expense.id,
    amount: "50.00",
    received_on: syndic.read("/pot/").as_of,
    method: "TRANSFER",
    description: "Trop payé",
  };

  const refund = syndic.call("POST", "/payee-refunds/", { body }).body;
  expect(refund).toMatchObject({ category: expense.category, expense: { id: expense.id } });
  // The 50.00 given back is 5000 cents: the pot and the returns rise by it, while the category's
  // spending falls by it.
  expect(books(syndic, expense.category.name)).toEqual({
    pot: before.pot + 5000,
    back: before.back + 5000,
    spent: before.spent - 5000,
  });
  // With 50.00 already returned, the full amount of the expense is more than what is left to give
  // back: of 300.00, only 250.00 would remain.
  const rest = syndic.call("POST", "/payee-refunds/", { body: { ...body, amount: expense.amount } });
  expect(rest.body.errors).toHaveProperty("amount");

  syndic.call("POST", `/payee-refunds/${refund.id}/cancel/`, { body: { reason: "Saisi deux fois" } });
  expect(books(syndic, expense.category.name)).toEqual(before);
});

test("who was paid or has a job in use is not deleted", () => {
  const syndic = client();
  const paid = syndic.read("/workers/?search=Oubella").results[0];
  expect(syndic.call("DELETE", `/workers/${paid.id}/`).status).toBe(409);
  expect(syndic.call("DELETE", `/worker-jobs/${paid.job.id}/`).status).toBe(409);
  const supplier = syndic.read("/payees/?search=Azalaï").results[0];
  expect(syndic.call("DELETE", `/payees/${supplier.id}/`).status).toBe(409);
  // A payee just created has no payments, so its deletion goes through and shows that the refusals
  // above come from use.
  const fresh = syndic.call("POST", "/payees/", { body: { name: "Vitrerie Anfa" } }).body;
  expect(syndic.call("DELETE", `/payees/${fresh.id}/`).status).toBe(204);
});
