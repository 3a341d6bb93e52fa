import { inLine, useDate, useMoney } from "@/core/messages";
import { InSteps } from "@/shell/kits/list/inSteps";
import { Row } from "@/ui";
import { type CashItem, cashKey } from "../data/cash";

type Props = {
  items: readonly CashItem[];
  /** What a press on an item does; nothing for one that has no record to open. */
  openOf?: (item: CashItem) => (() => void) | undefined;
};

/** The cash that a deposit holds. */
export function CashLines({ items, openOf }: Props) {
  const money = useMoney();
  const date = useDate();
  return (
    <InSteps items={items}>
      {(item) => (
        <Row
          key={cashKey(item)}
          title={inLine(item.unit.reference, item.paid_by || item.main_contact_name || "—")}
          subtitle={inLine(item.receipt_number, date(item.received_on))}
          value={money.full(item.amount)}
          valueTone="default"
          onPress={openOf?.(item)}
          testID={`held-${cashKey(item)}`}
        />
      )}
    </InSteps>
  );
}
