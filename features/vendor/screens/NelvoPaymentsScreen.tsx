/*
 * Lists the payments received and opens the receipt of those that have one. The screen and its
 * rows both ask receiptOf, so a row names a receipt exactly when it can be pressed. One PDF menu
 * serves the list and shows its busy state on the frame.
 */
import { inLine, numbered, useDate, useMoney, useT } from "@/core/messages";
import { ListFrame } from "@/shell/kits/list";
import { Row, Section } from "@/ui";
import { receiptOf, useVendorPayments, type VendorPayment } from "../data/credits";
import { receiptPaper } from "../data/papers";
import { aboveZero } from "../data/subscription";
import { usePdfMenu } from "../parts/usePdfMenu";

/** What the vendor has received from the residence. */
export function NelvoPaymentsScreen() {
  const t = useT("syndics.subscription.payments");
  const payments = useVendorPayments();
  const pdf = usePdfMenu();
  // Gives back the action for a row, or undefined when there is no receipt. PaymentRow hands that
  // on as it is, and its row then has nothing to run.
  const receipt = (payment: VendorPayment) => {
    const number = receiptOf(payment);
    return number ? () => pdf.open(t("pdf", { number }), receiptPaper(number)) : undefined;
  };
  return (
    <ListFrame
      title={t("title")}
      busy={pdf.busy}
      list={payments}
      rows={payments.rows}
      // Two payments may be alike in everything.
      keyOf={(payment) => String(payments.rows.indexOf(payment))}
      renderRow={(payment) => <PaymentRow payment={payment} onPress={receipt(payment)} />}
      foot={<Section footer={t("description")} />}
      firstUse={{ icon: "cash", title: t("empty.title"), body: t("empty.description") }}
      explainFailure
      skeletons={3}
      testID="nelvo-payments"
    />
  );
}

function PaymentRow({ payment, onPress }: { payment: VendorPayment; onPress?: () => void }) {
  const t = useT("syndics.subscription.payments");
  const office = useT("mobile.office.subscription");
  const methods = useT("enums.paymentMethod");
  const statuses = useT("enums.paymentStatus");
  const money = useMoney();
  const date = useDate();
  // What is not yet set against an invoice is told when it is above zero: a payment of 500 with
  // 200 unallocated shows 500 as its value and the 200 in the subtitle, and at 0 that part is left
  // out.
  const { method, reference, received_on, status, unallocated, receipt_number, amount } = payment;
  const receipt = receiptOf(payment);
  // A reversed payment stays in the list with its full amount. The quieter tone and the status
  // word tell it apart.
  return (
    <Row
      icon="cash"
      title={inLine(methods(method), reference)}
      subtitle={inLine(
        date(received_on, "long"),
        statuses(status),
        aboveZero(unallocated) && office("unallocated", { amount: money.full(unallocated) }),
        receipt && numbered(t("column.receipt"), receipt),
      )}
      value={money.full(amount)}
      valueTone={status === "REVERSED" ? "secondary" : "default"}
      onPress={onPress}
      testID={`nelvo-payment-${receipt_number ?? reference}`}
    />
  );
}
