/*
 * Draws one piece of received cash as a row: whom it came from, what it was for, how many days it
 * has waited and how much it is. A press opens its record or, where a choice is given, is left to
 * the ticking.
 */
import { inLine, useMoney, useT } from "@/core/messages";
import { type Choice, useTick } from "@/shell/kits/list/choice";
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
  // Spread onto the row after onPress and onLongPress, so a handler that it carries replaces open.
  // Spread before them, it would lose to open.
  const tick = useTick(choice, item);
  const { collection, days_waiting: days, receipt_number } = item;
  const isPayment = item.kind === "PAYMENT";
  // A payment can be opened even without a receipt; anything else needs one.
  const open = isPayment || item.receipt ? () => onOpen(item) : undefined;
  return (
    <Row
      title={inLine(item.unit.reference, item.paid_by || item.main_contact_name || "—")}
      subtitle={inLine(
        isPayment ? t("payment") : (collection?.name ?? t("contribution")),
        receipt_number,
        days === 0 ? t("today") : t("daysAgo", { days }),
      )}
      value={money.full(item.amount)}
      valueTone="default"
      valueNote={item.is_late ? t("lateRow") : undefined}
      onPress={open}
      onLongPress={open}
      testID={`cash-${cashKey(item)}`}
      {...tick}
    />
  );
}
