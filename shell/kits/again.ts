import type { Query, QueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { isGone } from "@/core/api";
import { member } from "@/core/guards";
import { same } from "./form/draft";
import { isLong, readInSight } from "./list/pagesInSight";

/** Reads once more what a press rests on, and tells whether it still stands as it did. */
export type Again = () => Promise<boolean>;

/** Reads the lists again that show this row, and tells whether they still say the same of it. */
export const rowAgain =
  (client: QueryClient, row: object): Again =>
  async () => {
    const isShown = ({ state }: Query) => rowsOf(state.data).some((each) => same(each, row));
    const lists = client.getQueryCache().findAll({ type: "active", predicate: isShown });
    // A list that doesn't say which rows are in sight is read to its end, however long it is.
    const read = (list: Query) =>
      isLong(list) && list.meta?.pages?.inSight?.current ? readInSight(client, list) : readWhole(list);
    await Promise.all(lists.map(read));
    return lists.length > 0 && lists.every(isShown);
  };

/** A list that is left while it is read is put back as it was, as if nothing had changed: then it is read once more. */
async function readWhole(list: Query): Promise<void> {
  const { dataUpdateCount } = list.state;
  await list.fetch();
  if (list.state.dataUpdateCount === dataUpdateCount) await list.fetch();
}

/**
 * What a form goes by as it was when that opened: read again in the background, it may have changed unnoticed. Whoever was
 * told of that knows it from then on.
 */
export function useAsOpened<Value>(value: Value, read: () => Promise<Value>): Again {
  const [known, setKnown] = useState(value);
  return async () => {
    const now = await read();
    setKnown(now);
    return now === known;
  };
}

function rowsOf(data: unknown): unknown[] {
  const pages = member(data, "pages");
  return (Array.isArray(pages) ? pages : [data]).flatMap((page) => member(page, "results") ?? []);
}

/** Why a press has to wait that only goes by something, if it does: that has changed, or can't be read. */
export const whyNot = (restsOn: Again): Promise<"news" | "unread" | undefined> =>
  inTime(restsOn()).then(
    (isSame) => (isSame ? undefined : "news"),
    // Whoever may not see it goes by nothing.
    (error) => (isGone(error) ? undefined : "unread"),
  );

/** A read is tried twice: on a dead line that would hold a form longer than sending it does. */
const PATIENCE_MS = 30_000;

export function inTime<T>(work: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(reject, PATIENCE_MS);
  });
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
}
