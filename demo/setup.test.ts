import { client } from "./client";
import { readSheet } from "./papers/workbook";
import { xlsx } from "./papers/xlsx";
import { unzip, zip } from "./papers/zip";

test("an amount decided for next year is charged then; the year that runs keeps its own", () => {
  const { call, read } = client();
  const { year } = read("/pot/");
  const own = (unit: string) => read(`/units/${unit}/amounts/`);
  const decide = (from_year: number, amount: string | null) =>
    call("POST", "/units/unit-3/amounts/", { body: { amount, from_year, note: "" } });
  expect(decide(year, "10.00")).toMatchObject({ status: 409, body: { code: "AMOUNT_YEAR_ALREADY_STARTED" } });
  const { amount } = own("unit-3").this_year;
  decide(year + 1, "10.00");
  expect(own("unit-3")).toMatchObject({
    this_year: { amount, source: "TYPE" },
    next_year: { amount: "10.00", source: "OWN" },
  });
  decide(year + 1, null);
  expect(own("unit-3").next_year).toEqual({ amount, source: "TYPE" });
});

test("a correction moves the balance by as much as was foretold, and stays as a line", () => {
  const { call, read } = client();
  const account = "/units/unit-3/account";
  const { balance_before, balance_after } = read(`${account}/corrections/preview/?amount=-25.50`);
  expect(read(`${account}/`).balance).toBe(balance_before);
  const body = { amount: "-25.50", reason: "Badge perdu", corrects_line_id: null };
  call("POST", `${account}/corrections/`, { body });
  expect(read(`${account}/`).balance).toBe(balance_after);
  const [line] = read(`${account}/lines/?ordering=-date`).results;
  expect(line).toMatchObject({ kind: "CORRECTION", amount: "-25.50", reason: "Badge perdu" });
});

test("a sheet is read as office programs write it: shared texts, gaps and signs", () => {
  const parts = unzip(xlsx([], false));
  const sheet =
    '<worksheet><sheetData><row r="1"><c r="A1" t="s"><v>1</v></c></row><row r="2"/>' +
    '<row r="4"><c r="A4" t="s"><v>0</v></c><c r="B4"/><c r="C4"><v>-12.5</v></c></row></sheetData></worksheet>';
  const shared =
    "<sst><si><t>L&#39;un &amp; l&apos;autre</t></si><si><r><t>Réfé</t></r><r><t>rence</t></r></si></sst>";
  const book = zip({
    ...Object.fromEntries(parts),
    "xl/worksheets/sheet1.xml": sheet,
    "xl/sharedStrings.xml": shared,
  });
  expect(readSheet(book)).toEqual([
    { row: 1, cells: ["Référence"] },
    { row: 4, cells: ["L'un & l'autre", "", "-12.5"] },
  ]);
  expect(readSheet(Buffer.from("Référence;Type"))).toBeNull();
});
