import { ltr } from "@/core/format";
import { useDate, useMoney, useT } from "@/core/messages";
import { useMoneyRecords } from "@/shell/addresses";
import { Row } from "@/ui";
import type { ReceiptListItem } from "../data/receipts";

export function ReceiptRow({ receipt }: { receipt: ReceiptListItem }) {
  const t = useT("mobile.payment");
  const money = useMoney();
  const date = useDate();
  const { openReceipt } = useMoneyRecords();
  const facts = [
    ltr(receipt.unit.reference),
    receipt.owner_name,
    receipt.kind === "CONTRIBUTION" && receipt.collection_name,
    date(receipt.received_on),
  ];
  const note = receipt.is_cancelled ? t("statusCancelled") : receipt.cheque_waiting && t("chequeNotPaid");
  return (
    <Row
      icon="receipt"
      title={t("receiptTitle", { number: ltr(receipt.number) })}
      subtitle={facts.filter(Boolean).join(" · ")}
      value={money.full(receipt.amount)}
      valueTone={receipt.is_cancelled ? "secondary" : "default"}
      valueNote={note || undefined}
      onPress={() => openReceipt(receipt.id)}
      testID={`receipt-${receipt.id}`}
    />
  );
}
