/*
 * Binds the shared name menu to the job endpoints and hands back an opener for one job at a time.
 * Without the `payees.change` right the result is `undefined` instead of a function, so a caller
 * has to check for it before making a row pressable.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useCan } from "@/shell/me";
import type { WorkerJob } from "../data/workers";
import { useNamedMenu } from "./useNamedMenu";

/** Opens what can be done with a job; nothing for those who may not change the list. */
export function useJobMenu(): ((job: WorkerJob) => void) | undefined {
  const t = useT("syndics.workers.jobs");
  const mayChange = useCan()("payees.change");
  const open = useNamedMenu({
    kind: "job",
    words: {
      off: t("note"),
      deleteTitle: (name) => t("deleteDialog.title", { name }),
      deleteBody: t("deleteDialog.description"),
    },
    calls: {
      off: (job_id) => api.post("/worker-jobs/{job_id}/switch-off/", { path: { job_id } }),
      on: (job_id) => api.post("/worker-jobs/{job_id}/switch-on/", { path: { job_id } }),
      remove: (job_id) => api.delete("/worker-jobs/{job_id}/", { path: { job_id } }),
    },
  });
  // `workers_count` decides whether the menu may offer deletion: a job with 2 workers is passed on
  // as used and can't be deleted, one with 0 can, provided that the user sees all buildings.
  return mayChange ? (job) => open(job, job.workers_count > 0) : undefined;
}
