/*
 * Cancels one payment after showing what that will do to the account. The gate reads the payment
 * and hands it to the form, which loads a preview, checks the reason and bank fee, and posts them
 * under the payment's id. Before sending, the payment can be read again to see whether the preview
 * still fits. The closing notice can lead on to recording a replacement.
 */
import { useRouter } from "expo-router";
import { api, useErrorText } from "@/core/api";
import { amountOf, isPositive } from "@/core/format/amounts";
import { inList, useMoney, useT } from "@/core/messages";
import { type RecordTab, recordPaymentHref, useGivenTab, useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { AmountField, ReasonField } from "@/shell/kits/form/fields";
import { useMethodWord } from "@/shell/kits/paymentMethods";
import { useCan } from "@/shell/me";
import { refreshMoney } from "@/shell/refresh";
import { FieldGroup, Section, SkeletonRows, SummaryBlock } from "@/ui";
import {
  isCancelled,
  isWaiting,
  type PaymentRecord,
  useCancellationPreview,
  usePayment,
} from "../data/payments";
import { AFTER, useBalance } from "../data/words";

/** A payment is never changed: it is cancelled with a reason, and the right one is recorded afterwards. */
export function CancelPaymentSheet() {
  const { id } = useParams("id");
  const tab = useGivenTab("payments");
  const t = useT("mobile.cancel");
  return (
    <SheetGate title={t("titleBare")} read={usePayment(id)}>
      {(payment) => <CancelForm payment={payment} tab={tab} />}
    </SheetGate>
  );
}

function CancelForm({ payment, tab }: { payment: PaymentRecord; tab: RecordTab }) {
  const t = useT("mobile.cancel");
  const router = useRouter();
  const can = useCan();
  const { id } = payment;
  // The same payment is read here too, because the form needs refetch while the payment it was
  // given stays as it was when last rendered.
  const read = usePayment(id);
  const preview = useCancellationPreview(id);
  const edit = useDraft({ reason: "", bankFee: "" });
  const reason = edit.draft.reason.trim();
  const byCheque = payment.method === "CHEQUE";
  // Stays undefined for any method but a cheque and for a blank field; the fee is then neither
  // checked nor sent.
  const bankFee = byCheque && edit.draft.bankFee.trim() ? amountOf(edit.draft.bankFee) : undefined;

  const form = useForm(edit, {
    issues: {
      reason: !reason && t("reasonMissing"),
      bankFee: bankFee !== undefined && !isPositive(bankFee) && t("feeWrong"),
    },
    // Only a cheque that was cashed meanwhile counts in the account.
    restsOn: async () => {
      // With throwOnError a failed read rejects, instead of passing off older data as the present
      // state.
      const { data: now } = await read.refetch({ throwOnError: true });
      // False only when the payment still stands and its waiting state has changed. A cheque that
      // waited when shown and has since been cashed gives false; one cancelled meanwhile gives
      // true.
      return !now || isCancelled(now) || isWaiting(now) === isWaiting(payment);
    },
    body: () => ({ reason, ...(bankFee && { bank_fee: bankFee }) }),
    send: (body, idempotencyKey) =>
      api.post("/payments/{payment_id}/cancel/", {
        path: { payment_id: id },
        body,
        idempotencyKey,
        needs: "id",
      }),
    refresh: refreshMoney,
    // The follow-up is offered only to those who may record payments, and it carries this
    // payment's id as the one being replaced.
    notice: ({ unit }) => ({
      message: t("done", { unit: unit.reference }),
      action: can("payments.record")
        ? {
            label: t("again"),
            run: () => router.push(recordPaymentHref(tab, { replaces: id })),
          }
        : undefined,
    }),
  });

  return (
    <SheetPage
      title={t("title", { unit: payment.unit.reference })}
      form={form}
      submit={t("submit")}
      destructive
      disabled={isCancelled(payment)}
      testID="cancel-payment-sheet"
    >
      <Effect payment={payment} preview={preview} />
      <FieldGroup footer={t("reasonHelp")}>
        <ReasonField
          label={t("reason")}
          placeholder={t(byCheque ? "reasonChequePlaceholder" : "reasonPlaceholder")}
          {...form.field("reason")}
        />
      </FieldGroup>
      {byCheque && (
        <FieldGroup footer={t("feeHelp")}>
          <AmountField label={t("fee")} {...form.field("bankFee")} />
        </FieldGroup>
      )}
      {/* Last: with large text it would push the reason out of sight. */}
      <Section footer={t("body")} />
    </SheetPage>
  );
}

type EffectProps = { payment: PaymentRecord; preview: ReturnType<typeof useCancellationPreview> };

/** What the cancellation will do, before it is done. Not knowing it is no reason to forbid it. */
function Effect({ payment, preview: { data, error } }: EffectProps) {
  const t = useT("mobile.cancel");
  const errorText = useErrorText();
  const methodWord = useMethodWord();
  const { full } = useMoney();
  const balance = useBalance();
  // Data wins over an error, so figures already loaded stay visible if a later read fails. With
  // neither, placeholder rows are shown.
  if (!data)
    return error ? (
      <SummaryBlock tone="destructive" lines={[errorText(error)]} />
    ) : (
      <SkeletonRows count={2} />
    );

  const { balance_after, years_unpaid_again: years, receipt_number: receipt } = data;
  const after = balance(balance_after);
  // A payment still waiting gets the "unchanged" wording and any other the "after" wording, both
  // with the balance from the preview. The years line turns into false when no year becomes unpaid
  // again.
  const lines = [
    t("what", { amount: full(payment.amount), method: methodWord(payment.method) }),
    t(isWaiting(payment) ? "unchanged" : "after", { balance: t(AFTER[after.state], after) }),
    years.length > 0 && t("yearsAgain", { years: inList(...years.map(String)) }),
    receipt ? t("receiptCancelled", { number: receipt }) : t("noReceipt"),
  ];
  // Takes out that false entry, so the block receives text only.
  return <SummaryBlock tone="destructive" lines={lines.filter((line) => line !== false)} testID="effect" />;
}
