import { QueryClient } from "@tanstack/react-query";

/** Coming back sooner than this is no reason to read everything again. */
export const REFETCH_AFTER_BACKGROUND_SECONDS = 60;

/** Everything that was read from the server. */
export const queryClient = new QueryClient({
  defaultOptions: {
    // Offline, a call fails and says so; by default it would wait in silence for the connection.
    queries: { retry: 1, staleTime: 30_000, gcTime: 300_000, networkMode: "always" },
    mutations: { retry: false, networkMode: "always" },
  },
});
