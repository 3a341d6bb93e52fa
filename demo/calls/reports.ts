import type { ReportRecord } from "@/features/residence/data/reports";
import { isGranted } from "@/shell/permissions";
import { rightsOf } from "../accounts/rights";
import { statement } from "../papers/accounts";
import { type Call, on } from "../server/calls";
import { day, oneOf, pastDay, read } from "../server/fields";
import { readJob } from "../server/jobs";
import { paged } from "../server/lists";
import { check, notFound } from "../server/refusal";
import { type Content, type Report, reportsOf, startReport } from "../server/reports";
import { inSight, visibleMoney, visibleUnit, visibleUnits } from "../server/sight";
import { buildingsOf, unitTypesOf } from "../world/buildings";
import { categoriesOf } from "../world/categories";
import { addDays, dayNumber, dayOf, type IsoDay, isDay } from "../world/days";
import { paidName } from "../world/expenses";
import { balanceOn, inOrder, unpaidYears } from "../world/ledger";
import { type Centimes, centimesOf, decimal, sum } from "../world/money";
import type { MoneyIn } from "../world/moneyIn";
import { payeeRefundsOf } from "../world/payeeRefunds";
import { potOf } from "../world/pot";
import type { Unit } from "../world/unit";
import { today } from "../world/world";
import { expensesIn } from "./expenses";
import { netByCategory } from "./pot";

const SEEN_WITH = {
  PAYMENTS: "payments.see",
  UNIT_BALANCES: "charges.see",
  UNPAID_UNITS: "charges.see",
  UNIT_STATEMENT: "charges.see",
  EXPENSES: "expenses.see",
  YEARLY_ACCOUNTS: "expenses.see",
  OWNER_CONTACTS: "owners.see",
} as const;
type Kind = keyof typeof SEEN_WITH;

const dirhams = (amount: Centimes) => Number(decimal(amount));

/** Every read finds the work one step further. */
function record(call: Call, { job: { id }, about }: Report): ReportRecord {
  const { status, file } = readJob(call.world, id);
  const isDone = status === "SUCCEEDED";
  return {
    ...about,
    id,
    status: isDone ? "READY" : status,
    file_id: file?.id ?? null,
    job_id: id,
    error_code: null,
    row_count: isDone ? about.row_count : null,
    warnings: [],
  };
}

type Asked = { period?: { from?: IsoDay; to?: IsoDay }; asOf?: IsoDay; unit?: string };

function start(call: Call, kind: Kind, asked: Asked, content: Content): ReportRecord {
  const { world, body, session } = call;
  const made = {
    ...asked,
    kind,
    format: body.text("format"),
    language: body.language(),
    by: session.account.email,
  };
  const report = startReport(world, made, content);
  const { job, about } = report;
  return {
    ...about,
    id: job.id,
    status: "QUEUED",
    file_id: null,
    job_id: job.id,
    error_code: null,
    row_count: null,
    warnings: [],
  };
}

const reportIn = (call: Call, kind: Kind, id: string): ReportRecord => {
  const report = reportsOf(call.world).find(
    ({ job, about, by }) => job.id === id && about.kind === kind && by === call.session.account.email,
  );
  if (!report) throw notFound();
  return record(call, report);
};

on("GET", "/reports/", "self", (call) => {
  const rights = rightsOf(call.session.account);
  const own = reportsOf(call.world).filter(
    ({ about, by }) =>
      by === call.session.account.email &&
      Object.entries(SEEN_WITH).some(([kind, code]) => kind === about.kind && isGranted(rights, code)),
  );
  return paged(call.query, own, (report) => record(call, report));
});

