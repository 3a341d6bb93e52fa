/*
 * Checks the calls that change the residence's details and its settings: who may change what,
 * which values are taken, and what the change then shows elsewhere. Most tests write with one
 * client and read back through the same one, from the profile, the log or the setting itself.
 */
import { client } from "./client";

test("the bank account is the syndic's own, and the names its administrator's", () => {
  const rib = "1".repeat(24);
  const change = (kind: "support" | "employe", body: object) =>
    client(kind).call("PATCH", "/residence/", { body: { ...body } }).status;
  // The same member may change the city below, so it is the field that is refused here and not the
  // call.
  expect(change("support", { rib })).toBe(403);
  expect(change("support", { name: "Autre" })).toBe(403);
  expect(change("support", { city: "Rabat" })).toBe(200);
  expect(change("employe", { city: "Rabat" })).toBe(403);
});

test("the residence keeps a name: in one language, or in the other", () => {
  const { call, read } = client();
  // Accepted because the Arabic name is still there, and the display name falls back on it.
  expect(call("PATCH", "/residence/", { body: { name: "" } }).status).toBe(200);
  expect(read("/me/").syndic.display_name).toMatch(/\p{Script=Arabic}/u);
  // Now neither name would be left. The error stands under `name`, although `name_ar` was sent.
  expect(call("PATCH", "/residence/", { body: { name_ar: "" } }).body.errors).toHaveProperty("name");
});

test("what the residence prints follows its details, and a new account is told with its check digits", () => {
  const { call, read } = client();
  const { body } = call("PATCH", "/residence/", {
    body: { name: "Résidence Neuve", rib: "007 780 0001234567890123 45", email: null },
  });
  expect(body).toMatchObject({
    rib: "007780000123456789012345",
    email: null,
    bank_details_recently_changed: true,
  });
  // As any bank checks it: the first four signs behind the rest, letters as numbers.
  const turned = `${body.iban.slice(4)}2210${body.iban.slice(2, 4)}`;
  // 2210 is MA in numbers, M being 22 and A being 10. The result has 30 digits, more than a plain
  // number holds exactly, hence BigInt.
  expect(BigInt(turned) % 97n).toBe(1n);
  expect(read("/me/").syndic.display_name).toBe("Résidence Neuve");
});

test("the log tells what a change of the details and settings was, but not the account number", () => {
  const { call, read } = client();
  const rib = "1".repeat(24);
  call("PATCH", "/residence/", { body: { city: "Rabat", rib } });
  call("PATCH", "/settings/printing.bank_account/", { body: { value: false } });
  // The log gives the newest first, so the setting comes before the details that were changed
  // ahead of it.
  const [setting, details] = read("/activity/").results;
  expect(setting).toMatchObject({
    target: { label: "Compte bancaire sur les papiers" },
    changes: [{ label: "Valeur", before: "Oui", after: "Non" }],
  });
  // An exact comparison: a `before` or `after` on the RIB would make it fail.
  expect(details.changes).toEqual([
    { label: "Ville", before: "Casablanca", after: "Rabat" },
    { label: "RIB", changed: true },
  ]);
});

test("a setting takes only its own values, and goes back to its default", () => {
  const { call, read } = client();
  const at = "/settings/suppliers.contract_warning_days/";
  // Two numbers out of range, a text that only looks like a number, a fraction, and nothing at
  // all.
  for (const value of [0, 181, "30", 1.5, null])
    expect(call("PATCH", at, { body: { value } })).toMatchObject({
      status: 422,
      body: { errors: { value: {} } },
    });
  call("PATCH", at, { body: { value: 60 } });
  expect(read(at)).toMatchObject({ value: 60, is_default: false, updated_by: { label: "Samira Alaoui" } });
  call("POST", `${at}reset/`);
  // The 60 set above is gone: the reset brings back 30 and marks it as the default.
  expect(read(at)).toMatchObject({ value: 30, is_default: true });
});
