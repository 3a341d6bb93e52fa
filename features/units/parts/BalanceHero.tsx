/*
 * Shows a balance as one large figure without its sign. The state read from the balance picks both
 * the label and the tone, and these tell a debt from an advance.
 */
import { balanceState, type DecimalString, unsigned } from "@/core/format";
import { useMoney, useT } from "@/core/messages";
import { HeroAmount, HeroSlot } from "@/ui";

/** Where a unit stands, in the largest letters of its screen. */
export function BalanceHero({ balance, context }: { balance: DecimalString; context?: string }) {
  const t = useT("mobile.unit");
  const money = useMoney();
  const state = balanceState(balance);
  return (
    <HeroSlot>
      <HeroAmount
        label={t(state)}
        amount={money.figure(unsigned(balance))}
        currency={money.currency}
        tone={state === "owes" ? "destructive" : "default"}
        context={context}
      />
    </HeroSlot>
  );
}
