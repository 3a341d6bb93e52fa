import type { PotOpeningEntry } from "@/features/money/data/pot";
import { type Call, on } from "../server/calls";
import { pastDay, read, required, text } from "../server/fields";
import { check, Refusal } from "../server/refusal";
import { thisYear } from "../world/buildings";
import { type Category, categoriesOf } from "../world/categories";
import { collectionAccount } from "../world/collectionAccounts";
import { collectionsOf } from "../world/collections";
import { addDays, type IsoDay } from "../world/days";
import { expensesOf } from "../world/expenses";
import { type Centimes, centimesOf, decimal, sum } from "../world/money";
import { payeeRefundsOf } from "../world/payeeRefunds";
import { countedFrom, potOf, yearOfPot } from "../world/pot";
import { openPot, type PotOpening, potOpening, potOpeningsOf } from "../world/potOpening";
import { nameIn } from "../world/words";
import { today } from "../world/world";

const WHOLE_BOOKS = { code: "expenses.see", allBuildings: true } as const;

/** The months of a year that have begun, with their last counted day. */
function monthsOf(year: number, asOf: IsoDay) {
  const firstDays = Array.from({ length: 13 }, (_, month) =>
    new Date(Date.UTC(year, month)).toISOString().slice(0, 10),
  );
  return firstDays.slice(0, 12).flatMap((first, month) => {
    const last = addDays(firstDays[month + 1] ?? first, -1);
    return first <= asOf ? [{ first, last: last < asOf ? last : asOf }] : [];
  });
}

/** What was paid from the pot for each category, less what payees gave back for it. */
export function netByCategory(
  { world, language }: Pick<Call, "world" | "language">,
  first: IsoDay,
  to: IsoDay,
) {
  const from = countedFrom(world, first);
  const within = (day: IsoDay) => day >= from && day <= to;
  const paid = expensesOf(world).filter(
    ({ status, collection, paidOn }) => status !== "CANCELLED" && !collection && within(paidOn),
  );
  const givenBack = payeeRefundsOf(world).filter(
    ({ cancelReason, collection, receivedOn }) => cancelReason === null && !collection && within(receivedOn),
  );
  return categoriesOf(world).flatMap((category) => {
    const ofCategory = (item: { category: Category; amount: Centimes }) =>
      item.category === category ? item.amount : 0;
    const net = sum(paid, ofCategory) - sum(givenBack, ofCategory);
    const { id } = category;
    return net ? [{ category: { id, name: nameIn(language, category) }, net: decimal(net) }] : [];
  });
}

on("GET", "/pot/", WHOLE_BOOKS, (call) => {
  const { world, query } = call;
  const year = query.count("year", thisYear(world));
  const pot = potOf(world);
  const { from, before, asOf } = yearOfPot(world, year);
  const { paid, refunded, spent, givenBack } = pot.between(from, asOf);
  return {
    year,
    at_start: decimal(pot.on(before)),
    paid_by_owners: decimal(paid),
    refunded_to_owners: decimal(refunded),
    spent: decimal(spent),
    given_back_by_payees: decimal(givenBack),
    at_end: decimal(pot.on(asOf)),
    as_of: asOf,
    months: monthsOf(year, asOf).map(({ first, last }) => {
      const month = pot.between(first, last);
      return {
        month: first,
        money_in: decimal(month.paid + month.givenBack),
        money_out: decimal(month.spent + month.refunded),
        left: decimal(pot.on(last)),
      };
    }),
    by_category: netByCategory(call, from, asOf),
    collections: collectionsOf(world).map((collection) => {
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
  created_by: createdBy ? { name: createdBy } : null,
  reason,
});

on("GET", "/pot/opening/", WHOLE_BOOKS, ({ world }) => {
  const current = potOpening(world);
  return { current: current ? entry(current) : null, history: potOpeningsOf(world).toReversed().map(entry) };
});

function readOpening({ world, body, session }: Call) {
  const { as_of: asOf } = read(body, { as_of: required(pastDay(today(world))) });
  const amount = centimesOf(body.text("amount"));
  check({ amount: amount === null && { fr: "Tapez le montant.", ar: "أدخل المبلغ." } });
  return { asOf, amount: amount ?? 0, createdBy: session.account.isSupport ? "" : session.account.name };
}

on("POST", "/pot/opening/", "expenses.correct", (call) => {
  if (potOpening(call.world)) {
    throw new Refusal(409, "POT_OPENING_EXISTS", {
      fr: "Le montant d’ouverture est déjà saisi : corrigez-le.",
      ar: "سبق إدخال مبلغ الافتتاح: صحّحه.",
    });
  }
  openPot(call.world, { ...readOpening(call), reason: "" });
});

on("POST", "/pot/opening/correct/", "expenses.correct", (call) => {
  const { reason } = read(call.body, { reason: required(text(500)) });
  openPot(call.world, { ...readOpening(call), reason });
});
