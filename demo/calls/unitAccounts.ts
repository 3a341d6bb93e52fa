import type { PagedList } from "@/core/api";
import type { AccountLine, UnitAccount } from "@/features/units/data/account";
import type { OpeningHistoryRow, OpeningSummary } from "@/features/units/data/opening";
import { type StoredFile, storeFile } from "../papers/files";
import { statement } from "../papers/texts";
import { on } from "../server/calls";
import { paged } from "../server/lists";
import { notFound, wrongFields } from "../server/refusal";
import { thisYear } from "../world/buildings";
import { isDay } from "../world/days";
import { inOrder, unpaidYears } from "../world/ledger";
import { decimal, sum } from "../world/money";
import { moneyBook, receiptNumber } from "../world/moneyIn";
import { visibleUnit } from "../world/sight";
import { amountFor } from "../world/unit";
import { newId, part, today } from "../world/world";

on("GET", "/units/{unit_id}/account/", "charges.see", (call): UnitAccount => {
  const { world, path } = call;
  const unit = visibleUnit(call, path.unit_id);
  const amount = amountFor(unit, thisYear(world));
  const [contact] = unit.owners;
  return {
    unit: { id: unit.id, reference: unit.reference },
    balance: decimal(unit.ledger.balance),
    as_of: today(world),
    amount_this_year: { amount: amount === null ? null : decimal(amount) },
    oldest_unpaid_year: unpaidYears(unit.ledger)[0] ?? null,
    main_contact: contact ? { name: contact.name, phone: contact.phone } : null,
  };
});

on("GET", "/units/{unit_id}/account/lines/", "charges.see", (call): PagedList<AccountLine> => {
  const { world, path, query } = call;
  const { byId } = moneyBook(world);
  let balance = 0;
  const lines = inOrder(visibleUnit(call, path.unit_id).ledger).map((line) => {
    balance += line.amount;
    return { ...line, balance };
  });
  if (query.text("ordering") === "-date") lines.reverse();
  const kinds = query.text("kind__in").split(",").filter(Boolean);
  const shown = lines.filter(({ kind }) => !kinds.length || kinds.includes(kind));
  return paged(query, shown, ({ id, kind, year, date, reason, amount, source, balance: after }) => {
    const receipt = source ? byId.get(source)?.receipt : null;
    return {
      id,
      kind,
      year,
      date,
      receipt_number: receipt ? receiptNumber(receipt) : null,
      reason,
      amount: decimal(amount),
      balance_after: decimal(after),
    };
  });
});

on(
  "GET",
  "/units/{unit_id}/opening-history/",
  "charges.see",
  (call): PagedList<OpeningHistoryRow, OpeningSummary> => {
    const { rows } = visibleUnit(call, call.path.unit_id).opening;
    const total = (wanted: string) => sum(rows, ({ kind, amount }) => (kind === wanted ? amount : 0));
    const [charges, payments] = [total("CHARGE"), total("PAYMENT")];
    return {
      ...paged(call.query, rows, (row) => ({ ...row, amount: decimal(row.amount) })),
      summary: {
        balance: decimal(payments - charges),
        charges_total: decimal(charges),
        payments_total: decimal(payments),
      },
    };
  },
);

/** Statements are made in the background: each read finds them one step further. */
const reportsOf = part("unit statements", () => new Map<string, { left: number; file: StoredFile }>());

function report(id: string, { left, file }: { left: number; file: StoredFile }) {
  return left > 0 ? { id, status: "RUNNING" } : { id, status: "READY", file_id: file.id };
}

on("POST", "/reports/unit-statements/", "charges.see", (call) => {
  const { world, body } = call;
  const unit = visibleUnit(call, body.text("unit_id"));
  const [from, to] = [body.text("from"), body.text("to")];
  const wrong = { fr: "Cette date n’est pas valable.", ar: "هذا التاريخ غير صالح." };
  if ((from && !isDay(from)) || (to && !isDay(to)) || (from && to && from > to)) {
    throw wrongFields({ from: wrong });
  }
  const language = body.text("language") === "ar" ? "ar" : "fr";
  const id = newId(world, "statement");
  const made = { left: 1, file: storeFile(world, statement(world, unit, { language, from, to })) };
  reportsOf(world).set(id, made);
  return report(id, made);
});

on("GET", "/reports/unit-statements/{report_id}/", "charges.see", ({ world, path }) => {
  const made = reportsOf(world).get(path.report_id);
  if (!made) throw notFound();
  made.left -= 1;
  return report(path.report_id, made);
});