/** The first and the last day of the period that is asked for. */
function readPeriod({ body }: Call): { from: IsoDay; to: IsoDay } {
  const period = body.part("period");
  const type = period.text("type");
  const year = Number(period.text("year"));
  const months = (first: number, count: number) => ({
    from: new Date(Date.UTC(year, first)).toISOString().slice(0, 10),
    to: new Date(Date.UTC(year, first + count, 0)).toISOString().slice(0, 10),
  });
  const isYear = Number.isInteger(year) && year > 1900 && year < 3000;
  const dated = type === "DAY" || type === "WEEK";
  const days = dated
    ? [period.text("date")]
    : type === "RANGE"
      ? [period.text("from"), period.text("to")]
      : [];
  const [first = "", last = first] = days;
  check({
    period: !(days.length ? days.every(isDay) && first <= last : isYear) && {
      fr: "Cette période n’est pas valable.",
      ar: "هذه الفترة غير صالحة.",
    },
  });
  if (type === "WEEK") {
    // Day 4 since 1970 was the first Monday.
    const monday = dayNumber(first) - ((dayNumber(first) + 3) % 7);
    return { from: dayOf(monday), to: dayOf(monday + 6) };
  }
  if (days.length) return { from: first, to: last };
  if (type === "MONTH") return months(Number(period.text("month")) - 1, 1);
  return type === "HALF_YEAR" ? months(period.text("half") === "2" ? 6 : 0, 6) : months(0, 12);
}

/** Rows of the chosen building; all without one. */
function ofBuilding({ world, body }: Call) {
  const { building_id: chosen } = read(body, { building_id: oneOf(buildingsOf(world)) });
  return ({ building }: Pick<Unit, "building">) => !chosen || building === chosen;
}

const METHODS = { CASH: "Espèces", CHEQUE: "Chèque", TRANSFER: "Virement" };

on("POST", "/reports/payments/", "payments.see", (call) => {
  const { body } = call;
  const period = readPeriod(call);
  const isThere = ofBuilding(call);
  const dayOfMoney = ({ countedOn, receivedOn }: MoneyIn) => countedOn ?? receivedOn;
  const rows = visibleMoney(call).filter(
    (money) =>
      !money.collection &&
      isThere(money.unit) &&
      (!body.text("method") || body.text("method") === money.method) &&
      (money.status === "RECORDED" ||
        body.flag(money.status === "WAITING" ? "include_waiting" : "include_cancelled")) &&
      dayOfMoney(money) >= period.from &&
      dayOfMoney(money) <= period.to,
  );
  const counted = rows.filter(({ status }) => status === "RECORDED");
  const total = (method?: string) =>
    dirhams(sum(counted, (money) => (!method || money.method === method ? money.amount : 0)));
  return start(
    call,
    "PAYMENTS",
    { period },
    {
      title: "Paiements reçus",
      rows: rows.map((money) => [
        dayOfMoney(money),
        money.unit.reference,
        money.unit.owners[0]?.name ?? "",
        METHODS[money.method],
        dirhams(money.amount),
        { RECORDED: "", WAITING: "en attente", CANCELLED: "annulé" }[money.status],
      ]),
      foot: [...Object.entries(METHODS).map(([method, name]) => [name, total(method)]), ["Total", total()]],
    },
  );
});

on("POST", "/reports/expenses/", "expenses.see", (call) => {
  const { world, body } = call;
  const period = readPeriod(call);
  const isThere = ofBuilding(call);
  const { category_id: category } = read(body, { category_id: oneOf(categoriesOf(world)) });
  const from = body.text("paid_from");
  const within = (at: IsoDay) => at >= period.from && at <= period.to;
  const isAsked = (
    item: Pick<ReturnType<typeof expensesIn>[number], "building" | "category" | "collection">,
  ) =>
    isThere(item) &&
    (!category || item.category === category) &&
    (from === "POT" ? !item.collection : from !== "COLLECTION" || !!item.collection);
  const expenses = expensesIn(call).filter(
    (expense) =>
      isAsked(expense) &&
      within(expense.paidOn) &&
      (expense.status !== "CANCELLED" || body.flag("include_cancelled")),
  );
  const refunds = inSight(call, payeeRefundsOf(world), (refund) => refund).filter(
    (refund) =>
      body.flag("include_payee_refunds") &&
      refund.cancelReason === null &&
      isAsked(refund) &&
      within(refund.receivedOn),
  );
  const spent = sum(expenses, ({ status, amount }) => (status === "CANCELLED" ? 0 : amount));
  const back = sum(refunds, ({ amount }) => amount);
  return start(
    call,
    "EXPENSES",
    { period },
    {
      title: "Dépenses",
      rows: [
        ...expenses.map((expense) => [
          expense.paidOn,
          expense.category.name,
          paidName(expense),
          dirhams(expense.amount),
          expense.status === "CANCELLED" ? "annulée" : "",
        ]),
        ...refunds.map((refund) => [
          refund.receivedOn,
          refund.category.name,
          refund.payee.name,
          dirhams(-refund.amount),
          "rendu",
        ]),
      ],
      foot: [
        ["Payé", dirhams(spent)],
        ["Rendu", dirhams(back)],
        ["Total", dirhams(spent - back)],
      ],
    },
  );
});

