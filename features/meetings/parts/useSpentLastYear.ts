import { useMoney, useT } from "@/core/messages";
import type { YearPlan } from "../data/yearPlan";

/** What was spent on a category in the year before, for those who may see it. */
export function useSpentLastYear({ lines, spent_visible }: YearPlan) {
  const t = useT("mobile.meetings");
  const money = useMoney();
  return (categoryId: string): string | undefined => {
    const spent = lines.find(({ category }) => category.id === categoryId)?.spent_last_year;
    return spent_visible && spent ? t("spentLastYear", { amount: money.full(spent) }) : undefined;
  };
}
