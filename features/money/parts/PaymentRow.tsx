/*
 * Draws one payment as a row with its unit, contact, method, day and amount. A press opens it, and
 * its menu offers the moves that the caller passes in.
 */
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { useMethodWord } from "@/shell/kits/paymentMethods";
import { MoveRow, moves } from "@/shell/kits/record/moves";
import { Avatar } from "@/ui";
import { isCancelled, type PaymentListItem } from "../data/payments";
import { useStatusWord } from "../data/words";
import type { PaymentMoves } from "./usePaymentMoves";

/**
 * can.open must be present, because its run is taken without a check. The other moves are only
 * handed on to the menu.
 */
type Props = { payment: PaymentListItem; can: PaymentMoves };

export function PaymentRow({ payment, can }: Props) {
  const t = useT("mobile.payment");
  const money = useMoney();
  const date = useDate();
  const methodWord = useMethodWord();
  // Gives undefined for a payment that simply counts, so only a waiting or cancelled one carries a
  // note.
  const statusWord = useStatusWord();
  // The receipt may be absent, and the subtitle then goes without its number.
  const { unit, receipt } = payment;
  return (
    <MoveRow
      leading={<Avatar name={unit.reference} text={unit.reference} size={40} />}
      title={payment.main_contact_name ?? t("noContact")}
      subtitle={inLine(methodWord(payment.method), receipt?.number, date(payment.received_on))}
      value={money.full(payment.amount)}
      valueTone={isCancelled(payment) ? "secondary" : "default"}
      valueNote={statusWord(payment.status)}
      onPress={can.open.run}
      menuTitle={unit.reference}
      list={moves(can.open, can.receipt, can.cash, can.cancel)}
      testID={`payment-${payment.id}`}
    />
  );
}
