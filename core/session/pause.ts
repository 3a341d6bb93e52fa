import { create } from "zustand";

type Pause = { over: Promise<void>; end: () => void };

/** While another residence is being opened, a window lies over the app and the other calls wait. */
export const usePause = create<{ pause: Pause | null }>(() => ({ pause: null }));

export function beginPause(): void {
  let end: () => void = () => undefined;
  const over = new Promise<void>((resolve) => {
    end = resolve;
  });
  usePause.setState({ pause: { over, end } });
}

/** Lets the waiting calls go on. Those of a session that is over are dropped by then. */
export function endPause(): void {
  usePause.getState().pause?.end();
  usePause.setState({ pause: null });
}
