import { type Href, useRouter } from "expo-router";
import { useRef } from "react";

/** A slow phone still takes presses on a screen that was told to go. */
const LEAVING_MS = 500;

function useOnce(): (leave: () => void) => void {
  const leftAt = useRef(0);
  return (leave) => {
    if (Date.now() - leftAt.current < LEAVING_MS) return;
    leftAt.current = Date.now();
    leave();
  };
}

/**
 * One screen back, however often the button is pressed. A screen that was opened by its address has none before it:
 * the start then decides.
 */
export function useGoBack(): () => void {
  const router = useRouter();
  const once = useOnce();
  return () => once(() => (router.canGoBack() ? router.back() : router.replace("/")));
}

/** From a screen that has done its work to the next one: the way back from there leaves it out. */
export function useGoOn(): (place: Href) => void {
  const router = useRouter();
  const once = useOnce();
  return (place) =>
    once(() => {
      if (!router.canGoBack()) return router.replace(place);
      router.back();
      router.push(place);
    });
}
