/*
 * Runs followFocus on the app's own queryClient, with a fake clock and an app state that the tests
 * move by hand. A test puts one query on screen, leaves, comes back and counts the calls of
 * `read`. The client is shared and stays mounted throughout, so each test stops its observer at
 * the end: its reads would otherwise count in the next one.
 */
import { QueryObserver } from "@tanstack/react-query";
import { keys } from "@/core/api/keys";
import type { AppPlace } from "@/core/device/appState";
import { queryClient } from "@/core/session";
import { followFocus } from "./focus";

let move: (place: AppPlace) => void = () => undefined;
jest.mock("@/core/device/appState", () => ({
  watchAppState: (tell: typeof move) => {
    move = tell;
    return () => undefined;
  },
}));

const read = jest.fn(async () => "units");

beforeAll(() => {
  jest.useFakeTimers();
  followFocus();
  queryClient.mount();
});
afterAll(() => queryClient.unmount());

async function leaveFor(ms: number) {
  // Lets the read that starts with the observer finish, so that clearing the count leaves it out.
  await jest.advanceTimersByTimeAsync(0);
  read.mockClear();
  move("background");
  await jest.advanceTimersByTimeAsync(ms);
  const away = read.mock.calls.length;
  move("active");
  await jest.advanceTimersByTimeAsync(0);
  return { away, back: read.mock.calls.length - away };
}

test("a minute away reads the stale lists on screen again, a moment less does not", async () => {
  const stop = new QueryObserver(queryClient, {
    queryKey: keys.units.of(),
    queryFn: read,
    staleTime: 0,
  }).subscribe(() => undefined);
  await expect(leaveFor(59_999)).resolves.toEqual({ away: 0, back: 0 });
  await expect(leaveFor(60_000)).resolves.toEqual({ away: 0, back: 1 });
  stop();
});

test("a clock that was set back doesn't make old lists look new", async () => {
  const stop = new QueryObserver(queryClient, { queryKey: keys.owners.of(), queryFn: read }).subscribe(
    () => undefined,
  );
  await jest.advanceTimersByTimeAsync(0);
  read.mockClear();
  move("background");
  // One day back makes `away` negative, which gives "always": the list is read even while its data
  // counts as fresh.
  jest.setSystemTime(Date.now() - 86_400_000);
  move("active");
  await jest.advanceTimersByTimeAsync(0);
  expect(read).toHaveBeenCalledTimes(1);
  stop();
});

test("polling rests while the app is away and goes on at every return", async () => {
  const stop = new QueryObserver(queryClient, {
    queryKey: keys.jobs.of(),
    queryFn: read,
    refetchInterval: 2000,
  }).subscribe(() => undefined);
  // Five polls of 2000 ms would fit into these 10,000, and ten seconds are too short for a read on
  // return.
  await expect(leaveFor(10_000)).resolves.toEqual({ away: 0, back: 0 });
  await jest.advanceTimersByTimeAsync(2000);
  expect(read).toHaveBeenCalledTimes(1);
  stop();
});
