/*
 * Runs the lookup of a single record against a list of two pages held in a mocked read. Each
 * search renders the hook under a query client, a new one unless the test hands in its own, so
 * that what was cached for one search can't answer the next.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { renderHook, waitFor } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { keys } from "@/core/api/keys";
import { useListed } from "./recordInList";

jest.mock("../../me", () => ({ useMe: () => ({ data: {} }) }));

const pageOf = (page: number, ...ids: string[]) => ({
  results: ids.map((id) => ({ id })),
  count: 3,
  page,
  total_pages: 2,
});
const read = jest.fn(async ({ page }: { page: number }) =>
  page === 1 ? pageOf(1, "a", "b") : pageOf(2, "c"),
);

async function find(id: string, client = new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } })) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const isIt = (row: { id: string }) => row.id === id;
  return (await renderHook(() => useListed(keys.refunds.list(""), read, isIt), { wrapper })).result;
}

// Clears the counted calls but keeps the answers given above.
beforeEach(() => read.mockClear());

test("a record is looked for on every page, and missed only when it is on none", async () => {
  const last = await find("c");
  // Page 1 has only "a" and "b": while page 2 is still to come, a missing row is no error yet.
  expect(last.current.error).toBeNull();
  await waitFor(() => expect(last.current.data).toEqual({ id: "c" }));
  const none = await find("z");
  await waitFor(() => expect(none.current.error).toMatchObject({ status: 404 }));
  // Two pages for "c" and two for "z", each with its own client.
  expect(read).toHaveBeenCalledTimes(4);
});

test("one that a search has shown is there at once, and nothing is asked", async () => {
  // The seeded list has no observer, so a gcTime of 0 could drop it before the hook looks.
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  client.setQueryData(keys.refunds.list("karim"), { pages: [pageOf(1, "old")], pageParams: [1] });
  expect((await find("old", client)).current.data).toEqual({ id: "old" });
  expect(read).not.toHaveBeenCalled();
});
