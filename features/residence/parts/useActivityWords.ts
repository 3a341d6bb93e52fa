import { useT } from "@/core/messages";

/** A category in words; one that is unknown to the app shows its code. */
export function useCategoryWords() {
  const t = useT("syndics.activity.category");
  return (code: string) => (t.has(code) ? t(code) : code);
}
