import { useT } from "@/core/messages";
import { useMoneyRecords } from "@/shell/addresses";
import type { Move } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { isCancelled, isWaiting, type PaymentStatus } from "../data/payments";

type Payment = {
  id: string;
  status: PaymentStatus;
  receipt?: { id: string } | null;
  replaced_by_id?: string | null;
};

/**
 * What can be done with a payment; false where its state or the rights don't allow it. A list asks once, not in each
 * of its rows.
 */
export function usePaymentMoves() {
  const t = useT("mobile.payment");
  const can = useCan();
  const go = useMoneyRecords();
  const [mayRecord, mayCorrect] = [can("payments.record"), can("payments.correct")];
  return (payment: Payment) => {
    const { id, receipt } = payment;
    return {
      open: { key: "open", label: t("open"), icon: "payments", run: () => go.openPayment(id) },
      receipt: !!receipt && {
        key: "receipt",
        label: t("openReceipt"),
        icon: "receipt",
        run: () => go.openReceipt(receipt.id),
      },
      cash: mayRecord &&
        isWaiting(payment) && {
          key: "cash",
          label: t("markCashed"),
          icon: "success",
          run: () => go.markCashed(id),
        },
      cancel: mayCorrect &&
        !isCancelled(payment) && {
          key: "cancel",
          label: t("cancel"),
          icon: "cancel",
          tone: "destructive",
          run: () => go.cancel(id),
        },
      /** Recording the right one in place of a cancelled one. */
      again: mayRecord &&
        isCancelled(payment) &&
        !payment.replaced_by_id && {
          key: "again",
          label: t("again"),
          icon: "add",
          run: () => go.recordAgain(id),
        },
    } satisfies Record<string, Move | false>;
  };
}

export type PaymentMoves = ReturnType<ReturnType<typeof usePaymentMoves>>;
