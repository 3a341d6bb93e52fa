/*
 * Checks how an expense draft is judged, turned into a request and refilled from a cancelled
 * expense, and how the bounds of a month are found. The cases vary one valid draft, so a fault
 * comes from what the case changes.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import {
  againBody,
  draftFromExpense,
  type ExpenseDraft,
  emptyExpense,
  expenseBody,
  expenseIssues,
} from "./expenseDraft";
import { type Expense, monthBounds } from "./expenses";

const supplier = { kind: "PAYEE", id: "p1", name: "Jardins Azalaï" } as const;
const filled: ExpenseDraft = {
  ...emptyExpense("2026-03-05", { payee: supplier, building: "b1" }),
  amount: "12,5",
  category: { id: "c1", name: "Jardin" },
};

// A cheque number of blanks counts as missing. No papers is a fault for a transfer but not for
// cash, and the whole residence is one only for a user without all buildings.
test.each([
  ["12,5", {}, 1, true, []],
  ["0,00", {}, 1, true, ["amount"]],
  ["-5", {}, 1, true, ["amount"]],
  ["douze", { category: null, payee: null }, 0, true, ["amount", "category", "payee", "carriesProofs"]],
  ["12,5", { method: "CHEQUE", reference: "  " }, 1, true, ["reference"]],
  ["12,5", { method: "CASH" }, 0, true, []],
  ["12,5", { building: "residence" }, 1, false, ["building"]],
  ["12,5", { building: "residence" }, 1, true, []],
] as const)(
  "%s with %j and %i papers, all buildings %s: %j",
  (amount, more, papers, allBuildings, issues) => {
    // String takes the place of the translator and returns the message key, which is truthy and so
    // marks the field as wrong.
    expect(
      wrongFields(expenseIssues({ ...filled, ...more, amount }, String, { papers, allBuildings })),
    ).toEqual(issues);
  },
);

test("only what was filled in is sent, and one of supplier and worker", () => {
  const sent = { amount: "12.50", category_id: "c1", paid_on: "2026-03-05", method: "TRANSFER" };
  // toEqual passes over undefined properties, so the blank reference and the absent worker_id need
  // no mention.
  expect(expenseBody({ ...filled, reference: " ", invoice: " F1 " }, ["f1"])).toEqual({
    ...sent,
    payee_id: "p1",
    building_id: "b1",
    invoice_reference: "F1",
    proof_file_ids: ["f1"],
  });
  const salary = { ...filled, payee: { ...supplier, kind: "WORKER" }, building: "residence" } as const;
  expect(againBody(salary, [], { confirmDuplicate: true, collectionId: "k1" })).toEqual({
    ...sent,
    worker_id: "p1",
    proof_file_ids: [],
    collection_id: "k1",
    confirm_duplicate: true,
    carry_proofs: false,
  });
});

test("a cancelled expense is taken over as it was, with its proofs", () => {
  const wrong: Expense = {
    id: "e1",
    amount: "1250.00",
    status: "CANCELLED",
    method: "CASH",
    paid_on: "2026-01-31",
    reference: "R7",
    category: { id: "c1", name: "Jardin" },
    building: null,
    invoice_reference: "F1",
    collection: null,
    payee: null,
    worker: { id: "w1", name: "Hamid" },
    in_support_session: false,
    recorded_by: null,
    cancelled_at: null,
    cancellation_reason: null,
    description: "Arrosage",
    attachments: [{ id: "a1", file: { id: "f1", file_name: "a", content_type: "b" }, added_at: "" }],
    refunds: [],
    replaces: null,
    replaced_by: null,
  };
  // The missing building becomes "residence", and the single attachment turns carriesProofs on.
  expect(draftFromExpense(wrong, () => "1 250,00")).toEqual({
    amount: "1 250,00",
    category: wrong.category,
    payee: { kind: "WORKER", id: "w1", name: "Hamid" },
    paidOn: "2026-01-31",
    method: "CASH",
    reference: "R7",
    building: "residence",
    invoice: "F1",
    description: "Arrosage",
    carriesProofs: true,
  });
});

// For February 2024 the end is one month after 2024-02-01, less a day: 2024-02-29. A year alone
// falls back to January.
test.each([
  ["2024-02-11", "2024-02-01", "2024-02-29"],
  ["2026-12-31", "2026-12-01", "2026-12-31"],
  ["2026", "2026-01-01", "2026-01-31"],
])("the month of %s goes from %s to %s", (day, after, before) => {
  expect(monthBounds(day)).toEqual({ after, before });
});
