import { useRouter } from "expo-router";
import { useRef } from "react";

/** A slow phone still takes presses on a screen that was told to go. */
const LEAVING_MS = 500;

/**
 * One screen back, however often the button is pressed. A screen that was opened by its address has none before it:
 * the start then decides.
 */
export function useGoBack(): () => void {
  const router = useRouter();
  const leftAt = useRef(0);
  return () => {
    if (Date.now() - leftAt.current < LEAVING_MS) return;
    leftAt.current = Date.now();
    if (router.canGoBack()) router.back();
    else router.replace("/");
  };
}
