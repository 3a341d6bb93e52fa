import { hashKey, keepPreviousData, type QueryKey, useInfiniteQuery } from "@tanstack/react-query";
import { type RefObject, useEffect, useRef, useState } from "react";
import { isForbidden, nextPage, PAGE_SIZE, type PagedList } from "@/core/api";
import { POLL_MS } from "../poll";
import type { Read } from "../read";
import { type InSight, makeAhead, pageOf } from "./pagesInSight";

/** A list read page after page, as a screen needs it. */
export type ListRead<Row, Summary = unknown> = {
  rows: Row[];
  /** The first page's, as the server gave it. */
  summary: Summary | undefined;
  count: number;
  /** "failed" only while there is nothing to show: a later failure leaves the rows, unless they may not be seen now. */
  state: "loading" | "failed" | "ready";
  error: unknown;
  refreshing: boolean;
  loadingMore: boolean;
  /** The next page could not be read; asking for more tries again. */
  moreFailed: boolean;
  hasMore: boolean;
  /** Asks for the next page, if there is one: at once, or as soon as the read that is under way has ended. */
  loadMore: () => void;
  refresh: Read<unknown>["refetch"];
};

export type PagedRead<Row, Summary = unknown> = ListRead<Row, Summary> & {
  /** Every row there is was read, and the pages fit together: nothing came or went between them. */
  complete: boolean;
  /** What the server was asked: the same text, the same list. */
  asked: string;
  /** The list that is drawn says here which of its rows are in sight. */
  inSight?: InSight;
  /**
   * Reads the pages that are left, several at once, and gives every row; fails with the first that fails. It stops early
   * once it has as many rows as are wanted, counting those that `counts` names, and when nobody waits for it any more.
   */
  loadAll: (most?: number, counts?: (row: Row) => boolean, signal?: AbortSignal) => Promise<Row[]>;
};

type Options<Row> = {
  enabled?: boolean;
  /** Milliseconds during which the answer counts as fresh. */
  staleTime?: number;
  /** Leaves out rows that the server can't leave out; pages are read on until one row stands or none is left. */
  keep?: (row: Row) => boolean;
  /** Keeps the totals of the last search or view while the next one is read. Its rows go at once: they answer another question. */
  keepSummary?: boolean;
  /** What the server is still at work on: the list is read again and again until none of its rows is. */
  isWorking?: (row: Row) => boolean;
};

/** What every read of a page asks for. */
export type Page = { page: number; page_size: number };

/** `usePages(keys.payments.list(search), (page) => api.get("/payments/", { query: { ...page, search } }))` */
export function usePages<Row, Summary = unknown>(
  key: QueryKey,
  read: (page: Page) => Promise<PagedList<Row, Summary>>,
  options: Options<Row> = {},
): PagedRead<Row, Summary> {
  const { isWorking } = options;
  const inSight: InSight = useRef(null);
  const readsAll = useRef(false);
  const [readAhead] = useState(() => makeAhead<PagedList<Row, Summary>>());
  const readPage = (page: unknown) => read({ page: Number(page), page_size: PAGE_SIZE });
  return useListRead(
    hashKey(key),
    inSight,
    useInfiniteQuery({
      queryKey: key,
      queryFn: (asked) => {
        const known = asked.client.getQueryData<{ pages: PagedList<Row, Summary>[] }>(key)?.pages ?? [];
        const last = readsAll.current ? known[0]?.total_pages : known.length;
        return readAhead(hashKey(key), pageOf(asked, 1), last ?? 1, readPage);
      },
      meta: { pages: { inSight, read: readPage } },
      initialPageParam: 1,
      getNextPageParam: nextPage,
      enabled: options.enabled,
      staleTime: options.staleTime,
      placeholderData: options.keepSummary ? keepPreviousData : undefined,
      refetchInterval: ({ state: { data, error } }) =>
        !!isWorking &&
        !isForbidden(error) &&
        !!data?.pages.some(({ results }) => results.some(isWorking)) &&
        POLL_MS,
    }),
    options.keep,
    readsAll,
  );
}

/** A list answer that is read on with a cursor. */
export type CursorList<Row> = { results: Row[]; next_cursor: string | null };

type Cursor = { page_size: number; after?: string };

export function useCursorPages<Row>(
  key: QueryKey,
  read: (cursor: Cursor) => Promise<CursorList<Row>>,
  options: Options<Row> = {},
): PagedRead<Row> {
  const inSight: InSight = useRef(null);
  const readPage = (after: unknown) =>
    read({ page_size: PAGE_SIZE, ...(!!after && { after: String(after) }) });
  return useListRead(
    hashKey(key),
    inSight,
    useInfiniteQuery({
      queryKey: key,
      queryFn: (asked) => readPage(pageOf(asked, "")),
      meta: { pages: { inSight, read: readPage } },
      initialPageParam: "",
      getNextPageParam: (last) => last.next_cursor || undefined,
      enabled: options.enabled,
      staleTime: options.staleTime,
      placeholderData: options.keepSummary ? keepPreviousData : undefined,
    }),
    options.keep,
  );
}

type OneRead<Row> = {
  data: { results: Row[] } | undefined;
  error: unknown;
  isRefetching: boolean;
  refetch: Read<unknown>["refetch"];
};

