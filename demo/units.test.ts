/*
 * Exercises the life of a unit: how its opening sets the balance, when that opening or the unit
 * itself can no longer be changed or removed, how workbook rows become units and owners, and how
 * search finds them. The tests act through client calls and then read accounts, dashboard or lists
 * again, so a refusal is also checked for what it left behind. Where time matters, the clock of
 * the account is moved instead of waiting.
 */
import { accountOf } from "./accounts/accounts";
import { type Client, client, importUnits, type Json } from "./client";

/**
 * Charged 3000.00 less 1200.00 paid leaves -1800.00, the balance expected below. A debt is
 * negative in an account.
 */
const history = [
  { kind: "CHARGE", year: 2024, amount: "3000.00" },
  { kind: "PAYMENT", date: "2025-03-02", amount: "1200.00", note: "Espèces" },
];

const unitBody = (more: object = {}) => ({
  reference: "A7 bis",
  unit_type_id: "type-1",
  creation: "NEW",
  building_id: "building-1",
  owners: [{ new_owner: { kind: "PERSON", name: "Amina Essaidi" }, is_main_contact: true }],
  ...more,
});

test.each([
  ["a new unit owes its year at once", {}, "-3000.00", ["YEAR"]],
  [
    "one with a past owes what was told of it",
    { creation: "HISTORY", opening_history: history },
    "-1800.00",
    ["STARTING_VALUE"],
  ],
  [
    "one that had paid ahead has that",
    { creation: "EXISTED", starting_value: "400.00" },
    "400.00",
    ["STARTING_VALUE"],
  ],
])("%s", (_, opening, balance, kinds) => {
  const { call, read } = client();
  const owed = Number(read("/dashboard/owed/").total_owed);
  const { id, warnings } = call("POST", "/units/", { body: unitBody(opening) }).body;
  expect(warnings).toEqual([]);
  expect(read(`/units/${id}/account/`)).toMatchObject({ balance, main_contact: { name: "Amina Essaidi" } });
  expect(read(`/units/${id}/account/lines/`).results.map(({ kind }: { kind: string }) => kind)).toEqual(
    kinds,
  );
  // The dashboard counts debts as a positive total and ignores credit. A balance of -3000.00
  // raises it by 3000, so before minus after is -3000; a balance of 400.00 must leave it
  // unchanged, hence the minimum with 0. The comparison is approximate because Number gives
  // floating-point values.
  expect(owed - Number(read("/dashboard/owed/").total_owed)).toBeCloseTo(Math.min(0, Number(balance)));
  const listed = read("/units/?page_size=60").results.map(
    ({ reference }: { reference: string }) => reference,
  );
  expect(listed.indexOf("A7 bis")).toBe(listed.indexOf("A7") + 1);
});

test("a refused unit leaves no owner behind, and tells every field that is wrong", () => {
  const { call, read } = client();
  const before = read("/owners/").count;
  // The reference differs from that of A3 only in case and still counts as taken.
  expect(call("POST", "/units/", { body: unitBody({ reference: "a3" }) }).body.code).toBe(
    "UNIT_REFERENCE_TAKEN",
  );
  const wrong = { creation: "HISTORY", opening_history: [{ kind: "CHARGE", year: null, amount: "deux" }] };
  const { errors } = call("POST", "/units/", { body: unitBody(wrong) }).body;
  // Errors are keyed by the path within the body, with the index of the entry, and both faults of
  // one entry are told together.
  expect(Object.keys(errors)).toEqual(["opening_history[0].amount", "opening_history[0].year"]);
  expect(read("/owners/").count).toBe(before);
});

test("the opening of a unit changes as long as nothing was paid", () => {
  const { call, read } = client();
  const { id } = call("POST", "/units/", { body: unitBody() }).body;
  const change = { creation: "EXISTED", starting_value: "-500.00" };
  call("PATCH", `/units/${id}/`, { body: change });
  expect(read(`/units/${id}/account/`).balance).toBe("-500.00");
  call("PATCH", `/units/${id}/`, { body: { creation: "NEW" } });
  expect(read(`/units/${id}/account/`).balance).toBe("-3000.00");
  // The payment is dated with the account's own as_of, so that it follows the demo's clock and not
  // that of the machine.
  const paid = {
    unit_id: id,
    amount: "100.00",
    received_on: read(`/units/${id}/account/`).as_of,
    method: "CASH",
  };
  call("POST", "/payments/", { body: paid });
  expect(read(`/units/${id}/`).opening.changeable).toBe(false);
  expect(call("PATCH", `/units/${id}/`, { body: change }).status).toBe(409);
});

