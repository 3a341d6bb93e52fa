/*
 * Presses a `useStep` mutation four times in a row and records the idempotency key that each
 * request carries. The first three requests fail with the statuses in `answers` and the fourth
 * succeeds, so the recorded keys show when a key is kept and when it is renewed.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { ApiError } from "@/core/api";
import { useStep } from "./useStep";

/**
 * An infinite gcTime sets no clean-up timer, which could otherwise keep the test process waiting
 * after the test.
 */
const client = new QueryClient({ defaultOptions: { mutations: { gcTime: Number.POSITIVE_INFINITY } } });
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

test("a lost answer is asked for again, a refused code is asked anew", async () => {
  // `push` returns the new length, so the first request reads answers[0], which is 0. That is not
  // undefined, so it throws as well; the fourth request reads past the end and goes through.
  const keys: unknown[] = [];
  const answers = [0, 400, 400];
  const { result } = await renderHook(
    () =>
      useStep((code: string, once) =>
        once({ code }, async ({ idempotencyKey }) => {
          const status = answers[keys.push(idempotencyKey) - 1];
          if (status !== undefined) throw new ApiError({ status, code: "INVALID_CODE" });
        }),
      ),
    { wrapper },
  );
  for (const _press of [...answers, "right"])
    await act(async () => {
      // The wait after this call lets the request settle. Without it `running` would still be set
      // and the next press would be dropped.
      result.current.mutate("123456");
      await new Promise((resolve) => setTimeout(resolve));
    });
  // Each key becomes the index of its first use: request 1 repeats the key of request 0 after the
  // lost answer, while requests 2 and 3 follow a 400 and bring new keys.
  expect(keys.map((key) => keys.indexOf(key))).toEqual([0, 0, 2, 3]);
  expect(result.current.isSuccess).toBe(true);
});
