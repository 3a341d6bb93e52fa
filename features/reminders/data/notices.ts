import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay, Language } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";
import { useEndInSight, useFollowed, useOnceDone, whileWorking } from "@/shell/kits/serverWork";
import { refreshNotices } from "@/shell/refresh";

/** A paper that tells the owners of a unit what is due. */
export interface DueNotice {
  id: string;
  unit_reference: string;
  as_of: IsoDay;
  language: Language;
  produced_by: { name: string } | null;
  balance: DecimalString;
  file: { id: string };
}

/** The notices of many units, made in one go. */
export interface DueNoticeBatch {
  id: string;
  scope: string;
  building: { name: string } | null;
  as_of: IsoDay;
  unit_count: number;
  notice_count: number;
  failed_unit_count: number;
  status: string;
  merged_file: { id: string } | null;
}

export const batchRunning = (status: string | undefined): boolean =>
  status === undefined || ["QUEUED", "RUNNING", "PENDING"].includes(status);

export const useNotices = (search: string) =>
  usePages(keys.notices.list(search), (page) =>
    api.get("/notices/", { query: { ...page, ordering: "-produced_at", search: search || undefined } }),
  );

const isRunning = ({ status }: DueNoticeBatch) => batchRunning(status);

/** Read on while one is being made, as long as somebody looks. */
export function useNoticeBatches(isShown: boolean) {
  const batches = useQuery({
    queryKey: keys.notices.batches(),
    queryFn: () =>
      api.get("/notice-batches/", {
        query: { ordering: "-created_at", page_size: 20 },
      }),
    refetchInterval: isShown && whileWorking(isRunning),
  });
  useEndInSight(batches.data?.results.some(isRunning), isShown, refreshNotices);
  return batches;
}

const readBatch = (id: string) => api.get("/notice-batches/{batch_id}/", { path: { batch_id: id } });

const batchGoesOn = async (id: string) => batchRunning((await readBatch(id)).status);

/** Follows a batch until the server has made it. Its notices are in the lists as soon as it has ended. */
export function useNoticeBatch(id: string) {
  const batch = useFollowed(
    keys.notices.batch(id),
    () => readBatch(id),
    // One that could not be read is no work that goes on.
    { isWorking: (read) => !!read && batchRunning(read.status), enabled: !!id },
  );
  useOnceDone(batch.working && id, batchGoesOn, refreshNotices);
  return batch;
}
