/*
 * Shows one payment on a payee's record, titled by category, since the payee is already known
 * there. Unlike the row of the general list it takes a ready reference from the parent and opens
 * the expense itself.
 */
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { useWorkRecords } from "@/shell/addresses";
import { useMethodWord } from "@/shell/kits/paymentMethods";
import { Row } from "@/ui";
import { isCancelled } from "../data/expenses";
import type { PaidExpense } from "../data/payees";

type Props = {
  paid: PaidExpense;
  /** Of the invoice, the cheque or the transfer. */
  reference: string;
};

/** An expense on the record of whoever was paid. */
export function PaidRow({ paid, reference }: Props) {
  const t = useT("mobile.supplier");
  const money = useMoney();
  const date = useDate();
  const methodWord = useMethodWord();
  const { openExpense } = useWorkRecords();
  // Cancelled payments stay visible with their amount, in the secondary tone and with a note, so
  // they are not read as money that still counts.
  const cancelled = isCancelled(paid);
  return (
    <Row
      title={paid.category.name}
      subtitle={inLine(methodWord(paid.method), date(paid.date, "long"), reference)}
      value={money.full(paid.amount)}
      valueTone={cancelled ? "secondary" : "default"}
      valueNote={cancelled ? t("cancelled") : undefined}
      onPress={() => openExpense(paid.id)}
      testID={`paid-${paid.id}`}
    />
  );
}
