/*
 * Answers three read-only requests about one unit: where its account stands, the lines that led
 * there, and the history from before its opening. Each finds the unit through visibleUnit first.
 * Balances are signed, with payments adding and charges taking away.
 */
import { on } from "../server/calls";
import { paged } from "../server/lists";
import { visibleUnit } from "../server/sight";
import { thisYear } from "../world/buildings";
import { inOrder, unpaidSince } from "../world/ledger";
import { decimal, decimalOrNull, sum } from "../world/money";
import { moneyBook, receiptNumber } from "../world/moneyIn";
import { dueFor } from "../world/unit";
import { today } from "../world/world";

on("GET", "/units/{unit_id}/account/", "charges.see", (call) => {
  const { world, path } = call;
  const unit = visibleUnit(call, path.unit_id);
  const since = unpaidSince(unit.ledger);
  const [contact] = unit.owners;
  return {
    unit: { id: unit.id, reference: unit.reference },
    balance: decimal(unit.ledger.balance),
    as_of: today(world),
    amount_this_year: { amount: decimalOrNull(dueFor(unit, thisYear(world))) },
    oldest_unpaid_year: since === "BEFORE" ? null : since,
    main_contact: contact ? { name: contact.name, phone: contact.phone } : null,
  };
});

on("GET", "/units/{unit_id}/account/lines/", "charges.see", (call) => {
  const { world, path, query } = call;
  const { byId } = moneyBook(world);
  // The balance runs over the full ledger in order, before lines are turned round or filtered.
  // With -1000 then +400 the lines carry -1000 and -600, and the second still says -600 when it is
  // shown alone.
  let balance = 0;
  const lines = inOrder(visibleUnit(call, path.unit_id).ledger).map((line) => {
    balance += line.amount;
    return { ...line, balance };
  });
  // The list was made by map, so reversing it in place leaves the ledger as it was.
  if (query.text("ordering") === "-date") lines.reverse();
  // Empty pieces are dropped, and when no kind is left the filter below lets every line through.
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

on("GET", "/units/{unit_id}/opening-history/", "charges.see", (call) => {
  const { rows } = visibleUnit(call, call.path.unit_id).opening;
  const total = (wanted: string) => sum(rows, ({ kind, amount }) => (kind === wanted ? amount : 0));
  // Rows of another kind count as 0 in both totals. Charges of 500 and payments of 300 give a
  // balance of -200.
  const [charges, payments] = [total("CHARGE"), total("PAYMENT")];
  return {
    ...paged(call.query, rows, (row) => ({ ...row, amount: decimal(row.amount) })),
    summary: {
      balance: decimal(payments - charges),
      charges_total: decimal(charges),
      payments_total: decimal(payments),
    },
  };
});
