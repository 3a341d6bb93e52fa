import { useEffect } from "react";
import { useScreens } from "@/core/session";

/** By then the router has led to the start, or will not. */
const PATIENCE_MS = 1000;

/** False while the screens of one residence make room for those of the next: none lives on with what it has read. */
export function useScreensOpen(): boolean {
  const closed = useScreens((screens) => screens.closed);
  useEffect(() => {
    useScreens.setState({ drawn: true });
    return () => {
      useScreens.setState({ drawn: false });
      useScreens.getState().closed?.();
    };
  }, []);
  useEffect(() => {
    const timer = closed && setTimeout(closed, PATIENCE_MS);
    return () => clearTimeout(timer ?? undefined);
  }, [closed]);
  return closed === null;
}
