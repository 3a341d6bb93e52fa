import { useRouter, useSegments } from "expo-router";
import { useEffect } from "react";
import { MUST_READ } from "@/shell/addresses";
import { useAttention } from "../data/news";

/** Shows a message that must be read over whatever is open, and again should it be left unread. */
export function useMustReadWatch(): void {
  const router = useRouter();
  const shown = useSegments().some((segment) => segment === "must-read");
  const due = useAttention().data?.modal?.id;
  useEffect(() => {
    if (due && !shown) router.push(MUST_READ);
  }, [due, shown, router]);
}
