import { keepPreviousData, type QueryKey, useInfiniteQuery } from "@tanstack/react-query";
import { useEffect } from "react";
import { nextPage, PAGE_SIZE, type PagedList } from "@/core/api";

/** A list read page after page, as a screen needs it. */
export type ListRead<Row, Summary = unknown> = {
  rows: Row[];
  /** The first page's, as the server gave it. */
  summary: Summary | undefined;
  count: number;
  /** "failed" only while there is nothing to show: a later failure leaves the rows in place. */
  state: "loading" | "failed" | "ready";
  error: unknown;
  refreshing: boolean;
  loadingMore: boolean;
  hasMore: boolean;
  /** Asks for the next page, if there is one and none is on its way. */
  loadMore: () => void;
  refresh: () => Promise<unknown>;
};

export type PagedRead<Row, Summary = unknown> = ListRead<Row, Summary> & {
  /** Every row there is: reads the pages that are left, one after the other, and fails with the first that fails. */
  loadAll: () => Promise<Row[]>;
};

type Options<Row> = {
  enabled?: boolean;
  /** Milliseconds during which the answer counts as fresh. */
  staleTime?: number;
  /** Leaves out rows that the server can't leave out; pages are read on until one row stands or none is left. */
  keep?: (row: Row) => boolean;
  /** Keeps the totals of the last search or view while the next one is read. Its rows go at once: they answer another question. */
  keepSummary?: boolean;
};

type Page = { page: number; page_size: number };

/** `usePages(["payments", "list", search], (page) => api.get("/payments/", { query: { ...page, search } }))` */
export function usePages<Row, Summary = unknown>(
  key: QueryKey,
  read: (page: Page) => Promise<PagedList<Row, Summary>>,
  options: Options<Row> = {},
): PagedRead<Row, Summary> {
  return useListRead(
    useInfiniteQuery({
      queryKey: key,
      queryFn: ({ pageParam }) => read({ page: pageParam, page_size: PAGE_SIZE }),
      initialPageParam: 1,
      getNextPageParam: nextPage,
      enabled: options.enabled,
      staleTime: options.staleTime,
      placeholderData: options.keepSummary ? keepPreviousData : undefined,
    }),
    options.keep,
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
  return useListRead(
    useInfiniteQuery({
      queryKey: key,
      queryFn: ({ pageParam }) => read({ page_size: PAGE_SIZE, ...(pageParam && { after: pageParam }) }),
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
  refetch: () => Promise<unknown>;
};

/** A list that comes in one answer, as the list frame reads it. */
export function wholeList<Row>({ data, error, isRefetching, refetch }: OneRead<Row>): ListRead<Row> {
  return {
    rows: data?.results ?? [],
    summary: undefined,
    count: data?.results.length ?? 0,
    state: data ? "ready" : error ? "failed" : "loading",
    error,
    refreshing: isRefetching,
    loadingMore: false,
    hasMore: false,
    loadMore: () => undefined,
    refresh: refetch,
  };
}

type InfiniteRead<Row, Summary> = {
  data: { pages: { results: Row[]; count?: number; summary?: Summary }[] } | undefined;
  error: unknown;
  isPlaceholderData: boolean;
  isRefetching: boolean;
  hasNextPage: boolean;
  isFetching: boolean;
  isFetchingNextPage: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: (options?: { cancelRefetch: boolean }) => Promise<InfiniteRead<Row, Summary>>;
  refetch: () => Promise<unknown>;
};

function useListRead<Row, Summary>(
  query: InfiniteRead<Row, Summary>,
  keep: ((row: Row) => boolean) | undefined,
): PagedRead<Row, Summary> {
  const { hasNextPage, isFetching, isFetchNextPageError, fetchNextPage } = query;
  const first = query.data?.pages[0];
  const data = query.isPlaceholderData ? undefined : query.data;
  const rowsOf = (read: typeof data) => {
    const all = read?.pages.flatMap((page) => page.results) ?? [];
    return keep ? all.filter(keep) : all;
  };
  const rows = rowsOf(data);

  // Nothing to show yet, but more to read: "there is none" would be wrong. The pages are counted, since each one
  // that brings nothing has to ask for the next.
  const readOn = keep && data && !rows.length && hasNextPage && !isFetchNextPageError ? data.pages.length : 0;
  useEffect(() => {
    if (readOn && !isFetching) void fetchNextPage();
  }, [readOn, isFetching, fetchNextPage]);

  const failed = !rows.length && (data ? isFetchNextPageError : !!query.error);
  return {
    rows,
    summary: first?.summary,
    count: first?.count ?? 0,
    state: failed ? "failed" : !data || readOn ? "loading" : "ready",
    error: query.error,
    refreshing: query.isRefetching && !query.isFetchingNextPage && !query.isPlaceholderData,
    loadingMore: query.isFetchingNextPage && !readOn,
    hasMore: hasNextPage,
    loadMore: () => {
      if (hasNextPage && !isFetching) void fetchNextPage();
    },
    loadAll: async () => {
      let read = query;
      while (read.hasNextPage) {
        // A read that is under way ends first: cut short, it would leave its pages as they were.
        read = await fetchNextPage({ cancelRefetch: false });
        if (read.error) throw read.error;
      }
      return rowsOf(read.data);
    },
    refresh: query.refetch,
  };
}
