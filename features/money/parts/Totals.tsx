import { useMoney, useT } from "@/core/messages";
import { HeroAmount, HeroSlot } from "@/ui";
import type { PaymentsPanel } from "../data/figures";
import type { ChequeTotals } from "../data/payments";

/** What came in this month; nothing until it is known. */
export function Takings({ panel }: { panel: PaymentsPanel | undefined }) {
  const t = useT("mobile.payments");
  const { full } = useMoney();
  if (!panel) return null;
  return (
    <Total
      label={t("thisMonth")}
      amount={panel.received_this_month}
      context={t("today", { amount: full(panel.received_today) })}
    />
  );
}

/** What lies in the drawer, and how much of it can go to the bank. */
export function ToCash({ totals }: { totals: ChequeTotals | undefined }) {
  const t = useT("mobile.payments");
  if (!totals) return null;
  return (
    <Total
      label={t("toCash")}
      amount={totals.total}
      context={t("chequesContext", { count: totals.count, due: totals.can_be_cashed_count })}
    />
  );
}

type Props = { label: string; amount: string; context: string };

function Total({ label, amount, context }: Props) {
  const money = useMoney();
  return (
    <HeroSlot>
      <HeroAmount label={label} amount={money.figure(amount)} currency={money.currency} context={context} />
    </HeroSlot>
  );
}
