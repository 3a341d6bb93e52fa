/*
 * Tests the pure parts behind the contract list and its menu: the query, the counts of the views,
 * the moves on offer and the days suggested for renewing or ending. Today is passed in as an
 * argument, so the results don't depend on the clock.
 */
import { type ContractFilters, contractsQuery, viewCount } from "./contractFilters";
import { contractMoves, endDefault, renewalStart } from "./contractMoves";

const ALL: ContractFilters = { view: "all", search: "", building: null, renewal: null, payee: null };

/** As it goes out: what is undefined is not sent. */
const sent = (value: object) => JSON.parse(JSON.stringify(value));

test("the list asks for what is chosen and nothing else", () => {
  expect(sent(contractsQuery(ALL))).toEqual({});
  // The renewal filter is the text "false", which is truthy and so survives the `||` in
  // contractsQuery; a boolean false would be left out.
  expect(sent(contractsQuery({ ...ALL, view: "ENDED", renewal: "false", payee: "p1" }))).toEqual({
    status: "ENDED",
    auto_renews: "false",
    payee_id: "p1",
  });
});

test("every view counts its own, and nothing is counted before it is known", () => {
  const counts = { active: 3, ending_soon: 1, upcoming: 2, ended: 5 };
  const summary = { ...counts, yearly_cost: "0.00", next_last_day_to_act: null };
  // "all" adds up the four states, 3 + 1 + 2 + 5 = 11, and the other fields of the summary don't
  // count.
  expect(viewCount("all", summary)).toBe(11);
  expect(viewCount("ENDING_SOON", summary)).toBe(1);
  expect(viewCount("all", undefined)).toBeNull();
});

const RUNNING = { next_contract_id: null, ended_early_on: null, status: "ACTIVE" } as const;

// The order of the moves is checked too, since it is the order of the menu.
test.each([
  ["a running one", {}, ["renew", "edit", "end", "delete"]],
  ["one ended early", { ended_early_on: "2025-03-01" }, ["renew", "edit", "undo", "delete"]],
  ["one that is over", { status: "ENDED" }, ["renew", "edit", "delete"]],
  ["a renewed one", { next_contract_id: "c2" }, ["edit", "end", "delete"]],
  [
    "one ended early, then renewed",
    { next_contract_id: "c2", ended_early_on: "2025-03-01" },
    ["edit", "undo", "delete"],
  ],
] as const)("what can be done with %s", (_, fields, moves) => {
  expect(contractMoves({ ...RUNNING, ...fields }, () => true)).toEqual(moves);
  // Seeing alone gives no move, as each one asks for the right to create, change or delete.
  expect(contractMoves({ ...RUNNING, ...fields }, (rule) => rule === "payees.see")).toEqual([]);
});

test("a renewal begins the day after the term, or today", () => {
  // 2024 is a leap year, so the day after 28 February is the 29th and not 1 March.
  expect(renewalStart({ current_term_end: "2024-02-28" }, "2024-01-10")).toBe("2024-02-29");
  expect(renewalStart({ current_term_end: null }, "2024-01-10")).toBe("2024-01-10");
});

// With today at 2025-01-10, a later start wins over today, a term that ended on 2025-01-05 gives
// that day, and otherwise today is offered.
test.each([
  ["before the contract starts", "2025-02-01", null, "2025-02-01"],
  ["after its term", "2024-01-01", "2025-01-05", "2025-01-05"],
  ["within its term", "2024-01-01", "2025-12-31", "2025-01-10"],
  ["without a term", "2024-01-01", null, "2025-01-10"],
])("the last day of service offered %s", (_, starts_on, current_term_end, day) => {
  expect(endDefault({ starts_on, current_term_end }, "2025-01-10")).toBe(day);
});
