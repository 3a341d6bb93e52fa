import { useT } from "@/core/messages";
import { bareName } from "@/shell/kits/buildingNames";
import { NOTICE_BATCH_SCOPE } from "./batches";
import { batchRunning, type DueNoticeBatch } from "./notices";

/** A batch that has ended without a file to print has failed. */
export const batchState = ({ status, merged_file }: DueNoticeBatch) =>
  batchRunning(status) ? "RUNNING" : merged_file ? "DONE" : "FAILED";

/** A batch of notices in words. */
export function useBatchWords() {
  const t = useT("mobile.setup.batch");
  return {
    scope: ({ scope, building }: DueNoticeBatch) => {
      const known = NOTICE_BATCH_SCOPE.find((one) => one === scope);
      return known ? t(`scopeLabel.${known}`, { building: bareName(building?.name ?? "") }) : scope;
    },
    status: (batch: DueNoticeBatch) => t(`status.${batchState(batch)}`),
  };
}
