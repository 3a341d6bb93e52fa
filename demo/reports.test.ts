/*
 * Has reports and exports made through a client, reads the files back, and compares them with what
 * the screens' own calls answer. For reports, `made` posts the request, follows it until there is
 * a file, and downloads it; the tests then read a PDF as text or a workbook as rows of cells.
 * Expected figures are mostly taken from the same client as the file, so that both tell of the
 * same books. The last cases check that a period that makes no sense is refused by the field at
 * fault.
 */
import { formatDate, formatMoney } from "@/core/format";
import { cents, client } from "./client";
import { readPaper } from "./papers/reading";
import { readSheet } from "./papers/workbook";

type Client = ReturnType<typeof client>;

const bytesOf = (syndic: Client, id: string) => syndic.download(`/files/${id}/download/`);

/** Has a report made, and gives it with its file. */
function made(syndic: Client, path: string, body: Record<string, unknown>) {
  // The caller's body is spread last, so a test can replace the format and the language given
  // here.
  const { id } = syndic.call("POST", path, { body: { format: "PDF", language: "fr", ...body } }).body;
  const follow = () => syndic.read(`${path}${id}/`);
  // The first answer is thrown away and the second one used, since the download needs its
  // `file_id`. The budget's export below reads its job twice in the same way.
  follow();
  const report = follow();
  const bytes = bytesOf(syndic, report.file_id);
  // The bytes go through `readPaper` whatever the format; tests of workbooks leave `text` aside
  // and read `bytes` themselves.
  return { report, bytes, text: readPaper(bytes) };
}

/**
 * `\s` also matches no-break spaces, so those in a formatted amount become plain ones and the
 * amount can be found in the text of a paper.
 */
const written = (amount: string) => formatMoney(amount, "fr", { currency: false }).replace(/\s/g, " ");

test("the yearly accounts tell the figures of the pot, and are found among the recent reports", () => {
  const syndic = client();
  // The year before the current one, so the accounts cover a whole year.
  const year = syndic.read("/pot/").year - 1;
  const pot = syndic.read(`/pot/?year=${year}`);
  const { report, text } = made(syndic, "/reports/yearly-accounts/", { period: { type: "YEAR", year } });
  expect(report).toMatchObject({ kind: "YEARLY_ACCOUNTS", status: "READY", row_count: 6 });
  for (const line of [
    `Au début ${written(pot.at_start)}`,
    `Dépensé ${written(`-${pot.spent}`)}`,
    `Reste ${written(pot.at_end)}`,
  ])
    expect(text).toContain(line);
  expect(syndic.read("/reports/").results).toEqual([report]);
});

test("accounts that begin in the middle of a year spend as much in all as category by category", () => {
  const syndic = client();
  const year = syndic.read("/pot/").year - 1;
  // Moves the opening of the pot to the middle of the year that is then reported.
  const opening = { amount: "1000.00", as_of: `${year}-07-01`, reason: "Relevé de juillet" };
  syndic.call("POST", "/pot/opening/correct/", { body: opening });
  const { report, bytes } = made(syndic, "/reports/yearly-accounts/", {
    format: "XLSX",
    period: { type: "YEAR", year },
  });
  expect(report.warnings).toEqual([
    expect.stringContaining("commencent à l’ouverture de la caisse, le 1 juillet"),
    expect.stringContaining("avant l’ouverture"),
  ]);
  const lines = (readSheet(bytes) ?? []).map(({ cells }) => cells);
  // Finds a row by the exact text of its first cell and gives its second cell in centimes.
  const line = (name: string) => cents(lines.find(([each]) => each === name)?.[1]);
  // The categories begin right below their heading and run to the last row, hence the 1 added to
  // the heading's index.
  const first = lines.findIndex(([name]) => name?.startsWith("Dépensé par catégorie")) + 1;
  const costs = lines.slice(first).map(([, net]) => cents(net));
  // Spending stands as a negative figure, and what suppliers gave back lowers the net costs. With
  // -10000 spent and 2000 given back, the categories have to add up to 8000.
  expect(costs.reduce((sum, net) => sum + net)).toBe(-line("Dépensé") - line("Rendu par les fournisseurs"));
  expect(costs.length).toBeGreaterThan(3);
  // This year ended before the corrected opening. The call is made directly, because `made`
  // expects a report to follow.
  const before = { format: "PDF", language: "fr", period: { type: "YEAR", year: year - 1 } };
  const refused = syndic.call("POST", "/reports/yearly-accounts/", { body: before });
  expect(refused.body.errors).toHaveProperty("period");
});

