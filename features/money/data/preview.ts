import { type QueryClient, useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import type { DecimalString, IsoDay } from "@/core/format";
import { useSettled } from "@/shell/kits/search";
import type { PreviewQuery } from "./draft";
import type { Method, OneOf } from "./payments";

/** Recorded money that looks like the money being recorded. */
export type MoneyMatch = {
  amount: DecimalString;
  method: OneOf<Method>;
  received_on: IsoDay;
  /** May be empty. */
  received_by: string;
};

/** What recording a payment would do to the unit's account. */
export type PaymentPreview = {
  balance_before: DecimalString;
  balance_after: DecimalString;
  /** The account does not move before the cheque is cashed. */
  is_postdated: boolean;
  similar: MoneyMatch[];
};

/** Typing pauses this long before the server is asked. */
export const PREVIEW_DELAY_MS = 400;

/** A copy that follows the value once its content has stood still; a value rebuilt with the same content is the same. */
export const useSettledContent = <Value>(value: Value, delay = PREVIEW_DELAY_MS): Value =>
  JSON.parse(useSettled(JSON.stringify(value), delay));

const previewKey = (query: PreviewQuery | null) => ["payments", "preview", query] as const;

/**
 * The unit's account after the payment being typed. Nothing is asked once the payment is on its way: it would be
 * found among those that look like it.
 */
export function usePaymentPreview(typed: PreviewQuery | null, sent: boolean) {
  const query = useSettledContent(typed);
  const { data } = useQuery({
    queryKey: previewKey(query),
    queryFn: ({ signal }) => api.get("/payments/preview/", { query: query ?? undefined, signal }),
    enabled: query !== null && !sent,
    staleTime: 0,
    // Once nobody looks at it any more, an answer is out of date: the payment it was about may have been recorded.
    gcTime: 0,
    // The last figures stay while new ones are read, but never under the name of another unit.
    placeholderData: (previous, asked) =>
      asked?.queryKey[2]?.unit_id === query?.unit_id ? previous : undefined,
  });
  // Until the typing rests, the last answer may still be about the unit chosen before.
  const isOther = typed !== null && typed.unit_id !== query?.unit_id;
  return query && !isOther ? data : undefined;
}

/** The balance before the payment, if the server was asked about this very payment. */
export const knownBalanceBefore = (client: QueryClient, query: PreviewQuery | null) =>
  client.getQueryData<PaymentPreview>(previewKey(query))?.balance_before;
