/*
 * Leads one demo residence through a long run of money writes, then checks that the places which
 * tell of money agree. beforeAll runs walk on the client that the whole file shares; each write
 * goes through a writer, which looks for its line in the activity log, notes its endpoint in told
 * and moves the account's clock on. The tests read what this leaves behind: the endpoints nobody
 * wrote to, the sums of pot, budget, reports and archive, and the order of days in the reports.
 */
import { formatMoney } from "@/core/format";
import { accountOf } from "./accounts/accounts";
import { type Client, cents, client, type Json } from "./client";
import { MONEY } from "./log/writes/money";
import { readSheet } from "./papers/workbook";
import { unzip } from "./papers/zip";

interface Line {
  id: string;
  category: string;
  changes: { before?: string; after?: string }[];
}

/**
 * One page of at most 200 lines; the writer finds what is new by comparing ids between two such
 * reads, not by position.
 */
const inLog = ({ read }: Client): Line[] => read("/activity/?page_size=200").results;

/** One write, with a fortnight after it: the log has one line more, which tells the amount. */
function writer(syndic: Client, told: Set<string>) {
  // The account's own clock object, not a copy: adding to its offset is what moves the time of the
  // residence.
  const clock = accountOf(syndic.read("/me/").email)?.clock ?? { offset: 0 };
  return (endpoint: keyof typeof MONEY, amount: string, body: Json = {}, ids: readonly string[] = []) => {
    const known = new Set(inLog(syndic).map(({ id }) => id));
    const [method = "", template = ""] = endpoint.split(" ");
    // Copied because shift empties the list while the ids fill the placeholders from left to
    // right. "POST /payments/{payment_id}/cancel/" with the id of a payment becomes the method
    // POST and that payment's own cancel path.
    const left = [...ids];
    const path = template.replace(/\{\w+\}/g, () => left.shift() ?? "");
    const { status, body: answer } = syndic.call(method, path, { body });
    // The endpoint stands on both sides so that a failure names it, and a refused write puts its
    // answer in the difference.
    expect([endpoint, status < 300 ? "done" : answer]).toEqual([endpoint, "done"]);

    const lines = inLog(syndic).filter(({ id }) => !known.has(id));
    // An amount may stand on either side of a change, so both sides are gathered.
    const amounts = lines.flatMap(({ changes }) => changes.flatMap(({ before, after }) => [before, after]));
    // The list has one entry, so a write that leaves no line, or two, fails here as well as one of
    // another category.
    expect([endpoint, lines.map(({ category }) => category)]).toEqual([endpoint, ["FINANCIAL"]]);
    expect([endpoint, amounts]).toEqual([endpoint, expect.arrayContaining([formatMoney(amount, "fr")])]);
    told.add(endpoint);
    // Fourteen days in milliseconds. The 27 writes of the walk add up to 378 days, so the clock
    // passes into at least one new calendar year.
    clock.offset += 14 * 86_400_000;
    return answer;
  };
}

