/*
 * Shows one receipt as a pressable row, with its number, unit, owner, date and amount; the
 * collection's name joins them only for a contribution.
 */
import { inLine, useDate, useMoney, useT } from "@/core/messages";
import { Row } from "@/ui";
import type { ReceiptListItem } from "../data/receipts";

type Props = { receipt: ReceiptListItem; open: () => void };

export function ReceiptRow({ receipt, open }: Props) {
  const t = useT("mobile.payment");
  const money = useMoney();
  const date = useDate();
  // Cancelled comes first, so a cancelled receipt whose cheque still waits shows only the
  // cancellation. When neither holds, the row gets no note.
  const note = receipt.is_cancelled ? t("statusCancelled") : receipt.cheque_waiting && t("chequeNotPaid");
  return (
    <Row
      icon="receipt"
      title={t("receiptTitle", { number: receipt.number })}
      subtitle={inLine(
        receipt.unit.reference,
        receipt.owner_name,
        receipt.kind === "CONTRIBUTION" && receipt.collection_name,
        date(receipt.received_on),
      )}
      value={money.full(receipt.amount)}
      valueTone={receipt.is_cancelled ? "secondary" : "default"}
      valueNote={note || undefined}
      onPress={open}
      testID={`receipt-${receipt.id}`}
    />
  );
}
