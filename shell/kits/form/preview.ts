import { type QueryKey, useQuery } from "@tanstack/react-query";
import { under } from "@/core/api/keys";
import { useSettled } from "../list/search";
import { same } from "./draft";

/** Typing pauses this long before the server is asked. */
export const PREVIEW_DELAY_MS = 400;

/** A copy that follows the value once its content has stood still; a value rebuilt with the same content is the same. */
const useSettledContent = <Value>(value: Value, delay: number): Value =>
  JSON.parse(useSettled(JSON.stringify(value), delay));

type Preview<Query, Answer> = { asked: Query; answer: Answer };

type Options<Query, Answer> = {
  /** Under the family that the write makes stale: `keys.payments.preview()`. */
  queryKey: QueryKey;
  read: (query: Query, signal: AbortSignal) => Promise<Answer>;
  /** The record that some of the answer tells of, whatever else is typed: until the next answer, `known` keeps the last. */
  about?: (query: Query) => unknown;
  /** On its way or saved (`form.sending || form.saved`): the work would be foretold on top of itself. */
  sent: boolean;
  /** How long the typing pauses before the server is asked. */
  delay?: number;
};

/**
 * What the server foretells of a form while it is typed; `typed` is null until there is enough to ask about. `data` is
 * the answer to what is typed at this moment: the figures of one amount never stand under another.
 */
export function usePreview<Query, Answer>(typed: Query | null, options: Options<Query, Answer>) {
  const { queryKey, read, about, sent, delay = PREVIEW_DELAY_MS } = options;
  const query = useSettledContent(typed, delay);
  const isAboutTyped = ({ asked }: Preview<Query, Answer>) =>
    typed !== null && !!about && about(asked) === about(typed);
  const { data: last, error } = useQuery({
    queryKey: under(queryKey, query),
    queryFn: async ({ signal }): Promise<Preview<Query, Answer> | null> =>
      query && { asked: query, answer: await read(query, signal) },
    enabled: query !== null && !sent,
    staleTime: 0,
    // Once nobody looks at it any more, an answer is out of date: what it was about may have been recorded.
    gcTime: 0,
    placeholderData: (previous) => (previous && isAboutTyped(previous) ? previous : undefined),
  });
  const isTyped = typed !== null && same(typed, query);
  const data = last && isTyped && same(last.asked, typed) ? last.answer : undefined;
  return {
    data,
    known: data ?? (last && isAboutTyped(last) ? last.answer : undefined),
    error: isTyped ? error : null,
  };
}
