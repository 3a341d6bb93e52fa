import type { DecimalString } from "@/core/format";
import { inLine, useMoney, useT } from "@/core/messages";
import { HeroAmount, HeroSlot, SkeletonHero } from "@/ui";
import { useMe } from "../../me";

export type Total = {
  label: string;
  /** Money; a number is a count and has no currency. */
  amount: DecimalString | number;
  context?: string;
  /** "destructive" for what is owed or late. */
  tone?: "default" | "destructive";
  /** What it adds up belongs to no building. */
  ofResidence?: boolean;
};

/** "pour vos immeubles" beside a sum, for staff of some buildings: it leaves out what the others hold. */
export function useSummedPart(): string | undefined {
  const t = useT("mobile.states");
  return useMe().data?.all_buildings === false ? t("ofYourBuildings") : undefined;
}

/** Over the rows of what the residence shares, where each tells what it was counted or summed up to. */
export function usePartTitle(counted: string): string | undefined {
  const part = useSummedPart();
  return part && inLine(counted, part);
}

/** Staff of some buildings are never told that there are none of something: the others may have some. */
export function useCounted(): (count: number, words: string) => string {
  const part = useSummedPart();
  return (count, words) => (count > 0 || !part ? words : "");
}

/** The figure that a list adds up to. Its place is kept while it is read, so that nothing moves under a finger. */
export function TotalHead({ total }: { total: Total | "loading" }) {
  const money = useMoney();
  const part = useSummedPart();
  if (total === "loading")
    return (
      <HeroSlot>
        <SkeletonHero />
      </HeroSlot>
    );
  const { amount, context, ofResidence = false, ...rest } = total;
  const figure =
    typeof amount === "number"
      ? { amount: String(amount), currency: "" }
      : { amount: money.figure(amount), currency: money.currency };
  return (
    <HeroSlot>
      <HeroAmount {...rest} {...figure} context={inLine(context, !ofResidence && part)} />
    </HeroSlot>
  );
}
