/*
 * Pins down the exact addresses that the builders return: the tab a screen opens under, the
 * parameters that are dropped, and how values are encoded. Some builders return a string with its
 * query already encoded, others an object of pathname and params with raw values, so the
 * expectations differ in shape.
 */
import {
  correctionsHref,
  newRequestHref,
  roleFormHref,
  rolesHref,
  supplierFormHref,
  workFormHref,
} from "./forms";
import { withParams } from "./params";
import { fromParams, personFrom } from "./people";
import { budgetHref, contractsHref, invoiceHref, placeHref } from "./places";
import { receiptHref } from "./records";
import { givenTab } from "./tabs";

// An unknown, empty or repeated parameter falls back to the second argument, and "Units" shows
// that case matters.
test("a form finds its tab in what it was handed", () => {
  expect(givenTab("payments", "more")).toBe("payments");
  for (const param of [undefined, "", "Units", ["units", "home"]])
    expect(givenTab(param, "more")).toBe("more");
});

test("places live in the home and the more tab alone", () => {
  expect(placeHref("home", "my-account")).toBe("/home/my-account");
  expect(placeHref("units", "my-account")).toBe("/more/my-account");
});

test("only what has a value goes into an address, and it arrives whole", () => {
  // With every value dropped, no question mark is left behind; a count of 0 goes the same way as a
  // missing one.
  expect(withParams("/reason", { kind: "", id: null, count: 0, on: false })).toBe("/reason");
  expect(withParams("/reason", { kind: "a b", label: "A&B · ع" })).toBe(
    `/reason?kind=a%20b&label=${encodeURIComponent("A&B · ع")}`,
  );
  expect(receiptHref("home", "r1", { recorded: true })).toBe("/home/receipt/r1?recorded=1");
  // The slash must become %2F, or the number would split into two path segments.
  expect(invoiceHref("home", "2026/12")).toBe("/home/invoice/2026%2F12");
  expect(newRequestHref("payments")).toBe("/forms/request?tab=more");
  expect(newRequestHref("payments", "r1")).toBe("/forms/request?tab=more&follow_up_of=r1");
  expect(workFormHref("expense", "home", { again: "e1", payee: "" })).toEqual({
    pathname: "/forms/expense",
    params: { tab: "home", again: "e1" },
  });
  // Without parameters the object form still carries an empty params.
  expect(correctionsHref("/corrections/unit")).toEqual({ pathname: "/corrections/unit", params: {} });
  expect(supplierFormHref({ employer: true, pick: true }).params).toEqual({ employer: "1", pick: "1" });
});

test("a new role names the person that it starts from", () => {
  const worker = { kind: "worker", id: "w1" } as const;
  expect(fromParams(worker)).toEqual({ from_worker: "w1" });
  expect(personFrom({ from_owner: "", from_staff: "", ...fromParams(worker) })).toEqual(worker);
  // When two parameters are filled, the owner wins because it is looked up first, not because of
  // the order of the keys.
  expect(personFrom({ from_staff: "7", from_owner: "3" })).toEqual({ kind: "owner", id: "3" });
  expect(personFrom({ from_owner: "" })).toBeNull();
});

test("rights in an address are in one order, whatever the order of choosing", () => {
  expect(rolesHref(["units.see", "owners.see"])).toBe("/people/roles?codes=owners.see%2Cunits.see");
  // No codes join to an empty text, which is then dropped from the address.
  expect(roleFormHref()).toBe("/people/role");
  expect(contractsHref("p1", "Ascenseurs & Cie")).toBe(
    "/more/contracts?payee=p1&name=Ascenseurs%20%26%20Cie",
  );
  expect(budgetHref("units", 2026)).toBe("/more/budget?year=2026");
});
