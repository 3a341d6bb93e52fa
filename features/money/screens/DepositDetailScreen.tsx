/*
 * Shows one deposit: the amount, the facts of the slip, the cash it was made of, and a way to
 * cancel it. The record screen reads the deposit by the id in the address and draws the body once
 * it has it. Whether the deposit is cancelled is worked out once in the body and changes the label
 * of the amount, the reason in the facts and the presence of the cancel section.
 */
import { useDate, useMoney, useT } from "@/core/messages";
import { useMoneyRecords, useParams, useWorkRecords } from "@/shell/addresses";
import { RecordScreen } from "@/shell/kits/record";
import { Facts } from "@/shell/kits/record/facts";
import { CancelSection } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { HeroAmount, HeroSlot, Row, Section } from "@/ui";
import type { CashItem } from "../data/cash";
import { type CashDeposit, useDeposit } from "../data/deposits";
import { isCancelled } from "../data/payments";
import { CashLines } from "../parts/CashLines";

/** One walk to the bank: what it carried, under which slip, and its cancellation. */
export function DepositDetailScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.deposits");
  const date = useDate();
  return (
    <RecordScreen
      read={useDeposit(id)}
      title={(deposit) => t("one", { date: date(deposit.deposited_on, "long") })}
      notFound={t("notFound")}
      testID="deposit-record"
    >
      {(deposit) => <Deposit deposit={deposit} />}
    </RecordScreen>
  );
}

type Props = { deposit: CashDeposit };

function Deposit({ deposit }: Props) {
  const t = useT("mobile.deposits");
  const money = useMoney();
  const { openPayment, openReceipt } = useMoneyRecords();
  // Gives each line of cash what opens it. A payment opens by the item's own id, while other kinds
  // open by the id of their receipt, which is a different record. An item that is no payment and
  // has no receipt gets `undefined`, so there is nothing to open.
  const openOf = ({ kind, id, receipt }: CashItem) => {
    if (kind === "PAYMENT") return () => openPayment(id);
    return receipt ? () => openReceipt(receipt.id) : undefined;
  };
  const { note } = deposit;
  // The reason is shown only for a cancelled deposit, and the cancel section only for one that
  // isn't, so the two never appear together.
  const cancelled = isCancelled(deposit);
  return (
    <>
      <HeroSlot>
        <HeroAmount
          label={t(cancelled ? "cancelled" : "deposited")}
          amount={money.figure(deposit.amount)}
          currency={money.currency}
          context={t("items", { count: deposit.item_count })}
        />
      </HeroSlot>
      <Facts
        list={[
          [t("slipLabel"), deposit.bank_reference],
          [t("recordedBy"), deposit.recorded_by?.name],
          [t("reason"), cancelled && deposit.cancellation_reason],
        ]}
      >
        {note && <Row title={t("note")} titleTone="secondary" subtitle={note} wholeSubtitle />}
      </Facts>
      <Section title={t("held")}>
        <CashLines items={deposit.items} openOf={openOf} />
      </Section>
      {!cancelled && <Cancel deposit={deposit} />}
    </>
  );
}

function Cancel({ deposit: { id } }: Props) {
  const t = useT("mobile.corrections.deposit");
  const mayCorrect = useCan()("payments.correct");
  // Read before the early return below: hooks must run in the same order on each render, whether
  // or not the user has the right. Pressing the button doesn't cancel at once but goes through
  // `reason`, with the kind of cancellation and the deposit's id.
  const { reason } = useWorkRecords();
  if (!mayCorrect) return null;
  return (
    <CancelSection label={t("cancel")} footer={t("cancelFooter")} run={() => reason("deposit-cancel", id)} />
  );
}
