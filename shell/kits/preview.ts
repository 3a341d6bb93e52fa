import { type QueryClient, type QueryKey, useQuery } from "@tanstack/react-query";
import { useSettled } from "./search";

/** Typing pauses this long before the server is asked. */
export const PREVIEW_DELAY_MS = 400;

/** A copy that follows the value once its content has stood still; a value rebuilt with the same content is the same. */
const useSettledContent = <Value>(value: Value, delay: number): Value =>
  JSON.parse(useSettled(JSON.stringify(value), delay));

type Preview<Answer> = { about: unknown; answer: Answer };

type Options<Query, Answer> = {
  /** Its family first, so that a write makes it stale: `["payments", "preview"]`. */
  queryKey: QueryKey;
  read: (query: Query, signal: AbortSignal) => Promise<Answer>;
  /** The record that the figures are about. The last ones stay while new ones are read, but never for another record. */
  about: (query: Query) => unknown;
  /** On its way or saved (`form.sending || form.saved`): the work would be foretold on top of itself. */
  sent: boolean;
  /** How long the typing pauses before the server is asked. */
  delay?: number;
};

/** What the server foretells of a form while it is typed; `typed` is null until there is enough to ask about. */
export function usePreview<Query, Answer>(typed: Query | null, options: Options<Query, Answer>) {
  const { queryKey, read, about, sent, delay = PREVIEW_DELAY_MS } = options;
  const query = useSettledContent(typed, delay);
  const record = query && about(query);
  const { data, error } = useQuery({
    queryKey: [...queryKey, query],
    queryFn: async ({ signal }): Promise<Preview<Answer> | null> =>
      query && { about: record, answer: await read(query, signal) },
    enabled: query !== null && !sent,
    staleTime: 0,
    // Once nobody looks at it any more, an answer is out of date: what it was about may have been recorded.
    gcTime: 0,
    placeholderData: (previous) => (previous?.about === record ? previous : undefined),
  });
  // Until the typing rests, the last answer may still be about the record chosen before.
  const isOther = !query || (typed !== null && about(typed) !== record);
  return isOther ? { data: undefined, error: null } : { data: data?.answer, error };
}

/** What was foretold for this very query, if it was asked. */
export const knownPreview = <Answer>(client: QueryClient, queryKey: QueryKey, query: unknown) =>
  client.getQueryData<Preview<Answer>>([...queryKey, query])?.answer;
