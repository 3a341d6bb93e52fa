/*
 * Sends calls to the demo through `client()` and checks what the activity log and the histories of
 * single records tell afterwards. Every test makes its own client, and those that change something
 * read the log after the call. The newest line stands first, so the tests take the head of
 * `results` for the line of the last call. Labels and values are compared in French, once the
 * spaces in the new value have been made plain.
 */
import { formatMoney } from "@/core/format";
import { client, importUnits, type Json } from "./client";

/**
 * A formatted amount may hold no-break spaces, which `\s` matches too, so "4 100,00 DH" can be
 * compared as it is typed here. Only `after` is treated so: `before` keeps its spaces, and an
 * `after` of null comes out as undefined.
 */
const fieldsOf = ({ changes }: { changes: { label: string; before: string; after: string }[] }) =>
  changes.map(({ label, before, after }) => [label, before, after?.replace(/\s/g, " ")]);

const worker = { name: "Lahcen Oubella", job_id: "job-1", employer: "RESIDENCE", monthly_salary: "4100.00" };

test.each<[string, string, Json, string, string]>([
  ["PATCH", "/owners/owner-3/", { name: "Zineb Ouazzani-Touhami" }, "Nom", "Zineb Ouazzani-Touhami"],
  [
    "PATCH",
    "/contracts/contract-1/",
    { expected_amount: "999.00", amount_period: "MONTHLY" },
    "Montant",
    "999,00 DH",
  ],
  ["PATCH", "/payees/payee-3/", { name: "Jardins du Parc" }, "Nom", "Jardins du Parc"],
  ["PATCH", "/workers/worker-1/", worker, "Salaire mensuel", "4 100,00 DH"],
  [
    "PATCH",
    "/equipment/equipment-2/services/visit-2-1/",
    { note: "Câble changé" },
    "Visite d’entretien",
    expect.stringContaining("Câble changé"),
  ],
  ["PUT", "/reminder-policy/", { interval_days: 45, minimum_debt: "700.00" }, "Dette minimale", "700,00 DH"],
  [
    "PATCH",
    "/subscription/billing-details/",
    { billing_email: "caisse@orangers.test" },
    "E-mail de facturation",
    "caisse@orangers.test",
  ],
  [
    "PUT",
    "/team/staff-2/access/",
    { permissions: ["units.see"], all_buildings: true },
    "Droits",
    "Lots (Voir)",
  ],
  ["PUT", "/team/staff-2/access/", { building_ids: ["building-3"] }, "Immeubles", "Immeuble C"],
])("%s %s tells the field that changed, from what to what", (method, path, body, label, after) => {
  const { call, read } = client();
  expect(call(method, path, { body }).status).toBeLessThan(300);
  const [line] = read("/activity/").results;
  const change = fieldsOf(line).find(([name]) => name === label);
  // `expect.anything()` refuses null and undefined, so each case needs a field that already held
  // something. A field filled for the first time would fail here.
  expect(change).toEqual([label, expect.anything(), after]);
});

test("a history begins once, on the day on which the record was added", () => {
  const { call, read } = client();
  const today: string = read("/pot/").as_of;
  const paid = { category_id: "category-5", payee_id: "payee-3", paid_on: today, method: "CASH" };
  call("POST", "/small-cash/withdrawals/", { body: { amount: "900.00", withdrawn_on: today } });
  const added: [string, Json][] = [
    ["/expenses/", { ...paid, amount: "12.00" }],
    ["/buildings/", { name: "Loge" }],
    ["/owners/", { name: "Zineb Ouazzani-Touhami", phone: "+212600333444", kind: "PERSON" }],
    ["/unit-types/", { name: "Cave", default_amount: "100.00" }],
    ["/payments/", { unit_id: "unit-3", amount: "12.00", received_on: today, method: "CASH" }],
  ];
  for (const [path, body] of added) {
    const { id, ...more } = call("POST", path, { body }).body;
    // A refused call gives no id. Stopping here shows the server's answer, where going on would
    // ask for the history of "undefined".
    if (!id) throw new Error(JSON.stringify(more));
    const days = read(`${path}${id}/history/`).results.map((line: Json) =>
      `${line.occurred_at}`.slice(0, 10),
    );
    // The path stands beside the days so that a failure names its record. A record told both by
    // the past and by its own call would give two days.
    expect([path, days]).toEqual([path, [today]]);
  }

  // This expense was cancelled before the test began, so both of its lines come from the past that
  // the log opens with. The cancellation is the later one and stands first.
  const cancelled = read("/expenses/?status=CANCELLED").results[0].id;
  const told = read(`/expenses/${cancelled}/history/`).results.map((line: Json) => line.action_label);
  expect(told).toEqual(["Dépense annulée", "Dépense enregistrée"]);
});

