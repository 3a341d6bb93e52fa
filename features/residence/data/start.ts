import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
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
    queryFn: () => api.get<ResidenceStart>("/residence/start/"),
    enabled,
  });

/** Charges every active unit its first year. It can't be undone. */
export const startResidence = () => api.post<StartedResidence>("/residence/start/");
