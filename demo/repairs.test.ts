/*
 * Drives repairs and their expenses through the calls of a client and checks both the replies and
 * the lists that count them. The first test walks one repair along its moves, sending some out of
 * turn to see them refused. The second ties one expense to a repair and watches the repair's cost
 * follow it. Within a test each step builds on the state that the one before left, so the order of
 * the calls matters.
 */
import { client, type Json } from "./client";

const ids = ({ results }: Json) => (results as { id: string }[]).map(({ id }) => id);

test("a repair goes its way from report to completion, and each view counts it where it stands", () => {
  const syndic = client();
  const { as_of: today } = syndic.read("/small-cash/");
  const body = { title: "Fuite", reported_on: today, is_urgent: true, status: "OPEN" };
  const { id } = syndic.call("POST", "/repairs/", { body }).body;
  const move = (name: string, sent: Json = {}) =>
    syndic.call("POST", `/repairs/${id}/${name}/`, { body: sent }).status;

  expect(ids(syndic.read("/repairs/?in_progress=true&is_urgent=true"))).toContain(id);
  expect(move("start")).toBe(204);
  // A repair under way can't be started again: 409 tells of a wrong state, where the 422 below
  // tells of a missing field.
  expect(move("start")).toBe(409);
  expect(move("complete", { repaired_on: today })).toBe(422);
  // The refused completion changed nothing, so the same move passes once it has a name.
  expect(move("complete", { repaired_on: today, repaired_by_name: "Karim" })).toBe(204);
  expect(ids(syndic.read("/repairs/?in_progress=true"))).not.toContain(id);
  // Sorted by the latest repair day, the one finished today comes first.
  expect(ids(syndic.read("/repairs/?status=DONE&ordering=-repaired_on"))[0]).toBe(id);
  expect(move("reopen", { reason: "Fuit encore" })).toBe(204);
  expect(syndic.read(`/repairs/${id}/`).notes.at(-1)).toMatchObject({
    kind: "STATUS",
    body: expect.stringContaining("Fuit encore"),
  });
});

test("an expense counts for one repair only, until it is cancelled; recorded anew, it counts for the same", () => {
  const syndic = client();
  const free = "/expenses/?linked_to_repair=false&status=RECORDED&page_size=100";
  const unlinked = () => ids(syndic.read(free));
  // A supplier's, with its proof.
  const { id: expense } = syndic
    .read(free)
    .results.find(({ payee, method }: Json) => payee && method !== "CASH");
  const link = (repair: string) =>
    syndic.call("POST", `/repairs/${repair}/expenses/`, { body: { expense_id: expense } }).status;
  const { amount } = syndic.read(`/expenses/${expense}/`);

  expect(link("repair-1")).toBe(204);
  expect(link("repair-2")).toBe(409);
  expect(unlinked()).not.toContain(expense);
  // Equal to the amount alone, so nothing else counted towards this repair before.
  expect(syndic.read("/repairs/repair-1/").cost).toBe(amount);
  syndic.call("POST", `/expenses/${expense}/cancel/`, { body: { reason: "Saisie deux fois" } });
  // Cancelling takes the amount out of the cost, but the expense stays listed under the repair.
  expect(syndic.read("/repairs/repair-1/")).toMatchObject({ cost: "0.00", expenses: [expect.anything()] });

  const { category, payee, paid_on } = syndic.read(`/expenses/${expense}/`);
  const body = {
    amount: "12.00",
    category_id: category.id,
    payee_id: payee.id,
    paid_on,
    method: "TRANSFER",
    carry_proofs: true,
  };
  syndic.call("POST", `/expenses/${expense}/record-again/`, { body });
  // No second link was made: the new expense took over the repair of the cancelled one.
  expect(syndic.read("/repairs/repair-1/").cost).toBe("12.00");
});