/** A year of everything that can be done with the residence's money. */
function walk(syndic: Client, told: Set<string>): void {
  const write = writer(syndic, told);
  // A function, because the clock moves after each write and a day that was read once would soon
  // be a fortnight old.
  const today = () => syndic.read("/pot/").as_of;
  const reason = "Saisi par erreur";

  const assembly = syndic.read("/assemblies/?upcoming=true").results[0].id;
  const plan = {
    year: syndic.read("/pot/").year + 1,
    lines: [{ category_id: "category-5", amount: "9100.00" }],
  };
  write("PUT /assemblies/{assembly_id}/year-plan/", "9100.00", plan, [assembly]);

  // Both changes take effect two years on from the pot's year at this moment, and each is
  // withdrawn by the id that is read back from its list.
  const next = { from_year: syndic.read("/pot/").year + 2, note: "" };
  const [unit, type] = ["unit-3", "type-1"];
  write("POST /units/{unit_id}/amounts/", "3100.00", { ...next, amount: "3100.00" }, [unit]);
  const own = syndic.read(`/units/${unit}/amounts/`).changes[0].id;
  write("POST /units/{unit_id}/amounts/{change_id}/withdraw/", "3100.00", { reason }, [unit, own]);
  write("POST /unit-types/{unit_type_id}/amounts/", "3200.00", { ...next, amount: "3200.00" }, [type]);
  const ofType = syndic.read(`/unit-types/${type}/amounts/`).changes[0].id;
  write("POST /unit-types/{unit_type_id}/amounts/{change_id}/withdraw/", "3200.00", { reason }, [
    type,
    ofType,
  ]);

  const cash = () => ({ unit_id: unit, received_on: today(), method: "CASH" });
  // The date on the cheque stays ahead of the walk's clock, also when the cheque is marked as
  // cashed.
  const cheque = () => ({ ...cash(), method: "CHEQUE", reference: "4410022", cheque_date: "2099-01-05" });
  const paid = write("POST /payments/", "701.00", { ...cash(), amount: "701.00" }).id;
  // What is done is undone in the opposite order: the deposit that holds the payment is cancelled
  // first, then the payment itself.
  const banked = write("POST /cash-deposits/", "701.00", { deposited_on: today(), payment_ids: [paid] }).id;
  write("POST /cash-deposits/{deposit_id}/cancel/", "701.00", { reason }, [banked]);
  write("POST /payments/{payment_id}/cancel/", "701.00", { reason }, [paid]);
  const waiting = write("POST /payments/", "702.00", { ...cheque(), amount: "702.00" }).id;
  write("POST /payments/{payment_id}/mark-cashed/", "702.00", { cashed_on: today() }, [waiting]);

  const collection = write("POST /collections/", "150.00", { name: "Arbres", suggested_amount: "150.00" }).id;
  // One dirham-free step above the suggested 150.00, so the amount found in the log can only be
  // that of the gift.
  const gift = { ...cheque(), collection_id: collection, amount: "151.00" };
  const given = write("POST /contributions/", "151.00", gift).id;
  write("POST /contributions/{contribution_id}/mark-cashed/", "151.00", { cashed_on: today() }, [given]);
  write("POST /contributions/{contribution_id}/cancel/", "151.00", { reason }, [given]);

  write("POST /units/{unit_id}/account/corrections/", "9000.00", { amount: "9000.00", reason }, [unit]);
  const back = { unit_id: unit, refunded_on: today(), method: "TRANSFER", paid_to: "Ghita Rami", reason };
  const refund = write("POST /refunds/", "210.00", { ...back, amount: "210.00" }).id;
  write("POST /refunds/{refund_id}/cancel/", "210.00", { reason }, [refund]);

  const taken = { amount: "2000.00", withdrawn_on: today() };
  write("POST /small-cash/withdrawals/", "2000.00", taken);
  const extra = write("POST /small-cash/withdrawals/", "300.00", { ...taken, amount: "300.00" }).id;
  write("POST /small-cash/withdrawals/{withdrawal_id}/cancel/", "300.00", { reason }, [extra]);
  // The day is read once here, so the expense recorded again two writes later keeps the paid_on of
  // the first.
  const spent = { category_id: "category-5", payee_id: "payee-3", paid_on: today(), method: "CASH" };
  const wrong = write("POST /expenses/", "410.00", { ...spent, amount: "410.00" }).id;
  write("POST /expenses/{expense_id}/cancel/", "410.00", { reason }, [wrong]);
  // The path takes the id of the cancelled expense, while the body brings the right amount: 410.00
  // is replaced by 401.00. The refund below then refers to the new record.
  const right = write("POST /expenses/{expense_id}/record-again/", "401.00", { ...spent, amount: "401.00" }, [
    wrong,
  ]).id;
  const returned = {
    payee_id: "payee-3",
    expense_id: right,
    received_on: today(),
    method: "TRANSFER",
    description: "Avoir",
  };
  const credit = write("POST /payee-refunds/", "40.00", { ...returned, amount: "40.00" }).id;
  write("POST /payee-refunds/{refund_id}/cancel/", "40.00", { reason }, [credit]);
  write("POST /pot/opening/correct/", "85000.00", { amount: "85000.00", as_of: "2024-01-01", reason });
}

const syndic = client();
/**
 * Read while the file loads, before beforeAll moves the clock, so this is the year in which the
 * walk begins.
 */
const { year: firstYear } = syndic.read("/pot/");
const told = new Set<string>();
beforeAll(() => walk(syndic, told));

test("a year of writes stands in the log, each with its amount, once", () => {
  // Keeps the order of the keys in MONEY, which the list below must follow. An endpoint added to
  // MONEY fails this test until the walk writes to it or it is named here.
  const untold = Object.keys(MONEY).filter((endpoint) => !told.has(endpoint));
  // Three that move no money, and two of a residence that begins.
  expect(untold).toEqual([
    "POST /collections/{collection_id}/close/",
    "POST /collections/{collection_id}/reopen/",
    "POST /expenses/{expense_id}/attachments/",
    "POST /pot/opening/",
    "POST /residence/start/",
  ]);
});

const linesOf = (workbook: Uint8Array) => (readSheet(workbook) ?? []).map(({ cells }) => cells);
/**
 * Asks for a report, reads it twice and takes the file's id from the second answer, then downloads
 * the workbook as rows of cells.
 */
