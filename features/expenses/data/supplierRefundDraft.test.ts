/*
 * Checks the faults and the request body of a supplier refund, once for a free one and once for
 * one tied to an expense.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import { emptySupplierRefund, supplierRefundBody, supplierRefundIssues } from "./supplierRefundDraft";

const payee = { kind: "PAYEE" as const, id: "payee-1", name: "Jardins Azalaï" };
const category = { id: "category-5", name: "Jardin" };
/**
 * The building stays at the whole residence, which is a fault only for somebody without all
 * buildings.
 */
const free = {
  ...emptySupplierRefund("2026-03-02"),
  payee,
  amount: "12,5",
  category,
  description: " Trop payé ",
};
const tied = { ...free, expense: "expense-7", building: "building-1" };

// String stands in for the translator and returns the message key, so a fault is truthy and its
// field is listed.
test.each([
  [free, true, []],
  [free, false, ["building"]],
  [{ ...free, category: null }, true, ["category"]],
  [{ ...tied, category: null }, false, []],
  [{ ...free, method: "CHEQUE" as const }, true, ["reference"]],
  [emptySupplierRefund("2026-03-02"), true, ["payee", "amount", "category", "description"]],
])("%j, all buildings %s, has the faults %j", (draft, allBuildings, faults) => {
  expect(wrongFields(supplierRefundIssues(draft, String, allBuildings))).toEqual(faults);
});

test("one tied to an expense leaves category and building to it", () => {
  const sent = {
    payee_id: "payee-1",
    amount: "12.50",
    received_on: "2026-03-02",
    method: "TRANSFER",
    description: "Trop payé",
  };
  // toEqual ignores undefined properties, so the blank reference and the whole residence need no
  // mention here.
  expect(supplierRefundBody(free, undefined)).toEqual({ ...sent, category_id: "category-5" });
  expect(supplierRefundBody(tied, "file-1")).toEqual({
    ...sent,
    expense_id: "expense-7",
    credit_note_file_id: "file-1",
  });
});
