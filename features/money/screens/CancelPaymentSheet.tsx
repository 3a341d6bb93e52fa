import { useLocalSearchParams, useRouter } from "expo-router";
import { useState } from "react";
import { api, useErrorText } from "@/core/api";
import { amountOf, isPositive } from "@/core/format/amounts";
import { inList, useMoney, useT } from "@/core/messages";
import { givenTab, recordPaymentHref } from "@/shell/addresses";
import { SheetPage, useSubmit } from "@/shell/kits/form";
import { ReadGate } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import { refreshMoney } from "@/shell/refresh";
import { AmountField, FieldGroup, SkeletonRows, SummaryBlock, TextField } from "@/ui";
import {
  isCancelled,
  isWaiting,
  type PaymentRecord,
  useCancellationPreview,
  usePayment,
} from "../data/payments";
import { AFTER, useBalance, useMethodWord } from "../data/words";

/** A payment is never changed: it is cancelled with a reason, and the right one is recorded afterwards. */
export function CancelPaymentSheet() {
  const { id, tab } = useLocalSearchParams<{ id: string; tab?: string }>();
  const t = useT("mobile.cancel");
  const router = useRouter();
  const can = useCan();
  const { currency } = useMoney();
  const read = usePayment(id);
  const payment = read.data;
  const preview = useCancellationPreview(id);
  const [reason, setReason] = useState("");
  const [fee, setFee] = useState("");

  const byCheque = payment?.method === "CHEQUE";
  const bankFee = byCheque && fee.trim() ? amountOf(fee) : undefined;
  const feeWrong = bankFee !== undefined && !isPositive(bankFee);
  const reasonMissing = !reason.trim();

  const form = useSubmit({
    issues: [reasonMissing, feeWrong],
    fields: ["reason", byCheque && "bank_fee"],
    body: () => ({ reason: reason.trim(), ...(bankFee && { bank_fee: bankFee }) }),
    send: (body, idempotencyKey) =>
      api.post("/payments/{payment_id}/cancel/", {
        path: { payment_id: id },
        body,
        idempotencyKey,
        needs: "id",
      }),
    refresh: refreshMoney,
    notice: ({ unit }) => ({
      message: t("done", { unit: unit.reference }),
      action: can("payments.record")
        ? {
            label: t("again"),
            run: () => router.push(recordPaymentHref(givenTab(tab, "payments"), { replaces: id })),
          }
        : undefined,
    }),
  });

  return (
    <SheetPage
      title={payment ? t("title", { unit: payment.unit.reference }) : t("titleBare")}
      body={t("body")}
      form={form}
      submit={t("submit")}
      destructive
      // Cancelled by a request whose answer was lost: repeating it tells the outcome.
      disabled={!payment || (isCancelled(payment) && !form.repeats)}
      testID="cancel-payment-sheet"
    >
      <ReadGate read={read} rows={2}>
        {(cancelled) => <Effect payment={cancelled} preview={preview} />}
      </ReadGate>
      <FieldGroup footer={t("reasonHelp")}>
        <TextField
          label={t("reason")}
          placeholder={t(byCheque ? "reasonChequePlaceholder" : "reasonPlaceholder")}
          value={reason}
          onChangeText={setReason}
          error={form.at("reason", reasonMissing && t("reasonMissing"))}
          maxLength={500}
          multiline
          autoFocus
          testID="reason"
        />
      </FieldGroup>
      {byCheque && (
        <FieldGroup footer={t("feeHelp")}>
          <AmountField
            label={t("fee")}
            currency={currency}
            value={fee}
            onChangeText={setFee}
            error={feeWrong ? t("feeWrong") : form.at("bank_fee")}
            testID="bank-fee"
          />
        </FieldGroup>
      )}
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
  if (!data)
    return error ? (
      <SummaryBlock tone="destructive" lines={[errorText(error)]} />
    ) : (
      <SkeletonRows count={2} />
    );

  const { balance_after, years_unpaid_again: years, receipt_number: receipt } = data;
  const after = balance(balance_after);
  const lines = [
    t("what", { amount: full(payment.amount), method: methodWord(payment.method) }),
    t(isWaiting(payment) ? "unchanged" : "after", { balance: t(AFTER[after.state], after) }),
    years.length > 0 && t("yearsAgain", { years: inList(...years.map(String)) }),
    receipt ? t("receiptCancelled", { number: receipt }) : t("noReceipt"),
  ];
  return <SummaryBlock tone="destructive" lines={lines.filter((line) => line !== false)} testID="effect" />;
}
