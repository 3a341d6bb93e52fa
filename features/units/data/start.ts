import { useQuery } from "@tanstack/react-query";
import { api, isUnanswered } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString } from "@/core/format";
import { making } from "@/shell/files";
import type { MeRecord } from "@/shell/me";
import type { UnitReference } from "./units";

/** What starting the residence will charge. */
export interface ResidenceStart {
  year: number;
  units_count: number;
  total_for_year: DecimalString;
  /** Their type has no amount for the year yet. */
  units_without_amount: UnitReference[];
}

export interface StartedResidence {
  year: number;
  units_charged: number;
}

/** Whether the first year of the residence is still to be charged. */
export const waitingOf = (me: MeRecord | undefined): boolean => me?.syndic?.residence_started === false;

export const useResidenceStart = (enabled = true) =>
  useQuery({
    queryKey: keys.residence.start(),
    queryFn: () => api.get("/residence/start/"),
    enabled,
  });

/**
 * Charges every active unit its first year. It can't be undone, so nobody may be left in doubt: an answer that was lost
 * is asked for once more, and until one came every try has the key under which the server does the work only once.
 */
export function residenceStarter(): () => Promise<StartedResidence> {
  const start = making(
    (idempotencyKey) => api.post("/residence/start/", { idempotencyKey, needs: "year" }),
    async (started) => started,
  );
  return () =>
    start().catch((error: unknown) => {
      if (isUnanswered(error)) return start();
      throw error;
    });
}
