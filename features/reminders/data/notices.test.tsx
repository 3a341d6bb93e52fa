/*
 * Checks that following a notice batch stops after a read that fails. The API's `get` is mocked to
 * reject, the hook runs under a fresh query client, and fake time shows whether it asks again.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { ApiError, api } from "@/core/api";
import { useNoticeBatch } from "./notices";

// Only `api` is replaced; `ApiError` stays the real class.
jest.mock("@/core/api", () => ({ ...jest.requireActual("@/core/api"), api: { get: jest.fn() } }));

test.each([404, 403, 500])(
  "a batch that answers %d is asked for once, and its error stays",
  async (status) => {
    jest.useFakeTimers();
    const get = jest.mocked(api.get).mockReset();
    get.mockRejectedValue(new ApiError({ status, code: "NO" }));
    // Without retries, a second call could only come from the hook's own following.
    const client = new QueryClient({
      defaultOptions: { queries: { retry: false, gcTime: Number.POSITIVE_INFINITY } },
    });
    const wrapper = ({ children }: { children: ReactNode }) => (
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    );
    const { result, unmount } = await renderHook(() => useNoticeBatch("batch-1"), { wrapper });
    // Ten steps of one second, each in `act`, so that renders happen between timers.
    for (let passed = 0; passed < 10_000; passed += 1000)
      await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(result.current.error).toMatchObject({ status });
    expect(get).toHaveBeenCalledTimes(1);
    await unmount();
    client.clear();
  },
);
