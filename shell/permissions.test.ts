/*
 * Runs isGranted through a table in which each row holds a test name, a rule, the rights it is
 * asked of and the expected answer.
 */
import { isGranted, type PermissionRule, type Rights } from "./permissions";

const clerk: Rights = { permissions: ["expenses.see", "units.see"], all_buildings: false };
/**
 * Holds the clerk's codes and differs in all_buildings alone, so one and the same expenses.see
 * rule is refused to the clerk and granted here.
 */
const treasurer: Rights = { ...clerk, all_buildings: true };

test.each<[string, PermissionRule, Rights | undefined, boolean]>([
  ["nobody yet", "self", undefined, false],
  ["anybody", "self", clerk, true],
  ["a code held", "units.see", clerk, true],
  ["a code not held", "units.change", clerk, false],
  ["one of several", { any: ["payments.see", "units.see"] }, clerk, true],
  ["none of several", { any: ["payments.see", "team.see"] }, clerk, false],
  ["one of nothing", { any: [] }, clerk, false],
  ["the code without all buildings", { code: "expenses.see", allBuildings: true }, clerk, false],
  ["the code with all buildings", { code: "expenses.see", allBuildings: true }, treasurer, true],
  ["all buildings without the code", { code: "team.see", allBuildings: true }, treasurer, false],
])("%s", (_case, rule, rights, granted) => {
  expect(isGranted(rights, rule)).toBe(granted);
});
