import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";

export interface StatementLine {
  kind: "INVOICE" | "CREDIT_NOTE" | "PAYMENT" | "OTHER";
  number: string | null;
  date: IsoDay;
  amount: DecimalString;
  /** After it. */
  balance: DecimalString;
}

/** What was billed and paid in a period. A balance above zero is owed to the vendor. */
export interface VendorStatement {
  from: IsoDay;
  to: IsoDay;
  opening_balance: DecimalString;
  closing_balance: DecimalString;
  lines: StatementLine[];
}

/** The server chooses the period as long as no day is given. */
export const useStatement = (from: IsoDay, to: IsoDay) =>
  useQuery({
    queryKey: keys.subscription.statement(from, to),
    queryFn: () =>
      api.get("/subscription/statement/", { query: { from: from || undefined, to: to || undefined } }),
  });
