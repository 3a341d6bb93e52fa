import type { IsoDay, Language } from "@/core/format";
import { formatDate } from "@/core/format";
import type { Centimes } from "../world/money";
import {
  type CreditNote,
  creditsOf,
  type Invoice,
  lineTotal,
  type Movement,
  netOf,
  totalOf,
  type VendorBooks,
  type VendorMoney,
} from "../world/vendorBooks";
import type { Paper } from "./files";
import { day, money, paperFrom } from "./paper";

const VENDOR = ["Nelvo", "Rue des Jardins, Casablanca - ICE 001122334000055", ""];

const METHOD = { CARD: "Carte", CASH: "Espèces", CHEQUE: "Chèque", TRANSFER: "Virement" };

export const vendorInvoice = (books: VendorBooks, invoice: Invoice, language: Language): Paper =>
  paperFrom(VENDOR, `Facture ${invoice.number}`, language, [
    ...invoice.billedTo,
    "",
    `Émise le ${day(invoice.issuedOn)}, à payer avant le ${day(invoice.dueOn)}`,
    "",
    ...invoice.lines.map(
      (line) =>
        `${line.description} : ${line.quantity} x ${money(line.unitPrice)} HT, ${money(lineTotal(line))} TTC`,
    ),
    "",
    `Montant HT : ${money(netOf(invoice))}`,
    `TVA : ${money(totalOf(invoice) - netOf(invoice))}`,
    `Montant TTC : ${money(totalOf(invoice))}`,
    ...creditsOf(books, invoice).map(({ number, amount }) => `Avoir ${number} : ${money(-amount)}`),
  ]);

export const vendorCreditNote = (
  { number, invoice, issuedOn, amount }: CreditNote,
  language: Language,
): Paper =>
  paperFrom(VENDOR, `Avoir ${number}`, language, [
    ...invoice.billedTo,
    "",
    `Émis le ${day(issuedOn)}`,
    `Sur la facture ${invoice.number} du ${day(invoice.issuedOn)}`,
    `Montant TTC : ${money(amount)}`,
  ]);

export const vendorReceipt = (payment: VendorMoney, language: Language): Paper =>
  paperFrom(VENDOR, `Reçu ${payment.receipt}`, language, [
    `Reçu le ${day(payment.receivedOn)}`,
    [METHOD[payment.method], payment.reference].filter(Boolean).join(" n° "),
    `Montant : ${money(payment.amount)}`,
  ]);

const KIND = { INVOICE: "Facture", CREDIT_NOTE: "Avoir", PAYMENT: "Paiement" };

interface Period {
  from: IsoDay;
  to: IsoDay;
  opening: Centimes;
  closing: Centimes;
  lines: readonly (Movement & { balance: Centimes })[];
}

export const vendorStatement = ({ from, to, opening, closing, lines }: Period, language: Language): Paper =>
  paperFrom(VENDOR, `Relevé du ${formatDate(from, "fr")} au ${formatDate(to, "fr")}`, language, [
    `Solde au ${day(from)} : ${money(opening)}`,
    "",
    ...lines.map(
      ({ kind, number, date, amount, balance }) =>
        `${formatDate(date, "fr")}   ${KIND[kind]} ${number ?? ""}   ${money(amount)}   solde ${money(balance)}`,
    ),
    "",
    `Solde au ${day(to)} : ${money(closing)}`,
  ]);
