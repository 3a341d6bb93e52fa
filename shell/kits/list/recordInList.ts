import { useQueryClient } from "@tanstack/react-query";
import type { PagedList } from "@/core/api";
import { anyOf, type Key } from "@/core/api/keys";
import { againOf, NOT_FOUND, type Read } from "../read";
import { type Page, type PagedRead, usePages } from "./paged";

type Is<Row> = (row: Row) => boolean;

/** A row that one of these lists has shown, whatever was searched for then. */
export function useShown<Row>(key: Key, isIt: Is<Row>): Row | undefined {
  const lists = useQueryClient().getQueriesData<{ pages?: PagedList<Row>[] }>({ queryKey: anyOf(key) });
  const pages = lists.flatMap(([, data]) => data?.pages ?? []);
  return pages.flatMap(({ results }) => results).find(isIt);
}

/**
 * One record of those that the server only tells in pages. A list that has shown it gives it at once; else the pages are
 * read until it is found or none is left.
 */
export function useListed<Row>(
  key: Key,
  read: (page: Page) => Promise<PagedList<Row>>,
  isIt: Is<Row>,
  enabled = true,
): Read<Row> {
  const shown = useShown(key, isIt);
  const isAsked = enabled && !shown;
  const found = rowOf(usePages(key, read, { keep: isIt, enabled: isAsked }));
  return shown ? { ...found, data: shown, error: null } : { ...found, isEnabled: isAsked };
}

/** The one row that a list keeps of all there are. */
export function rowOf<Row>({ rows: [row], state, error, refreshing, refresh }: PagedRead<Row>): Read<Row> {
  // While the pages are read again it may be on none of them for a moment.
  const isMissing = state === "ready" && !row && !refreshing;
  return { data: row, error: isMissing ? NOT_FOUND : state === "failed" ? error : null, refetch: refresh };
}

/** A part of what comes in one answer: `partOf(useTypeAmounts(id), ({ changes }) => changes.find(isIt))`. */
export function partOf<Whole, Part>(read: Read<Whole>, find: (whole: Whole) => Part | undefined): Read<Part> {
  const { data: whole } = read;
  const part = whole === undefined ? undefined : find(whole);
  const isMissing = whole !== undefined && part === undefined;
  return {
    ...read,
    data: part,
    error: read.error ?? (isMissing ? NOT_FOUND : null),
    again: againOf(read),
  };
}
