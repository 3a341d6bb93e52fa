/*
 * Writes receipts, notices of what is due, account statements and reminder letters as plain lines
 * of French. Each function gathers its lines from the ledger or the receipt and passes them to
 * paper, which adds the residence's name and address and names the file. In the ledger a debt is a
 * negative balance, so sums owed are negated before they are shown.
 */
import { formatDate, formatMoney, type Language } from "@/core/format";
import { yearOf } from "../world/days";
import { inOrder, type Line, openItems } from "../world/ledger";
import { type Centimes, decimal } from "../world/money";
import { type MoneyIn, type Receipt, receiptNumber } from "../world/moneyIn";
import { residenceOf } from "../world/residence";
import type { Unit } from "../world/unit";
import { today, type World } from "../world/world";
import { PDF, type StoredFile } from "./files";
import { pdf } from "./pdf";

type Paper = Omit<StoredFile, "id">;

const money = (amount: Centimes) => formatMoney(decimal(amount), "fr");
const day = (date: string) => formatDate(date, "fr", "long");

/**
 * Papers are written in French, whatever the language asked: their font has no Arabic letters. The name of
 * the file and a line below the title tell which one was asked.
 */
function paper(world: World, title: string, language: Language, lines: readonly string[]): Paper {
  const { name, address, city } = residenceOf(world);
  const asked = language === "ar" ? ["Version arabe", ""] : [""];
  return {
    name: `${title.replace(/[^\p{L}\p{N}]+/gu, "-")}-${language}.pdf`,
    type: PDF,
    // The PDF is built only when bytes is called, from lines that were settled when the paper was
    // made. No language is passed on, so the page runs from left to right.
    bytes: () => pdf(title, [name, `${address}, ${city}`, ...asked, ...lines]),
  };
}

const METHOD = { CASH: "Espèces", CHEQUE: "Chèque", TRANSFER: "Virement" };

const LINE: Record<Line["kind"], string> = {
  YEAR: "Année",
  STARTING_VALUE: "Solde de départ",
  PAYMENT: "Paiement",
  CORRECTION: "Correction",
  FEE: "Frais",
  REFUND: "Remboursement",
};

/**
 * Gives "Chèque n° 123", or the method alone when there is no reference.
 */
const paidWith = ({ method, reference }: MoneyIn) => [METHOD[method], reference].filter(Boolean).join(" n° ");

export function receiptPaper(world: World, receipt: Receipt, language: Language, cancelled: boolean): Paper {
  // Renamed to given because money is the formatter in this module.
  const { money: given, ownerName, balanceAfter } = receipt;
  return paper(world, `Reçu ${receiptNumber(receipt)}`, language, [
    ...(cancelled ? ["ANNULÉ", ""] : []),
    `Lot : ${given.unit.reference}`,
    `Propriétaire : ${ownerName}`,
    `Montant : ${money(given.amount)}`,
    `Reçu le : ${day(given.receivedOn)}`,
    `Payé par : ${paidWith(given)}`,
    ...(balanceAfter === null ? [] : [`Solde du lot : ${money(balanceAfter)}`]),
  ]);
}

export function dueNotice(world: World, unit: Unit, language: Language): Paper {
  const rows = openItems(unit.ledger).map(
    ({ line, left }) => `${LINE[line.kind]} ${line.year ?? ""} : ${money(left)}`,
  );
  // The total comes from the balance, not from the rows: a balance of -300 shows 300, and a unit
  // in credit shows 0.
  return paper(world, `Avis des sommes dues ${unit.reference}`, language, [
    `À l’attention de ${unit.owners[0]?.name ?? "l’occupant"}`,
    `Au ${day(today(world))}`,
    "",
    ...(rows.length ? rows : ["Ce lot ne doit rien."]),
    "",
    `Total : ${money(Math.max(0, -unit.ledger.balance))}`,
  ]);
}

export function statement(
  world: World,
  unit: Unit,
  { language, from, to }: { language: Language; from: string; to: string },
): Paper {
  // Lines before the period are left out but still counted. After -1000 before it, a payment of
  // 400 within it shows a balance of -600.
  let balance = 0;
  const rows = inOrder(unit.ledger).flatMap((line) => {
    balance += line.amount;
    // Days are compared as text, which needs year, month and day in that order and padded. Both
    // ends belong to the period, and an empty one leaves that side open.
    if ((from && line.date < from) || (to && line.date > to)) return [];
    const what = `${LINE[line.kind]} ${line.kind === "YEAR" ? yearOf(line.date) : ""}`.trim();
    return [`${formatDate(line.date, "fr")}   ${what}   ${money(line.amount)}   solde ${money(balance)}`];
  });
  return paper(world, `Relevé du lot ${unit.reference}`, language, rows.length ? rows : ["Aucun mouvement."]);
}

/**
 * Expects a unit in debt: a balance of -500 is written as 500.
 */
export function reminderLetter(world: World, unit: Unit, language: Language): Paper {
  return paper(world, `Lettre de rappel ${unit.reference}`, language, [
    `${unit.owners[0]?.name ?? ""},`,
    "",
    `Au ${day(today(world))}, votre lot ${unit.reference} doit ${money(-unit.ledger.balance)}.`,
    "Merci de passer au bureau du syndic ou de régler par virement.",
  ]);
}
