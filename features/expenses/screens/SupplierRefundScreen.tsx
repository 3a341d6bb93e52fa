/*
 * Shows one refund, found by the id in the address, as a stack of sections that all take the same
 * loaded record. RecordScreen hands that record to its function child, so the sections need no
 * loading state of their own. Whether the refund is cancelled is asked of isCancelled in two
 * places: the screen uses it to drop the cancel section, and the head uses it to add a banner and
 * change the label. The expense and the credit note are optional, and their sections return null
 * without them.
 */
import { byItself, onLines, useDate, useMoney, useT } from "@/core/messages";
import { useParams, useWorkRecords } from "@/shell/addresses";
import { useKeptFile } from "@/shell/files";
import { RecordScreen } from "@/shell/kits/record";
import { Facts } from "@/shell/kits/record/facts";
import { CancelSection } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { AttachmentRow, Banner, HeroAmount, HeroSlot, Row, Section } from "@/ui";
import { isCancelled } from "../data/expenses";
import { type SupplierRefund, useSupplierRefund } from "../data/supplierRefunds";

/** Money that a supplier gave back, with what it was for. */
export function SupplierRefundScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.corrections.supplierRefunds");
  const date = useDate();
  return (
    <RecordScreen
      read={useSupplierRefund(id)}
      title={({ received_on }) => t("one", { date: date(received_on, "long") })}
      notFound={t("notFound")}
      testID="supplier-refund"
    >
      {(refund) => (
        <>
          <Head refund={refund} />
          <Entered refund={refund} />
          <Expense refund={refund} />
          <CreditNote refund={refund} />
          {!isCancelled(refund) && <Cancel refund={refund} />}
        </>
      )}
    </RecordScreen>
  );
}

type Props = { refund: SupplierRefund };

/**
 * A cancelled refund keeps its amount and supplier on show; only the banner and the label above
 * the amount tell it apart. The reason may be missing, and then the banner gets the first line
 * with no second one.
 */
function Head({ refund }: Props) {
  const t = useT("mobile.corrections.supplierRefunds");
  const money = useMoney();
  const cancelled = isCancelled(refund);
  const { amount, payee, cancellation_reason: reason } = refund;
  return (
    <>
      {cancelled && (
        <Banner
          tone="destructive"
          icon="cancel"
          message={onLines(t("cancelledBanner"), reason && byItself(reason))}
        />
      )}
      <HeroSlot>
        <HeroAmount
          label={t(cancelled ? "cancelled" : "received")}
          amount={money.figure(amount)}
          currency={money.currency}
          context={payee.name}
        />
      </HeroSlot>
    </>
  );
}

function Entered({ refund }: Props) {
  const t = useT("mobile.corrections.supplierRefunds");
  const date = useDate();
  const { method, description } = refund;
  // Only "CHEQUE" has its own wording; every other method is shown as a transfer, so a further
  // method would need its own case here. A refund without a building counts as one for the whole
  // residence, while a missing collection has no such fallback and is passed on as undefined.
  return (
    <Facts
      title={t("facts")}
      list={[
        [t("receivedOn"), date(refund.received_on, "long")],
        [t("method"), t(method === "CHEQUE" ? "methods.CHEQUE" : "methods.TRANSFER")],
        [t("reference"), refund.reference],
        [t("category"), refund.category.name],
        [t("building"), refund.building?.name ?? t("wholeResidence")],
        [t("collection"), refund.collection?.name],
      ]}
    >
      {description && (
        <Row title={t("description")} titleTone="secondary" subtitle={description} wholeSubtitle />
      )}
    </Facts>
  );
}

/**
 * The hooks stand above the null check because React needs them called in the same order on every
 * render, whether or not the refund has an expense.
 */
function Expense({ refund: { expense } }: Props) {
  const t = useT("mobile.corrections.supplierRefunds");
  const money = useMoney();
  const date = useDate();
  const { openExpense } = useWorkRecords();
  if (!expense) return null;
  // The amount and the day in this row belong to the expense that was paid, not to the refund, so
  // they can differ from the figures at the top of the screen.
  return (
    <Section title={t("expense")}>
      <Row
        icon="expense"
        title={money.full(expense.amount)}
        subtitle={date(expense.paid_on, "long")}
        onPress={() => openExpense(expense.id)}
        testID="refunded-expense"
      />
    </Section>
  );
}

function CreditNote({ refund: { credit_note: file } }: Props) {
  const t = useT("mobile.corrections.supplierRefunds");
  const { open } = useKeptFile();
  if (!file) return null;
  // The pdf flag rests on an exact match with "application/pdf", so any other content type gives
  // false. The whole file record is handed to open, not just its name.
  return (
    <Section title={t("creditNote")}>
      <AttachmentRow
        name={file.file_name}
        pdf={file.content_type === "application/pdf"}
        onPress={() => open(file)}
        testID="credit-note"
      />
    </Section>
  );
}

/**
 * The caller has already ruled out refunds that are cancelled, so only the right to correct
 * expenses is checked here. Running the move sends no request from this screen: it passes the kind
 * of cancellation and the refund's id to reason.
 */
function Cancel({ refund: { id } }: Props) {
  const t = useT("mobile.corrections.supplierRefunds");
  const mayCorrect = useCan()("expenses.correct");
  const { reason } = useWorkRecords();
  if (!mayCorrect) return null;
  return (
    <CancelSection
      label={t("cancel")}
      footer={t("cancelFooter")}
      run={() => reason("payee-refund-cancel", id)}
    />
  );
}
