import type { DecimalString, IsoDay } from "@/core/format";

type Named = { name: string };

export type ExpenseListItem = {
  id: string;
  amount: DecimalString;
  status: "RECORDED" | "CANCELLED";
  method: "TRANSFER" | "CHEQUE" | "CASH";
  paid_on: IsoDay;
  category: Named;
  /** A supplier or a worker, never both. */
  payee: Named | null;
  worker: Named | null;
};
