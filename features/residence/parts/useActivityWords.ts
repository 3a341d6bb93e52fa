import { useT } from "@/core/messages";
import { CATEGORIES } from "../data/activityFilters";

const isCategory = (code: string): code is (typeof CATEGORIES)[number] =>
  CATEGORIES.some((category) => category === code);

/** A category in words; one that is unknown to the app shows its code. */
export function useCategoryWords() {
  const t = useT("syndics.activity");
  return (code: string) => (isCategory(code) ? t(`category.${code}`) : code);
}
