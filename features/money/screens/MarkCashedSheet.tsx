/*
 * Takes the day on which a waiting cheque was paid and sends it for that payment. The sheet reads
 * the payment by the id in the address and opens the form once it is there. Whether cashing brings
 * a receipt is decided once in the form, and the request, the label of the button and the notice
 * afterwards all follow from it.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { inLine, useDate, useLanguage, useMoney, useT } from "@/core/messages";
import { type RecordTab, receiptHref, useGivenTab, useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { Facts } from "@/shell/kits/record/facts";
import { useToday } from "@/shell/me";
import { refreshMoney } from "@/shell/refresh";
import { DateField, FieldGroup, Row } from "@/ui";
import { isWaiting, type PaymentRecord, usePayment } from "../data/payments";

/** The bank has paid a post-dated cheque: from that day it counts in the unit's account. */
export function MarkCashedSheet() {
  const { id } = useParams("id");
  // Carried through to the notice, so that the new receipt opens in the tab the user came from.
  const tab = useGivenTab("payments");
  const t = useT("mobile.cashed");
  return (
    <SheetGate title={t("titleBare")} read={usePayment(id)}>
      {(payment) => <CashedForm payment={payment} tab={tab} />}
    </SheetGate>
  );
}

function CashedForm({ payment, tab }: { payment: PaymentRecord; tab: RecordTab }) {
  const t = useT("mobile.cashed");
  const router = useRouter();
  const language = useLanguage();
  const today = useToday();
  // Said by the cheque's terms too: a repeated request may find the receipt that the first one made.
  const makesReceipt = !payment.receipt || payment.receipt_timing === "WHEN_CASHED";

  // Starts at today, which is also the latest day the field takes. The earliest is the day the
  // cheque was received.
  const edit = useDraft({ cashedOn: today });
  const form = useForm(edit, {
    // The language goes along only when a receipt is to be made. Spreading `false` adds nothing,
    // so a payment that has a receipt, and whose timing isn't `WHEN_CASHED`, sends `{ cashed_on }`
    // alone.
    body: () => ({ cashed_on: edit.draft.cashedOn, ...(makesReceipt && { receipt_language: language }) }),
    send: (body, idempotencyKey) =>
      api.post("/payments/{payment_id}/mark-cashed/", {
        path: { payment_id: payment.id },
        body,
        idempotencyKey,
        needs: "id",
      }),
    refresh: refreshMoney,
    // The receipt is taken from the answer, as the payment read earlier may not have had one. The
    // button needs `makesReceipt` as well: a receipt handed over long before isn't offered as if
    // it were new.
    notice: ({ unit, receipt }) => ({
      message: t("done", { unit: unit.reference }),
      action:
        receipt && makesReceipt
          ? { label: t("openReceipt"), run: () => router.push(receiptHref(tab, receipt.id)) }
          : undefined,
    }),
  });

  // Sending is blocked unless the payment is still waiting, which matters when the sheet is opened
  // for one that has been dealt with already.
  return (
    <SheetPage
      title={payment.reference ? t("title", { reference: payment.reference }) : t("titleBare")}
      body={t("body")}
      form={form}
      submit={t(makesReceipt ? "submitWithReceipt" : "submit")}
      disabled={!isWaiting(payment)}
      testID="mark-cashed-sheet"
    >
      {/* First, so that nobody sends a day that was never in sight. */}
      <FieldGroup footer={t("cashedOnHelp")}>
        <DateField label={t("cashedOn")} {...form.field("cashedOn")} min={payment.received_on} max={today} />
      </FieldGroup>
      <Cheque payment={payment} />
    </SheetPage>
  );
}

/**
 * The facts to compare with the cheque in hand. The footer depends on whether a receipt exists: it
 * gives that receipt's number, or says what happens to the receipt now.
 */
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
