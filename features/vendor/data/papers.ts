import { api } from "@/core/api";
import type { IsoDay, Language } from "@/core/format";

/* The vendor's papers, each made in the language that is asked for: `usePdfMenu` shares or prints them. */

export const invoicePaper = (number: string) => (lang: Language) =>
  api.get("/subscription/invoices/{number}/pdf/", { path: { number }, query: { lang } });

export const creditNotePaper = (number: string) => (lang: Language) =>
  api.get("/subscription/credit-notes/{number}/pdf/", { path: { number }, query: { lang } });

export const receiptPaper = (receipt: string) => (lang: Language) =>
  api.get("/subscription/payments/{receipt_number}/receipt/", {
    path: { receipt_number: receipt },
    query: { lang },
  });

export const statementPaper = (from: IsoDay, to: IsoDay) => (lang: Language) =>
  api.get("/subscription/statement/pdf/", { query: { from, to, lang } });
