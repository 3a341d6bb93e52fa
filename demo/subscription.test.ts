/*
 * Checks that the subscription endpoints agree on one amount owed, and that a support client is
 * refused when it acts for the residence. Amounts stay decimal strings: add and subtract combine
 * them and toBe compares them as text, so "10.0" and "10.00" would count as different.
 */
import { add, subtract } from "@/core/format/amounts";
import { type Client, client } from "./client";

/** Every page of a list. */
function all(syndic: Client, path: string) {
  const first = syndic.read(path);
  // The first page is already read, so 3 pages give indexes 0 and 1, hence ?page=2 and ?page=3; a
  // single page gives no further read. The path must come without a query of its own.
  const rest = Array.from({ length: first.total_pages - 1 }, (_, index) =>
    syndic.read(`${path}?page=${index + 2}`),
  );
  return [first, ...rest].flatMap(({ results }) => results);
}

const total = (rows: Record<string, string>[], name: string) =>
  add("0.00", ...rows.map((row) => row[name] ?? ""));

test("invoices, credit notes, payments and statement agree to the centime", () => {
  const syndic = client();
  const invoices = all(syndic, "/subscription/invoices/");
  const credits = all(syndic, "/subscription/credit-notes/");
  const payments = all(syndic, "/subscription/payments/").filter(({ status }) => status === "RECORDED");
  const owed = subtract(
    total(invoices, "total_incl_tax"),
    add(total(credits, "total_incl_tax"), total(payments, "amount")),
  );
  expect(total(invoices, "amount_due")).toBe(owed);
  expect(syndic.read("/subscription/").amount_due).toBe(owed);
  expect(syndic.read("/subscription/invoices/").summary.amount_due).toBe(owed);
  expect(syndic.read("/subscription/statement/").closing_balance).toBe(owed);

  // The opening balance must be what stood before the day `from`. The second statement includes
  // that day, so its lines of that day are taken off again: closing at 900.00 with 300.00 on that
  // day, it must give 600.00.
  const { from, opening_balance } = syndic.read("/subscription/statement/");
  const before = syndic.read(`/subscription/statement/?from=2000-01-01&to=${from}`);
  const onThatDay = before.lines.filter(({ date }: { date: string }) => date === from);
  expect(subtract(before.closing_balance, total(onThatDay, "amount"))).toBe(opening_balance);

  for (const { number } of invoices) {
    const invoice = syndic.read(`/subscription/invoices/${encodeURIComponent(number)}/`);
    expect(total(invoice.lines, "amount_incl_tax")).toBe(invoice.total_incl_tax);
    expect(total(invoice.allocations, "amount")).toBe(invoice.amount_paid);
    expect(total(invoice.credit_notes, "total_incl_tax")).toBe(invoice.amount_credited);
  }
});

test("the vendor's support neither accepts terms nor changes billing details in the residence's place", () => {
  const { call, read } = client("support");
  const [{ document_id }] = read("/legal/current/").results;
  expect(call("POST", "/legal/accept/", { body: { document_id } }).status).toBe(403);
  expect(call("PATCH", "/subscription/billing-details/", { body: { legal_name: "Nelvo" } }).status).toBe(403);
  expect(read("/legal/current/").results[0].accepted).toBe(false);
});
