import { inLine, useMoney, useT } from "@/core/messages";
import { type Choice, useTick } from "@/shell/kits/choice";
import { Row } from "@/ui";
import { type CashItem, cashKey } from "../data/cash";

type Props = {
  item: CashItem;
  /** Absent for those who may not take cash to the bank: a press then opens the record. */
  choice?: Choice<CashItem>;
  onOpen: (item: CashItem) => void;
};

export function CashRow({ item, choice, onOpen }: Props) {
  const t = useT("mobile.cash");
  const money = useMoney();
  const tick = useTick(choice, item);
  const { collection, days_waiting: days, receipt_number } = item;
  const unit = item.unit.reference;
  const amount = money.full(item.amount);
  const isPayment = item.kind === "PAYMENT";
  const open = isPayment || item.receipt ? () => onOpen(item) : undefined;
  return (
    <Row
      title={inLine(unit, item.paid_by || item.main_contact_name || "—")}
      subtitle={inLine(
        isPayment ? t("payment") : (collection?.name ?? t("contribution")),
        receipt_number,
        days === 0 ? t("today") : t("daysAgo", { days }),
      )}
      value={amount}
      valueTone="default"
      valueNote={item.is_late ? t("lateRow") : undefined}
      accessibilityLabel={[tick.checked && t("chosen"), unit, amount].filter(Boolean).join(", ")}
      onPress={open}
      onLongPress={open}
      testID={`cash-${cashKey(item)}`}
      {...tick}
    />
  );
}