test.each([
  ["one that was there", (_: Client) => "unit-3"],
  [
    "one that came last year",
    (syndic: Client) => syndic.call("POST", "/units/", { body: unitBody() }).body.id,
  ],
])("an opening can't change under a year that was charged on top: %s", (_, unitOf) => {
  const syndic = client("demarrage", "2027-12-30T09:00:00Z");
  syndic.call("POST", "/residence/start/");
  const id = unitOf(syndic);
  const clock = accountOf(syndic.read("/me/").email)?.clock ?? { offset: 0 };
  // Three days on from 30 December 2027 is 2 January 2028, so a new year has been charged. The
  // unit must be made before this step, or it would not be one of the year before.
  clock.offset += 3 * 86_400_000;
  const { balance } = syndic.read(`/units/${id}/account/`);
  expect(syndic.read(`/units/${id}/`).opening.changeable).toBe(false);
  const change = { creation: "EXISTED", starting_value: "-3400.00" };
  expect(syndic.call("PATCH", `/units/${id}/`, { body: change }).body.code).toBe("UNIT_OPENING_LOCKED");
  expect(syndic.read(`/units/${id}/account/`).balance).toBe(balance);
});

const owing = { creation: "EXISTED", starting_value: "-500.00" };
/**
 * A label, what happens to the unit, and the status its deletion must then answer. The debt of
 * 500.00 alone does not prevent deletion; the three other happenings do.
 */
const happenings: [string, (syndic: Client, unit: string) => unknown, number][] = [
  ["nothing", () => undefined, 204],
  ["a notice", ({ call }, id) => call("POST", `/units/${id}/notices/`, { body: { language: "fr" } }), 409],
  [
    "a cheque that waits",
    ({ call, read }, unit_id) => {
      // The cheque date lies far ahead, so the payment is still waiting when the deletion is
      // tried.
      const cheque = { method: "CHEQUE", reference: "4410022", cheque_date: "2099-01-05" };
      const received_on = read("/pot/").as_of;
      call("POST", "/payments/", { body: { ...cheque, unit_id, amount: "100.00", received_on } });
    },
    409,
  ],
  [
    "a correction",
    ({ call }, id) =>
      call("POST", `/units/${id}/account/corrections/`, { body: { amount: "500.00", reason: "Erreur" } }),
    409,
  ],
];
test.each(happenings)(
  "a unit entered by mistake goes with its debt, while it saw %s",
  (_, happens, status) => {
    const syndic = client();
    const { total_owed } = syndic.read("/dashboard/owed/");
    const { id } = syndic.call("POST", "/units/", { body: unitBody(owing) }).body;
    happens(syndic, id);
    expect(syndic.call("DELETE", `/units/${id}/`).status).toBe(status);
    if (status === 204) expect(syndic.read("/dashboard/owed/").total_owed).toBe(total_owed);
  },
);

test("what a switched-off unit was called is free, until that unit comes back", () => {
  const { call, read } = client();
  call("POST", "/units/unit-3/switch-off/", { body: { reason: "Réuni avec A4" } });
  const { id } = call("POST", "/units/", { body: unitBody({ reference: "A3" }) }).body;
  expect(call("POST", "/units/unit-3/switch-on/").body.code).toBe("UNIT_REFERENCE_TAKEN");
  expect(read("/units/unit-3/").is_active).toBe(false);
  // Renaming the newer unit frees the reference, after which the same switch-on that was just
  // refused goes through.
  call("PATCH", `/units/${id}/`, { body: { reference: "A3 bis" } });
  expect(call("POST", "/units/unit-3/switch-on/").status).toBe(200);
});

const HEAD = ["Référence", "Type de lot", "Copropriétaire", "Téléphone"];