const unitRow = (unit: Unit) => [unit.reference, unit.owners[0]?.name ?? ""];

/** Units with what stood in their account at the end of the day that is asked for. */
function balances(call: Call) {
  const { world, body } = call;
  const { as_of: asOf } = read(body, { as_of: pastDay(today(world)) });
  const isThere = ofBuilding(call);
  const on = asOf ?? today(world);
  const rows = visibleUnits(call)
    .filter(isThere)
    .map((unit) => ({ unit, balance: balanceOn(unit.ledger, on) }));
  const order = body.text("ordering");
  if (order === "-owed") rows.sort((one, other) => one.balance - other.balance);
  return { asOf: on, rows };
}

on("POST", "/reports/unit-balances/", "charges.see", (call) => {
  const { world, body } = call;
  const { unit_type_id: type } = read(body, { unit_type_id: oneOf(unitTypesOf(world)) });
  const wanted = body.text("balance");
  const { asOf, rows } = balances(call);
  const shown = rows.filter(
    ({ unit, balance }) =>
      (!type || unit.type === type) &&
      (unit.isActive || (balance !== 0 && body.flag("include_switched_off"))) &&
      (wanted === "OWING"
        ? balance < 0
        : wanted === "ADVANCE"
          ? balance > 0
          : wanted !== "ZERO" || balance === 0),
  );
  return start(
    call,
    "UNIT_BALANCES",
    { asOf },
    {
      title: "Soldes des lots",
      rows: shown.map(({ unit, balance }) => [...unitRow(unit), dirhams(balance)]),
      foot: [
        ["Doivent", dirhams(sum(shown, ({ balance }) => Math.max(0, -balance)))],
        ["D’avance", dirhams(sum(shown, ({ balance }) => Math.max(0, balance)))],
      ],
    },
  );
});

on("POST", "/reports/unpaid-units/", "charges.see", (call) => {
  const least = centimesOf(call.body.text("minimum_owed")) ?? 0;
  const { asOf, rows } = balances(call);
  const owing = rows.filter(({ balance }) => balance < 0 && -balance >= least);
  return start(
    call,
    "UNPAID_UNITS",
    { asOf },
    {
      title: "Lots qui n’ont pas payé",
      rows: owing.map(({ unit, balance }) => {
        const lines = inOrder(unit.ledger).filter(({ date }) => date <= asOf);
        return [...unitRow(unit), dirhams(-balance), String(unpaidYears({ lines, balance })[0] ?? "")];
      }),
      foot: [["Total", dirhams(sum(owing, ({ balance }) => -balance))]],
    },
  );
});

