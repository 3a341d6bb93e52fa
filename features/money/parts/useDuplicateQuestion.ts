import { useT } from "@/core/messages";
import { duplicateOf } from "../data/duplicates";
import { useMatchLine } from "../data/words";

/** Asked when the server takes money for money already recorded; only the user knows. */
export function useDuplicateQuestion(words: { title: string; submit: string }) {
  const keep = useT("mobile.record")("duplicateCancel");
  const matchLine = useMatchLine();
  return (error: unknown) => {
    const refusal = duplicateOf(error);
    return refusal && { ...words, keep, body: refusal.matches.map(matchLine).join("\n") };
  };
}
