import { ltr } from "@/core/format";
import { useDate, useMoney, useT } from "@/core/messages";
import { MoveRow, moves } from "@/shell/kits/moves";
import { Avatar } from "@/ui";
import { isCancelled, type PaymentListItem } from "../data/payments";
import { useMethodWord, useStatusWord } from "../data/words";
import { usePaymentMoves } from "./usePaymentMoves";

export function PaymentRow({ payment }: { payment: PaymentListItem }) {
  const t = useT("mobile.payment");
  const money = useMoney();
  const date = useDate();
  const methodWord = useMethodWord();
  const statusWord = useStatusWord();
  const { open, receipt, cash, cancel } = usePaymentMoves()(payment);
  const { unit, receipt: paper } = payment;
  const facts = [methodWord(payment.method), paper && ltr(paper.number), date(payment.received_on)];
  return (
    <MoveRow
      leading={<Avatar name={unit.reference} size={40} />}
      title={payment.main_contact_name ?? t("noContact")}
      subtitle={facts.filter(Boolean).join(" · ")}
      value={money.full(payment.amount)}
      valueTone={isCancelled(payment) ? "secondary" : "default"}
      valueNote={statusWord(payment.status)}
      onPress={open.run}
      menuTitle={unit.reference}
      list={moves(open, receipt, cash, cancel)}
      testID={`payment-${payment.id}`}
    />
  );
}
