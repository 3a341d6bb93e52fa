/*
 * Checks two rules of the setup steps: which details count as missing, and where a step leads in
 * full and in simple mode.
 */
import { missingDetails, stepPlace } from "./steps";

/**
 * Seven empty texts, so each case spells out only what it changes.
 */
const BLANK = { name: "", name_ar: "", city: "", city_ar: "", address: "", address_ar: "", phone: "" };

// The expected codes stand in the order of REQUIRED_DETAILS, since toEqual compares order too. A
// no-break space counts as blank because trim() removes it.
test.each([
  ["nothing is given", BLANK, ["name", "city", "address", "phone"]],
  ["one language is enough", { ...BLANK, name_ar: "إقامة", city: "Agadir", address_ar: "شارع" }, ["phone"]],
  [
    "blanks say nothing",
    { ...BLANK, name: " ", name_ar: "\u00a0", phone: " " },
    ["name", "city", "address", "phone"],
  ],
  [
    "there may be no phone at all",
    { ...BLANK, name: "A", city: "B", address: "C", phone: undefined },
    ["phone"],
  ],
])("missing details: %s", (_why, residence, missing) => expect(missingDetails(residence)).toEqual(missing));

// Only units and owners change place with the mode; residence_start falls to the default branch,
// null.
test.each([
  ["residence_details", "/more/settings", "/more/settings"],
  ["buildings", "/more/buildings", "/more/buildings"],
  ["unit_types", "/more/buildings?segment=types", "/more/buildings?segment=types"],
  ["units", "/units", "/more/units"],
  ["owners", "/units", "/more/units"],
  ["residence_start", null, null],
])("%s is done at %s, in simple mode at %s", (screen, full, simple) => {
  expect(stepPlace(screen, false)).toBe(full);
  expect(stepPlace(screen, true)).toBe(simple);
});
