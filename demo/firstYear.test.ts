/*
 * Founds an empty residence and leads it from its set-up in December to the charges of the year
 * after next, checking that every screen and paper tells the same amounts. `stages` lists what
 * happens on each day and what is owed afterwards; `goTo` moves the clock, `told` gathers the
 * answers, and the test compares them with figures written by hand. The stages share one residence
 * and have to run in order. The other tests found their own and look at an empty residence,
 * opening dates and notices.
 */
import { accountOf } from "./accounts/accounts";
import { type Client, cents, client, importUnits, type Json } from "./client";
import { readSheet } from "./papers/workbook";
import { readsOf } from "./reads";

/** A residence of which nothing is known but its name. */
function founded(day: string): Client {
  // The new residence is added from an existing account. Switching answers with a fresh session,
  // which `enter` puts to use; without it, later calls would still concern the residence that the
  // account came from.
  const syndic = client("syndic", day);
  const { syndic_id } = syndic.call("POST", "/me/residences/", {
    body: { name: "Résidence Argan", city: "Agadir" },
  }).body;
  syndic.enter(syndic.call("POST", "/me/residences/switch/", { body: { syndic_id } }).body);
  return syndic;
}

/**
 * The clock belongs to the account and is kept as a distance from real time, so time runs on from
 * `day`. An account without a clock is left alone.
 */
function goTo({ read }: Client, day: string): void {
  const clock = accountOf(read("/me/").email)?.clock;
  if (clock) clock.offset = Date.parse(day) - Date.now();
}

/** A write that has to succeed. */
function done({ call }: Client, method: string, path: string, body: Json = {}) {
  const answer = call(method, path, { body });
  // The path is on both sides and the body stands in for a failed status, so a broken step shows
  // where it failed and what the API answered.
  expect([path, answer.status < 300 ? "done" : answer.body]).toEqual([path, "done"]);
  return answer.body;
}

/**
 * The reference has to exist among the first fifty units; otherwise reading the id throws.
 */
const idOf = ({ read }: Client, reference: string): string =>
  read("/units/?page_size=50").results.find((unit: Json) => unit.reference === reference).id;

/**
 * Takes the first type in the list. The expected balances count on that being the one at 3400.00,
 * so a change in the order of the types would shift them.
 */
const addUnit = (syndic: Client, reference: string, opening: Json) =>
  done(syndic, "POST", "/units/", {
    reference,
    unit_type_id: syndic.read("/unit-types/").results[0].id,
    owners: [{ new_owner: { kind: "PERSON", name: `Propriétaire ${reference}` }, is_main_contact: true }],
    ...opening,
  });

/**
 * The day of receipt is read from the residence, so a payment falls on the day that `goTo` last
 * set.
 */
const pay = (syndic: Client, reference: string, amount: string) =>
  done(syndic, "POST", "/payments/", {
    unit_id: idOf(syndic, reference),
    amount,
    received_on: syndic.read("/pot/").as_of,
    method: "CASH",
  });

/** The lines of a report's workbook, under its title. */
function report({ call, read, download }: Client, kind: string, asked: Json = {}): string[][] {
  const path = `/reports/${kind}/`;
  const { id } = call("POST", path, { body: { format: "XLSX", language: "fr", ...asked } }).body;
  read(`${path}${id}/`);
  const { file_id } = read(`${path}${id}/`);
  // The title row is cut here, while the row of headings stays in and is dropped by the callers. A
  // sheet that can't be read gives no lines.
  return (readSheet(download(`/files/${file_id}/download/`)) ?? []).slice(1).map(({ cells }) => cells);
}

type Amounts = Record<string, number>;

const total = (amounts: readonly number[]) => amounts.reduce((sum, amount) => sum + amount, 0);
/**
 * Turns rows into centimes by name. Should two rows share a name, the later one wins.
 */
const amountsOf = <Row>(rows: readonly Row[], told: (row: Row) => [string, string | undefined]): Amounts =>
  Object.fromEntries(rows.map((row) => told(row)).map(([name, amount]) => [name, cents(amount)]));

