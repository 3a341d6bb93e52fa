import { AppState } from "react-native";

/** Whether the app is in front; in a browser, whether the page is. */
export const isInFront = (): boolean => (AppState.currentState ?? "active") === "active";

export type AppPlace = "active" | "background" | "other";

const placeOf = (state: string): AppPlace => (state === "active" || state === "background" ? state : "other");

/** Tells each change; gives back how to stop. */
export function watchAppState(tell: (place: AppPlace) => void): () => void {
  const subscription = AppState.addEventListener("change", (state) => tell(placeOf(state)));
  return () => subscription?.remove();
}

/** Runs something once the app is in front, at once if it is; gives back how to call it off. */
export function onceInFront(run: () => void): () => void {
  if (isInFront()) {
    run();
    return () => undefined;
  }
  const stop = watchAppState((place) => {
    if (place !== "active") return;
    stop();
    run();
  });
  return stop;
}