function reported(path: string, asked: Json): string[][] {
  const body = { format: "XLSX", language: "fr", ...asked };
  const { id } = syndic.call("POST", path, { body }).body;
  syndic.read(`${path}${id}/`);
  const { file_id: file } = syndic.read(`${path}${id}/`);
  return linesOf(syndic.download(`/files/${file}/download/`));
}
/** The amounts of a report, in centimes, by the words at the start of their line. */
const figures = (path: string, asked: Json): Record<string, number> =>
  Object.fromEntries(reported(path, asked).map((cells) => [cells[0], cents(cells.at(-1))]));

/** What stands in two books of the archive and moved the pot, in centimes. */
function archived(): { paid: number; spent: number } {
  syndic.call("POST", "/data-exports/");
  syndic.read("/data-exports/");
  const [{ id }] = syndic.read("/data-exports/").results;
  const files = unzip(syndic.download(`/data-exports/${id}/download/`));
  const total = (book: string) => {
    // The first row holds the headings, and columns are found by their name, so their order in the
    // book doesn't matter.
    const [head = [], ...lines] = linesOf(files.get(`${book}.xlsx`) ?? Buffer.of());
    const column = (line: string[], name: string) => line[head.indexOf(name)];
    // Only recorded lines count, and those that belong to a collection are left out, since their
    // money is not the pot's.
    return lines
      .filter((line) => column(line, "État") === "Enregistré" && !column(line, "Collecte"))
      .reduce((sum, line) => sum + cents(column(line, "Montant")), 0);
  };
  return { paid: total("paiements"), spent: total("depenses") };
}

test("after that year home, pot, budget, reports and archive tell the same", () => {
  const { year: thisYear } = syndic.read("/pot/");
  const total = { paid: 0, spent: 0 };
  // Starts two years before the walk did and ends in the year that the clock has reached: from
  // 2023 if the walk began in 2025.
  for (let year = firstYear - 2; year <= thisYear; year += 1) {
    const pot = syndic.read(`/pot/?year=${year}`);
    const [paid, spent] = [cents(pot.paid_by_owners), cents(pot.spent)];
    const period = { type: "YEAR", year };
    expect(figures("/reports/payments/", { period })).toMatchObject({ Total: paid });
    const expenses = { period, paid_from: "POT", include_payee_refunds: true };
    expect(figures("/reports/expenses/", expenses)).toMatchObject({
      Payé: spent,
      Rendu: cents(pot.given_back_by_payees),
    });
    // Spending is a negative figure in this report. It is written as 0 - spent because -spent
    // would give -0 for a year without expenses, which the matcher tells apart from 0.
    expect(figures("/reports/yearly-accounts/", { period })).toMatchObject({
      "Au début": cents(pot.at_start),
      "Payé par les propriétaires": paid,
      Dépensé: 0 - spent,
      Reste: cents(pot.at_end),
    });
    // The budget counts what was spent less what payees gave back, where the pot keeps the two
    // apart: 401.00 spent and 40.00 returned would make 36100 centimes.
    const net = spent - cents(pot.given_back_by_payees);
    expect(cents(syndic.read(`/budget/${year}/`).totals.spent)).toBe(net);
    const months: string[] = syndic.read(`/budget/${year}/monthly/`).totals;
    // A month may have no total, and then counts as nothing.
    expect(months.reduce((sum, month) => sum + cents(month ?? "0"), 0)).toBe(net);
    total.paid += paid;
    total.spent += spent;
  }
  // The archive isn't split by year, so the loop has to have covered each year in which its books
  // hold money.
  expect(archived()).toEqual(total);

  const { at_end, at_start, paid_by_owners, spent } = syndic.read("/pot/");
  const home = {
    left: at_end,
    year_opening: at_start,
    paid_this_year: paid_by_owners,
    spent_this_year: spent,
  };
  expect(syndic.read("/dashboard/pot/")).toMatchObject(home);
});

test("reports go by the day that each line shows, also for a cheque that was cashed late", () => {
  const { year } = syndic.read("/pot/");
  for (const path of ["/reports/payments/", "/reports/expenses/"]) {
    const asked = { period: { type: "RANGE", from: "2000-01-01", to: `${year}-12-31` } };
    // Keeps the rows that begin with a year and a hyphen, which drops headings and totals.
    const days = reported(path, asked).flatMap(([day = ""]) => (/^\d{4}-/.test(day) ? [day] : []));
    // An empty or nearly empty report would pass as sorted, so a good number of days is asked for
    // first.
    expect(days.length).toBeGreaterThan(50);
    // Days written year first sort as text in the order of time. The copy is needed because sort
    // would rearrange the very list it is compared with.
    expect(days).toEqual([...days].sort());
  }
});
