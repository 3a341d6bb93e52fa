import { client } from "./client";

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
  expect(owed - Number(read("/dashboard/owed/").total_owed)).toBeCloseTo(Math.min(0, Number(balance)));
  const listed = read("/units/?page_size=60").results.map(
    ({ reference }: { reference: string }) => reference,
  );
  expect(listed.indexOf("A7 bis")).toBe(listed.indexOf("A7") + 1);
});

test("a refused unit leaves no owner behind, and tells every field that is wrong", () => {
  const { call, read } = client();
  const before = read("/owners/").count;
  expect(call("POST", "/units/", { body: unitBody({ reference: "a3" }) }).body.code).toBe(
    "UNIT_REFERENCE_TAKEN",
  );
  const wrong = { creation: "HISTORY", opening_history: [{ kind: "CHARGE", year: null, amount: "deux" }] };
  const { errors } = call("POST", "/units/", { body: unitBody(wrong) }).body;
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

test("slips with passwords are served once, and everybody in them then has access", () => {
  const { call, read } = client();
  const { will_get_access_count: count } = read("/owner-access-batches/preview/").summary;
  expect(count).toBeGreaterThan(0);
  const { job_id: job } = call("POST", "/owner-access-batches/", { body: { language: "fr" } }).body;
  expect(call("GET", `/owner-access-batches/${job}/slips/`).status).toBe(410);
  while (read(`/jobs/${job}/`).status !== "SUCCEEDED");
  expect(call("GET", `/owner-access-batches/${job}/slips/`).status).toBe(200);
  expect(call("GET", `/owner-access-batches/${job}/slips/`).status).toBe(410);
  expect(read("/owner-access-batches/preview/").summary.will_get_access_count).toBe(0);
});

test("a unit is found by its name, which no phone number brings up, and comes first", () => {
  const { read } = client();
  const references = (path: string): string[] =>
    read(path).results.map((row: { unit?: { reference: string }; reference?: string }) =>
      row.unit ? row.unit.reference : row.reference,
    );
  expect(references("/units/?search=12")).toEqual(["A12", "B12", "C12"]);
  for (const list of ["/units/?ordering=-reference", "/unit-balances/?ordering=balance", "/payments/?page=1"])
    expect([list, references(`${list}&search=a 1`)[0]]).toEqual([list, "A1"]);
  const [owner] = read("/units/unit-12/owners/").results;
  expect(read("/owners/?ordering=name&search=A 12").results[0].id).toBe(owner.id);
});
