/*
 * Answers the cards of the dashboard, each from its own route with its own permission. The routes
 * store nothing themselves and work their figures out from the world on each request. Payments,
 * debts and due reminders start from what the caller may see, while the pot and the next assembly
 * are read from the world as a whole.
 */
import { WHOLE_BOOKS } from "@/shell/permissions";
import { on } from "../server/calls";
import { visibleMoney, visibleUnits } from "../server/sight";
import { arrearsOf, followed } from "../world/arrears";
import { nextAssembly } from "../world/assemblies";
import { thisYear } from "../world/buildings";
import { daysBetween } from "../world/days";
import { decimal, sum } from "../world/money";
import { yearNotices } from "../world/notices";
import { potOf, yearOfPot } from "../world/pot";
import { today } from "../world/world";

on("GET", "/dashboard/payments/", "payments.see", (call) => {
  const day = today(call.world);
  // Money given for a collection is left out of all the figures below, including the cheques.
  const payments = visibleMoney(call).filter(({ collection }) => !collection);
  const waiting = payments.filter(({ status }) => status === "WAITING");
  // Goes by the day the money was counted, not handed over, so money without such a day adds 0. On
  // 2025-03-14 the month's figure starts at 2025-03-01.
  const received = (since: string) =>
    decimal(sum(payments, ({ countedOn, amount }) => (countedOn && countedOn >= since ? amount : 0)));
  // The latest are the last five recorded payments in book order, turned round so that the last
  // one leads. Due cheques are a part of the waiting ones: one dated today is due, one without a
  // date is only waiting.
  return {
    received_this_month: received(`${day.slice(0, 7)}-01`),
    received_today: received(day),
    latest: payments
      .filter(({ status }) => status === "RECORDED")
      .slice(-5)
      .reverse()
      .map(({ id, unit, method, receivedOn, amount }) => ({
        id,
        unit: { reference: unit.reference },
        owner_name: unit.owners[0]?.name ?? "",
        method,
        date: receivedOn,
        amount: decimal(amount),
      })),
    cheques_due: { count: waiting.filter(({ chequeDate }) => chequeDate && chequeDate <= day).length },
    waiting_cheques: { count: waiting.length },
  };
});

on("GET", "/dashboard/owed/", "charges.see", (call) => {
  const units = visibleUnits(call);
  // A balance below zero is a debt. Units in credit are left out so that they don't lower the
  // total: balances of -500, -200 and +100 give 700 owed by two units.
  const owing = units.filter(({ ledger }) => ledger.balance < 0);
  const { year, active, isDue, missing } = yearNotices(call.world, units);
  return {
    total_owed: decimal(-sum(owing, ({ ledger }) => ledger.balance)),
    units_owing: owing.length,
    yearly_notices: {
      offered: isDue,
      year,
      units_with_notice: active.length - missing.length,
      units_without_notice: missing.length,
      active_units: active.length,
    },
  };
});

on("GET", "/dashboard/reminders/", "reminders.see", (call) => {
  // Worked out once and handed to arrearsOf for each unit, instead of again for every unit.
  const known = followed(call.world);
  return {
    units_due_today: visibleUnits(call).filter((unit) => arrearsOf(call.world, unit, known).due).length,
  };
});

on("GET", "/dashboard/pot/", WHOLE_BOOKS, ({ world }) => {
  const year = thisYear(world);
  const pot = potOf(world);
  const { from, asOf } = yearOfPot(world, year);
  // The span ends at asOf, so what is left is the pot's figure for that day.
  const { start, paid, spent, change, end } = pot.during(from, asOf);
  return {
    year,
    left: decimal(end),
    change_this_year: decimal(change),
    year_opening: decimal(start),
    paid_this_year: decimal(paid),
    spent_this_year: decimal(spent),
    warnings: pot.warnings(),
  };
});

on("GET", "/dashboard/next-assembly/", "assemblies.see", ({ world }) => {
  const assembly = nextAssembly(world);
  if (!assembly) return { assembly: null };
  const { id, title, date, time, place } = assembly;
  const days = daysBetween(today(world), date);
  // Seven days ahead still counts as soon, eight does not.
  return { assembly: { id, title, date, time, place, days_until: days, is_soon: days <= 7 } };
});
