/*
 * Pins the order in which refreshStarted reads things again: a list of AT_ONCE + 1 pages and a
 * single record share one client and log their calls to one array.
 */
import { InfiniteQueryObserver, QueryClient, QueryObserver } from "@tanstack/react-query";
import { keys } from "@/core/api/keys";
import { AT_ONCE } from "./kits/list/everyPage";
import { refreshStarted } from "./refresh";

test("after a write, a record is read before a list that was scrolled far, and that list is not waited for", async () => {
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  const calls: string[] = [];
  const list = new InfiniteQueryObserver(client, {
    queryKey: keys.units.list(),
    queryFn: async ({ pageParam }) => {
      calls.push(`page ${pageParam}`);
      // The second time, the line has gone bad.
      if (calls.includes("unit")) await new Promise(() => undefined);
      return pageParam;
    },
    initialPageParam: 1,
    getNextPageParam: (page: number) => page + 1,
  });
  list.subscribe(() => undefined);
  while (list.getCurrentResult().data?.pages.length !== AT_ONCE + 1) await list.fetchNextPage();

  const record = new QueryObserver(client, {
    queryKey: keys.unit.of("u1"),
    // Data that never goes stale keeps the record from being read on subscribing, so "unit" is
    // logged by the refresh alone.
    queryFn: async () => calls.push("unit"),
    initialData: 0,
    staleTime: Number.POSITIVE_INFINITY,
  });
  record.subscribe(() => undefined);

  // Page 1 never settles on its second read, so this would hang if the refresh waited for the
  // list.
  await refreshStarted(client);
  expect(calls.slice(AT_ONCE)).toEqual([`page ${AT_ONCE + 1}`, "unit", "page 1"]);
  client.clear();
});