/** A list that comes in one answer, as the list frame reads it. */
export function wholeList<Row>({ error, isRefetching, refetch, ...read }: OneRead<Row>): PagedRead<Row> {
  // A right that was taken back takes along the rows that were read with it.
  const data = isForbidden(error) ? undefined : read.data;
  const rows = data?.results ?? [];
  return {
    rows,
    summary: undefined,
    count: rows.length,
    state: !rows.length && error ? "failed" : data ? "ready" : "loading",
    error,
    refreshing: isRefetching,
    loadingMore: false,
    moreFailed: false,
    hasMore: false,
    complete: !!data,
    asked: "",
    loadMore: () => undefined,
    loadAll: async () => rows,
    refresh: refetch,
  };
}

type Pages<Row, Summary> = { pages: { results: Row[]; count?: number; summary?: Summary }[] };

type InfiniteRead<Row, Summary> = {
  data: Pages<Row, Summary> | undefined;
  error: unknown;
  isPlaceholderData: boolean;
  isRefetching: boolean;
  hasNextPage: boolean;
  isFetching: boolean;
  isFetchingNextPage: boolean;
  isFetchNextPageError: boolean;
  isRefetchError: boolean;
  fetchNextPage: (options?: { cancelRefetch: boolean }) => Promise<InfiniteRead<Row, Summary>>;
  refetch: () => Promise<{ error: unknown }>;
};

function useListRead<Row, Summary>(
  asked: string,
  inSight: InSight,
  query: InfiniteRead<Row, Summary>,
  keep: ((row: Row) => boolean) | undefined,
  /** Says while all pages are being read, so that several are asked for at once. */
  readsAll: RefObject<boolean> = { current: false },
): PagedRead<Row, Summary> {
  const { hasNextPage, isFetching, isFetchNextPageError, isRefetchError, fetchNextPage } = query;
  const known = isForbidden(query.error) ? undefined : query.data;
  const first = known?.pages[0];
  const data = query.isPlaceholderData ? undefined : known;
  const rowsOf = (read: typeof data) => {
    const all = read?.pages.flatMap((page) => page.results) ?? [];
    return keep ? all.filter(keep) : all;
  };
  const rows = rowsOf(data);

  // The end of a list is reached once. During another read it is kept in mind, with the length that the list had.
  const length = data && `${asked} ${data.pages.length}`;
  const [ended, setEnded] = useState<string>();
  const hasFailed = isFetchNextPageError || (isRefetchError && !isFetching);
  const isAtEnd = !!length && ended === length && hasNextPage;
  const isAwaited = isAtEnd && !hasFailed;
  // Nothing to show yet, but more to read: "there is none" would be wrong.
  const isEmptySoFar = !!keep && !!data && !rows.length && hasNextPage && !isFetchNextPageError;
  // The length is part of it, since each page that brings nothing has to ask for the next.
  const next = isAwaited || isEmptySoFar ? length : undefined;
  useEffect(() => {
    if (next && !isFetching) void fetchNextPage();
  }, [next, isFetching, fetchNextPage]);

  // There may be some by now: a first one that was just recorded, for example.
  const failed = !rows.length && !isEmptySoFar && !!query.error;
  return {
    rows,
    summary: first?.summary,
    count: first?.count ?? 0,
    state: failed ? "failed" : !data || isEmptySoFar ? "loading" : "ready",
    error: query.error,
    refreshing: query.isRefetching && !query.isFetchingNextPage && !query.isPlaceholderData,
    loadingMore: (query.isFetchingNextPage || isAwaited) && !isEmptySoFar,
    moreFailed: (isFetchNextPageError || (isAtEnd && hasFailed)) && rows.length > 0,
    hasMore: hasNextPage,
    complete: !!data && !hasNextPage && fitTogether(data),
    asked,
    inSight,
    loadMore: () => {
      if (isFetching || isRefetchError) setEnded(length);
      // Another page would hide that those before it are old: they are read again first.
      if (hasNextPage && !isFetching) void (isRefetchError ? query.refetch() : fetchNextPage());
    },
    loadAll: async (most = Number.POSITIVE_INFINITY, counts = () => true, signal) => {
      const readOn = async (from: typeof query) => {
        let read = from;
        while (read.hasNextPage && !signal?.aborted && rowsOf(read.data).filter(counts).length < most)
          read = await readNext();
        return read;
      };
      // A read that is under way ends first: cut short, it would leave its pages as they were.
      const readNext = async () => orThrow(await fetchNextPage({ cancelRefetch: false }));
      readsAll.current = true;
      try {
        const read = await readOn(query);
        if (!read.data || read.hasNextPage || signal?.aborted || fitTogether(read.data))
          return rowsOf(read.data);
        // A row that came or went between two pages has pushed another out of sight: all are read once more.
        orThrow(await query.refetch());
        return rowsOf((await readOn(await readNext())).data);
      } finally {
        readsAll.current = false;
      }
    },
    refresh: query.refetch,
  };
}

function orThrow<Result extends { error: unknown }>(result: Result): Result {
  if (result.error) throw result.error;
  return result;
}

/** Lists that are read on with a cursor don't count, and lose no row. */
function fitTogether({ pages }: Pages<unknown, unknown>): boolean {
  const count = pages[0]?.count;
  if (count === undefined) return true;
  const read = pages.reduce((sum, { results }) => sum + results.length, 0);
  return read === count && pages.every((page) => page.count === count);
}