/** What each place in the app and each paper says that the units owe. */
function told(syndic: Client, references: readonly string[]) {
  // Answers are grouped by the question they settle, and all places within a group have to agree.
  // The keys inside a group serve to name the place that differs.
  const { read } = syndic;
  const units: Json[] = read("/units/?page_size=50").results;
  // Keeps the rows of the expected units, which leaves out headings and totals.
  const inTable = (rows: string[][]) => rows.filter(([name = ""]) => references.includes(name));
  const unpaid = report(syndic, "unpaid-units");
  // A unit that is switched off still owes what it owed, so it has to be in this report to match
  // the other places.
  const balances = report(syndic, "unit-balances", { include_switched_off: true });
  const { year } = read("/pot/");
  const accounts = report(syndic, "yearly-accounts", { period: { type: "YEAR", year }, include_owed: true });
  // Finds a row by how its label begins and takes its last cell, where the amount stands.
  const last = (rows: string[][], name: string) =>
    cents(rows.find(([each]) => each?.startsWith(name))?.at(-1));
  return {
    balances: {
      list: amountsOf(units, ({ reference, balance }) => [`${reference}`, `${balance}`]),
      page: amountsOf(units, ({ reference, id }) => [`${reference}`, read(`/units/${id}/account/`).balance]),
      lines: amountsOf(units, ({ reference, id }) => [
        `${reference}`,
        read(`/units/${id}/account/lines/?ordering=-date`).results[0]?.balance_after,
      ]),
      report: amountsOf(inTable(balances), ([name = "", , balance]) => [name, balance]),
      statement: Object.fromEntries(
        units.map(({ reference, id }) => {
          // A statement is checked by adding up its lines, without the headings: the sum has to be
          // the balance.
          const [, ...lines] = report(syndic, "unit-statements", { unit_id: id });
          return [reference, total(lines.map(([, amount]) => cents(amount)))];
        }),
      ),
    },
    debts: {
      arrears: amountsOf(read("/arrears/?view=all&page_size=50").results, ({ unit, debt }: Json) => [
        (unit as Json).reference as string,
        debt as string,
      ]),
      report: amountsOf(inTable(unpaid), ([name = "", , debt]) => [name, debt]),
    },
    total: {
      home: cents(read("/dashboard/owed/").total_owed),
      list: cents(read("/unit-balances/").summary.total_owed),
      arrears: cents(read("/arrears/?view=all").summary.total_debt),
      unpaid: last(unpaid, "Total"),
      balances: last(balances, "Doivent"),
      accounts: last(accounts, "Les lots doivent"),
    },
    paid: {
      pot: cents(read("/pot/").paid_by_owners),
      accounts: last(accounts, "Payé par les propriétaires"),
    },
    since: Object.fromEntries(inTable(unpaid).map(([name, , , since]) => [name, since])),
  };
}

/**
 * One step in the life of the residence. Balances and debts add up from stage to stage, so a
 * changed amount has to be carried into all the later ones.
 */
interface Stage {
  day: string;
  does: (syndic: Client) => void;
  /** In dirhams, below zero for what is owed. */
  balances: Amounts;
  /**
   * For each unit that owes, the oldest unpaid part as the unpaid report words it: a year, or
   * "Avant Nelvo" for an opening debt. Units at zero or in credit are left out.
   */
  since: Record<string, string>;
  /**
   * What owners paid in the current year so far, in dirhams. Left out, it counts as zero.
   */
  paid?: number;
}

