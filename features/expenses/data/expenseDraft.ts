import type { DecimalString, IsoDay } from "@/core/format";
import { amountOf, isPositive } from "@/core/format/amounts";
import type { Words } from "@/core/messages";
import { mustNameBuilding, WHOLE_RESIDENCE } from "@/shell/kits/buildings";
import type { Issues } from "@/shell/kits/form/draft";
import type { PickedCategory, PickedPayee } from "@/shell/kits/form/picks";
import { lacksNumber, type Method } from "@/shell/kits/paymentMethods";
import type { Expense } from "./expenses";

/** Money paid out, as it is being typed. */
export type ExpenseDraft = {
  amount: string;
  category: PickedCategory | null;
  payee: PickedPayee | null;
  paidOn: IsoDay;
  method: Method;
  reference: string;
  /** A building's id, or the whole residence. */
  building: string;
  invoice: string;
  description: string;
  /** The proofs of the cancelled expense go on with the one that replaces it. */
  carriesProofs: boolean;
};

type Start = Partial<Pick<ExpenseDraft, "payee" | "method" | "building">>;

export const emptyExpense = (paidOn: IsoDay, start: Start = {}): ExpenseDraft => ({
  amount: "",
  category: null,
  payee: start.payee ?? null,
  paidOn,
  method: start.method ?? "TRANSFER",
  reference: "",
  building: start.building ?? WHOLE_RESIDENCE,
  invoice: "",
  description: "",
  carriesProofs: false,
});

function paidOf({ payee, worker }: Expense): PickedPayee | null {
  if (worker) return { kind: "WORKER", id: worker.id, name: worker.name };
  return payee && { kind: "PAYEE", id: payee.id, name: payee.name };
}

/** A cancelled expense, to be recorded again. `figure` writes an amount as people type it. */
export const draftFromExpense = (
  expense: Expense,
  figure: (amount: DecimalString) => string,
): ExpenseDraft => ({
  amount: figure(expense.amount),
  category: { id: expense.category.id, name: expense.category.name },
  payee: paidOf(expense),
  paidOn: expense.paid_on,
  method: expense.method === "CASH" || expense.method === "CHEQUE" ? expense.method : "TRANSFER",
  reference: expense.reference ?? "",
  building: expense.building?.id ?? WHOLE_RESIDENCE,
  invoice: expense.invoice_reference ?? "",
  description: expense.description ?? "",
  carriesProofs: expense.attachments.length > 0,
});

/** The number of a cheque says nothing about a transfer. */
export const withMethod = (draft: ExpenseDraft, method: Method): ExpenseDraft =>
  method === draft.method ? draft : { ...draft, method, reference: "" };

type Context = {
  allBuildings: boolean;
  /** How many proofs the expense will have. */
  papers: number;
};

/** A cash expense may do without a proof: its slip is signed afterwards. */
export const expenseIssues = (
  draft: ExpenseDraft,
  t: Words<"mobile.expenseForm">,
  { allBuildings, papers }: Context,
): Issues<ExpenseDraft> => ({
  amount: !isPositive(amountOf(draft.amount)) && t("issue.amount"),
  category: !draft.category && t("issue.category"),
  payee: !draft.payee && t("issue.payee"),
  reference: lacksNumber(draft) && t("issue.reference"),
  building: mustNameBuilding(draft.building, allBuildings) && t("issue.building"),
  carriesProofs: draft.method !== "CASH" && papers === 0 && t("issue.papers"),
});

type Options = { confirmDuplicate?: boolean; collectionId?: string };

export type ExpenseBody = {
  amount: DecimalString;
  category_id: string;
  /** Either a supplier or a worker was paid. */
  payee_id?: string;
  worker_id?: string;
  paid_on: IsoDay;
  method: Method;
  reference?: string;
  building_id?: string;
  invoice_reference?: string;
  description?: string;
  proof_file_ids: readonly string[];
  collection_id?: string;
  confirm_duplicate?: true;
};

export function expenseBody(
  draft: ExpenseDraft,
  proofFileIds: readonly string[],
  { confirmDuplicate, collectionId }: Options = {},
): ExpenseBody {
  const { payee, building } = draft;
  const isWorker = payee?.kind === "WORKER";
  return {
    amount: amountOf(draft.amount) ?? "0.00",
    category_id: draft.category?.id ?? "",
    payee_id: isWorker ? undefined : (payee?.id ?? ""),
    worker_id: isWorker ? payee.id : undefined,
    paid_on: draft.paidOn,
    method: draft.method,
    reference: draft.reference.trim() || undefined,
    building_id: building === WHOLE_RESIDENCE ? undefined : building,
    invoice_reference: draft.invoice.trim() || undefined,
    description: draft.description.trim() || undefined,
    proof_file_ids: proofFileIds,
    collection_id: collectionId,
    confirm_duplicate: confirmDuplicate || undefined,
  };
}

/** The same for an expense that replaces a cancelled one. */
export type ExpenseAgainBody = ExpenseBody & { carry_proofs: boolean };

export const againBody = (...sent: Parameters<typeof expenseBody>): ExpenseAgainBody => ({
  ...expenseBody(...sent),
  carry_proofs: sent[0].carriesProofs,
});
