import { type Href, useRouter } from "expo-router";
import { useRef } from "react";
import { noticeNow } from "@/ui";
import { tellOnTheWay } from "./told";

/** A slow phone still takes presses on a screen that was told to go. */
const LEAVING_MS = 500;

function useOnce(): (leave: () => void) => void {
  const leftAt = useRef(Number.NEGATIVE_INFINITY);
  return (leave) => {
    const now = performance.now();
    if (now - leftAt.current < LEAVING_MS) return;
    leftAt.current = now;
    leave();
  };
}

/**
 * One screen back, however often the button is pressed, or as many as have done their work together. A screen that was
 * opened by its address has none before it: the start then decides.
 */
export function useGoBack(screens = 1): () => void {
  const router = useRouter();
  const once = useOnce();
  return () =>
    once(() => {
      if (!router.canGoBack()) return router.replace("/");
      for (let left = screens; left > 0; left -= 1) router.back();
    });
}

/**
 * From a screen that has done its work to the next one: the way back from there leaves it out. Where there is none, it
 * leads to the first screen of the tab. Should the next one fail to load, it says what was `said`: the notice, unless
 * there is more to tell.
 */
export function useGoOn(): (place: Href, said?: string) => void {
  const router = useRouter();
  const once = useOnce();
  return (place, said = noticeNow()) =>
    once(() => {
      tellOnTheWay(place, said);
      if (!router.canGoBack()) return router.replace(place, { withAnchor: true });
      router.back();
      router.push(place);
    });
}
