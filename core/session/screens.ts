import { create } from "zustand";

type Screens = {
  /** Somebody draws the screens of the session, and closes them when asked. */
  drawn: boolean;
  /** There while they are to stay closed: called once they are gone. */
  closed: (() => void) | null;
};

export const useScreens = create<Screens>(() => ({ drawn: false, closed: null }));

/** Goes on when no screen of the session is left that could still read or write. */
export function closeScreens(next: () => void): void {
  if (useScreens.getState().drawn) useScreens.setState({ closed: next });
  else next();
}

export const openScreens = (): void => useScreens.setState({ closed: null });
