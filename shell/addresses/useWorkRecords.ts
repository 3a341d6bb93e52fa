import { useRouter } from "expo-router";
import { type FormParams, workFormHref } from "./forms";
import { sheetHref } from "./params";
import { potHref, repairsHref } from "./places";
import { documentHref, expenseHref, repairHref, supplierHref } from "./records";
import { useRecordTab } from "./useRecordTab";

/** Opens the records, forms and sheets of expenses and upkeep in the tab that the screen stands in. */
export function useWorkRecords() {
  const router = useRouter();
  const tab = useRecordTab();
  return {
    tab,
    openRepairs: () => router.push(repairsHref(tab)),
    openPot: () => router.push(potHref(tab)),
    openRepair: (id: string) => router.push(repairHref(tab, id)),
    openExpense: (id: string, from?: { repair?: string }) => router.push(expenseHref(tab, id, from)),
    openSupplier: (id: string) => router.push(supplierHref(tab, id)),
    openDocument: (id: string) => router.push(documentHref(tab, id)),
    reportProblem: () => router.push(workFormHref("problem", tab)),
    recordExpense: (params?: FormParams<"expense">) => router.push(workFormHref("expense", tab, params)),
    withdraw: () => router.push(workFormHref("withdrawal", tab)),
    fileDocument: (params?: FormParams<"document">) => router.push(workFormHref("document", tab, params)),
    repairNote: (id: string) => router.push(sheetHref("/repair-note", { id })),
    repairComplete: (id: string) => router.push(sheetHref("/repair-complete", { id })),
    /** Asks why before something is cancelled or reopened. A contribution is found by its collection. */
    reason: (kind: string, id: string, { collection }: { collection?: string } = {}) =>
      router.push(sheetHref("/reason", { kind, id, collection })),
  };
}
