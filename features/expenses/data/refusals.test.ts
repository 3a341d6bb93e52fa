/*
 * Checks which API errors expenseRefusal turns into a refusal the form can act on.
 */
import { ApiError } from "@/core/api";
import { expenseRefusal } from "./refusals";

const match = { paid_on: "2026-03-05", amount: "120.00" };

// Null and {} lack the two texts of a match and are filtered out. A numeric `left` becomes null,
// and a status other than 409 gives null whatever the code.
test.each([
  [
    409,
    "EXPENSE_POSSIBLE_DUPLICATE",
    { matches: [match, null, {}] },
    { kind: "duplicate", matches: [match] },
  ],
  [409, "EXPENSE_POSSIBLE_DUPLICATE", {}, { kind: "duplicate", matches: [] }],
  [409, "SMALL_CASH_INSUFFICIENT", { left: "35.00" }, { kind: "cashShort", remaining: "35.00" }],
  [409, "SMALL_CASH_INSUFFICIENT", { left: 35 }, { kind: "cashShort", remaining: null }],
  [400, "SMALL_CASH_INSUFFICIENT", {}, null],
  [0, "TIMEOUT", {}, null],
])("a refusal %i %s with %j is %j", (status, code, extra, refusal) => {
  expect(expenseRefusal(new ApiError({ status, code, extra }))).toEqual(refusal);
});
