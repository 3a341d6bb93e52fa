import { useEffect, useState } from "react";
import type { PagedList } from "./api";

export const PAGE_SIZE = 25;

/** Between two reads of work that the server does in the background. */
export const POLL_MS = 2000;

export const SEARCH_DEBOUNCE_MS = 300;
export const SETTLE_MS = 400;

/** The value as it stood when it last came to rest. */
export function useSettled<Value>(value: Value, delay: number = SETTLE_MS): Value {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return settled;
}

/** A search field: what is typed, and what the server is asked for once the typing rests. */
export function useSearch() {
  const [text, setText] = useState("");
  return { text, settled: useSettled(text, SEARCH_DEBOUNCE_MS).trim(), setText };
}

type Pages<Row, Summary> = {
  pages: readonly Pick<PagedList<Row, Summary>, "results" | "count" | "summary">[];
};

/** A paged query's rows so far, with the summary and count of its first page. */
export function pagesOf<Row, Summary>({ data }: { data?: Pages<Row, Summary> | undefined }) {
  const first = data?.pages[0];
  return {
    rows: data?.pages.flatMap((page) => page.results) ?? [],
    summary: first?.summary,
    count: first?.count ?? 0,
  };
}
