/*
 * Checks how edited text becomes what the server is sent: a profile draft is reduced to its
 * changed fields, and a setting's text is turned into a typed value or refused with null.
 */
import { type ProfileDraft, profileChanges } from "./profile";
import { settingValue } from "./settings";

/**
 * Each field starts as "avant" except manager_kind, so whatever differs in a body comes from the
 * case's own edit.
 */
const BEFORE = Object.fromEntries(
  ["name", "name_ar", "address", "address_ar", "city", "city_ar", "phone", "phone_secondary", "email"]
    .concat(["bank_name", "account_holder", "rib", "swift_bic", "manager_kind", "manager_name"])
    .concat(["manager_name_ar", "manager_ice", "manager_rc"])
    .map((field) => [field, field === "manager_kind" ? "COMPANY" : "avant"]),
) as ProfileDraft;

// Emptied fields differ: email and manager_kind become null, while bank_name and address_ar stay
// empty strings.
test.each<[string, Partial<ProfileDraft>, object]>([
  ["nothing", {}, {}],
  ["spaces alone", { name: " avant " }, {}],
  ["a new text, without the spaces around it", { city: " Rabat " }, { city: "Rabat" }],
  ["a code without the spaces of its paper", { swift_bic: "BMCE MAMC XXX" }, { swift_bic: "BMCEMAMCXXX" }],
  ["what may be missing", { email: " ", manager_kind: "" }, { email: null, manager_kind: null }],
  ["what is only emptied", { bank_name: "", address_ar: "" }, { bank_name: "", address_ar: "" }],
])("an edited profile sends %s", (_what, edited, body) => {
  expect(profileChanges(BEFORE, { ...BEFORE, ...edited })).toEqual(body);
});

const DAYS = { type: "INTEGER", choices: null, min: 1, max: 31 };
/**
 * Null bounds set no limit, which lets "-3" through.
 */
const ANY = { ...DAYS, min: null, max: null };
const YES = { ...ANY, type: "BOOLEAN" };
const TONGUE = { ...ANY, type: "TEXT", choices: ["fr", "ar"] };

// "0" and "40" fall outside 1 to 31; "20" comes back as the number listed in choices.
test.each([
  [DAYS, " 7 ", 7],
  [DAYS, "07", 7],
  [DAYS, "7.5", null],
  [DAYS, "0", null],
  [DAYS, "40", null],
  [DAYS, "", null],
  [ANY, "-3", -3],
  [YES, "false", false],
  [YES, "TRUE", null],
  [TONGUE, "ar", "ar"],
  [TONGUE, "en", null],
  [{ ...TONGUE, choices: null }, "en", "en"],
  [{ ...TONGUE, choices: [10, 20] }, "20", 20],
])("%j takes %j as %j", (setting, text, value) => {
  expect(settingValue(setting, text)).toBe(value);
});