const stages: Record<string, Stage> = {
  "in December, while it is set up": {
    day: "2026-12-30T09:00:00Z",
    does: (syndic) => {
      done(syndic, "POST", "/unit-types/", { name: "Appartement", default_amount: "3400.00" });
      done(syndic, "POST", "/unit-types/", { name: "Parking", default_amount: "600.50" });
      importUnits(syndic, [
        ["Référence", "Type de lot", "Copropriétaire", "Solde de départ"],
        ["A1", "Appartement", "Rachid Tazi"],
        ["A2", "Appartement", "Salma Idrissi", "-1250.75"],
        ["A3", "Appartement", "Karim Naciri", "400"],
        ["A4", "Appartement", "Leïla Berrada", "-80"],
        ["P1", "Parking", "Rachid Tazi"],
      ]);
      // Two charges of 3000.00 less 4200.10 leave 1799.90 owed. The payment covers 2024 first and
      // 1200.10 of 2025, so the debt dates from 2025.
      const opening_history = [
        { kind: "CHARGE", year: 2025, amount: "3000.00" },
        { kind: "CHARGE", year: 2024, amount: "3000.00" },
        { kind: "PAYMENT", date: "2025-03-02", amount: "4200.10" },
      ];
      addUnit(syndic, "A5", { creation: "HISTORY", opening_history });
      // Deleted right away: its 999.00 may not linger in any total.
      const { id } = addUnit(syndic, "A9", { creation: "EXISTED", starting_value: "-999.00" });
      done(syndic, "DELETE", `/units/${id}/`);
      // Switched off with 80 still owed. The debt stays in every total, but the start of the year
      // won't charge this unit.
      done(syndic, "POST", `/units/${idOf(syndic, "A4")}/switch-off/`, { reason: "En travaux" });
    },
    balances: { A1: 0, A2: -1250.75, A3: 400, A4: -80, A5: -1799.9, P1: 0 },
    since: { A2: "Avant Nelvo", A4: "Avant Nelvo", A5: "2025" },
  },
  "once it has started": {
    day: "2027-01-04T09:00:00Z",
    does: (syndic) => {
      // Has the same opening debt as A2, and is switched off before the start so that no year is
      // charged to it. Once it is deleted, A2 has to keep its own 1250.75.
      const { id } = addUnit(syndic, "A2 bis", { creation: "EXISTED", starting_value: "-1250.75" });
      done(syndic, "POST", `/units/${id}/switch-off/`, { reason: "Doublon" });
      // Charges 2027 to each unit that is on: A2 goes from -1250.75 to -4650.75, and A3 uses up
      // its credit of 400 to stand at -3000. A4 is off and stays at -80.
      done(syndic, "POST", "/residence/start/");
      done(syndic, "DELETE", `/units/${id}/`);
    },
    balances: { A1: -3400, A2: -4650.75, A3: -3000, A4: -80, A5: -5199.9, P1: -600.5 },
    since: { A1: "2027", A2: "Avant Nelvo", A3: "2027", A4: "Avant Nelvo", A5: "2025", P1: "2027" },
  },
  "when units come and owners pay": {
    day: "2027-01-12T09:00:00Z",
    does: (syndic) => {
      // Coming back brings the charge of the running year: -80 becomes -3480, while the oldest
      // debt is still the opening one.
      done(syndic, "POST", `/units/${idOf(syndic, "A4")}/switch-on/`);
      addUnit(syndic, "B1", { creation: "NEW" });
      // What is told of a past in a running year holds that year.
      addUnit(syndic, "B2", { creation: "EXISTED", starting_value: "-3900.25" });
      pay(syndic, "A1", "3400.00");
      // Pays off the opening debt exactly. The oldest part goes first, so what remains is the 3400
      // of 2027 and `since` moves to that year.
      pay(syndic, "A2", "1250.75");
      // Pays 50 more than the 3000 owed, which leaves a credit. The three payments make 7700.75.
      pay(syndic, "A3", "3050.00");
    },
    balances: {
      A1: 0,
      A2: -3400,
      A3: 50,
      A4: -3480,
      A5: -5199.9,
      B1: -3400,
      B2: -3900.25,
      P1: -600.5,
    },
    since: { A2: "2027", A4: "Avant Nelvo", A5: "2025", B1: "2027", B2: "Avant Nelvo", P1: "2027" },
    paid: 7700.75,
  },
  "at the end of January": {
    day: "2027-01-31T22:50:00Z",
    does: (syndic) => {
      // Going off and on again within a year must not charge it twice, so A4 stays at -3480.
      const off = idOf(syndic, "A4");
      done(syndic, "POST", `/units/${off}/switch-off/`, { reason: "En travaux" });
      done(syndic, "POST", `/units/${off}/switch-on/`);
      // Clears B2, which drops out of `since`; 7700.75 and 3900.25 make 11601 paid.
      pay(syndic, "B2", "3900.25");
    },
    balances: { A1: 0, A2: -3400, A3: 50, A4: -3480, A5: -5199.9, B1: -3400, B2: 0, P1: -600.5 },
    since: { A2: "2027", A4: "Avant Nelvo", A5: "2025", B1: "2027", P1: "2027" },
    paid: 11601,
  },
  "when the next year is charged": {
    day: "2028-01-01T08:00:00Z",
    // Nothing is done by hand: the new year alone brings the charges. A3 goes from 50 to -3350 and
    // P1 from -600.5 to -1201. `paid` is left out because the count begins again with the year.
    does: () => undefined,
    balances: {
      A1: -3400,
      A2: -6800,
      A3: -3350,
      A4: -6880,
      A5: -8599.9,
      B1: -6800,
      B2: -3400,
      P1: -1201,
    },
    since: {
      A1: "2028",
      A2: "2027",
      A3: "2028",
      A4: "Avant Nelvo",
      A5: "2025",
      B1: "2027",
      B2: "2028",
      P1: "2027",
    },
  },
};

