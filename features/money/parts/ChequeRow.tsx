import { inLine, onLines, useDate, useMoney, useT } from "@/core/messages";
import { MoveRow, moves } from "@/shell/kits/record/moves";
import { Avatar } from "@/ui";
import type { WaitingCheque } from "../data/payments";
import type { PaymentMoves } from "./usePaymentMoves";

type Props = { cheque: WaitingCheque; can: PaymentMoves };

/** A cheque in the drawer; a swipe tells that the bank has paid it. */
export function ChequeRow({ cheque, can }: Props) {
  const t = useT("mobile.payment");
  const money = useMoney();
  const date = useDate();
  const { bank, reference, unit } = cheque;
  const name = cheque.main_contact_name ?? t("noContact");
  const dated = t("dated", { date: date(cheque.cheque_date) });
  return (
    <MoveRow
      leading={<Avatar name={unit.reference} text={unit.reference} size={40} />}
      title={name}
      subtitle={onLines(inLine(bank, reference && t("chequeNumber", { number: reference })), dated)}
      // On a small phone its end is the year of the cheque.
      wholeSubtitle
      value={money.full(cheque.amount)}
      valueTone="default"
      valueNote={cheque.can_be_cashed ? t("dueNow") : undefined}
      onPress={can.open.run}
      menuTitle={inLine(unit.reference, name)}
      list={moves(can.cash, can.open, can.cancel)}
      swipe={can.cash && { ...can.cash, label: t("cashed"), tone: "brand" }}
      testID={`cheque-${cheque.id}`}
    />
  );
}
