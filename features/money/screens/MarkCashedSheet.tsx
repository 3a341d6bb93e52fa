import { useLocalSearchParams, useRouter } from "expo-router";
import { useState } from "react";
import { api } from "@/core/api";
import { inLine, useDate, useLanguage, useMoney, useT } from "@/core/messages";
import { givenTab, receiptHref } from "@/shell/addresses";
import { Facts } from "@/shell/kits/facts";
import { SheetPage, useSubmit } from "@/shell/kits/form";
import { ReadGate } from "@/shell/kits/read";
import { useToday } from "@/shell/me";
import { refreshMoney } from "@/shell/refresh";
import { DateField, FieldGroup, Row } from "@/ui";
import { isWaiting, type PaymentRecord, usePayment } from "../data/payments";

/** The bank has paid a post-dated cheque: from that day it counts in the unit's account. */
export function MarkCashedSheet() {
  const { id, tab } = useLocalSearchParams<{ id: string; tab?: string }>();
  const t = useT("mobile.cashed");
  const router = useRouter();
  const language = useLanguage();
  const today = useToday();
  const read = usePayment(id);
  const payment = read.data;
  const [cashedOn, setCashedOn] = useState(today);
  // Said by the cheque's terms too: a repeated request may find the receipt that the first one made.
  const makesReceipt = !payment?.receipt || payment.receipt_timing === "WHEN_CASHED";

  const form = useSubmit({
    fields: ["cashed_on"],
    body: () => ({ cashed_on: cashedOn, ...(makesReceipt && { receipt_language: language }) }),
    send: (body, idempotencyKey) =>
      api.post("/payments/{payment_id}/mark-cashed/", {
        path: { payment_id: id },
        body,
        idempotencyKey,
        needs: "id",
      }),
    refresh: refreshMoney,
    notice: ({ unit, receipt }) => ({
      message: t("done", { unit: unit.reference }),
      action:
        receipt && makesReceipt
          ? {
              label: t("openReceipt"),
              run: () => router.push(receiptHref(givenTab(tab, "payments"), receipt.id)),
            }
          : undefined,
    }),
  });

  return (
    <SheetPage
      title={payment?.reference ? t("title", { reference: payment.reference }) : t("titleBare")}
      body={t("body")}
      form={form}
      submit={t(payment && makesReceipt ? "submitWithReceipt" : "submit")}
      // Cashed by a request whose answer was lost: repeating it tells the outcome.
      disabled={!payment || (!isWaiting(payment) && !form.repeats)}
      testID="mark-cashed-sheet"
    >
      <ReadGate read={read} rows={3}>
        {(cheque) => (
          <>
            <Cheque payment={cheque} />
            <FieldGroup footer={t("cashedOnHelp")}>
              <DateField
                label={t("cashedOn")}
                value={cashedOn}
                onChange={setCashedOn}
                min={cheque.received_on}
                max={today}
                error={form.at("cashed_on")}
                testID="cashed-on"
              />
            </FieldGroup>
          </>
        )}
      </ReadGate>
    </SheetPage>
  );
}

function Cheque({ payment }: { payment: PaymentRecord }) {
  const t = useT("mobile.cashed");
  const date = useDate();
  const money = useMoney();
  const { unit, main_contact_name, bank, cheque_date, receipt } = payment;
  return (
    <Facts
      list={[
        [t("unit"), inLine(unit.reference, main_contact_name)],
        [t("bank"), bank],
        [t("chequeDate"), cheque_date && date(cheque_date, "long")],
      ]}
      footer={receipt ? t("receiptGiven", { number: receipt.number }) : t("receiptNow")}
    >
      <Row title={t("amount")} value={money.full(payment.amount)} valueTone="brand" />
    </Facts>
  );
}
