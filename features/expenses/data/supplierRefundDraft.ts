import type { DecimalString, IsoDay } from "@/core/format";
import { amountOf, isPositive } from "@/core/format/amounts";
import { WHOLE_RESIDENCE } from "@/shell/kits/buildings";
import type { PickedCategory, PickedPayee } from "@/shell/kits/picks";

/** The choice of no expense among those of the supplier. */
export const NO_EXPENSE = "none";

export type SupplierRefundDraft = {
  payee: PickedPayee | null;
  amount: string;
  receivedOn: IsoDay;
  method: "TRANSFER" | "CHEQUE";
  reference: string;
  /** The id of the expense that it is for, or none. */
  expense: string;
  category: PickedCategory | null;
  /** A building's id, or the whole residence. */
  building: string;
  description: string;
};

type Start = Partial<Pick<SupplierRefundDraft, "payee" | "expense" | "building">>;

export const emptySupplierRefund = (receivedOn: IsoDay, start: Start = {}): SupplierRefundDraft => ({
  payee: start.payee ?? null,
  amount: "",
  receivedOn,
  method: "TRANSFER",
  reference: "",
  expense: start.expense ?? NO_EXPENSE,
  category: null,
  building: start.building ?? WHOLE_RESIDENCE,
  description: "",
});

/** It takes its category, building and collection from its expense. */
export const isTied = ({ expense }: SupplierRefundDraft): boolean => expense !== NO_EXPENSE;

export type SupplierRefundIssue = "payee" | "amount" | "reference" | "category" | "building" | "description";

/** Staff of some buildings say which one the money is for. */
export function supplierRefundIssues(
  draft: SupplierRefundDraft,
  allBuildings: boolean,
): SupplierRefundIssue[] {
  const isFree = !isTied(draft);
  const issues: (SupplierRefundIssue | false)[] = [
    !draft.payee && "payee",
    !isPositive(amountOf(draft.amount)) && "amount",
    draft.method === "CHEQUE" && !draft.reference.trim() && "reference",
    isFree && !draft.category && "category",
    isFree && !allBuildings && draft.building === WHOLE_RESIDENCE && "building",
    !draft.description.trim() && "description",
  ];
  return issues.filter((issue) => issue !== false);
}

export type SupplierRefundBody = {
  payee_id: string;
  amount: DecimalString;
  received_on: IsoDay;
  method: SupplierRefundDraft["method"];
  reference?: string;
  description: string;
  expense_id?: string;
  /** Of money that no expense tells the place of. */
  category_id?: string;
  building_id?: string;
  credit_note_file_id?: string;
};

export function supplierRefundBody(
  draft: SupplierRefundDraft,
  creditNoteId: string | undefined,
): SupplierRefundBody {
  const { payee, category, building } = draft;
  const isFree = !isTied(draft);
  return {
    payee_id: payee?.id ?? "",
    amount: amountOf(draft.amount) ?? "0.00",
    received_on: draft.receivedOn,
    method: draft.method,
    reference: draft.reference.trim() || undefined,
    description: draft.description.trim(),
    expense_id: isFree ? undefined : draft.expense,
    category_id: isFree ? category?.id : undefined,
    building_id: isFree && building !== WHOLE_RESIDENCE ? building : undefined,
    credit_note_file_id: creditNoteId,
  };
}
