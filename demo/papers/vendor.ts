/*
 * Writes the papers that the vendor issues: invoices, credit notes, receipts and statements. Each
 * function takes a record from the vendor's books, words it in the language asked and hands the
 * lines to paperFrom, with the vendor as sender where other papers have the residence. Sums stay
 * in centimes until money writes them, and rows of cells that follow each other become tables.
 */
import { formatDate, type IsoDay, type Language } from "@/core/format";
import { CODES } from "../log/codes";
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
import type { Words } from "../world/words";
import type { Paper } from "./files";
import { AMOUNT, cells, paperFrom, writing } from "./paper";

const VENDOR = ["Nelvo", "Rue des Jardins, Casablanca - ICE 001122334000055"];

const INVOICE = { fr: "Facture", ar: "فاتورة" };
const CREDIT_NOTE = { fr: "Avoir", ar: "إشعار دائن" };
const WITH_TAX = { fr: "Montant TTC", ar: "المبلغ مع الضريبة" };

export function vendorInvoice(books: VendorBooks, invoice: Invoice, language: Language): Paper {
  const { say, money, day } = writing(language);
  const { number, billedTo, issuedOn, dueOn, lines } = invoice;
  const [issued, due] = [day(issuedOn), day(dueOn)];
  // Totals have two cells. The blank line before them ends the table of four columns, so they are
  // laid out with widths of their own.
  const total = (words: Words, amount: Centimes) => cells(say(words), money(amount));
  // Tax is the total less the net, so the three sums agree: 1200 less 1000 gives 200. Credit notes
  // follow with a minus sign; the total above them isn't reduced.
  return paperFrom(VENDOR, `${say(INVOICE)} ${number}`, language, [
    ...billedTo,
    "",
    say({ fr: `Émise le ${issued}, à payer avant le ${due}`, ar: `صدرت في ${issued}، تؤدى قبل ${due}` }),
    "",
    cells(
      ...[
        { fr: "Description", ar: "الوصف" },
        { fr: "Quantité", ar: "الكمية" },
        { fr: "Prix HT", ar: "الثمن دون ضريبة" },
        { fr: "Total TTC", ar: "المجموع مع الضريبة" },
      ].map(say),
    ),
    ...lines.map((line) =>
      cells(line.description, String(line.quantity), money(line.unitPrice), money(lineTotal(line))),
    ),
    "",
    total({ fr: "Montant HT", ar: "المبلغ دون ضريبة" }, netOf(invoice)),
    total({ fr: "TVA", ar: "الضريبة على القيمة المضافة" }, totalOf(invoice) - netOf(invoice)),
    total(WITH_TAX, totalOf(invoice)),
    ...creditsOf(books, invoice).map((credit) =>
      cells(`${say(CREDIT_NOTE)} ${credit.number}`, money(-credit.amount)),
    ),
  ]);
}

/**
 * The amount stands here without the minus sign that it has on the invoice. Whom it is billed to
 * comes from the invoice it corrects.
 */
export function vendorCreditNote(
  { number, invoice, issuedOn, amount }: CreditNote,
  language: Language,
): Paper {
  const { say, fact, money, day } = writing(language);
  const [issued, billed] = [day(issuedOn), day(invoice.issuedOn)];
  return paperFrom(VENDOR, `${say(CREDIT_NOTE)} ${number}`, language, [
    ...invoice.billedTo,
    "",
    say({ fr: `Émis le ${issued}`, ar: `صدر في ${issued}` }),
    say({
      fr: `Sur la facture ${invoice.number} du ${billed}`,
      ar: `على الفاتورة ${invoice.number} بتاريخ ${billed}`,
    }),
    fact(WITH_TAX, money(amount)),
  ]);
}

export function vendorReceipt(payment: VendorMoney, language: Language): Paper {
  const { say, fact, money, day } = writing(language);
  const { receipt, receivedOn, method, reference, amount } = payment;
  // A method without an entry in CODES is printed as its bare code in both languages.
  const how = CODES[method] ?? { fr: method, ar: method };
  return paperFrom(VENDOR, `${say({ fr: "Reçu", ar: "وصل" })} ${receipt}`, language, [
    fact({ fr: "Reçu le", ar: "تاريخ التوصل" }, day(receivedOn)),
    reference ? say({ fr: `${how.fr} n° ${reference}`, ar: `${how.ar} رقم ${reference}` }) : say(how),
    fact(AMOUNT, money(amount)),
  ]);
}

/**
 * The keys are the kinds of movement that a statement looks up here, so a new kind needs its words
 * in this table.
 */
const KIND = { INVOICE, CREDIT_NOTE, PAYMENT: { fr: "Paiement", ar: "أداء" } };

/**
 * The caller works out the opening, closing and running balances; the statement prints them
 * without adding anything up.
 */
interface Period {
  from: IsoDay;
  to: IsoDay;
  opening: Centimes;
  closing: Centimes;
  lines: readonly (Movement & { balance: Centimes })[];
}

export function vendorStatement({ from, to, opening, closing, lines }: Period, language: Language): Paper {
  const { say, fact, money, day } = writing(language);
  // Short days for the title; the lines with the balances write them out in full.
  const [first, last] = [from, to].map((date) => formatDate(date, language));
  const balanceOn = (date: IsoDay) => ({ fr: `Solde au ${day(date)}`, ar: `الرصيد في ${day(date)}` });
  // Each movement is a row of four cells: day, kind with number, amount and balance after it. One
  // without a number shows its kind alone. The blank lines keep the opening and closing balances
  // apart from the table.
  return paperFrom(
    VENDOR,
    say({ fr: `Relevé du ${first} au ${last}`, ar: `كشف من ${first} إلى ${last}` }),
    language,
    [
      fact(balanceOn(from), money(opening)),
      "",
      ...lines.map(({ kind, number, date, amount, balance }) =>
        cells(
          formatDate(date, language),
          `${say(KIND[kind])} ${number ?? ""}`.trim(),
          money(amount),
          money(balance),
        ),
      ),
      "",
      fact(balanceOn(to), money(closing)),
    ],
  );
}
