/*
 * Prepares three reports for a chosen period: payments received, expenses, and the accounts of the
 * pot. Each route reads the period, gathers its figures from the world and hands startReport a
 * function that lays out title, rows and foot. That function gets say, which picks the words in
 * the report's language, so texts are kept in French and Arabic until then. Listed lines and
 * counted amounts differ: cancelled or waiting lines can be shown without entering the totals.
 */
import { formatDate } from "@/core/format";
import type { Method } from "@/shell/kits/paymentMethods";
import { WHOLE_BOOKS } from "@/shell/permissions";
import { on } from "../server/calls";
import { choice, flag, oneOf, read } from "../server/fields";
import { readPeriod } from "../server/period";
import { check } from "../server/refusal";
import { type Say, startReport } from "../server/reports";
import { inSight, visibleBuildings, visibleMoney, visibleUnits } from "../server/sight";
import { categoriesOf } from "../world/categories";
import { spendingByCategory } from "../world/categorySpending";
import type { IsoDay } from "../world/days";
import { type Expense, paidName } from "../world/expenses";
import { dirhams, sum } from "../world/money";
import { METHODS, type MoneyIn } from "../world/moneyIn";
import { payeeRefundsOf } from "../world/payeeRefunds";
import { potOf } from "../world/pot";
import { potOpening } from "../world/potOpening";
import { nameIn, type Words } from "../world/words";
import { today } from "../world/world";
import { expensesIn } from "./expenses";

const METHOD_WORDS: Record<Method, Words> = {
  CASH: { fr: "Espèces", ar: "نقدًا" },
  CHEQUE: { fr: "Chèque", ar: "شيك" },
  TRANSFER: { fr: "Virement", ar: "تحويل" },
};
/**
 * Empty for recorded money, so that only the unusual lines carry a remark.
 */
const MONEY_STATUS: Record<MoneyIn["status"], Words> = {
  RECORDED: { fr: "", ar: "" },
  WAITING: { fr: "en attente", ar: "في الانتظار" },
  CANCELLED: { fr: "annulé", ar: "ملغى" },
};
const DAY = { fr: "Date", ar: "التاريخ" };
const AMOUNT = { fr: "Montant", ar: "المبلغ" };
const TOTAL = { fr: "Total", ar: "المجموع" };
const REMARK = { fr: "Remarque", ar: "ملاحظة" };

/** Lines that begin with their day. */
type DayRow = [IsoDay, ...(string | number)[]];

/** By the day that each line shows; those of one day as they were recorded. */
const byDay = (rows: readonly DayRow[]) =>
  rows.toSorted(([one], [other]) => (one < other ? -1 : one > other ? 1 : 0));

on("POST", "/reports/payments/", "payments.see", (call) => {
  const { body } = call;
  const period = readPeriod(call);
  const asked = read(body, {
    method: choice(METHODS),
    building_id: oneOf(visibleBuildings(call)),
    include_waiting: flag,
    include_cancelled: flag,
  });
  // Money not yet counted falls back on the day it was handed over, so that a waiting cheque still
  // has a place in the period. A cheque received on 2024-12-28 and counted on 2025-01-05 belongs
  // to 2025.
  const dayOfMoney = ({ countedOn, receivedOn }: MoneyIn) => countedOn ?? receivedOn;
  // Recorded payments are in without a flag; waiting and cancelled ones each need their own. Both
  // ends of the period are included, and money for a collection is left out.
  const rows = visibleMoney(call).filter(
    (money) =>
      !money.collection &&
      (!asked.building_id || money.unit.building === asked.building_id) &&
      (!asked.method || asked.method === money.method) &&
      (money.status === "RECORDED" ||
        (money.status === "WAITING" ? asked.include_waiting : asked.include_cancelled)) &&
      dayOfMoney(money) >= period.from &&
      dayOfMoney(money) <= period.to,
  );
  // Adds up recorded money only, of one method or of all. With 300 and 200 recorded and a waiting
  // cheque of 100 listed, the total is 500.
  const total = (method?: Method) =>
    dirhams(
      sum(rows, (money) =>
        money.status === "RECORDED" && (!method || money.method === method) ? money.amount : 0,
      ),
    );
  return startReport(call, "PAYMENTS", { period }, (say) => ({
    title: say({ fr: "Paiements reçus", ar: "الأداءات المتوصل بها" }),
    head: [
      DAY,
      { fr: "Lot", ar: "الوحدة" },
      { fr: "Propriétaire", ar: "المالك" },
      { fr: "Payé par", ar: "طريقة الأداء" },
      AMOUNT,
      REMARK,
    ].map(say),
    rows: byDay(
      rows.map((money) => [
        dayOfMoney(money),
        money.unit.reference,
        money.unit.owners[0]?.name ?? "",
        say(METHOD_WORDS[money.method]),
        dirhams(money.amount),
        say(MONEY_STATUS[money.status]),
      ]),
    ),
    foot: [...METHODS.map((method) => [say(METHOD_WORDS[method]), total(method)]), [say(TOTAL), total()]],
  }));
});

