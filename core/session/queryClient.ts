import { QueryClient } from "@tanstack/react-query";
import { isApiError, isRefused } from "../api";

/** Coming back sooner than this is no reason to read everything again. */
export const REFETCH_AFTER_BACKGROUND_SECONDS = 60;

/**
 * What could not be read again stays on screen as it was: the debt of an owner who has just paid, for example.
 * It is asked for at this pace until the line holds.
 */
export const READ_AGAIN_MS = 15_000;

/** Everything that was read from the server. */
export const queryClient = new QueryClient({
  defaultOptions: {
    // Offline, a call fails and says so; by default it would wait in silence for the connection.
    queries: {
      // A record that is gone stays gone: nobody waits for a second no.
      retry: (failures, error) => failures === 0 && !isRefused(error),
      staleTime: 30_000,
      gcTime: 300_000,
      networkMode: "always",
      refetchInterval: ({ state: { data, error } }) =>
        data !== undefined && isApiError(error) && error.status === 0 && READ_AGAIN_MS,
    },
    mutations: { retry: false, networkMode: "always" },
  },
});