on("POST", "/reports/owner-contacts/", "owners.see", (call) => {
  const { body } = call;
  const kind = body.text("kind");
  const units = visibleUnits(call).filter(ofBuilding(call));
  const owners = new Set(
    units.flatMap((unit) => (body.flag("main_contacts_only") ? unit.owners.slice(0, 1) : unit.owners)),
  );
  const shown = [...owners].filter(
    (owner) =>
      (!kind || owner.kind === kind) &&
      (!body.has("lives_abroad") || (owner.livesAbroad === true) === body.flag("lives_abroad")),
  );
  return start(
    call,
    "OWNER_CONTACTS",
    {},
    {
      title: "Propriétaires et téléphones",
      rows: shown.map(({ name, phone, units: own }) => [
        name,
        phone ?? "",
        own.map(({ reference }) => reference).join(", "),
      ]),
    },
  );
});

/** The same figures as those of the pot. */
on("POST", "/reports/yearly-accounts/", { code: "expenses.see", allBuildings: true }, (call) => {
  const { world, body } = call;
  const { from, to } = readPeriod(call);
  const [last = to] = [to, today(world)].sort();
  const pot = potOf(world);
  const moved = pot.between(from, last);
  const owed = sum(visibleUnits(call), ({ ledger }) => Math.max(0, -ledger.balance));
  return start(
    call,
    "YEARLY_ACCOUNTS",
    { period: { from, to } },
    {
      title: `Comptes du ${from} au ${to}`,
      rows: [
        ["Au début", dirhams(pot.on(addDays(from, -1)))],
        ["Payé par les propriétaires", dirhams(moved.paid)],
        ["Rendu par les fournisseurs", dirhams(moved.givenBack)],
        ["Remboursé aux propriétaires", dirhams(-moved.refunded)],
        ["Dépensé", dirhams(-moved.spent)],
        ["Reste", dirhams(pot.on(last))],
      ],
      foot: [
        ["Dépensé par catégorie, moins ce qui a été rendu"],
        ...netByCategory(call, from, last).map(({ category, net }) => [category.name, Number(net)]),
        ...(body.flag("include_owed") ? [[], ["Les lots doivent aujourd’hui", dirhams(owed)]] : []),
      ],
    },
  );
});

on("POST", "/reports/unit-statements/", "charges.see", (call) => {
  const { world, body } = call;
  const unit = visibleUnit(call, body.text("unit_id"));
  const period = read(body, { from: day, to: day });
  const [from, to] = [period.from ?? "", period.to ?? ""];
  check({
    from: from && to && from > to && { fr: "Le début est après la fin.", ar: "البداية بعد النهاية." },
  });
  const lines = inOrder(unit.ledger).filter(({ date }) => date >= from && (!to || date <= to));
  return start(
    call,
    "UNIT_STATEMENT",
    { unit: unit.reference, period: { from: from || undefined, to: to || undefined } },
    {
      title: `Relevé du lot ${unit.reference}`,
      rows: lines.map(({ date, amount }) => [date, dirhams(amount)]),
      paper: statement(world, unit, { language: body.language(), from, to }),
    },
  );
});

on("GET", "/reports/payments/{report_id}/", "payments.see", (call) =>
  reportIn(call, "PAYMENTS", call.path.report_id),
);
on("GET", "/reports/expenses/{report_id}/", "expenses.see", (call) =>
  reportIn(call, "EXPENSES", call.path.report_id),
);
on("GET", "/reports/unit-balances/{report_id}/", "charges.see", (call) =>
  reportIn(call, "UNIT_BALANCES", call.path.report_id),
);
on("GET", "/reports/unpaid-units/{report_id}/", "charges.see", (call) =>
  reportIn(call, "UNPAID_UNITS", call.path.report_id),
);
on("GET", "/reports/owner-contacts/{report_id}/", "owners.see", (call) =>
  reportIn(call, "OWNER_CONTACTS", call.path.report_id),
);
on("GET", "/reports/yearly-accounts/{report_id}/", { code: "expenses.see", allBuildings: true }, (call) =>
  reportIn(call, "YEARLY_ACCOUNTS", call.path.report_id),
);
on("GET", "/reports/unit-statements/{report_id}/", "charges.see", (call) =>
  reportIn(call, "UNIT_STATEMENT", call.path.report_id),
);
