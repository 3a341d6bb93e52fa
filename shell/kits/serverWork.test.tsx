/*
 * Checks when data is read again around work that the server does: while it runs, after its screen
 * was left, and when a list shows its end. Mocks stand for the server's answers and for the
 * refresh, and their call counts are the evidence. The first two tests move fake timers on with
 * `wait`.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { ApiError } from "@/core/api";
import { keys } from "@/core/api/keys";
import { useEndInSight, useFollowed, useOnceDone } from "./serverWork";

const read = jest.fn();
/** What a timer changes is drawn before the next one. */
async function wait(ms: number) {
  // Goes one step past `ms`, since zero counts too: `wait(2000)` takes five steps and moves the
  // clock by 2500 ms.
  for (let passed = 0; passed <= ms; passed += 500) await act(() => jest.advanceTimersByTimeAsync(500));
}

test("work is read on until it is done, however long that takes", async () => {
  jest.useFakeTimers();
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  read.mockResolvedValue("RUNNING");
  const { result, unmount } = await renderHook(
    () => useFollowed(keys.jobs.of("j1"), () => read(), { isWorking: (status) => status !== "DONE" }),
    { wrapper },
  );
  await wait(30 * 60_000);
  expect(result.current).toMatchObject({ data: "RUNNING", working: true });
  read.mockResolvedValue("DONE");
  await wait(2000);
  expect(result.current).toMatchObject({ data: "DONE", working: false });
  // From here the count must stand still: a finished answer turns the interval off.
  const tries = read.mock.calls.length;
  await wait(10_000);
  expect(read).toHaveBeenCalledTimes(tries);
  await unmount();
  client.clear();
});

test("what work changes is read again once that has ended, although its screen was left", async () => {
  jest.useFakeTimers();
  const client = new QueryClient();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const goesOn = jest.fn().mockResolvedValue(true);
  const refresh = jest.fn(async () => undefined);
  const { unmount } = await renderHook(() => useOnceDone("batch-1", goesOn, refresh), { wrapper });
  await wait(5000);
  // Asking starts in the effect's cleanup, so nothing is asked while the hook is mounted.
  expect(goesOn).not.toHaveBeenCalled();

  // The first question after leaving fails without an answer and later ones say that the work goes
  // on. Neither may end the polling or cause a refresh.
  goesOn.mockRejectedValueOnce(new ApiError({ status: 0, code: "NETWORK_ERROR" }));
  await unmount();
  await wait(5000);
  expect(refresh).not.toHaveBeenCalled();
  // Now the work has ended. The wait is longer than one answer needs, to show that the refresh
  // isn't repeated.
  goesOn.mockResolvedValue(false);
  await wait(10_000);
  expect(refresh).toHaveBeenCalledTimes(1);
  expect(goesOn).toHaveBeenLastCalledWith("batch-1");
});

test("work that a list in sight shows to have ended makes read again what it changes, once", async () => {
  const client = new QueryClient();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const refresh = jest.fn(async () => undefined);
  const { rerender } = await renderHook(
    ([isWorking, isShown]: [boolean | undefined, boolean]) => useEndInSight(isWorking, isShown, refresh),
    { wrapper, initialProps: [undefined, true] },
  );
  // Not yet read, nothing at work, at work beneath the screen that follows it.
  for (const [isWorking, isShown] of [
    [false, true],
    [true, true],
    [true, false],
    [false, false],
    [false, true],
    [true, true],
  ] as const)
    await rerender([isWorking, isShown]);
  // The work ended out of sight: `[true, false]` already cleared what the hook remembered, so the
  // `[false, true]` after it is no end.
  expect(refresh).not.toHaveBeenCalled();
  await rerender([false, true]);
  // An unread list counts as not working, but the end was used up one step before, so the count
  // stays at one.
  await rerender([undefined, true]);
  expect(refresh).toHaveBeenCalledTimes(1);
});
