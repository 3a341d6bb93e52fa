import { useQuery, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { api } from "@/core/api";
import { type PlaceTab, placeHref } from "@/shell/addresses";
import { ME_KEY, type MeRecord, useMe } from "@/shell/me";

/** One step from a new residence to its first charged year. The server alone says when it is done. */
export interface SetupStep {
  key: "details" | "buildings" | "unit_types" | "units" | "owners" | "start";
  /** Code of the screen where it is done. */
  screen: string;
  done: boolean;
  /** What was entered so far; for owners, the units that still have none. */
  count: number | null;
  /** The residence's details that are still blank. */
  missing: string[];
}

export interface SetupState {
  complete: boolean;
  total: number;
  done_count: number;
  steps: SetupStep[];
}

const SETUP_KEY = ["residence", "setup"];

export const WELCOME = "/residence/welcome";

/** The checklist. */
export const setupHref = (tab: PlaceTab) => placeHref(tab, "residence-setup");

/** Nothing while the account is not known: only `false` means that something is left to do. */
export const setupCompleteOf = (me: MeRecord | undefined): boolean | undefined => me?.syndic?.setup_complete;

/** Whether the first year of the residence is still to be charged. */
export const waitingOf = (me: MeRecord | undefined): boolean => me?.syndic?.residence_started === false;

/** Read only while something is left to do; `always` for the checklist, which also shows that all is done. */
export function useResidenceSetup({ always = false } = {}) {
  const complete = setupCompleteOf(useMe().data);
  return useQuery({
    queryKey: SETUP_KEY,
    queryFn: () => api.get<SetupState>("/residence/setup/"),
    enabled: always ? complete !== undefined : complete === false,
  });
}

/** Any write of the app may finish a step, so each one has the checklist read again until all is done. */
export function useSetupFollowsChanges(): void {
  const cache = useQueryClient();
  const complete = setupCompleteOf(useMe().data);
  useEffect(() => {
    if (complete !== false) return;
    return cache.getMutationCache().subscribe((event) => {
      if (event.type !== "updated" || event.action.type !== "success") return;
      void cache.invalidateQueries({ queryKey: SETUP_KEY });
      void cache.invalidateQueries({ queryKey: ME_KEY });
    });
  }, [cache, complete]);
}