test("a residence that was just added holds nothing of another", () => {
  const { read } = founded("2027-01-04T09:00:00Z");
  // Goes through every address of `readsOf` and keeps those whose list has something in it;
  // answers without a list drop out.
  const filled = [...readsOf(2027).keys()].filter((address) => read(address)?.results?.length > 0);
  const startingLists = ["/board/positions/", "/expense-categories/", "/worker-jobs/"];
  const ofNelvo = ["/documents/categories/", "/platform-announcements/", "/settings/"];
  const ofTheSyndic = ["/board/candidates/staff/", "/me/residences/", "/payments/receivers/", "/team/"];
  // Queries are cut off, as one list may be read with several filters. The sets have to match
  // exactly, so a list that should be filled but is empty fails as well.
  expect(new Set(filled.map((address) => address.split("?")[0]))).toEqual(
    new Set([...startingLists, ...ofNelvo, ...ofTheSyndic]),
  );
  expect(read("/team/").results).toMatchObject([{ id: read("/me/").id }]);
  expect(read("/undeposited-cash/").summary.bank).toBeNull();
});

describe("a residence's first year tells the same everywhere", () => {
  // Created once for all the stages, which is why one of them can't be run without those before
  // it.
  const syndic = founded("2026-12-30T09:00:00Z");
  test.each(Object.entries(stages))("%s", (_, { day, does, balances, since, paid = 0 }) => {
    goTo(syndic, day);
    does(syndic);
    // Dirhams times 100 can miss a whole number in floating point, so the result is rounded to the
    // centime.
    const expected = Object.fromEntries(
      Object.entries(balances).map(([reference, amount]) => [reference, Math.round(amount * 100)]),
    );
    // Units at zero or in credit aren't debtors, and the others turn positive: -80 becomes 8,000.
    // A credit of one unit therefore doesn't lower what the others owe in all.
    const debts = Object.entries(expected).flatMap(([name, amount]) => (amount < 0 ? [[name, -amount]] : []));
    const owed = total(debts.map(([, amount]) => Number(amount)));
    // Gives the same value to every place that was found, so a place added to `told` is checked
    // without a change here.
    const inAll = (amounts: Json, value: unknown) =>
      Object.fromEntries(Object.keys(amounts).map((place) => [place, value]));
    // Nothing of this year is due before the start, so no notice of it is urged either.
    expect(syndic.read("/dashboard/owed/").yearly_notices.offered).toBe(day > "2027");
    // The dates compare as text: "2026-12-30…" sorts before "2027", and "2027-01-04…" after it
    // because it is longer.
    expect(syndic.read("/notice-batches/start-of-year-offer/").offered).toBe(day > "2027");
    const found = told(syndic, Object.keys(balances));
    expect(found).toEqual({
      balances: inAll(found.balances, expected),
      debts: inAll(found.debts, Object.fromEntries(debts)),
      total: inAll(found.total, owed),
      paid: inAll(found.paid, Math.round(paid * 100)),
      since,
    });
  });
});

