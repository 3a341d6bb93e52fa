import type { Query, QueryClient } from "@tanstack/react-query";
import type { RefObject } from "react";

export type InSight = RefObject<(() => readonly unknown[]) | null>;

declare module "@tanstack/react-query" {
  interface Register {
    queryMeta: {
      /** Of a list that is read page by page: what is in sight, and how a page is read by itself. */
      pages?: { inSight?: InSight; read: (param: unknown) => Promise<unknown> };
    };
  }
}

/**
 * Which page is asked for. Whoever looks at the signal is stopped with it: a long list that is read again would else go
 * on to its end after its screen was left, or beside the next such read. A first page alone is worth keeping.
 */
export function pageOf<Param>(asked: { pageParam: Param; signal: AbortSignal }, first: Param): Param {
  if (asked.pageParam !== first && asked.signal.aborted) throw new Error("Nobody waits for this page.");
  return asked.pageParam;
}

type PagesRead = { pages: { results: unknown[] }[]; pageParams: unknown[] };

const isPages = (data: unknown): data is PagesRead => data instanceof Object && "pages" in data;

/** A list that was scrolled far: reading it again takes a call per page. */
export const isLong = ({ state: { data } }: Query): boolean => isPages(data) && data.pages.length > 1;

/**
 * Reads those pages of a long list again that somebody looks at, and the first, which has its totals: a row far down
 * follows what was done with it before all that comes ahead of it was read.
 */
export async function readInSight(client: QueryClient, query: Query): Promise<void> {
  const { queryKey, meta } = query;
  const { data } = query.state;
  if (!meta?.pages || !isPages(data)) return;
  const { inSight, read } = meta.pages;
  const rows = new Set(inSight?.current?.());
  const asked = data.pages.flatMap(({ results }, page) =>
    page === 0 || results.some((row) => rows.has(row)) ? [page] : [],
  );
  try {
    const pages = await Promise.all(asked.map((page) => read(data.pageParams[page])));
    const answers = new Map(asked.map((page, index) => [page, pages[index]]));
    client.setQueryData(queryKey, (now: unknown) =>
      isPages(now) ? { ...now, pages: now.pages.map((page, index) => answers.get(index) ?? page) } : now,
    );
    // The others are as old as before, also for whoever leaves before the whole list was read.
    query.invalidate();
  } catch {
    // The whole list is read next, and tells what fails.
  }
}
