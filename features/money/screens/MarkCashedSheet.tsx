import { useLocalSearchParams, useRouter } from "expo-router";
import { useState } from "react";
import { api } from "@/core/api";
import { ltr } from "@/core/format";
import { inLine } from "@/core/lines";
import { useDate, useLanguage, useMoney, useT } from "@/core/messages";
import { givenTab, receiptHref } from "@/shell/addresses";
import { Facts } from "@/shell/kits/facts";
import { SheetPage, useSubmit } from "@/shell/kits/form";
import { useToday } from "@/shell/me";
import { refreshAfterMoney } from "@/shell/refresh";
import { DateField, FieldGroup, Row, SkeletonRows } from "@/ui";
import { isWaiting, type PaymentRecord, usePayment } from "../data/payments";

/** The bank has paid a post-dated cheque: from that day it counts in the unit's account. */
export function MarkCashedSheet() {
  const { id, tab } = useLocalSearchParams<{ id: string; tab?: string }>();
  const t = useT("mobile.cashed");
  const router = useRouter();
  const language = useLanguage();
  const today = useToday();
  const { data: payment } = usePayment(id);
  const [cashedOn, setCashedOn] = useState(today);
  const hadReceipt = !!payment?.receipt;

  const form = useSubmit({
    fields: ["cashed_on"],
    body: () => ({ cashed_on: cashedOn, ...(!hadReceipt && { receipt_language: language }) }),
    send: (body, idempotencyKey) =>
      api.post<PaymentRecord>("/payments/{payment_id}/mark-cashed/", {
        path: { payment_id: id },
        body,
        idempotencyKey,
      }),
    refresh: refreshAfterMoney,
    notice: ({ unit, receipt }) => ({
      message: t("done", { unit: ltr(unit.reference) }),
      action:
        receipt && !hadReceipt
          ? {
              label: t("openReceipt"),
              run: () => router.push(receiptHref(givenTab(tab, "payments"), receipt.id)),
            }
          : undefined,
    }),
  });

  return (
    <SheetPage
      title={payment?.reference ? t("title", { reference: ltr(payment.reference) }) : t("titleBare")}
      body={t("body")}
      form={form}
      submit={t(payment && !hadReceipt ? "submitWithReceipt" : "submit")}
      disabled={!payment || !isWaiting(payment)}
      testID="mark-cashed-sheet"
    >
      {payment ? <Cheque payment={payment} /> : <SkeletonRows count={3} />}
      {payment && (
        <FieldGroup footer={t("cashedOnHelp")}>
          <DateField
            label={t("cashedOn")}
            value={cashedOn}
            onChange={setCashedOn}
            min={payment.received_on}
            max={today}
            error={form.at("cashed_on")}
            testID="cashed-on"
          />
        </FieldGroup>
      )}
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
      footer={receipt ? t("receiptGiven", { number: ltr(receipt.number) }) : t("receiptNow")}
    >
      <Row title={t("amount")} value={money.full(payment.amount)} valueTone="brand" />
    </Facts>
  );
}
