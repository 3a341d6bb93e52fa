/*
 * Runs calls against a demo residence and checks rules that span several answers: amounts by year,
 * counts by type and building, previews against what is then recorded. The last test feeds a
 * handmade workbook to the sheet reader. Each test that makes calls begins with its own client.
 */
import { client, type Json } from "./client";
import { readSheet } from "./papers/workbook";
import { xlsx } from "./papers/xlsx";
import { unzip, zip } from "./papers/zip";

test("an amount decided for next year is charged then; the year that runs keeps its own", () => {
  const { call, read } = client();
  const { year } = read("/pot/");
  const own = (unit: string) => read(`/units/${unit}/amounts/`);
  const decide = (from_year: number, amount: string | null) =>
    call("POST", "/units/unit-3/amounts/", { body: { amount, from_year, note: "" } });
  // The running year is closed to new amounts, so this call must change nothing that the next
  // lines read.
  expect(decide(year, "10.00")).toMatchObject({ status: 409, body: { code: "AMOUNT_YEAR_ALREADY_STARTED" } });
  const { amount } = own("unit-3").this_year;
  decide(year + 1, "10.00");
  expect(own("unit-3")).toMatchObject({
    this_year: { amount, source: "TYPE" },
    next_year: { amount: "10.00", source: "OWN" },
  });
  // Null takes the unit's own amount away, and next year falls back to that of the type.
  decide(year + 1, null);
  expect(own("unit-3").next_year).toEqual({ amount, source: "TYPE" });
});

test("a type pays for the units that it counts, and buildings count the same", () => {
  const { call, read } = client();
  // A unit that is switched off must be counted, or left out, in the same way by each of the
  // answers compared below.
  call("POST", "/units/unit-3/switch-off/", { body: { reason: "En travaux" } });
  const typesOf = new Map(read("/buildings/").results.map((each: Json) => [each.id, each.unit_types]));
  for (const { id, name, unit_count: count, amount_this_year: amount } of read("/unit-types/").results) {
    const { yearly_total_this_year: total, ...units } = read(`/unit-types/${id}/amounts/`);
    const places: { building: Json | null; unit_count: number }[] = read(`/unit-types/${id}/`).buildings;
    // Units without a building come under null. They have no entry in the list of buildings, but
    // still belong in the sum below.
    for (const { building, unit_count } of places)
      if (building) expect(typesOf.get(building.id)).toContainEqual({ name, unit_count });
    // The id stands beside the number so that a failure names the type.
    expect([id, places.reduce((sum, { unit_count }) => sum + unit_count, 0)]).toEqual([id, count]);
    expect([id, units.units_following_default + units.units_with_own_amount]).toEqual([id, count]);
    // The total is count times amount only where no unit has its own: 3 units at 100.00 would give
    // 300.
    if (!units.units_with_own_amount) expect([id, Number(total)]).toEqual([id, count * Number(amount)]);
  }
});

test("what a unit pays this year stays, whatever type it becomes", () => {
  const { call, read } = client();
  // Two addresses tell the same amount, and both have to hold still when the type changes.
  const paysNow = () => [
    read("/units/unit-3/account/").amount_this_year.amount,
    read("/units/unit-3/amounts/").this_year.amount,
  ];
  const before = paysNow();
  call("PATCH", "/units/unit-3/", { body: { unit_type_id: "type-4" } });
  expect(paysNow()).toEqual(before);
  expect(read("/units/unit-3/amounts/").next_year.amount).toBe("2400.00");
});

test("a correction moves the balance by as much as was foretold, and stays as a line", () => {
  const { call, read } = client();
  const account = "/units/unit-3/account";
  const { balance_before, balance_after } = read(`${account}/corrections/preview/?amount=-25.50`);
  // Read after the preview, so this also shows that a preview records nothing.
  expect(read(`${account}/`).balance).toBe(balance_before);
  const body = { amount: "-25.50", reason: "Badge perdu", corrects_line_id: null };
  call("POST", `${account}/corrections/`, { body });
  expect(read(`${account}/`).balance).toBe(balance_after);
  const [line] = read(`${account}/lines/?ordering=-date`).results;
  expect(line).toMatchObject({ kind: "CORRECTION", amount: "-25.50", reason: "Badge perdu" });
});

test("a sheet is read as office programs write it: shared texts, gaps and signs", () => {
  const parts = unzip(xlsx([], false));
  // With t="s" the value is a place in the shared texts, counted from 0: A1 takes the second text,
  // A4 the first. Row 2 has no cells and is left out, while the empty B4 must come back as "" to
  // keep C4 in the third column.
  const sheet =
    '<worksheet><sheetData><row r="1"><c r="A1" t="s"><v>1</v></c></row><row r="2"/>' +
    '<row r="4"><c r="A4" t="s"><v>0</v></c><c r="B4"/><c r="C4"><v>-12.5</v></c></row></sheetData></worksheet>';
  const shared =
    "<sst><si><t>L&#39;un &amp; l&apos;autre</t></si><si><r><t>Réfé</t></r><r><t>rence</t></r></si></sst>";
  // Later keys win, so these two parts replace those of a real workbook and the rest stays valid.
  const book = zip({
    ...Object.fromEntries(parts),
    "xl/worksheets/sheet1.xml": sheet,
    "xl/sharedStrings.xml": shared,
  });
  expect(readSheet(book)).toEqual([
    { row: 1, cells: ["Référence"] },
    { row: 4, cells: ["L'un & l'autre", "", "-12.5"] },
  ]);
  // Text that is no zip gives null instead of an exception.
  expect(readSheet(Buffer.from("Référence;Type"))).toBeNull();
});