test("a unit that came in with a workbook begins its history there, and the log tells what it owed", () => {
  const syndic = client();
  const { read } = syndic;
  const head = ["Référence", "Type de lot", "Solde de départ"];
  importUnits(syndic, [head, ["Z1", "Magasin", "-500"]]);

  const [line] = read("/activity/").results;
  expect(fieldsOf(line)).toEqual([["Montant", null, "-500,00 DH"]]);
  const [{ id }] = read("/units/?search=Z1").results;
  // `toMatchObject` also compares the length of the list, so the import must be the only line in
  // the unit's history.
  expect(read(`/units/${id}/history/`).results).toMatchObject([{ id: line.id }]);
});

test("what is added before anybody read the books has no part in their past", () => {
  const { call, read } = client();
  call("POST", "/board/positions/", { body: { name_fr: "Doyen" } });
  const { id } = read("/board/positions/").results.at(-1);
  expect(call("DELETE", `/board/positions/${id}/`).status).toBe(204);
});

test("a residence that begins tells what its units were charged, and what its pot held", () => {
  const { call, read } = client("demarrage");
  // Read before the start is posted, to be held against the amount that the log tells afterwards.
  const total: string = read("/residence/start/").total_for_year;
  call("POST", "/residence/start/");
  call("POST", "/pot/opening/", { body: { amount: "85000.00", as_of: read("/pot/").as_of } });
  // The pot was opened after the start, so its line comes first, and the expected amounts follow
  // the same order.
  const [opened, started] = read("/activity/").results;
  const amounts = [opened, started].flatMap(fieldsOf).filter(([label]) => label === "Montant");
  expect(amounts.map(([, , after]) => after)).toEqual(
    ["85000.00", total].map((amount) => formatMoney(amount, "fr").replace(/\s/g, " ")),
  );
});

test("no password ever stands in the log", () => {
  const { call, read } = client();
  const [guest] = read("/owner-access-batches/preview/").results.filter(
    ({ outcome }: Json) => outcome === "WILL_GET_ACCESS",
  );
  const { temporary_password: first } = call("POST", `/owners/${guest.owner_id}/access/`).body;
  const { temporary_password: second } = call("POST", "/team/staff-2/temporary-password/").body;
  const log = JSON.stringify(read("/activity/?page_size=200").results);
  // The type is checked because `log.includes(undefined)` looks for the text "undefined": a
  // missing password would otherwise pass as one that was kept out.
  expect([first, second].map((password) => [typeof password, log.includes(password)])).toEqual([
    ["string", false],
    ["string", false],
  ]);
});

test("a visit of the support told in a request is in the list of visits, and the other way round", () => {
  const { read } = client();
  // Visits without a ticket are passed over. The keys are compared as text, so the ticket must
  // list its number before its subject, as the object built below does.
  const visits = read("/support-sessions/").results.flatMap(({ ticket, started_at }: Json) =>
    ticket ? [`${JSON.stringify(ticket)} ${started_at}`] : [],
  );
  const told = read("/tickets/").results.flatMap(({ id, number, subject }: Json) =>
    read(`/tickets/${id}/`).events.flatMap(({ kind, occurred_at }: Json) =>
      kind === "SESSION_OPENED" ? [`${JSON.stringify({ number, subject })} ${occurred_at}`] : [],
    ),
  );
  expect(told).toEqual(visits);
  // Two empty lists would be equal as well; the count makes sure that something was compared.
  expect(visits).toHaveLength(2);
});
