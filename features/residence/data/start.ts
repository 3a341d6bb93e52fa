import { useQuery } from "@tanstack/react-query";
import { api, isUnanswered, newIdempotencyKey } from "@/core/api";
import type { DecimalString } from "@/core/format";

/** What starting the residence will charge. */
export interface ResidenceStart {
  year: number;
  units_count: number;
  total_for_year: DecimalString;
  /** Their type has no amount for the year yet. */
  units_without_amount: { id: string; reference: string }[];
}

export interface StartedResidence {
  year: number;
  units_charged: number;
}

export const useResidenceStart = (enabled = true) =>
  useQuery({
    queryKey: ["residence", "start"],
    queryFn: () => api.get("/residence/start/"),
    enabled,
  });

/**
 * Charges every active unit its first year. It can't be undone, so nobody may be left in doubt: an answer that was lost
 * is asked for once more, with the key under which the server does the work only once.
 */
export async function startResidence(): Promise<StartedResidence> {
  const idempotencyKey = newIdempotencyKey();
  const start = () => api.post("/residence/start/", { idempotencyKey, needs: "year" });
  try {
    return await start();
  } catch (error) {
    if (isUnanswered(error)) return start();
    throw error;
  }
}