test("what was owed before the year of the start is owed on its eve, whenever it was typed", () => {
  const syndic = founded("2026-12-30T09:00:00Z");
  done(syndic, "POST", "/unit-types/", { name: "Appartement", default_amount: "3400.00" });
  addUnit(syndic, "A1", { creation: "EXISTED", starting_value: "-1250.75" });
  addUnit(syndic, "A2", { creation: "EXISTED", starting_value: "-900.00" });
  const opening_history = [{ kind: "CHARGE", year: 2025, amount: "3000.00" }];
  addUnit(syndic, "A3", { creation: "HISTORY", opening_history });
  // Paid before the start, so the opening debt of this unit has to stand in the account by that
  // day.
  pay(syndic, "A2", "500.00");
  goTo(syndic, "2027-01-04T09:00:00Z");
  done(syndic, "POST", "/residence/start/");
  const lines = (reference: string) =>
    syndic
      .read(`/units/${idOf(syndic, reference)}/account/lines/?ordering=date`)
      .results.map(({ date, kind }: Json) => [date, kind]);
  // With no earlier movement, the opening debt is dated the eve of the first charged year,
  // although it was typed a day before that.
  expect(lines("A1")).toEqual([
    ["2026-12-31", "STARTING_VALUE"],
    ["2027-01-01", "YEAR"],
  ]);
  // Here the payment of 30 December comes first, so the opening debt moves back to that day and
  // still precedes it.
  expect(lines("A2")).toEqual([
    ["2026-12-30", "STARTING_VALUE"],
    ["2026-12-30", "PAYMENT"],
    ["2027-01-01", "YEAR"],
  ]);
  const [, ...balances] = report(syndic, "unit-balances", { as_of: "2026-12-31" });
  // On the eve, A2 owes 900.00 less the 500.00 paid. The slice leaves out what follows the three
  // units.
  expect(balances.slice(0, 3).map(([name, , balance]) => [name, cents(balance)])).toEqual([
    ["A1", -125_075],
    ["A2", -40_000],
    ["A3", -300_000],
  ]);
  const thisYear = { unit_id: idOf(syndic, "A1"), from: "2027-01-01" };
  // A statement that begins on 1 January opens with one line for all that was owed before, dated
  // the day before.
  expect(report(syndic, "unit-statements", thisYear).slice(1)).toEqual([
    ["2026-12-31", "-1250.75"],
    ["2027-01-01", "-3400"],
  ]);
  const { open_items } = syndic.read(`/units/${idOf(syndic, "A3")}/arrears/`);
  // Nothing was paid here, so both years are open, each dated its first of January.
  expect(open_items.map(({ year, date }: Json) => [year, date])).toEqual([
    [2025, "2025-01-01"],
    [2027, "2027-01-01"],
  ]);
});

test("a notice that was made before the start isn't the year's: it asks for nothing of it", () => {
  const syndic = founded("2027-01-03T09:00:00Z");
  done(syndic, "POST", "/unit-types/", { name: "Appartement", default_amount: "3400.00" });
  addUnit(syndic, "A1", { creation: "EXISTED", starting_value: "-1250.75" });
  const notify = () => done(syndic, "POST", `/units/${idOf(syndic, "A1")}/notices/`, { language: "fr" });
  const missing = () => syndic.read("/dashboard/owed/").yearly_notices.units_without_notice;
  notify();
  done(syndic, "POST", "/residence/start/");
  // The notice from before the start doesn't count, so the unit is still without one for the year.
  expect(missing()).toBe(1);
  // The same request after the start does count, and nothing is missing any more.
  notify();
  expect(missing()).toBe(0);
});
