/*
 * Makes the papers about what a unit owes and has paid: receipts, payment notices and account
 * statements. They read the unit's ledger, where a balance below zero is a debt, and hand lines of
 * text or tab-like cells to the shared paper layout. A notice turns the sign round to show the
 * debt as a positive sum, while a statement keeps the ledger's signs.
 */
import { formatDate, type Language } from "@/core/format";
import { CODES } from "../log/codes";
import { itemLabel } from "../world/arrears";
import { addDays, type IsoDay } from "../world/days";
import { balanceOn, inOrder, type LineKind, openItems } from "../world/ledger";
import type { Centimes } from "../world/money";
import { type MoneyIn, type Receipt, receiptNumber } from "../world/moneyIn";
import type { Unit } from "../world/unit";
import type { Words } from "../world/words";
import { today, type World } from "../world/world";
import type { Paper } from "./files";
import { AMOUNT, CANCELLED, cells, inPages, paper, TOTAL, UNIT, writing } from "./paper";

const BALANCE = { fr: "Solde", ar: "الرصيد" };

export function receiptPaper(world: World, receipt: Receipt, language: Language, cancelled: boolean): Paper {
  // The owner's name and the balance come from the receipt, not from the unit's present state. A
  // null balance drops its line; a balance of 0 is still printed.
  const { money: given, ownerName, balanceAfter } = receipt;
  const { say, fact, money, day } = writing(language);
  const number = receiptNumber(receipt);
  return paper(world, say({ fr: `Reçu ${number}`, ar: `وصل ${number}` }), language, [
    ...(cancelled ? [say(CANCELLED), ""] : []),
    fact(UNIT, given.unit.reference),
    fact({ fr: "Propriétaire", ar: "المالك" }, ownerName),
    fact(AMOUNT, money(given.amount)),
    fact({ fr: "Reçu le", ar: "تاريخ التوصل" }, day(given.receivedOn)),
    fact({ fr: "Payé par", ar: "طريقة الأداء" }, say(paidWith(given))),
    ...(balanceAfter === null ? [] : [fact({ fr: "Solde du lot", ar: "رصيد الوحدة" }, money(balanceAfter))]),
  ]);
}

function paidWith({ method, reference }: Pick<MoneyIn, "method" | "reference">): Words {
  // A method without an entry in CODES is printed as its raw code in both languages.
  const { fr, ar } = CODES[method] ?? { fr: method, ar: method };
  return reference ? { fr: `${fr} n° ${reference}`, ar: `${ar} رقم ${reference}` } : { fr, ar };
}

function notice(world: World, unit: Unit, language: Language): string[] {
  const { say, name, money, day } = writing(language);
  const { reference, owners, ledger } = unit;
  // Only the first owner is addressed; a unit without owners gets a notice for its occupant.
  const to = name(owners[0]?.name ?? say({ fr: "l’occupant", ar: "الساكن" }));
  const date = day(today(world));
  const rows = openItems(ledger).map(({ line, left }) =>
    cells(say(itemLabel(line.kind, line.year)), money(left)),
  );
  // The total comes from the ledger's balance, not from adding up the rows. A balance of -35000
  // gives 35000 to pay, and one of 20000 gives 0.
  return [
    say({ fr: `Lot ${reference}, à l’attention de ${to}`, ar: `الوحدة ${reference}، إلى عناية ${to}` }),
    say({ fr: `Au ${date}`, ar: `في ${date}` }),
    "",
    ...(rows.length ? rows : [say({ fr: "Ce lot ne doit rien.", ar: "لا شيء على هذه الوحدة." }), ""]),
    cells(say(TOTAL), money(Math.max(0, -ledger.balance))),
  ];
}

/** What is due, on a page for each unit. */
export function dueNotices(world: World, units: readonly Unit[], language: Language): Paper {
  const title = writing(language).say({ fr: "Avis de paiement", ar: "إشعار الأداء" });
  // The reference joins the title only when there is exactly one unit; filter removes the false
  // that is left otherwise.
  return paper(
    world,
    [title, units.length === 1 && units[0]?.reference].filter(Boolean).join(" "),
    language,
    inPages(units.map((unit) => notice(world, unit, language))),
  );
}

/**
 * YEAR is excluded because its label needs the year itself, which itemLabel adds.
 */
const MOVEMENTS: Record<Exclude<LineKind, "YEAR">, Words> = {
  STARTING_VALUE: { fr: "Solde de départ", ar: "الرصيد الافتتاحي" },
  PAYMENT: { fr: "Paiement", ar: "أداء" },
  CORRECTION: { fr: "Correction", ar: "تصحيح" },
  FEE: { fr: "Frais", ar: "مصاريف" },
  REFUND: { fr: "Remboursement", ar: "استرجاع" },
};

const BROUGHT_FORWARD = { fr: "Solde reporté", ar: "رصيد مرحّل" };

/** What an account stood at when a part of it begins. */
export function broughtForward(
  { ledger }: Unit,
  from: IsoDay | "",
): { date: IsoDay; amount: Centimes } | null {
  if (!from) return null;
  // The opening balance is that of the day before: a statement from 2026-01-01 brings forward
  // 2025-12-31. A zero balance gives null, just as a missing start does.
  const date = addDays(from, -1);
  const amount = balanceOn(ledger, date);
  return amount ? { date, amount } : null;
}

export function statement(
  world: World,
  unit: Unit,
  { language, from, to }: { language: Language; from: string; to: string },
): Paper {
  const { say, money } = writing(language);
  const brought = broughtForward(unit, from);
  let balance = 0;
  const rows = inOrder(unit.ledger).flatMap(({ kind, year, date, amount }) => {
    // Lines before the period must count too, so this comes before the filter. With -300 before
    // the period and 100 in it, the one row shown has a balance of -200.
    balance += amount;
    // Both ends are included and an empty one sets no limit. ISO days sort correctly as text.
    if ((from && date < from) || (to && date > to)) return [];
    const what = kind === "YEAR" ? itemLabel(kind, year) : MOVEMENTS[kind];
    return [cells(formatDate(date, language), say(what), money(amount), money(balance))];
  });
  const head = [{ fr: "Date", ar: "التاريخ" }, { fr: "Mouvement", ar: "الحركة" }, AMOUNT, BALANCE].map(say);
  const title = { fr: `Relevé du lot ${unit.reference}`, ar: `كشف حساب الوحدة ${unit.reference}` };
  if (brought) {
    const { date, amount } = brought;
    // The amount cell stays empty, since this is no movement. Adding the row before the length
    // check below means a brought balance alone still gets a table.
    rows.unshift(cells(formatDate(date, language), say(BROUGHT_FORWARD), "", money(amount)));
  }
  const none = say({ fr: "Aucun mouvement.", ar: "لا توجد أي حركة." });
  return paper(world, say(title), language, rows.length ? [cells(...head), ...rows] : [none]);
}
