/*
 * Shows one payment from top to bottom: a banner if it doesn't count, the amount, the moves open
 * to the user, then what was entered and the records tied to it. The record screen reads the
 * payment once and hands it to the body, whose sections each pick their part of it. Sections lead
 * on to the unit, its account, the receipt, and the payments this one replaces or was replaced by.
 * The wording follows from the payment's status, its method and which of its links are filled in.
 */
import { dayIn } from "@/core/format";
import { inLine, onLines, useDate, useMoney, useT } from "@/core/messages";
import { useMoneyRecords, useParams, useUnitRecords } from "@/shell/addresses";
import { HistorySection } from "@/shell/files";
import { useMethodWord } from "@/shell/kits/paymentMethods";
import { RecordScreen, WrittenSection } from "@/shell/kits/record";
import { Facts } from "@/shell/kits/record/facts";
import { MoveButtons, MoveRows, moves } from "@/shell/kits/record/moves";
import { useCan, useZone } from "@/shell/me";
import { Banner, HeroAmount, HeroSlot, Row, Section } from "@/ui";
import { isCancelled, isWaiting, type PaymentRecord, usePayment } from "../data/payments";
import { useStatusWord } from "../data/words";
import { usePaymentMoves } from "../parts/usePaymentMoves";

/** One payment as it was entered, what became of it, and what can be done now. */
export function PaymentScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.payment");
  const date = useDate();
  return (
    <RecordScreen
      read={usePayment(id)}
      title={(payment) => t("title", { date: date(payment.received_on) })}
      notFound={t("notFound")}
      testID="payment"
    >
      {(payment) => <Payment payment={payment} />}
    </RecordScreen>
  );
}

type Props = { payment: PaymentRecord };

function Payment({ payment }: Props) {
  const t = useT("mobile.payment");
  const history = useT("mobile.corrections.history");
  const money = useMoney();
  const statusWord = useStatusWord();
  const go = useMoneyRecords();
  // The first three stand as buttons right under the amount. `cancel` is kept apart near the end
  // with a footer of its own, and its section is missing when there is no such move.
  const { receipt, cash, again, cancel } = usePaymentMoves()(payment);
  // Both ids can be filled in. If a first payment was replaced by a second and that by a third,
  // the second shows a row back to the first and a row on to the third.
  const { replaces_id, replaced_by_id, note } = payment;
  return (
    <>
      <State payment={payment} />
      <HeroSlot>
        <HeroAmount
          label={statusWord(payment.status) ?? t("statusRecorded")}
          amount={money.figure(payment.amount)}
          currency={money.currency}
          context={inLine(payment.main_contact_name ?? t("noContact"), payment.unit.reference)}
        />
      </HeroSlot>
      <MoveButtons list={moves(receipt, cash, again)} />
      {replaces_id && (
        <Section>
          <Row icon="history" title={t("replaces")} onPress={() => go.openPayment(replaces_id)} />
        </Section>
      )}
      {replaced_by_id && (
        <Section>
          <Row icon="payments" title={t("replacedBy")} onPress={() => go.openPayment(replaced_by_id)} />
        </Section>
      )}
      <Entered payment={payment} />
      <WrittenSection title={t("note")} text={note} />
      <Unit payment={payment} />
      <Receipt payment={payment} />
      {payment.method === "CASH" && <Deposit payment={payment} />}
      {cancel && (
        <Section footer={t("cancelFooter")}>
          <MoveRows list={[cancel]} />
        </Section>
      )}
      <HistorySection record="payments" id={payment.id} title={history("title")} footer={history("footer")} />
    </>
  );
}

/** Why the payment doesn't count. */
function State({ payment }: Props) {
  const t = useT("mobile.payment");
  const date = useDate();
  const { full } = useMoney();
  const zone = useZone();
  const { cheque_date, cancelled_at, cancellation_reason, bank_fee } = payment;
  // Waiting is asked before cancelled. A payment that is neither gets no banner at all.
  if (isWaiting(payment))
    return (
      <Banner
        tone="warning"
        icon="cheque"
        message={cheque_date ? t("waitingBody", { date: date(cheque_date, "long") }) : t("waitingBodyNoDate")}
      />
    );
  if (!isCancelled(payment)) return null;
  // The cancellation is stored as a moment, so its day depends on the zone: 23:30 UTC on 4 May is
  // already 5 May one hour further east. The reason and the bank's fee are added only where the
  // payment has them.
  const message = onLines(
    cancelled_at && t("cancelledOn", { date: date(dayIn(cancelled_at, zone), "long") }),
    cancellation_reason && t("reason", { reason: cancellation_reason }),
    bank_fee && t("fee", { amount: full(bank_fee) }),
  );
  return <Banner tone="destructive" icon="cancel" message={message} />;
}

