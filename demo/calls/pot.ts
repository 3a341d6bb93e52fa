/*
 * Shows what went in and out of the pot in a year, and keeps the amount it opened with. The year
 * and each of its months are asked from the same pot through during, only with different first and
 * last days. An opening can be entered once; after that it is corrected, which needs a reason.
 * Both ways read the body with readOpening and hand the result to openPot.
 */
import type { PotOpeningEntry } from "@/features/money/data/pot";
import { WHOLE_BOOKS } from "@/shell/permissions";
import { type Call, on } from "../server/calls";
import { pastDay, read, required, text } from "../server/fields";
import { nameOnly } from "../server/named";
import { check, Refusal } from "../server/refusal";
import { thisYear } from "../world/buildings";
import { spendingByCategory } from "../world/categorySpending";
import { collectionAccount } from "../world/collectionAccounts";
import { collectionsOf } from "../world/collections";
import { addDays, type IsoDay } from "../world/days";
import { centimesOf, decimal } from "../world/money";
import { potOf, yearOfPot } from "../world/pot";
import { openPot, type PotOpening, potOpening, potOpeningsOf } from "../world/potOpening";
import { nameIn } from "../world/words";
import { today, type World } from "../world/world";

/** The months of a year that have begun since the opening, with their last counted day. */
function monthsOf(world: World, year: number, asOf: IsoDay) {
  const opened = potOpening(world)?.asOf ?? "";
  // Makes 13 first days, not 12: month 12 rolls over to 1 January of the next year, and the day
  // before it is the last of December.
  const firstDays = Array.from({ length: 13 }, (_, month) =>
    new Date(Date.UTC(year, month)).toISOString().slice(0, 10),
  );
  return firstDays.slice(0, 12).flatMap((first, month) => {
    const last = addDays(firstDays[month + 1] ?? first, -1);
    // A month is kept if it has begun by asOf and does not end before the opening. Opened on
    // 2024-03-15 and seen on 2024-05-10, the year gives March, April, and May up to the 10th.
    // March still starts on the 1st, since only the end of a month is cut.
    return first <= asOf && last >= opened ? [{ first, last: last < asOf ? last : asOf }] : [];
  });
}

on("GET", "/pot/", WHOLE_BOOKS, ({ world, query, language }) => {
  const year = query.count("year", thisYear(world));
  const pot = potOf(world);
  const { from, asOf } = yearOfPot(world, year);
  const { start, paid, refunded, spent, givenBack, end } = pot.during(from, asOf);
  // A category whose net is zero is left out further down, while every collection is listed,
  // whatever its figures.
  return {
    year,
    at_start: decimal(start),
    paid_by_owners: decimal(paid),
    refunded_to_owners: decimal(refunded),
    spent: decimal(spent),
    given_back_by_payees: decimal(givenBack),
    at_end: decimal(end),
    as_of: asOf,
    months: monthsOf(world, year, asOf).map(({ first, last }) => {
      const month = pot.during(first, last);
      return {
        month: first,
        money_in: decimal(month.moneyIn),
        money_out: decimal(month.moneyOut),
        left: decimal(month.end),
      };
    }),
    by_category: spendingByCategory(world, from, asOf).flatMap(({ category, net }) =>
      net ? [{ category: { id: category.id, name: nameIn(language, category) }, net: decimal(net) }] : [],
    ),
    collections: collectionsOf(world).map((collection) => {
      // No year is passed here, so these figures do not change with the year that was asked for.
      const { collected, left } = collectionAccount(world, collection);
      const { id, name } = collection;
      return { collection: { id, name }, collected: decimal(collected), left: decimal(left) };
    }),
    warnings: pot.warnings(),
  };
});

const entry = ({ id, amount, asOf, createdAt, createdBy, reason }: PotOpening): PotOpeningEntry => ({
  id,
  amount: decimal(amount),
  as_of: asOf,
  created_at: createdAt,
  created_by: nameOnly(createdBy),
  reason,
});

on("GET", "/pot/opening/", WHOLE_BOOKS, ({ world }) => {
  const current = potOpening(world);
  // toReversed works on a copy, so the last opening added comes first in the answer while the
  // world's list keeps its order.
  return { current: current ? entry(current) : null, history: potOpeningsOf(world).toReversed().map(entry) };
});

function readOpening({ world, body, session }: Call) {
  const { as_of: asOf } = read(body, { as_of: required(pastDay(today(world))) });
  const amount = centimesOf(body.text("amount"));
  // Only an amount that could not be read is refused; zero is a valid opening. The fallback to 0
  // below merely settles the type, since null does not get past this check.
  check({ amount: amount === null && { fr: "Tapez le montant.", ar: "أدخل المبلغ." } });
  // An opening entered from a support account does not carry that account's name.
  return { asOf, amount: amount ?? 0, createdBy: session.account.isSupport ? "" : session.account.name };
}

on("POST", "/pot/opening/", "expenses.correct", (call) => {
  // Checked before the body is read, so a second opening is refused whatever was sent.
  if (potOpening(call.world)) {
    throw new Refusal(409, "POT_OPENING_EXISTS", {
      fr: "Le montant d’ouverture est déjà saisi : corrigez-le.",
      ar: "سبق إدخال مبلغ الافتتاح: صحّحه.",
    });
  }
  openPot(call.world, { ...readOpening(call), reason: "" });
});

on("POST", "/pot/opening/correct/", "expenses.correct", (call) => {
  // The reason is what sets a correction apart from the first entry, which is stored with an empty
  // one.
  const { reason } = read(call.body, { reason: required(text(500)) });
  openPot(call.world, { ...readOpening(call), reason });
});
