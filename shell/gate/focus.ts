import { focusManager } from "@tanstack/react-query";
import { watchAppState } from "@/core/device/appState";
import { queryClient, REFETCH_AFTER_BACKGROUND_SECONDS } from "@/core/session";

/**
 * While the app is away, polling pauses. A return resumes it; only after a real absence is what the
 * screens show read again.
 */
export function followFocus(): void {
  let leftAt = 0;
  let longAway = true;
  focusManager.setEventListener((setFocused) =>
    watchAppState((place) => {
      if (place === "active") longAway = Date.now() - leftAt >= REFETCH_AFTER_BACKGROUND_SECONDS * 1000;
      else leftAt = Date.now();
      setFocused(place === "active");
    }),
  );
  const defaults = queryClient.getDefaultOptions();
  queryClient.setDefaultOptions({
    ...defaults,
    queries: { ...defaults.queries, refetchOnWindowFocus: () => longAway },
  });
}