test("in a workbook, only who has the same name and the same phone is the same owner", () => {
  const syndic = client();
  const line = (reference: string, name: string, phone: string | number) => [
    reference,
    "Magasin",
    name,
    phone,
  ];
  const { summary } = importUnits(syndic, [
    HEAD,
    line("Z1", "Mohamed Alami", "06 61 00 00 01"),
    line("Z2", "Mohamed Alami", "0661000002"),
    // Office programs drop what a number begins with.
    line("Z3", "Mohamed Alami", 661_000_001),
    line("Z4", "mohamed  alami", 212_661_000_002),
    line("Z5", "Mohamed Alami", ""),
  ]);
  // Phones are brought to one form before comparing: 661000001 becomes +212661000001, as in Z1,
  // and 212661000002 matches Z2. Case and doubled spaces in a name do not count. That leaves three
  // owners: Z1 with Z3, Z2 with Z4, and Z5, whose missing phone matches nobody.
  expect(summary).toMatchObject({ units: 5, new_owners: 3 });
  const again = importUnits(syndic, [HEAD, line("Z6", "Mohamed Alami", "+212 661-000001")]);
  expect(again.summary.new_owners).toBe(0);
  const owners = syndic.read("/owners/?search=Mohamed Alami").results;
  const units = owners.map(({ id, phone }: Json) => [
    phone,
    syndic.read(`/owners/${id}/`).units.map(({ reference }: Json) => reference),
  ]);
  // sort() without a comparer orders the rows by their text. A null phone turns into nothing, so
  // that row begins with a comma, which comes after the plus sign of the others.
  expect(units.sort()).toEqual([
    ["+212661000001", ["Z1", "Z3", "Z6"]],
    ["+212661000002", ["Z2", "Z4"]],
    [null, ["Z5"]],
  ]);
});

test.each([
  ["two phones in one cell", ["Z2", "Magasin", "Ali Tazi", "0661000001 / 0662000002"], "Téléphone"],
  ["two phones with a space", ["Z2", "Magasin", "Ali Tazi", "0661000001 0662000002"], "Téléphone"],
  ["a phone of nobody", ["Z2", "Magasin", "", "0661000001"], "Copropriétaire"],
])("a workbook with %s is refused with its row", (_, line, column) => {
  const { status, errors } = importUnits(client(), [HEAD, ["Z1", "Magasin", "Ali Tazi", ""], line]);
  // Rows count from 1 with the heading included, so the faulty line is row 3. The single error
  // also shows that Z1, an owner without a phone, is accepted.
  expect([status, errors]).toEqual(["REJECTED", [expect.objectContaining({ row: 3, column })]]);
});

test("slips with passwords are served once, and everybody in them then has access", () => {
  const { call, read } = client();
  const { will_get_access_count: count } = read("/owner-access-batches/preview/").summary;
  // Without somebody to give access to, the count of 0 at the end would prove nothing.
  expect(count).toBeGreaterThan(0);
  const { job_id: job } = call("POST", "/owner-access-batches/", { body: { language: "fr" } }).body;
  expect(call("GET", `/owner-access-batches/${job}/slips/`).status).toBe(410);
  // The body is empty on purpose: the condition itself reads the job again until it has succeeded.
  // Before that the slips answer 410, then 200 once, then 410 again.
  while (read(`/jobs/${job}/`).status !== "SUCCEEDED");
  expect(call("GET", `/owner-access-batches/${job}/slips/`).status).toBe(200);
  expect(call("GET", `/owner-access-batches/${job}/slips/`).status).toBe(410);
  expect(read("/owner-access-batches/preview/").summary.will_get_access_count).toBe(0);
});

test("a unit is found by its name, which no phone number brings up, and comes first", () => {
  const { read } = client();
  // Payments and balances carry their unit as an object, while units have the reference on the row
  // itself.
  const references = (path: string): string[] =>
    read(path).results.map((row: { unit?: { reference: string }; reference?: string }) =>
      row.unit ? row.unit.reference : row.reference,
    );
  expect(references("/units/?search=12")).toEqual(["A12", "B12", "C12"]);
  // "a 1" must find A1 despite case and space, and put it first whatever ordering was asked for.
  // The path is compared along with the reference so that a failure names the list.
  for (const list of ["/units/?ordering=-reference", "/unit-balances/?ordering=balance", "/payments/?page=1"])
    expect([list, references(`${list}&search=a 1`)[0]]).toEqual([list, "A1"]);
  const [owner] = read("/units/unit-12/owners/").results;
  expect(read("/owners/?ordering=name&search=A 12").results[0].id).toBe(owner.id);
});
