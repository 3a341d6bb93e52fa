import { useRouter } from "expo-router";
import { recordPaymentHref } from "./forms";
import { paymentHref, receiptHref } from "./records";
import { useRecordTab } from "./useRecordTab";

/** Opens payments, receipts and their forms in the tab that the screen stands in. */
export function useMoneyRecords() {
  const router = useRouter();
  const tab = useRecordTab();
  return {
    tab,
    openPayment: (id: string) => router.push(paymentHref(tab, id)),
    openReceipt: (id: string) => router.push(receiptHref(tab, id)),
    /** A new payment, of the unit if one is given. */
    record: (unit?: string) => router.push(recordPaymentHref(tab, { unit })),
    /** The right payment in place of a cancelled one. */
    recordAgain: (cancelledId: string) => router.push(recordPaymentHref(tab, { replaces: cancelledId })),
    markCashed: (id: string) => router.push({ pathname: "/mark-cashed", params: { id, tab } }),
    cancel: (id: string) => router.push({ pathname: "/cancel-payment", params: { id, tab } }),
  };
}
