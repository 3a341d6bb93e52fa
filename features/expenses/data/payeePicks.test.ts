/*
 * Runs typed text through pickerSearch and then missingSupplier, and checks which name, if any,
 * may be added.
 */
import { missingSupplier, pickerSearch } from "./payeePicks";

const rows = [{ kind: "PAYEE" as const, id: "p1", name: "Jardins Azalaï", detail: "" }];

// "J" is below two characters, so no search and no name remain.
test.each([
  ["J", rows, "ready", undefined],
  ["Ja", rows, "ready", "Ja"],
  ["jardins AZALAÏ", rows, "ready", undefined],
  ["Serrurerie", [], "loading", "Serrurerie"],
  ["Serrurerie", [], "failed", undefined],
] as const)("sought %s among %j, %s: %s may be added", (typed, found, state, missing) => {
  expect(missingSupplier({ rows: [...found], state }, pickerSearch(typed))).toBe(missing);
});
