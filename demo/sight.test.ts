/*
 * Compares what two readers, each bound to the first building of their own residence, are told by
 * the same calls. One residence is left calm; in the other, everything beyond that building is
 * renamed, doubled and worked on. Each address is then asked of both, and answers are followed
 * through jobs and files down to the bytes. The order matters: names change before papers are
 * made, and records are added before addresses are collected. Two shorter tests cover what such
 * staff may record and what a refusal gives away.
 */
import { isRecord, member } from "@/core/guards";
import { PERMISSION_CODES } from "@/shell/permissions";
import { sessionOf } from "./accounts/sessions";
import { type Client, client, colleague, type Json } from "./client";
import type { PAPERS } from "./log/writes/untold";
import { fileAt, filesOf } from "./papers/files";
import { templatesOf } from "./server/calls";
import { buildingsOf } from "./world/buildings";
import type { Owner, Unit, UnitFacts } from "./world/unit";
import { unitsOf } from "./world/units";
import { tellWholePast, type World } from "./world/world";

/*
 * Two residences are the same in the first building, and differ everywhere else: in names, money, and all that was
 * recorded. Whoever works in the first building alone must read the same in both, in every answer and on every paper.
 */

const HERE = "building-1";

/**
 * Reaches the data behind a client's session, so that a test can change it without going through a
 * call.
 */
const worldOf = ({ tokens }: Client): World => {
  const session = sessionOf(tokens.access_token);
  if (!session) throw new Error("Nobody is signed in.");
  return session.residence.world;
};

/** What is known of a unit beyond the first building, and of its owner. A new field that isn't here doesn't compile. */
const unitElsewhere = ({ place }: Unit): Omit<UnitFacts, "building" | "type"> => ({
  reference: `Ailleurs ${place}`,
  floor: "9",
  sizeM2: "999.00",
  landTitle: "Ailleurs",
  occupancy: "RENTED",
  occupantName: "Ailleurs",
  occupantPhone: "+212700099999",
});
/**
 * The phone differs by unit: place 7 gives +212700010007. An owner of several renamed units ends
 * up with the number of the last one.
 */
const ownerElsewhere = ({ id }: Owner, { place }: Unit): Omit<Owner, "id" | "units"> => ({
  kind: "PERSON",
  name: `Ailleurs ${id}`,
  contactPerson: "Ailleurs",
  phone: `+2127000${10_000 + place}`,
  secondPhone: "+212700099998",
  email: `${id}@ailleurs.test`,
  idCardNumber: "Ailleurs",
  ice: "999999999999999",
  rcNumber: "Ailleurs",
  address: "Ailleurs",
  livesAbroad: true,
  note: "Ailleurs",
});

/** Gives everything beyond the first building another name, before any paper is made. */
function rename(world: World): void {
  for (const building of buildingsOf(world))
    if (building.id !== HERE) building.name = `Ailleurs ${building.id}`;
  // Owners with a unit in the first building are seen by the readers, so their details must stay
  // the same even if they own something elsewhere too.
  const known = new Set(
    unitsOf(world).flatMap(({ building, owners }) => (building?.id === HERE ? owners : [])),
  );
  for (const unit of unitsOf(world)) {
    if (unit.building?.id === HERE) continue;
    Object.assign(unit, unitElsewhere(unit));
    for (const owner of unit.owners) if (!known.has(owner)) Object.assign(owner, ownerElsewhere(owner, unit));
  }
}

const booksOf = (world: World): unknown[][] => tellWholePast(world).filter(Array.isArray);

/**
 * The record's own building goes first, then that of its unit. A record with neither has no place
 * and is left as it is.
 */
const placeOf = (record: unknown) =>
  member(member(record, "building") ?? member(member(record, "unit"), "building"), "id");

/** Renames and doubles what any book but the units' holds of the other buildings: a new book is in it by itself. */
function doubleRecords(world: World): void {
  for (const book of booksOf(world)) {
    // Compared by identity: this works because unitsOf hands out the very array that the world
    // keeps.
    if (book === unitsOf(world)) continue;
    // Goes through a copy, since the book grows inside the loop and would otherwise never come to
    // an end.
    for (const record of [...book]) {
      const place = placeOf(record);
      if (!isRecord(record) || !place || place === HERE) continue;
      for (const field of ["name", "title"]) if (record[field]) record[field] = "Ailleurs";
      // The copy is shallow: it has its own id but shares the unit, building and other objects of
      // the first record.
      book.push({ ...record, id: `${record.id}-twice` });
    }
  }
}

