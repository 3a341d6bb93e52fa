import { type Query, QueryCache, QueryClient } from "@tanstack/react-query";
import { isApiError, isRefused } from "../api";

/** Coming back sooner than this is no reason to read everything again. */
export const REFETCH_AFTER_BACKGROUND_SECONDS = 60;

/**
 * What could not be read again stays on screen as it was: the debt of an owner who has just paid, for example.
 * It is asked for at this pace until the line holds.
 */
export const READ_AGAIN_MS = 15_000;

/** Stands beside the `refetchInterval` of a list that follows some work, so that none can switch it off. */
function askAgain(error: unknown, query: Query<unknown, unknown, unknown>): void {
  const { data, fetchMeta } = query.state;
  // The next page of a list leaves nothing old on screen; whoever scrolls asks for it.
  if (data === undefined || fetchMeta || !isApiError(error) || error.status !== 0) return;
  setTimeout(() => {
    const isLatest = query.state.error === error;
    if (isLatest && query.isActive()) void query.fetch().catch(() => undefined);
  }, READ_AGAIN_MS);
}

/** Everything that was read from the server. */
export const queryClient = new QueryClient({
  queryCache: new QueryCache({ onError: askAgain }),
  defaultOptions: {
    // Offline, a call fails and says so; by default it would wait in silence for the connection.
    queries: {
      // A record that is gone stays gone: nobody waits for a second no.
      retry: (failures, error) => failures === 0 && !isRefused(error),
      staleTime: 30_000,
      gcTime: 300_000,
      networkMode: "always",
    },
    mutations: { retry: false, networkMode: "always" },
  },
});