on("POST", "/reports/expenses/", "expenses.see", (call) => {
  const { world, body } = call;
  const period = readPeriod(call);
  const asked = read(body, {
    category_id: oneOf(categoriesOf(world)),
    building_id: oneOf(visibleBuildings(call)),
    paid_from: choice(["ALL", "POT", "COLLECTION"]),
    include_payee_refunds: flag,
    include_cancelled: flag,
  });
  // Both the first and the last day belong to the period.
  const within = (at: IsoDay) => at >= period.from && at <= period.to;
  // Takes only the fields that expenses and refunds have in common, so that both go through the
  // same filters. POT keeps what has no collection, COLLECTION what has one, and ALL or no choice
  // keeps both.
  const isAsked = ({
    building,
    category,
    collection,
  }: Pick<Expense, "building" | "category" | "collection">) =>
    (!asked.building_id || building === asked.building_id) &&
    (!asked.category_id || category === asked.category_id) &&
    (asked.paid_from === "POT" ? !collection : asked.paid_from !== "COLLECTION" || !!collection);
  const expenses = expensesIn(call).filter(
    (expense) =>
      isAsked(expense) &&
      within(expense.paidOn) &&
      (expense.status !== "CANCELLED" || asked.include_cancelled),
  );
  // Refunds appear only when asked for. A cancelled one stays out even if cancelled lines are
  // included, since that flag is used for expenses alone.
  const refunds = inSight(call, payeeRefundsOf(world)).filter(
    (refund) =>
      asked.include_payee_refunds &&
      refund.cancelReason === null &&
      isAsked(refund) &&
      within(refund.receivedOn),
  );
  // Cancelled expenses may be among the lines but count as 0 here.
  const spent = sum(expenses, ({ status, amount }) => (status === "CANCELLED" ? 0 : amount));
  const back = sum(refunds, ({ amount }) => amount);
  // A refund is a negative amount in its line, while the foot gives the sum of refunds as a
  // positive number and then subtracts it: 1000 spent and 150 given back leave 850.
  return startReport(call, "EXPENSES", { period }, (say) => ({
    title: say({ fr: "Dépenses", ar: "المصاريف" }),
    head: [DAY, { fr: "Catégorie", ar: "الفئة" }, { fr: "Payé à", ar: "المستفيد" }, AMOUNT, REMARK].map(say),
    rows: byDay([
      ...expenses.map(
        (expense): DayRow => [
          expense.paidOn,
          nameIn(say.language, expense.category),
          paidName(expense),
          dirhams(expense.amount),
          expense.status === "CANCELLED" ? say({ fr: "annulée", ar: "ملغى" }) : "",
        ],
      ),
      ...refunds.map(
        (refund): DayRow => [
          refund.receivedOn,
          nameIn(say.language, refund.category),
          refund.payee.name,
          dirhams(-refund.amount),
          say({ fr: "rendu", ar: "مسترد" }),
        ],
      ),
    ]),
    foot: [
      [say({ fr: "Payé", ar: "المدفوع" }), dirhams(spent)],
      [say({ fr: "Rendu", ar: "المسترد" }), dirhams(back)],
      [say(TOTAL), dirhams(spent - back)],
    ],
  }));
});

/** "Comptes de 2025" for a whole year, else with its days. */
function accountsTitle(say: Say, from: IsoDay, to: IsoDay): string {
  const year = from.slice(0, 4);
  // Only the exact first and last day of the same year give the short title; 2025-01-01 to
  // 2025-12-30 is named by its two days.
  if (from === `${year}-01-01` && to === `${year}-12-31`)
    return say({ fr: `Comptes de ${year}`, ar: `حسابات ${year}` });
  const [first, last] = [from, to].map((day) => formatDate(day, say.language, "long"));
  return say({ fr: `Comptes du ${first} au ${last}`, ar: `حسابات من ${first} إلى ${last}` });
}