function Entered({ payment }: Props) {
  const t = useT("mobile.payment");
  const date = useDate();
  const methodWord = useMethodWord();
  // Passes null through unformatted, so a day that hasn't come, such as that of cashing, reaches
  // the list as no value.
  const day = (value: string | null) => value && date(value, "long");
  // The method decides what the reference is called: a cheque number for `CHEQUE`, a transfer
  // reference otherwise. An empty `paid_by` is worded as paid by the owner. For an entry made in a
  // support session the support wording replaces the name of whoever recorded it.
  const { method, reference, receipt_timing } = payment;
  return (
    <Facts
      title={t("facts")}
      footer={t("factsFooter")}
      list={[
        [t("receivedOn"), day(payment.received_on)],
        [t("method"), methodWord(method)],
        [t(method === "CHEQUE" ? "chequeNumberLabel" : "transferReference"), reference],
        [t("bank"), payment.bank],
        [t("chequeDate"), day(payment.cheque_date)],
        [t("timing"), receipt_timing && t(receipt_timing === "WHEN_CASHED" ? "timingCashed" : "timingNow")],
        [t("cashedOn"), day(payment.cashed_on)],
        [t("lineDate"), day(payment.account_line_date)],
        [t("paidBy"), payment.paid_by || t("paidByOwner")],
        [t("receivedBy"), payment.received_by?.name],
        [t("recordedBy"), payment.support_session ? t("support") : (payment.recorded_by?.name ?? "—")],
      ]}
    />
  );
}

function Unit({ payment: { unit } }: Props) {
  const t = useT("mobile.payment");
  // The two rights are separate. Without `units.see` the unit is still named but can't be pressed,
  // while without `charges.see` the row for the account is gone altogether.
  const can = useCan();
  const { openUnit, openAccount } = useUnitRecords();
  return (
    <Section title={t("unit")} footer={t("unitFooter")}>
      <Row
        icon="units"
        title={unit.reference}
        subtitle={inLine(unit.building?.name, unit.floor && t("floor", { floor: unit.floor }))}
        onPress={can("units.see") ? () => openUnit(unit.id) : undefined}
        testID="open-unit"
      />
      {can("charges.see") && (
        <Row icon="account" title={t("account")} onPress={() => openAccount(unit.id)} testID="open-account" />
      )}
    </Section>
  );
}

/**
 * The section stays even without a receipt and says that it comes later. A cancelled receipt can
 * still be opened, with its state as the subtitle.
 */
function Receipt({ payment: { receipt } }: Props) {
  const t = useT("mobile.payment");
  const { openReceipt } = useMoneyRecords();
  return (
    <Section title={t("receiptSection")}>
      {receipt ? (
        <Row
          icon="receipt"
          title={t("receiptTitle", { number: receipt.number })}
          subtitle={receipt.is_cancelled ? t("statusCancelled") : undefined}
          onPress={() => openReceipt(receipt.id)}
          testID="open-receipt"
        />
      ) : (
        <Row icon="receipt" title={t("receiptLater")} />
      )}
    </Section>
  );
}

/** Where the cash is now. */
function Deposit({ payment }: Props) {
  const t = useT("mobile.payment");
  const date = useDate();
  const { cash_deposit: deposit } = payment;
  // Cancellation comes first, so a cancelled payment is worded as such even if it still has a
  // deposit. After that it is the day of the deposit, or the words for cash that hasn't been taken
  // to the bank.
  const where = isCancelled(payment)
    ? t("depositCancelled")
    : deposit
      ? t("deposited", { date: date(deposit.deposited_on, "long") })
      : t("notDeposited");
  // Undefined without a deposit, and possibly empty with one; in both cases the row has no slip to
  // name.
  const slip = deposit?.bank_reference;
  return (
    <Section title={t("deposit")}>
      <Row icon="bank" title={where} subtitle={slip && t("slip", { reference: slip })} />
    </Section>
  );
}
