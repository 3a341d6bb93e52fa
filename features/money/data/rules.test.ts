/*
 * Checks two rules on fixed data: which failures count as a possible duplicate that the user may
 * overrule, and under which heading each waiting cheque stands. Both functions are called
 * directly, without a server or a screen.
 */
import { ApiError, UNEXPECTED } from "@/core/api";
import { groupCheques } from "./cheques";
import { duplicateOf } from "./duplicates";
import type { WaitingCheque } from "./payments";

const match = { amount: "500.00", method: "CASH", received_on: "2025-03-10", received_by: "" };
const refused = (status: number, code: string, more = {}) => new ApiError({ status, code, ...more });

// The status alone is not enough: a 409 with another code gives null. Matches that are null or
// lack an amount are dropped one by one, and matches that are no list at all give an empty list,
// which is still a duplicate.
test.each([
  [undefined, null],
  [new TypeError("broken"), null],
  [refused(0, "TIMEOUT"), null],
  [
    refused(409, "POSSIBLE_DUPLICATE_PAYMENT", {
      extra: { matches: [match, null, { ...match, amount: null }] },
    }),
    { matches: [match] },
  ],
  [refused(409, "POSSIBLE_DUPLICATE_CONTRIBUTION", { extra: { matches: "none" } }), { matches: [] }],
  [refused(409, "PAYMENT_CANCELLED"), null],
  [refused(422, "INVALID", { errors: { amount: [{ message: "Trop" }] } }), null],
  [refused(422, "INVALID"), null],
  [refused(500, "SERVER_ERROR"), null],
  [refused(504, UNEXPECTED), null],
  [refused(200, UNEXPECTED), null],
])("what the user may overrule when money was not recorded (%#)", (error, refusal) => {
  expect(duplicateOf(error)).toEqual(refusal);
});

test("cheques stand under this week, with all that are overdue, then month by month", () => {
  // The index becomes the id, so the expected ids are positions in this list of dates.
  const cheques = ["2025-03-01", "2025-03-16", "2025-03-17", "2025-04-02"].map(
    (cheque_date, index): WaitingCheque => ({
      id: String(index),
      unit: { reference: "A1" },
      main_contact_name: null,
      bank: null,
      reference: null,
      cheque_date,
      amount: "1.00",
      can_be_cashed: false,
    }),
  );
  // 2025-03-10 is a Monday: the 1st is overdue and the 16th is that week's Sunday, so both go
  // under the first heading. The 17th starts the next week and goes under its month.
  const groups = groupCheques(cheques, "2025-03-10", "Cette semaine", (month) => `mois ${month}`);
  expect(groups.map(({ title, data }) => [title, data.map(({ id }) => id)])).toEqual([
    ["Cette semaine", ["0", "1"]],
    ["mois 2025-03", ["2"]],
    ["mois 2025-04", ["3"]],
  ]);
});
