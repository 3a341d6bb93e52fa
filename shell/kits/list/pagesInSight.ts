import type { Query, QueryClient } from "@tanstack/react-query";
import type { RefObject } from "react";
import { member } from "@/core/guards";
import { AT_ONCE } from "./everyPage";

export type InSight = RefObject<{ rows(): readonly unknown[]; keyOf(row: unknown): string } | null>;

declare module "@tanstack/react-query" {
  interface Register {
    queryMeta: {
      /** Of a list that is read page by page: what is in sight, and how a page is read by itself. */
      pages?: { inSight?: InSight; read: (param: unknown) => Promise<{ results: unknown[] }> };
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

/**
 * The pages of a list are asked for one after the other. This reads those that come next along with each, up to the last
 * that will be asked for.
 */
export function makeAhead<Page>() {
  const begun = new Map<number, Promise<Page>>();
  let begunOf = "";
  return (
    asked: string,
    page: number,
    last: number,
    read: (page: number) => Promise<Page>,
  ): Promise<Page> => {
    // Another list, a new beginning, or one more page by itself: what is left from before may be old.
    if (asked !== begunOf || page === 1 || page > last) begun.clear();
    begunOf = asked;
    const begin = (at: number) => {
      const answer = begun.get(at) ?? read(at);
      begun.set(at, answer);
      return answer;
    };
    const answer = begin(page);
    begun.delete(page);
    for (let next = page + 1; next <= last && next < page + AT_ONCE; next += 1)
      // One that failed is read once more when its turn comes.
      begin(next).catch(() => begun.delete(next));
    return answer;
  };
}

/** One and the same for every list, so that none is laid out again for it. */
export const idOf = (row: unknown): string => String(member(row, "id"));

type PagesRead = { pages: { results: unknown[] }[]; pageParams: unknown[] };

const isPages = (data: unknown): data is PagesRead => data instanceof Object && "pages" in data;

/** A list that was scrolled far: it takes more calls to read it again than are made at once. */
export const isLong = ({ state: { data } }: Query): boolean => isPages(data) && data.pages.length > AT_ONCE;

/**
 * Reads those pages of a long list again that somebody looks at, and the first, which has its totals: a row far down
 * follows what was done with it before all that comes ahead of it was read. One that is on none of them any more may have
 * moved to a page that wasn't read. It stays at the end of its own until the whole list says that it is gone.
 */
export async function readInSight(client: QueryClient, query: Query): Promise<void> {
  const { queryKey, meta } = query;
  const { data } = query.state;
  if (!meta?.pages || !isPages(data)) return;
  const { inSight, read } = meta.pages;
  const { rows: shown, keyOf } = inSight?.current ?? { rows: () => [], keyOf: idOf };
  const rows = new Set(shown());
  const asked = data.pages.flatMap(({ results }, page) =>
    page === 0 || results.some((row) => rows.has(row)) ? [page] : [],
  );
  const pages = await Promise.all(asked.map((page) => read(data.pageParams[page])));
  const answers = new Map(asked.map((page, index) => [page, pages[index]]));
  const fresh = new Set(pages.flatMap(({ results }) => results.map(keyOf)));
  client.setQueryData(queryKey, (now: unknown) =>
    isPages(now)
      ? {
          ...now,
          pages: now.pages.map((page, index) => {
            const answer = answers.get(index);
            const left = page.results.filter((row) => !fresh.has(keyOf(row)));
            return { ...(answer ?? page), results: [...(answer?.results ?? []), ...left] };
          }),
        }
      : now,
  );
  // The others are as old as before, also for whoever leaves before the whole list was read.
  query.invalidate();
}
