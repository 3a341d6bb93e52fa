/*
 * Reads the activity log of the residence, makes its changes fit to show and has it exported to a
 * file. The list and the export turn the same filters into a query with `activityQuery`, but the
 * export also needs both days filled in. An export is a job on the server: one request starts it,
 * and its state is then polled until it ends in a file or an error.
 */
import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoDay, IsoInstant, Language } from "@/core/format";
import { isRecord, isText } from "@/core/guards";
import { type FileAddress, JobFailed, jobRunning, type ListExportFormat, making } from "@/shell/files";
import { useCursorPages } from "@/shell/kits/list/paged";
import { poll } from "@/shell/kits/poll";
import { type ActivityFilters, activityQuery, exportPeriod } from "./activityFilters";

/** One thing that was done in the residence, worded by the server. */
export interface ActivityEntry {
  id: string;
  category: string;
  action_label: string;
  summary: string | null;
  occurred_at: IsoInstant;
  actor: { label: string };
  /** Set when the vendor's support did it during a visit. */
  support_session: { staff_first_name: string } | null;
  target: { type_label: string; label: string } | null;
  /** A list, or an object by field: read it with `changesOf`. */
  changes: unknown;
}

export interface ActivityAction {
  code: string;
  label: string;
  category: string;
}

export interface ActivityTargetType {
  type: string;
  label: string;
}

export interface ActivityExportJob {
  status: string;
  /**
   * Checked along with the status in `exportedFile`, since the status alone does not give an
   * address.
   */
  file: FileAddress | null;
  error_code: string | null;
}

const ACTIVITY_PAGE_SIZE = 50;
/**
 * Ten minutes, used for the two lists of choices, so that opening the filters again within that
 * time does not read them anew.
 */
const CHOICES_FRESH_MS = 600_000;

/**
 * The filters are part of the key, so each set of filters has its own pages. The cursor and the
 * page size are spread last and win over a filter of the same name.
 */
export const useActivity = (filters: ActivityFilters) =>
  useCursorPages(keys.activity.list(filters), (cursor) =>
    api.get("/activity/", {
      query: { ...activityQuery(filters), ...cursor, page_size: ACTIVITY_PAGE_SIZE },
    }),
  );

/**
 * An empty id sends no request, so the hook can be called before an id is known.
 */
export const useActivityEntry = (id: string) =>
  useQuery({
    queryKey: keys.activity.one(id),
    queryFn: () => api.get("/activity/{entry_id}/", { path: { entry_id: id } }),
    enabled: !!id,
  });

export const useActivityActions = () =>
  useQuery({
    queryKey: keys.activity.actions(),
    queryFn: () => api.get("/activity/actions/"),
    staleTime: CHOICES_FRESH_MS,
  });

export const useActivityTargetTypes = () =>
  useQuery({
    queryKey: keys.activity.targetTypes(),
    queryFn: () => api.get("/activity/target-types/"),
    staleTime: CHOICES_FRESH_MS,
  });

export type ActivityChange = { label: string; before: string | null; after: string | null; hidden: boolean };

/**
 * Only null and undefined count as no value: 0, false and an empty text stay texts. Objects and
 * lists are written as JSON, as they would otherwise read "[object Object]".
 */
const written = (value: unknown): string | null =>
  value === null || value === undefined
    ? null
    : typeof value === "object"
      ? JSON.stringify(value)
      : `${value}`;

/**
 * Hidden means that a change is reported without either value. The test is for undefined alone, so
 * a `before` that was given as null still counts as given and the change is not hidden.
 */
const changeOf = (label: string, change: Record<string, unknown>): ActivityChange => ({
  label,
  before: written(change.before),
  after: written(change.after),
  hidden: change.changed === true && change.before === undefined && change.after === undefined,
});

/** The changed fields, in whichever of its two forms the server gives them. */
export function changesOf(changes: unknown): ActivityChange[] {
  // An entry in a list has no field name to fall back on, so one without a label in text is
  // dropped.
  if (Array.isArray(changes))
    return changes.flatMap((change: unknown) =>
      isRecord(change) && isText(change.label) ? [changeOf(change.label, change)] : [],
    );
  if (!isRecord(changes)) return [];
  // Here the field name stands in for a missing label. A value that is not a record still gives a
  // row: `{ floor: 3 }` becomes "floor" with `before` and `after` null and `hidden` false.
  return Object.entries(changes).map(([name, value]) => {
    const change = isRecord(value) ? value : {};
    return changeOf(isText(change.label) ? change.label : name, change);
  });
}

/**
 * The other filters may be left out, but an export has to have both days.
 */
export type ActivityExportBody = Partial<ActivityFilters> & {
  occurred_after: IsoDay;
  occurred_before: IsoDay;
  format: ListExportFormat;
  lang: Language;
  include_changes: boolean;
};

/** Has the log of the chosen days written to a file, and waits for it. */
export function exportedLog(
  filters: ActivityFilters,
  today: IsoDay,
  format: ListExportFormat,
  lang: Language,
): () => Promise<FileAddress> {
  const { after, before } = exportPeriod(filters, today);
  // The two days come after the spread, so they replace those of the filters. With only a last day
  // of 2025-06-30 chosen, the body asks for 2025-05-31 to 2025-06-30.
  const body: ActivityExportBody = {
    ...activityQuery(filters),
    occurred_after: after,
    occurred_before: before,
    format,
    lang,
    include_changes: true,
  };
  // The body is built once, outside the two steps, so the first step posts the same content
  // whenever it is called. Its `job_id` is all that the second step needs.
  return making(
    (idempotencyKey) => api.post("/activity/export/", { body, idempotencyKey, needs: "job_id" }),
    ({ job_id }) => exportedFile(job_id),
  );
}

async function exportedFile(id: string): Promise<FileAddress> {
  const { status, file, error_code } = await poll(
    () => api.get("/activity/exports/{job_id}/", { path: { job_id: id } }),
    (job) => !jobRunning(job.status),
  );
  // Success without a file is handled as a failure. When there is no error code the status takes
  // its place, so that case throws with "SUCCEEDED" as its code.
  if (status === "SUCCEEDED" && file) return file;
  throw new JobFailed(error_code ?? status, "activity export");
}