/** What the pot's own screen says of its figures. */
const potWarning = ({ code, count }: { code: string; count?: number }): Words =>
  code === "POT_OPENING_MISSING"
    ? {
        fr: "Le montant d’ouverture de la caisse manque : les comptes partent de zéro.",
        ar: "مبلغ افتتاح الصندوق ناقص: الحسابات تبدأ من صفر.",
      }
    : {
        fr: `Enregistrements d’avant l’ouverture de la caisse, qui ne comptent pas : ${count}`,
        ar: `تسجيلات قبل افتتاح الصندوق، غير محتسبة: ${count}`,
      };

/**
 * Writes the day out in both languages at once, because warnings and refusals are made where no
 * say is at hand. The end is added after the day, for a full stop.
 */
const onDay = (fr: string, ar: string, day: IsoDay, end = ""): Words => ({
  fr: `${fr} ${formatDate(day, "fr", "long")}${end}`,
  ar: `${ar} ${formatDate(day, "ar", "long")}${end}`,
});

const atOpening = (day: IsoDay) => onDay("À l’ouverture de la caisse, le", "عند افتتاح الصندوق، في", day);

const beforeOpening = (day: IsoDay) =>
  onDay(
    "Les comptes commencent à l’ouverture de la caisse, le",
    "تبدأ الحسابات عند افتتاح الصندوق، في",
    day,
    ".",
  );

/** The same figures as those of the pot. */
on("POST", "/reports/yearly-accounts/", WHOLE_BOOKS, (call) => {
  const { world, body } = call;
  const { from, to } = readPeriod(call);
  const day = today(world);
  // The earlier of the two days, found by sorting them as text, so the figures don't run past
  // today: for a year ending 2025-12-31, asked for on 2025-06-15, they stop at 2025-06-15.
  const [last = to] = [to, day].sort();
  // Without a recorded opening the start of the period takes its place, so no warning about the
  // opening day is added below.
  const opened = potOpening(world)?.asOf ?? from;
  // A period that ends before the pot was opened is refused. One that only starts before it goes
  // through and gets the same sentence as a warning.
  check({ period: last < opened && beforeOpening(opened) });
  const pot = potOf(world);
  const year = pot.during(from, last);
  // Units in credit count as 0 and don't offset the others: balances of -300 and +100 give 300.
  // These are present balances whatever the period, which is why their line in the foot bears
  // today's date and not the last day counted.
  const owed = sum(visibleUnits(call), ({ ledger }) => Math.max(0, -ledger.balance));
  const warnings = [...(from < opened ? [beforeOpening(opened)] : []), ...pot.warnings().map(potWarning)];
  // The title keeps the days that were asked for, while the foot says up to which day was counted.
  // Money going out has its sign turned, so it reads as negative between the opening figure and
  // what is left. Categories whose net is 0 are dropped, and the empty rows set the parts of the
  // foot apart.
  return startReport(call, "YEARLY_ACCOUNTS", { period: { from, to }, warnings }, (say) => ({
    title: accountsTitle(say, from, to),
    rows: [
      [say(from < opened ? atOpening(opened) : { fr: "Au début", ar: "في البداية" }), dirhams(year.start)],
      [say({ fr: "Payé par les propriétaires", ar: "أداه الملاك" }), dirhams(year.paid)],
      [say({ fr: "Rendu par les fournisseurs", ar: "أرجعه المزوّدون" }), dirhams(year.givenBack)],
      [say({ fr: "Remboursé aux propriétaires", ar: "أُرجع للملاك" }), dirhams(-year.refunded)],
      [say({ fr: "Dépensé", ar: "المصروف" }), dirhams(-year.spent)],
      [say({ fr: "Reste", ar: "الباقي" }), dirhams(year.end)],
    ],
    foot: [
      [say(onDay("Compté jusqu’au", "محسوبة إلى غاية", last))],
      [],
      [
        say({
          fr: "Dépensé par catégorie, moins ce qui a été rendu",
          ar: "المصروف حسب الفئة، بعد خصم ما أُرجع",
        }),
      ],
      ...spendingByCategory(world, from, last).flatMap(({ category, net }) =>
        net ? [[nameIn(say.language, category), dirhams(net)]] : [],
      ),
      ...(body.flag("include_owed")
        ? [[], [say(onDay("Les lots doivent au", "ما على الوحدات في", day)), dirhams(owed)]]
        : []),
    ],
  }));
});
