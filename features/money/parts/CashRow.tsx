import { memo } from "react";
import { inLine, useMoney, useT } from "@/core/messages";
import { Icon, Row, useTheme } from "@/ui";
import type { CashItem } from "../data/cash";

type Props = {
  item: CashItem;
  chosen: boolean;
  /** Absent for those who may not take cash to the bank: a press then opens the record. */
  onChoose?: (id: string) => void;
  onOpen: (item: CashItem) => void;
};

/** Compared by its props: choosing one row must not draw the whole list again. */
export const CashRow = memo(function CashRow({ item, chosen, onChoose, onOpen }: Props) {
  const t = useT("mobile.cash");
  const money = useMoney();
  const { id, collection, days_waiting: days, receipt_number } = item;
  const unit = item.unit.reference;
  const amount = money.full(item.amount);
  const isPayment = item.kind === "PAYMENT";
  const open = isPayment || item.receipt ? () => onOpen(item) : undefined;
  return (
    <Row
      leading={onChoose && <Mark chosen={chosen} />}
      title={inLine(unit, item.paid_by || item.main_contact_name || "—")}
      subtitle={inLine(
        isPayment ? t("payment") : (collection?.name ?? t("contribution")),
        receipt_number,
        days === 0 ? t("today") : t("daysAgo", { days }),
      )}
      value={amount}
      valueTone="default"
      valueNote={item.is_late ? t("lateRow") : undefined}
      accessibilityLabel={[chosen && t("chosen"), unit, amount].filter(Boolean).join(", ")}
      onPress={onChoose ? () => onChoose(id) : open}
      onLongPress={open}
      testID={`cash-${id}`}
    />
  );
});

function Mark({ chosen }: { chosen: boolean }) {
  const { colors } = useTheme();
  return chosen ? (
    <Icon name="checked" filled color={colors.brand} />
  ) : (
    <Icon name="unchecked" color={colors.textSecondary} />
  );
}
