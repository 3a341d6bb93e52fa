import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef } from "react";
import { useToday } from "@/shell/me";
import { refreshShown } from "@/shell/refresh";

/** After midnight, what is on screen still tells yesterday's money as today's, or last year's as this year's. */
export function useNewDay(): void {
  const cache = useQueryClient();
  const today = useToday();
  const readOn = useRef(today);
  useEffect(() => {
    if (readOn.current === today) return;
    readOn.current = today;
    void refreshShown(cache);
  }, [cache, today]);
}
