import { focusManager } from "@tanstack/react-query";
import { watchAppState } from "@/core/device/appState";
import { queryClient, REFETCH_AFTER_BACKGROUND_SECONDS } from "@/core/session";

/**
 * While the app is away, polling pauses. A return resumes it; only after a real absence is what the
 * screens show read again. A clock that was set back makes all of it look new for as long: it is read in any case.
 */
export function followFocus(): void {
  let leftAt = 0;
  let readAgain: boolean | "always" = true;
  focusManager.setEventListener((setFocused) =>
    watchAppState((place) => {
      const away = Date.now() - leftAt;
      if (place === "active")
        readAgain = away < 0 ? "always" : away >= REFETCH_AFTER_BACKGROUND_SECONDS * 1000;
      else leftAt = Date.now();
      setFocused(place === "active");
    }),
  );
  const defaults = queryClient.getDefaultOptions();
  queryClient.setDefaultOptions({
    ...defaults,
    queries: { ...defaults.queries, refetchOnWindowFocus: () => readAgain },
  });
}
