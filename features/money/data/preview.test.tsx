/*
 * Runs the preview hooks of payments and refunds against a mocked api.get under fake timers, to
 * pin when they ask and how long an answer may be shown. For payments, open renders the hook
 * inside a query client and returns handles to type a new query, read the balance and unmount. A
 * test sets what get answers before it types, then moves the clock with wait, since a typed amount
 * is asked about only once the delay has passed.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { api } from "@/core/api";
import { PREVIEW_DELAY_MS } from "@/shell/kits/form/preview";
import type { PreviewQuery } from "./draft";
import { usePaymentPreview } from "./preview";
import { type RefundQuery, useRefundPreview } from "./refunds";

// Only api is replaced; the module's other exports stay real for the code that imports them.
jest.mock("@/core/api", () => ({ ...jest.requireActual("@/core/api"), api: { get: jest.fn() } }));

const get = jest.mocked(api.get);
const payment = (unit_id: string, amount: string): PreviewQuery => ({
  unit_id,
  amount,
  received_on: "2025-03-10",
  method: "CASH",
});

/**
 * An infinite gcTime starts no collection timer, so these defaults never drop an old answer; if
 * one is not shown again, that is the hook's doing.
 */
const newClient = () =>
  new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });

/**
 * The render callback in open reads this on each render, so a test must set it before the render
 * that should see it.
 */
let sent = false;

const withClient =
  (client: QueryClient) =>
  ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );

async function open(typed: PreviewQuery | null, client = newClient()) {
  const { result, rerender, unmount } = await renderHook(
    (query: PreviewQuery | null) => usePaymentPreview(query, sent),
    { wrapper: withClient(client), initialProps: typed },
  );
  return { shown: () => result.current?.balance_after, type: rerender, close: unmount };
}

/**
 * The async form also lets promise callbacks run between timers, so a mocked answer can arrive,
 * and act applies the updates it causes.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers();
  get.mockReset();
  sent = false;
});
afterEach(() => jest.useRealTimers());

test("an amount typed in one go is asked about once", async () => {
  get.mockResolvedValue({ balance_after: "-100.00" });
  const { shown, type } = await open(null);
  for (const amount of ["1.00", "12.00", "120.00"]) {
    await type(payment("A1", amount));
    // One millisecond short of the delay: the three pauses together outlast it, yet nothing is
    // asked, because each new amount starts the wait again.
    await wait(PREVIEW_DELAY_MS - 1);
  }
  expect(get).not.toHaveBeenCalled();
  await wait(PREVIEW_DELAY_MS);
  await wait(1);
  expect(get).toHaveBeenCalledTimes(1);
  expect(get.mock.lastCall?.[1]?.query).toEqual(payment("A1", "120.00"));
  expect(shown()).toBe("-100.00");

  await type(null);
  await wait(PREVIEW_DELAY_MS);
  expect(shown()).toBeUndefined();
});

test.each([
  ["another amount", payment("A1", "60.00")],
  ["another unit", payment("B2", "50.00")],
  ["a payment that isn't one yet", null],
])("the last figures never stand under %s", async (_what, next) => {
  get.mockResolvedValueOnce({ balance_after: "-100.00" });
  const { shown, type } = await open(payment("A1", "50.00"));
  await wait(PREVIEW_DELAY_MS);
  expect(shown()).toBe("-100.00");
  // This promise never settles, so a figure shown from here on could only be the old one.
  get.mockReturnValue(new Promise(() => {}));
  await type(next);
  expect(shown()).toBeUndefined();
  await wait(PREVIEW_DELAY_MS + 1);
  expect(shown()).toBeUndefined();
});

test("of a refund, only what the unit has in advance stays for another amount", async () => {
  get.mockResolvedValueOnce({ advance: "300.00", balance_after: "250.00" });
  const refund = (unit_id: string, amount: string): RefundQuery => ({ unit_id, amount });
  const { result, rerender } = await renderHook((query: RefundQuery) => useRefundPreview(query, false), {
    wrapper: withClient(newClient()),
    initialProps: refund("A1", "50.00"),
  });
  await wait(PREVIEW_DELAY_MS);
  get.mockReturnValue(new Promise(() => {}));
  await rerender(refund("A1", "60.00"));
  await wait(PREVIEW_DELAY_MS + 1);
  expect(result.current).toMatchObject({ data: undefined, known: { advance: "300.00" } });
  // The advance outlived the change from 50.00 to 60.00 because the unit was the same; another
  // unit must clear it at once, before the delay has run.
  await rerender(refund("B2", "60.00"));
  expect(result.current.known).toBeUndefined();
  await wait(PREVIEW_DELAY_MS + 1);
  expect(result.current.known).toBeUndefined();
});

test("what one form was told is no news for the next one", async () => {
  get.mockResolvedValueOnce({ balance_after: "-100.00" });
  const client = newClient();
  const first = await open(payment("A1", "50.00"), client);
  await wait(PREVIEW_DELAY_MS);
  expect(first.shown()).toBe("-100.00");
  await first.close();
  await wait(1);
  // Both forms share one client and this request stays unanswered, so a balance in the second
  // could only come from the cache.
  get.mockReturnValue(new Promise(() => {}));
  const second = await open(payment("A1", "50.00"), client);
  expect(second.shown()).toBeUndefined();
});

test("a payment that was sent at once is not found among those that look like it", async () => {
  const { type } = await open(null);
  sent = true;
  await type(payment("A1", "50.00"));
  await wait(PREVIEW_DELAY_MS + 1);
  expect(get).not.toHaveBeenCalled();
});
