/*
 * Exercises contracts through the API behind `client()`: renewal, early end, renamed payees and
 * the totals of the list. Each test makes its own client, picks a contract out of what is already
 * recorded, writes to it and reads it back. Where a step is undone, the later answer is compared
 * whole with the one read before it.
 */
import { addDays } from "@/core/format/days";
import { client, type Json } from "./client";

test("a renewal takes the contract over at its new price, and the old one can't be renewed or deleted again", () => {
  const syndic = client();
  const old = syndic.read(`/contracts/${syndic.read("/contracts/?search=ascenseurs").results[0].id}/`);
  const renew = (body: object) => syndic.call("POST", `/contracts/${old.id}/renew/`, { body: { ...body } });
  const price = { expected_amount: "2000.00", amount_period: "MONTHLY" };
  // The day after the current term: the end date parses as UTC midnight, 86,400,000 ms make one
  // day, and the cut keeps the date. A term that ends on 2026-12-31 gives 2027-01-01.
  const startsOn = new Date(Date.parse(old.current_term_end) + 86_400_000).toISOString().slice(0, 10);
  // A new term that would end on the very day it starts is refused, with the error on `ends_on`.
  expect(renew({ ...price, ends_on: startsOn }).body.errors).toHaveProperty("ends_on");

  const next = renew({ ...price, ends_on: "2099-12-31" }).body;
  // 2000.00 a month over twelve months makes the yearly 24000.00. The payee carries over, the
  // files don't.
  expect(next).toMatchObject({ starts_on: startsOn, yearly_cost: "24000.00", payee: old.payee, files: [] });
  expect(next.chain.map(({ id }: { id: string }) => id)).toEqual([old.id, next.id]);
  expect(syndic.read(`/contracts/${old.id}/`)).toMatchObject({
    next_contract_id: next.id,
    last_day_to_act: null,
  });
  expect(renew(price).status).toBe(409);
  expect(syndic.call("DELETE", `/contracts/${old.id}/`).status).toBe(409);
  // Without its successor it runs on as before.
  syndic.call("DELETE", `/contracts/${next.id}/`);
  // Full equality also proves that the link to the successor is gone and that the last day to act
  // is back.
  expect(syndic.read(`/contracts/${old.id}/`)).toEqual(old);
});

test("a contract that was ended early is renewed from the day after its last day of service", () => {
  const syndic = client();
  const { results } = syndic.read("/contracts/");
  const { id, ended_early_on } = results.find(({ ended_early_on: endedOn }: Json) => endedOn !== null);
  const { starts_on } = syndic.call("POST", `/contracts/${id}/renew/`, { body: {} }).body;
  expect(starts_on).toBe(addDays(ended_early_on, 1));
});

test("a new name keeps a supplier's contracts and machines, and a category's expenses", () => {
  const syndic = client();
  const rename = (path: string, body: Json) => expect(syndic.call("PATCH", path, { body }).status).toBe(200);
  rename("/payees/payee-1/", { name: "Atlas" });
  rename("/expense-categories/category-4/", { name_fr: "Levage" });
  expect(syndic.read("/contracts/?payee_id=payee-1").count).toBe(1);
  expect(syndic.read("/equipment/equipment-1/").maintained_by).toEqual({ id: "payee-1", name: "Atlas" });
  // Both words are new names, so the expenses are found by what the payee and the category are
  // called now.
  expect(syndic.read("/expenses/?search=atlas levage").count).toBeGreaterThan(3);
});

test("the counts of the views and the yearly cost follow what is ended", () => {
  const syndic = client();
  const list = () => syndic.read("/contracts/?include=summary");
  const { summary, results } = list();
  const running = results.find(({ status }: { status: string }) => status === "ACTIVE");
  const { starts_on, yearly_cost } = syndic.read(`/contracts/${running.id}/`);
  const end = { ended_on: starts_on, reason: "Trop cher" };
  syndic.call("POST", `/contracts/${running.id}/end-early/`, { body: end });
  expect(list().summary).toMatchObject({ active: summary.active - 1, ended: summary.ended + 1 });
  expect(Number(list().summary.yearly_cost)).toBe(Number(summary.yearly_cost) - Number(yearly_cost));
  // Clearing the date undoes the early end, so the list has to match its first answer entirely.
  syndic.call("PATCH", `/contracts/${running.id}/`, { body: { ended_early_on: null } });
  expect(list()).toEqual({ summary, results, count: results.length, page: 1, total_pages: 1 });
});
