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

export const viewQuery = (view: RepairView) => QUERIES[view];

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