/** A busy day in the second building. */
function work(syndic: Client): void {
  // Fails at once if a call is refused, and shows its path and the answer. Without this, a refused
  // step would leave the residence less changed than the comparison needs.
  const post = (path: string, body: Json = {}): Json => {
    const answer = syndic.call("POST", path, { body });
    expect([path, answer.status < 300 ? "done" : answer.body]).toEqual([path, "done"]);
    return answer.body;
  };
  // The day is taken from the server's answer, so that the records below are dated by the
  // residence's own clock.
  const { as_of: today } = syndic.read("/small-cash/");
  const reason = "Ailleurs";
  const there = "building-2";
  const unit = syndic.read(`/units/?building=${there}`).results[2].id;
  // This unit is used again below for a reminder, a note, a notice and the assemblies.
  const { id: added } = post("/units/", {
    reference: "Ailleurs neuf",
    unit_type_id: "type-1",
    creation: "NEW",
    building_id: there,
    owners: [{ new_owner: { kind: "PERSON", name: "Ailleurs" }, is_main_contact: true }],
  });
  post(`/units/${unit}/switch-off/`, { reason });
  post(`/units/${unit}/switch-on/`);
  post(`/units/${unit}/account/corrections/`, { amount: "90000.00", reason });
  // Several payments below share unit, day and amount, hence the confirmation that a duplicate is
  // meant.
  const money = {
    unit_id: unit,
    received_on: today,
    method: "CASH",
    amount: "7770.00",
    confirm_duplicate: true,
  };
  const { id: paid } = post("/payments/", money);
  post("/payments/", { ...money, method: "CHEQUE", reference: "4410022", cheque_date: "2099-01-05" });
  post("/cash-deposits/", { deposited_on: today, payment_ids: [paid] });
  // Recorded after the deposit, so that one cash payment stays outside it.
  post("/payments/", { ...money, amount: "7771.00" });
  post("/collections/", { name: reason, building_id: there });
  // The unit stays the one in the second building, whichever collection the money is for.
  for (const { id, is_open: isOpen } of syndic.read("/collections/").results)
    if (isOpen) post("/contributions/", { ...money, collection_id: id });
  post("/refunds/", {
    unit_id: unit,
    refunded_on: today,
    method: "TRANSFER",
    amount: "77.00",
    paid_to: reason,
    reason,
  });
  post("/reminders/bulk/", {
    unit_ids: [added],
    method: "PHONE_CALL",
    given_on: today,
    skip_ineligible: true,
  });
  post(`/units/${added}/follow-up-notes/`, { body: reason });
  post(`/units/${added}/notices/`, { language: "fr" });
  const spent = { category_id: "category-5", payee_id: "payee-3", paid_on: today, method: "CASH" };
  // Puts money into the small cash before an expense is paid from it in cash; an expense beyond
  // what it holds is refused.
  post("/small-cash/withdrawals/", { amount: "9000.00", withdrawn_on: today });
  const { id: expense } = post("/expenses/", { ...spent, amount: "777.00", building_id: there });
  const back = {
    payee_id: "payee-3",
    expense_id: expense,
    received_on: today,
    method: "TRANSFER",
    amount: "7.00",
  };
  post("/payee-refunds/", { ...back, description: reason });
  const { id: repair } = post("/repairs/", {
    title: reason,
    building_id: there,
    reported_on: today,
    is_urgent: true,
  });
  post(`/repairs/${repair}/expenses/`, { expense_id: expense });
  post("/equipment/", { name: reason, kind: "LIFT", building_id: there });
  post("/contracts/", { payee_id: "payee-3", title: reason, building_id: there, starts_on: today });
  const [job] = syndic.read("/worker-jobs/").results;
  const [company] = syndic.read("/employers/").results;
  post("/workers/", {
    name: reason,
    job_id: job.id,
    employer: "COMPANY",
    company_id: company.id,
    building_id: there,
  });
  for (const { id } of syndic.read("/assemblies/").results) {
    post(`/assemblies/${id}/units/`, { unit_id: added });
    const lines: Json[] = syndic.read(`/assemblies/${id}/units/?page_size=200`).results;
    // Relies on the renaming done earlier: owners known in the first building kept their names, so
    // their lines are not touched and both readers still find them alike.
    const foreign = lines.filter(({ owner_name: name }) => String(name).startsWith("Ailleurs"));
    const line_ids = foreign.map((line) => line.id);
    post(`/assemblies/${id}/units/delivery/`, { line_ids, given_how: "POST", given_on: today });
    post(`/assemblies/${id}/units/attendance/`, { line_ids, attendance: "PRESENT" });
  }
}

