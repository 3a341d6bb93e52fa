import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { Language } from "@/core/format";

/** For which units notices are made: all that are in use, those of one building, or those that owe. */
export const NOTICE_BATCH_SCOPE = ["ALL_ACTIVE", "BUILDING", "OWING"] as const;
type NoticeBatchScope = (typeof NOTICE_BATCH_SCOPE)[number];

/** At the start of a year the server offers to prepare the notices of all. */
export type NoticeYearOffer = { offered: boolean; year: number };

export const useNoticeYearOffer = () =>
  useQuery({
    queryKey: keys.notices.offer(),
    queryFn: () => api.get("/notice-batches/start-of-year-offer/"),
  });

export type BatchDraft = { scope: NoticeBatchScope; building: string; language: Language };

/** The building of the draft, as long as it is for one. */
const buildingOf = ({ scope, building }: BatchDraft) => (scope === "BUILDING" ? building : "");

export const lacksBuilding = (draft: BatchDraft): boolean => draft.scope === "BUILDING" && !buildingOf(draft);

/** How many units a batch would be for. Among the units' reads, as a payment changes who owes. */
export function useNoticeReach(draft: BatchDraft) {
  const building = buildingOf(draft);
  return useQuery({
    queryKey: keys.units.reach(draft.scope, building),
    queryFn: () =>
      api.get("/unit-balances/", {
        query: {
          page_size: 1,
          is_active: "true",
          state: draft.scope === "OWING" ? "OWES" : undefined,
          building_id: building || undefined,
        },
      }),
    enabled: !lacksBuilding(draft),
  });
}

export type NoticeBatchBody = { scope: NoticeBatchScope; language: Language; building_id?: string };

export const batchBody = (draft: BatchDraft): NoticeBatchBody => ({
  scope: draft.scope,
  language: draft.language,
  building_id: buildingOf(draft) || undefined,
});
