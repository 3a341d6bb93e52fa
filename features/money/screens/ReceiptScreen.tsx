/*
 * Reads the receipt named in the route and lays it out from its state and amount down to the next
 * steps. The share and print buttons at the foot and the language and copy choices in HandOver
 * work on one shared paper object. A "recorded" parameter of "1" turns the same page into the
 * confirmation after recording: another heading, the balance before, and an offer to record one
 * more. Each part takes the receipt and leaves out what doesn't apply to it.
 */
import { View } from "react-native";
import { type DecimalString, dayIn } from "@/core/format";
import { subtract } from "@/core/format/amounts";
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { useMoneyRecords, useParams } from "@/shell/addresses";
import { PaperButtons } from "@/shell/files";
import { PaperLanguage } from "@/shell/kits/form/language";
import { useMethodWord } from "@/shell/kits/paymentMethods";
import { RecordScreen } from "@/shell/kits/record";
import { Facts } from "@/shell/kits/record/facts";
import { useCan, useZone } from "@/shell/me";
import { Banner, HeroAmount, HeroSlot, Icon, Row, Section, SegmentedControl, useTheme } from "@/ui";
import { type ReceiptRecord, useReceipt } from "../data/receipts";
import { useReceiptPaper } from "../data/useReceiptPaper";
import { useBalance } from "../data/words";

type Props = { receipt: ReceiptRecord };

/** A receipt as it reads, and its document to hand over. It also tells that a payment was just recorded. */
export function ReceiptScreen() {
  const { id, recorded } = useParams("id", "recorded");
  const t = useT("mobile.receipt");
  const read = useReceipt(id);
  // Hooks can't wait for the read, so this one is called at once and gets undefined until the
  // receipt is there.
  const paper = useReceiptPaper(read.data);
  return (
    <RecordScreen
      read={read}
      title={({ number }) => t("title", { number })}
      notFound={t("notFound")}
      foot={() => <PaperButtons share={paper.share} print={paper.print} busy={paper.busy} inLine />}
      testID="receipt"
    >
      {(receipt) => (
        <>
          <State receipt={receipt} />
          <Head receipt={receipt} recorded={recorded === "1"} />
          <Situation receipt={receipt} recorded={recorded === "1"} />
          <Said receipt={receipt} />
          <HandOver receipt={receipt} paper={paper} />
          <Next receipt={receipt} recorded={recorded === "1"} />
        </>
      )}
    </RecordScreen>
  );
}

function State({ receipt }: Props) {
  const t = useT("mobile.receipt");
  const date = useDate();
  const zone = useZone();
  // The zone decides on which calendar day a moment falls: 23:30 UTC is already the next day two
  // hours further east. The day made stands in when there is no cancellation time.
  const day = date(dayIn(receipt.cancelled_at ?? receipt.made_at, zone), "long");
  // Cancellation is tested first, so a cancelled receipt whose cheque was still waiting shows only
  // the cancelled banner.
  if (receipt.is_cancelled)
    return (
      <Banner
        tone="destructive"
        icon="cancel"
        message={`${t("cancelledOn", { date: day })} ${t("cancelledKeeps")}`}
      />
    );
  if (receipt.cheque_waiting) return <Banner tone="warning" icon="cheque" message={t("chequeWaiting")} />;
  return null;
}

function Head({ receipt, recorded }: Props & { recorded: boolean }) {
  const t = useT("mobile.receipt");
  const date = useDate();
  const money = useMoney();
  const zone = useZone();
  const { colors } = useTheme();
  // A cancelled receipt loses the success mark but keeps its amount and heading. The unit
  // reference on the receipt comes first; the || also falls back to the unit's own when the first
  // is empty, not just when it is null.
  return (
    <HeroSlot>
      {!receipt.is_cancelled && (
        <View style={{ alignItems: "center" }}>
          <Icon name="success" size={40} color={colors.success} filled />
        </View>
      )}
      <HeroAmount
        align="center"
        label={t(recorded ? "recorded" : "made", { date: date(dayIn(receipt.made_at, zone), "long") })}
        amount={money.figure(receipt.amount)}
        currency={money.currency}
        context={inLine(receipt.owner_name, receipt.unit_reference || receipt.unit.reference)}
      />
    </HeroSlot>
  );
}

