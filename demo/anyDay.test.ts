/*
 * Runs the same checks on each of the awkward days, with the demo's clock set to that day. The
 * first test wants no figure on the main screens to be empty; the second gathers every instant
 * from a whole set of answers and wants none of them in the future.
 */
import { AWKWARD_DAYS, client, type Json } from "./client";
import { readsOf } from "./reads";
import { yearOf } from "./world/days";

test.each(AWKWARD_DAYS)("the residence has something of everything to show: %s", (day) => {
  const { read } = client("syndic", day);
  const { units_due_today: due, units_covered: covered } = read("/arrears/").summary;
  const { received_today: received, cheques_due: cheques } = read("/dashboard/payments/");
  const shown = {
    due,
    covered,
    cheques: cheques.count,
    received: Number(received),
    ahead: Number(read("/unit-balances/?ordering=-balance").results[0].balance),
    refunds: read("/refunds/").count,
    inTill: read("/undeposited-cash/").count,
    expenses: read("/expenses/?status=RECORDED").count,
  };
  // Keeps the names of the figures that fail, so a broken day shows which ones. Written as !(count
  // > 0), it also catches NaN from a missing amount.
  expect(Object.entries(shown).filter(([, count]) => !(count > 0))).toEqual([]);
});

/** Every instant in an answer at which something was done, with its name. */
function instantsIn(answer: unknown, name = ""): [string, string][] {
  // The T is required, so plain dates such as "2026-07-02" are left out: they may well lie ahead.
  if (typeof answer === "string") return /^\d{4}-\d\d-\d\dT/.test(answer) ? [[name, answer]] : [];
  if (typeof answer !== "object" || answer === null) return [];
  // Lists are walked like objects, so a name reads like "/expenses/.results.0.created_at". An
  // expires_at is skipped because it rightly lies in the future.
  return Object.entries(answer).flatMap(([key, value]) =>
    key === "expires_at" ? [] : instantsIn(value, `${name}.${key}`),
  );
}

test.each(AWKWARD_DAYS)("what was done lies behind, and is told in its order: %s", (day) => {
  const { read } = client("syndic", day);
  const told = [...readsOf(yearOf(day)).keys()].flatMap((address) => instantsIn(read(address), address));
  // The residence's clock runs on meanwhile.
  const latest = Date.parse(day) + 600_000;
  expect(told.filter(([, at]) => Date.parse(at) > latest)).toEqual([]);

  const [{ id }] = read("/expenses/?status=CANCELLED").results;
  const lines: Json[] = read(`/expenses/${id}/history/`).results;
  // The latest action comes first, so the cancellation stands before the recording.
  expect(lines.map((line) => line.action_label)).toEqual(["Dépense annulée", "Dépense enregistrée"]);
});