/** What a list leaves out unless it is asked for, and what other calls can't do without. */
const OF_UNIT = "unit_id=unit-3&amount=50.00";
/**
 * Query texts without their question mark, by template. They are looked up both for a list that
 * supplies ids and for an address that is compared; a path without an entry gets nothing added.
 */
const ASKED: Record<string, string> = {
  "/activity/": "occurred_after=2000-01-01",
  "/arrears/": "view=all",
  "/contributions/preview/": `${OF_UNIT}&collection_id=collection-3`,
  "/payments/preview/": OF_UNIT,
  "/people/": "search=a",
  "/people/roles/": "owner=owner-1",
  "/refunds/preview/": OF_UNIT,
  "/units/{unit_id}/account/corrections/preview/": "amount=50.00",
};

/** With what each paper is asked for. */
const period = { type: "RANGE", from: "2000-01-01", to: "2099-12-31" };
const FRENCH = { language: "fr" };
const FILE = { ...FRENCH, format: "PDF" };
/**
 * The type ties the keys to PAPERS: a paper added there without a body here doesn't compile.
 */
const BODIES = {
  "POST /activity/export/": {
    occurred_after: "2000-01-01",
    format: "xlsx",
    lang: "fr",
    include_changes: true,
  },
  "POST /announcements/{announcement_id}/preview/": FRENCH,
  "POST /assemblies/{assembly_id}/delivery-list/": FRENCH,
  "POST /expenses/{expense_id}/cash-paper/": FRENCH,
  "POST /notices/batch/": { language: "fr", scope: "ALL_ACTIVE" },
  "POST /refunds/{refund_id}/paper/": FRENCH,
  "POST /reminder-letters/batch/": { language: "fr", selection: "ALL", order: "DEBT" },
  "POST /units/{unit_id}/notices/": FRENCH,
  "POST /units/{unit_id}/reminder-letter/": FRENCH,
  "POST /reports/expenses/": { ...FILE, period, include_payee_refunds: true },
  "POST /reports/owner-contacts/": FILE,
  "POST /reports/payments/": { ...FILE, period, include_waiting: true },
  "POST /reports/unit-balances/": { ...FILE, balance: "ALL" },
  "POST /reports/unit-statements/": { ...FILE, unit_id: "unit-3" },
  "POST /reports/unpaid-units/": FILE,
  "POST /reports/yearly-accounts/": { ...FILE, period },
} satisfies Record<keyof typeof PAPERS, Json>;

/** How large the residence is, everybody knows who works there. */
const OF_ALL = ["GET /me/residences/", "GET /residence/setup/", "GET /subscription/"];

/** An address for each record that the holes of a template may name, those of other buildings too. */
function addressesOf(syndic: Client, template: string): string[] {
  // Cuts at the first hole only: "/units/{unit_id}/account/" gives "/units/", the list to read,
  // and "unit_id".
  const [before = "", hole] = template.split(/\{(\w+)\}/, 2);
  // Ends the recursion: without a hole the template is an address.
  if (!hole) return [template];
  // Read with the syndic's client and not the reader's, so that ids which the reader must not see
  // are tried as well.
  const { results = [] }: { results?: Json[] } = syndic.read(
    `${before}?page_size=100&${ASKED[before] ?? ""}`,
  );
  const names = results.map((row) => String(row[hole] ?? row.id ?? row.number ?? row.key));
  // An empty list still gives one address, with "none" in the hole. Filling one hole leaves the
  // next to the following round, which reads the list under the chosen record.
  return (names.length ? names : ["none"]).flatMap((name) =>
    addressesOf(syndic, template.replace(`{${hole}}`, encodeURIComponent(name))),
  );
}

