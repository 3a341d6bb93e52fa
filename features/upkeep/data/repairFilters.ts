import { keepPreviousData, useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { usePages } from "@/shell/kits/list/paged";
import type { RepairTotals } from "./repairs";

/** The parts in which the list of repairs is read. */
export const REPAIR_VIEWS = ["inProgress", "urgent", "done", "all"] as const;
export type RepairView = (typeof REPAIR_VIEWS)[number];

const QUERIES: Record<RepairView, Record<string, string>> = {
  inProgress: { in_progress: "true" },
  urgent: { in_progress: "true", is_urgent: "true" },
  done: { status: "DONE", ordering: "-repaired_on" },
  all: {},
};

export type RepairFilters = { view: RepairView; search: string };

/** What narrows all views alike, and their numbers with them. */
const narrowingQuery = ({ search }: RepairFilters) => ({ search: search || undefined });

/** How many repairs each view holds. Nothing is told before the server has counted. */
export function viewCounts(
  counts: RepairTotals["count_by_status"] | undefined,
  urgent?: number,
): Partial<Record<RepairView, number>> {
  if (!counts) return {};
  const { OPEN = 0, IN_PROGRESS = 0, DONE = 0, CANCELLED = 0 } = counts;
  const inProgress = OPEN + IN_PROGRESS;
  return { inProgress, urgent, done: DONE, all: inProgress + DONE + CANCELLED };
}

export const useRepairs = (filters: RepairFilters) =>
  usePages(keys.repairs.list(filters), (page) =>
    api.get("/repairs/", {
      query: { ...page, include: "summary", ...QUERIES[filters.view], ...narrowingQuery(filters) },
    }),
  );

/** How many repairs each view holds; nothing for what isn't known. */
export function useRepairCounts(filters: RepairFilters): Partial<Record<RepairView, number>> {
  const asked = narrowingQuery(filters);
  const { data: found } = useQuery({
    queryKey: keys.repairs.counts(asked),
    queryFn: () => api.get("/repairs/", { query: { page_size: 1, include: "summary", ...asked } }),
    // The views keep their width while the next search is counted.
    placeholderData: keepPreviousData,
  });
  const { data: open } = useQuery({
    queryKey: keys.repairs.summary(),
    queryFn: () => api.get("/repairs/summary/"),
  });
  // The server counts the urgent ones of the whole residence only, whatever is asked for.
  const isNarrowed = Object.values(asked).some(Boolean);
  return viewCounts(found?.summary?.count_by_status, isNarrowed ? undefined : open?.urgent_in_progress);
}
