import { useEffect } from "react";
import { useScreens } from "@/core/session";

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
  // By now they have gone.
  useEffect(() => closed?.(), [closed]);
  return closed === null;
}
