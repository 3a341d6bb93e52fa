import type { DecimalString } from "@/core/format";
import { useMoney } from "@/core/messages";
import { HeroAmount, HeroSlot, SkeletonHero } from "@/ui";

export type Total = {
  label: string;
  /** Money; a number is a count and has no currency. */
  amount: DecimalString | number;
  context?: string;
  /** "destructive" for what is owed or late. */
  tone?: "default" | "destructive";
};

/** The figure that a list adds up to. Its place is kept while it is read, so that nothing moves under a finger. */
export function TotalHead({ total }: { total: Total | "loading" }) {
  const money = useMoney();
  if (total === "loading")
    return (
      <HeroSlot>
        <SkeletonHero />
      </HeroSlot>
    );
  const { amount, ...rest } = total;
  const figure =
    typeof amount === "number"
      ? { amount: String(amount), currency: "" }
      : { amount: money.figure(amount), currency: money.currency };
  return (
    <HeroSlot>
      <HeroAmount {...rest} {...figure} />
    </HeroSlot>
  );
}
