/*
 * Drives the shared query client with a mocked read and fake timers, and counts how often it asks
 * after a failure. Both tests load a value first, since a lost read is asked for again later just
 * when there is old data on screen.
 */
import { InfiniteQueryObserver, QueryObserver } from "@tanstack/react-query";
import { ApiError } from "../api";
import { keys } from "../api/keys";
import { queryClient, READ_AGAIN_MS } from "./queryClient";

const lost = new ApiError({ status: 0, code: "NETWORK_ERROR" });
const refused = new ApiError({ status: 403, code: "FORBIDDEN" });

test.each([
  ["a balance that the line kept from being read again is asked for until it comes", lost, 2, "paid"],
  ["a refusal is not argued with", refused, 1, "owes"],
])("%s", async (_what, error, tries, shown) => {
  jest.useFakeTimers();
  const read = jest.fn().mockResolvedValueOnce("owes").mockRejectedValue(error);
  const balance = new QueryObserver(queryClient, {
    queryKey: keys.unit.of("u1"),
    queryFn: read,
    // A list that follows some work reads on by itself only as long as that lasts.
    refetchInterval: false,
  });
  const leave = balance.subscribe(() => undefined);
  await jest.advanceTimersByTimeAsync(0);
  void queryClient.invalidateQueries();
  await jest.advanceTimersByTimeAsync(READ_AGAIN_MS);
  // One first read plus the tries after the invalidation. A lost one is retried about a second
  // later, and the 15 seconds count from that second failure, so the timer has not run out here
  // yet.
  expect(read).toHaveBeenCalledTimes(1 + tries);

  read.mockResolvedValue("paid");
  await jest.advanceTimersByTimeAsync(READ_AGAIN_MS);
  expect(balance.getCurrentResult().data).toBe(shown);
  leave();
  queryClient.clear();
});

test("the next page of a list waits for whoever scrolls; what is there already isn't old", async () => {
  jest.useFakeTimers();
  const read = jest.fn().mockResolvedValueOnce("first").mockRejectedValue(lost);
  const list = new InfiniteQueryObserver(queryClient, {
    queryKey: keys.units.of(),
    queryFn: read,
    initialPageParam: 1,
    getNextPageParam: () => 2,
  });
  const leave = list.subscribe(() => undefined);
  await jest.advanceTimersByTimeAsync(0);
  void list.fetchNextPage();
  await jest.advanceTimersByTimeAsync(3 * READ_AGAIN_MS);
  // The first page, the failed next page and its one retry; 45 seconds bring no fourth read.
  expect(read).toHaveBeenCalledTimes(3);
  leave();
  queryClient.clear();
});