/** Ids are counted for the whole residence, and the addresses of files are drawn for each answer. */
const plain = (answer: unknown) =>
  JSON.stringify(answer).replace(/-n\d+|http:[^"]+|(colleague|syndic)-\d+|NLV-\d+|[\da-f-]{36}/g, "#");

/** Every text in an answer, after its name. */
function textsIn(answer: unknown, name = ""): [string, string][] {
  if (typeof answer === "string") return [[name, answer]];
  if (typeof answer !== "object" || answer === null) return [];
  // Entries of an array are named by their index, so a text in a list has a name such as "0".
  return Object.entries(answer).flatMap(([key, value]) => textsIn(value, key));
}

/** What somebody is told, down to the bytes of the papers that an answer leads to. */
function told(
  reader: Client,
  method: string,
  address: string,
  body?: Json,
): { status: number; text: string } {
  // Follows three kinds of text in an answer: an address of a file, the id of a file and the id of
  // a job. Any other text adds nothing, since the answer's own text holds it already.
  const answer = reader.call(method, address, { body });
  const papers = textsIn(answer.body).map(([name, text]) => {
    if (name === "url")
      return Buffer.from(fileAt(text.split("/")[3] ?? "")?.bytes() ?? []).toString("base64");
    // The answer to the download holds an address in its turn, which the same function turns into
    // bytes.
    if (/^file-/.test(text)) return told(reader, "GET", `/files/${text}/download/`).text;
    if (name !== "job_id") return "";
    // Every read finds the work one step further.
    reader.read(`/jobs/${text}/`);
    return told(reader, "GET", `/jobs/${text}/`).text;
  });
  return { status: answer.status, text: plain(answer.body) + papers.join("") };
}

/** Where two texts part. */
function parting(texts: readonly string[]): string[] {
  const [one = "", other = ""] = texts;
  const at = [...one].findIndex((sign, index) => sign !== other[index]);
  // Shows up to 60 signs on either side: texts that part at 100 are both cut from 40 to 160.
  return texts.map((text) => text.slice(Math.max(0, at - 60), at + 60));
}

// Lets the clock run again, so that the time fixed in one test doesn't reach the next.
afterEach(() => jest.restoreAllMocks());

test("what happens in other buildings shows in no answer and on no paper", () => {
  // The inner call runs before the mock takes effect, so time stands still at the present moment.
  // Otherwise the two residences could differ by their timestamps alone.
  jest.spyOn(Date, "now").mockReturnValue(Date.now());
  const [calm, busy] = [client(), client()];
  rename(worldOf(busy));
  // With every permission code, so that the building and not a missing right decides what is held
  // back.
  const readers = [calm, busy].map((syndic) => colleague(syndic, PERMISSION_CODES));
  // Both readers record the same things, so that these lists hold something for them. A ticket in
  // particular is seen only by its writer and by administrators.
  for (const reader of readers) {
    const contract = { payee_id: "payee-3", title: "Ici", building_id: HERE, starts_on: "2026-01-01" };
    reader.call("POST", "/contracts/", { body: contract });
    reader.call("POST", "/tickets/", { body: { category: "HOW_TO", subject: "Ici", body: "Ici" } });
  }
  doubleRecords(worldOf(busy));
  work(busy);
  // A book with records in one building alone would prove nothing.
  const alone = booksOf(worldOf(busy)).filter(
    (book) => new Set(book.map(placeOf).filter(Boolean)).size === 1,
  );
  // Lists the ids in such books, so that a failure shows which records need a counterpart in
  // another building.
  expect(alone.map((book) => book.map((record) => member(record, "id")))).toEqual([]);

  const answered = new Set<string>();
  const differences = (endpoint: string, body?: Json) => {
    const [method = "", template = ""] = endpoint.split(" ");
    // Addresses come from the busy residence and are asked of both. A record that exists only
    // there must be refused in the same words as one that doesn't exist at all, or the refusal
    // itself would give it away.
    return addressesOf(busy, template).flatMap((path) => {
      const address = method === "GET" ? `${path}?page_size=200&${ASKED[template] ?? ""}` : path;
      const answers = readers.map((reader) => told(reader, method, address, body));
      // One address that both readers get answered, or are forbidden, is enough for the endpoint
      // to count as tried.
      if (answers.every(({ status }) => status === 200 || status === 403)) answered.add(endpoint);
      const texts = answers.map(({ text }) => text);
      return new Set(texts).size === 1 ? [] : [[address, ...parting(texts)]];
    });
  };
  // Papers are asked for before the reads, so that the reports which the readers own exist by the
  // time these are looked up.
  const papers = Object.entries(BODIES).flatMap(([endpoint, body]) => differences(endpoint, body));
  const reads = templatesOf("GET").map((template) => `GET ${template}`);
  // Gathers the differences of all endpoints before failing, each with its address and the place
  // where the texts part.
  expect([
    ...papers,
    ...reads.filter((read) => !OF_ALL.includes(read)).flatMap((read) => differences(read)),
  ]).toEqual([]);

  // Files, work and reports are read through the answers that name them. All else has to be found by itself.
  const asked = [...Object.keys(BODIES), ...reads].filter(
    (endpoint) => !/\{(file|job|report)_id\}/.test(endpoint),
  );
  // Two equal refusals would pass as equal answers. This demands that each endpoint was really
  // reached at least once.
  expect(asked.filter((endpoint) => !answered.has(endpoint) && !OF_ALL.includes(endpoint))).toEqual([]);

  // Tries the id of every file in either residence, also those that no answer has named, and keeps
  // the content of the ones that the reader may open.
  const [own = [], ofBusy = []] = readers.map((reader, index) =>
    [...filesOf(worldOf(index ? busy : calm)).keys()].flatMap((id) => {
      const { status, text } = told(reader, "GET", `/files/${id}/download/`);
      return status === 200 ? [text] : [];
    }),
  );
  // Guards against a comparison of next to nothing, which would pass without proving anything.
  expect(own.length).toBeGreaterThan(50);
  // Files are matched by content and not by id. Only a file that the busy residence shows and the
  // calm one lacks is reported.
  expect(ofBusy.filter((file) => !own.includes(file)).map((file) => file.slice(0, 200))).toEqual([]);
}, 60_000);

const DAY = "2026-01-02";
const REFUND = { payee_id: "payee-3", category_id: "category-5", method: "TRANSFER", amount: "5.00" };

test.each([
  ["/repairs/", { title: "Ici", reported_on: DAY }],
  ["/equipment/", { name: "Ici", kind: "LIFT" }],
  ["/contracts/", { title: "Ici", payee_id: "payee-3", starts_on: DAY }],
  ["/payee-refunds/", { ...REFUND, received_on: DAY, description: "Ici" }],
])("staff of one building record nothing elsewhere: %s", (path, body) => {
  const reader = colleague(client(), PERMISSION_CODES);
  const record = (place: Json) => reader.call("POST", path, { body: { ...body, ...place } });
  // Leaving the building out means the whole residence, which is refused just like naming another
  // building.
  for (const place of [{}, { building_id: "building-2" }]) {
    // The error must be the only one, so the rest of the body is known to be right.
    expect(record(place).body.errors).toEqual({ building_id: expect.anything() });
  }
  // The same body passes once the building is the reader's own.
  expect(record({ building_id: HERE }).status).toBe(200);
});

test("what is refused tells staff of one building nothing of the others' money", () => {
  const syndic = client();
  const paid = {
    category_id: "category-5",
    payee_id: "payee-3",
    method: "CASH",
    paid_on: DAY,
    amount: "7.00",
  };
  // Later members win, so a call can replace the amount as well as add a building.
  const pay = (who: Client, more: Json) => who.call("POST", "/expenses/", { body: { ...paid, ...more } });
  // Spends from the small cash in another building first, so that what is left depends on money
  // that the reader can't see.
  expect(pay(syndic, { building_id: "building-2" }).status).toBe(200);
  const reader = colleague(syndic, PERMISSION_CODES);
  expect(pay(reader, { building_id: HERE }).status).toBe(200);
  const { body } = pay(reader, { building_id: HERE, amount: "900000.00" });
  expect(body).toMatchObject({ code: "SMALL_CASH_INSUFFICIENT" });
  // What is left in the small cash would tell the reader about spending in the other buildings, so
  // the refusal must come without it.
  expect(body).not.toHaveProperty("left");
});
