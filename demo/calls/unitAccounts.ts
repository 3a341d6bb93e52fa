import { statement } from "../papers/accounts";
import { on } from "../server/calls";
import { day, read } from "../server/fields";
import { type Job, readJob, startJob } from "../server/jobs";
import { paged } from "../server/lists";
import { check } from "../server/refusal";
import { visibleUnit } from "../server/sight";
import { thisYear } from "../world/buildings";
import { inOrder, unpaidYears } from "../world/ledger";
import { decimal, sum } from "../world/money";
import { moneyBook, receiptNumber } from "../world/moneyIn";
import { amountFor } from "../world/unit";
import { today } from "../world/world";

on("GET", "/units/{unit_id}/account/", "charges.see", (call) => {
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

on("GET", "/units/{unit_id}/account/lines/", "charges.see", (call) => {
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

on("GET", "/units/{unit_id}/opening-history/", "charges.see", (call) => {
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
});

/** Made in the background: asked for here, then read until it is ready. */
const report = ({ id, file }: Job) =>
  file ? { id, status: "READY", file_id: file.id } : { id, status: "RUNNING" };

on("POST", "/reports/unit-statements/", "charges.see", (call) => {
  const { world, body } = call;
  const unit = visibleUnit(call, body.text("unit_id"));
  const period = read(body, { from: day, to: day });
  const [from, to] = [period.from ?? "", period.to ?? ""];
  check({
    from: from && to && from > to && { fr: "Le début est après la fin.", ar: "البداية بعد النهاية." },
  });
  return report(startJob(world, () => statement(world, unit, { language: body.language(), from, to })));
});

on("GET", "/reports/unit-statements/{report_id}/", "charges.see", ({ world, path }) =>
  report(readJob(world, path.report_id)),
);
