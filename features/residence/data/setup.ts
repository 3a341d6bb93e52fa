import { useQuery, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { isRecords, sound } from "@/core/guards";
import { type MeRecord, useMe } from "@/shell/me";
import { refreshSetupState } from "@/shell/refresh";
import type { SetupStep } from "./steps";

export interface SetupState {
  complete: boolean;
  total: number;
  done_count: number;
  steps: SetupStep[];
}

/** Nothing while the account is not known: only `false` means that something is left to do. */
export const setupCompleteOf = (me: MeRecord | undefined): boolean | undefined => me?.syndic?.setup_complete;

/** Read only while something is left to do; `always` for the checklist, which also shows that all is done. */
export function useResidenceSetup({ always = false } = {}) {
  const complete = setupCompleteOf(useMe().data);
  return useQuery({
    queryKey: keys.residence.setup(),
    queryFn: () => api.get("/residence/setup/"),
    select: sound(
      ({ steps, total, done_count }) =>
        isRecords(steps) && typeof total === "number" && typeof done_count === "number",
    ),
    enabled: always ? complete !== undefined : complete === false,
  });
}

/** Any write of the app may finish a step or complete what the start needs: until all is done, each has them read again. */
export function useSetupFollowsChanges(): void {
  const cache = useQueryClient();
  const complete = setupCompleteOf(useMe().data);
  useEffect(() => {
    if (complete !== false) return;
    return cache.getMutationCache().subscribe((event) => {
      if (event.type === "updated" && event.action.type === "success") void refreshSetupState(cache);
    });
  }, [cache, complete]);
}