/**
 * The keys are the states that useBalance gives; a new state there needs a tone here.
 */
const TONES = { owes: "destructive", advance: "default", zero: "success" } as const;

/** What the unit owed once this money counted; right after that also what it owed before. */
function Situation({ receipt, recorded }: Props & { recorded: boolean }) {
  const t = useT("mobile.receipt");
  const money = useMoney();
  const balance = useBalance();
  const after = receipt.balance_after;
  // Without a balance the whole section is left out. The test is for null alone, so a balance of
  // zero is still shown.
  if (after === null) return null;
  // A waiting cheque and a contribution leave the balance as it was, so taking the amount off
  // again would give a false "before".
  const moved = !receipt.cheque_waiting && receipt.kind !== "CONTRIBUTION";
  // Wording and tone both come from the one state that useBalance finds, so they can't disagree.
  const row = (title: string, value: DecimalString) => {
    const { state, amount } = balance(value);
    return (
      <Row
        title={title}
        titleTone="secondary"
        value={t(state, { amount })}
        valueTone={TONES[state]}
        ltrValue={false}
      />
    );
  };
  // The balance before is worked out, not read: with -200.00 after a payment of 500.00 it was
  // -700.00, as a payment raises the signed balance.
  return (
    <Section title={t("situation")}>
      {recorded && moved && row(t("before"), subtract(after, receipt.amount))}
      <Row title={t("this")} titleTone="secondary" value={money.full(receipt.amount)} valueTone="default" />
      {row(t("after"), after)}
    </Section>
  );
}

function Said({ receipt }: Props) {
  const t = useT("mobile.receipt");
  const date = useDate();
  const methodWord = useMethodWord();
  const { method, reference, cashed_on } = receipt;
  // The date of cashing is formatted only if there is one; otherwise the missing value itself is
  // passed on to Facts.
  return (
    <Facts
      title={t("facts")}
      divider
      list={[
        [t("collection"), receipt.collection_name],
        [t("method"), inLine(methodWord(method), reference)],
        [t("receivedOn"), date(receipt.received_on, "long")],
        [t("cashedOn"), cashed_on && date(cashed_on, "long")],
        [t("receivedBy"), receipt.received_by_name],
        [t("paidBy"), receipt.paid_by],
      ]}
    />
  );
}

function HandOver({ receipt, paper }: Props & { paper: ReturnType<typeof useReceiptPaper> }) {
  const t = useT("mobile.receipt");
  // The choice between the cancelled copy and the original is offered only once the receipt is
  // cancelled; the language can be chosen either way.
  return (
    <Section title={t("language")} footer={t("handOver")}>
      <PaperLanguage value={paper.language} onChange={paper.setLanguage} />
      {receipt.is_cancelled && (
        <SegmentedControl
          value={paper.variant}
          onChange={paper.setVariant}
          segments={[
            { key: "CANCELLED", label: t("cancelledCopy") },
            { key: "ORIGINAL", label: t("original") },
          ]}
          testID="receipt-variant"
        />
      )}
    </Section>
  );
}

/** Where to go from here: the payment behind the receipt, or the next one. */
function Next({ receipt, recorded }: Props & { recorded: boolean }) {
  const t = useT("mobile.receipt");
  const can = useCan();
  const { openPayment, record } = useMoneyRecords();
  // Taken out as a const so that its check for a value still holds, for the type checker, inside
  // the onPress callback.
  const { payment_id } = receipt;
  // The payment row needs a payment behind the receipt. Recording another takes three things at
  // once: arrival straight from recording, a receipt that isn't for a contribution, and the right
  // to record.
  return (
    <Section>
      {payment_id && (
        <Row
          icon="payments"
          title={t("payment")}
          onPress={() => openPayment(payment_id)}
          testID="open-payment"
        />
      )}
      {recorded && receipt.kind !== "CONTRIBUTION" && can("payments.record") && (
        <Row icon="add" title={t("another")} onPress={() => record()} testID="record-another" />
      )}
    </Section>
  );
}
