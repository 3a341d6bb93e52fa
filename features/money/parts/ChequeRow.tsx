import { ltr } from "@/core/format";
import { useDate, useMoney, useT } from "@/core/messages";
import { MoveRow, moves } from "@/shell/kits/moves";
import { Avatar } from "@/ui";
import type { WaitingCheque } from "../data/payments";
import { usePaymentMoves } from "./usePaymentMoves";

/** A cheque in the drawer; a swipe tells that the bank has paid it. */
export function ChequeRow({ cheque }: { cheque: WaitingCheque }) {
  const t = useT("mobile.payment");
  const money = useMoney();
  const date = useDate();
  const { cash, open, cancel } = usePaymentMoves()({ id: cheque.id, status: "WAITING" });
  const { bank, reference, unit } = cheque;
  const name = cheque.main_contact_name ?? t("noContact");
  const paper = [bank, reference && t("chequeNumber", { number: ltr(reference) })];
  return (
    <MoveRow
      leading={<Avatar name={unit.reference} size={40} />}
      title={name}
      subtitle={[paper.filter(Boolean).join(" · "), t("dated", { date: date(cheque.cheque_date, "long") })]
        .filter(Boolean)
        .join("\n")}
      value={money.full(cheque.amount)}
      valueNote={cheque.can_be_cashed ? t("dueNow") : undefined}
      onPress={open.run}
      menuTitle={`${unit.reference} · ${name}`}
      list={moves(cash, open, cancel)}
      swipe={cash && { ...cash, label: t("cashed"), tone: "brand" }}
      testID={`cheque-${cheque.id}`}
    />
  );
}