test("the accounts of a running year say up to which day they count", () => {
  const syndic = client();
  const { year, as_of: today } = syndic.read("/pot/");
  const asked = { period: { type: "YEAR", year }, include_owed: true, format: "XLSX" };
  const { bytes } = made(syndic, "/reports/yearly-accounts/", asked);
  const day = formatDate(today, "fr", "long");
  // Through a number and back, "1250.50" becomes "1250.5", the form in which the cell is compared
  // below.
  const owed = Number(syndic.read("/dashboard/owed/").total_owed);
  const lines = (readSheet(bytes) ?? []).map(({ cells }) => cells);
  expect(lines).toContainEqual([`Compté jusqu’au ${day}`]);
  expect(lines).toContainEqual([`Les lots doivent au ${day}`, String(owed)]);
});

test("the units that have not paid owe what the arrears add up to", () => {
  const syndic = client();
  // The summary is read before the report is made, and gives both the count of rows and the total
  // that it must show.
  const { total_debt, units_owing } = syndic.read("/arrears/?view=all").summary;
  const { report, text } = made(syndic, "/reports/unpaid-units/", { ordering: "-owed" });
  expect(report.row_count).toBe(units_owing);
  expect(text).toContain(`Total ${written(total_debt)}`);
});

test("an Arabic workbook speaks Arabic, in the order that was asked for", () => {
  const asked = { format: "XLSX", language: "ar", ordering: "-owed" };
  const { bytes } = made(client(), "/reports/unpaid-units/", asked);
  const [title, head, ...rows] = (readSheet(bytes) ?? []).map(({ cells }) => cells);
  expect(title).toEqual(["الوحدات التي لم تؤد"]);
  expect(head?.[0]).toBe("الوحدة");
  // The last row is left out because it is no unit's; the debt is the third cell of each other
  // row.
  const debts = rows.slice(0, -1).map(([, , debt]) => Number(debt));
  // With fewer than two rows, any order would pass the next check.
  expect(debts.length).toBeGreaterThan(1);
  // `toSorted` gives a copy. Sorting in place would compare the list with itself.
  expect(debts).toEqual(debts.toSorted((one, other) => other - one));
});

test("the budget's workbook counts with what the screen shows", () => {
  const syndic = client();
  const { year } = syndic.read("/pot/");
  const { totals, rows } = syndic.read(`/budget/${year}/`);
  const { job_id } = syndic.read(`/budget/${year}/export/?format=xlsx&lang=fr`);
  syndic.read(`/jobs/${job_id}/`);
  const { file_id } = syndic.read(`/jobs/${job_id}/`).result;
  // The first row holds the headings and is dropped.
  const [, ...lines] = (readSheet(bytesOf(syndic, file_id)) ?? []).map(({ cells }) => cells);
  // One line more than the budget has rows: the totals at the end.
  expect(lines).toHaveLength(rows.length + 1);
  // The name in the first cell is skipped, and both sides become numbers so that "1200.00" and
  // "1200" are equal.
  expect(lines.at(-1)?.slice(1).map(Number)).toEqual([totals.planned, totals.spent, totals.left].map(Number));
});

const backwards = { type: "RANGE", from: "2025-02-01", to: "2025-01-01" };
/**
 * These cases hold only while the demonstration's own day lies before the periods they ask for.
 */
const december = { type: "MONTH", year: 2027, month: 12 };
test.each([
  ["ends before it begins", "payments", { period: backwards }, "period"],
  ["has not begun", "payments", { period: december }, "period"],
  ["has not begun", "expenses", { period: december }, "period"],
  ["has not begun", "yearly-accounts", { period: { type: "YEAR", year: 2028 } }, "period"],
  ["has not begun", "unit-statements", { unit_id: "unit-3", from: "2027-12-01" }, "from"],
])("a period that %s is refused by its field: %s", (_, kind, asked, field) => {
  const body = { format: "PDF", language: "fr", ...asked };
  const refused = client().call("POST", `/reports/${kind}/`, { body });
  // The keys are compared as a whole list, so an error on a second field would fail the case too.
  expect([refused.status, Object.keys(refused.body.errors)]).toEqual([422, [field]]);
});
