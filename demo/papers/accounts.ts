import { formatDate, type Language } from "@/core/format";
import { yearOf } from "../world/days";
import { inOrder, type Line, openItems } from "../world/ledger";
import { type MoneyIn, type Receipt, receiptNumber } from "../world/moneyIn";
import type { Unit } from "../world/unit";
import { today, type World } from "../world/world";
import type { Paper } from "./files";
import { day, inPages, money, paper } from "./paper";

const METHOD = { CASH: "Espèces", CHEQUE: "Chèque", TRANSFER: "Virement" };

const LINE: Record<Line["kind"], string> = {
  YEAR: "Année",
  STARTING_VALUE: "Solde de départ",
  PAYMENT: "Paiement",
  CORRECTION: "Correction",
  FEE: "Frais",
  REFUND: "Remboursement",
};

const paidWith = ({ method, reference }: MoneyIn) => [METHOD[method], reference].filter(Boolean).join(" n° ");

export function receiptPaper(world: World, receipt: Receipt, language: Language, cancelled: boolean): Paper {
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

function notice(world: World, unit: Unit): string[] {
  const rows = openItems(unit.ledger).map(
    ({ line, left }) => `${LINE[line.kind]} ${line.year ?? ""} : ${money(left)}`,
  );
  return [
    `Lot ${unit.reference}, à l’attention de ${unit.owners[0]?.name ?? "l’occupant"}`,
    `Au ${day(today(world))}`,
    "",
    ...(rows.length ? rows : ["Ce lot ne doit rien."]),
    "",
    `Total : ${money(Math.max(0, -unit.ledger.balance))}`,
  ];
}

/** What is due, on a page for each unit. */
export const dueNotices = (world: World, units: readonly Unit[], language: Language): Paper =>
  paper(
    world,
    ["Avis des sommes dues", units.length === 1 && units[0]?.reference].filter(Boolean).join(" "),
    language,
    inPages(units.map((unit) => notice(world, unit))),
  );

export function statement(
  world: World,
  unit: Unit,
  { language, from, to }: { language: Language; from: string; to: string },
): Paper {
  let balance = 0;
  const rows = inOrder(unit.ledger).flatMap((line) => {
    balance += line.amount;
    if ((from && line.date < from) || (to && line.date > to)) return [];
    const what = `${LINE[line.kind]} ${line.kind === "YEAR" ? yearOf(line.date) : ""}`.trim();
    return [`${formatDate(line.date, "fr")}   ${what}   ${money(line.amount)}   solde ${money(balance)}`];
  });
  return paper(world, `Relevé du lot ${unit.reference}`, language, rows.length ? rows : ["Aucun mouvement."]);
}
