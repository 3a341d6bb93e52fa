import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { poll, tookTooLong, type Wait } from "../kits/poll";
import { useFollowed } from "../kits/serverWork";

/** Long work of the server. */
export type JobRecord = {
  /** "QUEUED", "RUNNING", "SUCCEEDED"; anything else is a failure. */
  status?: string;
  /** How far it is, for work that is counted. */
  progress?: { current: number; total: number } | null;
  /** Each kind of work may tell more than its file. */
  result?: { file_id?: string | null } | null;
  error?: { code: string; message: string } | null;
};

/** A job that failed, or that ended without the file it was to make. */
export class JobFailed extends Error {
  override name = "JobFailed";
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

export function jobState(status?: string): "waiting" | "done" | "failed" {
  if (status === undefined || status === "QUEUED" || status === "RUNNING") return "waiting";
  return status === "SUCCEEDED" ? "done" : "failed";
}

/** A job whose state is not known yet still runs. */
export const jobRunning = (status: string | undefined): boolean => jobState(status) === "waiting";

const readJob = (id: string) => api.get("/jobs/{job_id}/", { path: { job_id: id } });

/** For `useOnceDone`. */
export const jobGoesOn = async (id: string): Promise<boolean> => jobRunning((await readJob(id)).status);

/** Follows a job on screen until it ends. Without an id there is none yet. */
export const useJob = (id: string | null | undefined) =>
  useFollowed(keys.jobs.of(id), () => readJob(id ?? ""), {
    isWorking: (job) => jobRunning(job?.status),
    enabled: !!id,
  });

/** The finished job. A wait that had a limit can be taken up again: the server works on. */
export async function waitForJob(id: string, wait?: Wait): Promise<JobRecord> {
  const job = await poll(
    () => readJob(id),
    ({ status }) => !jobRunning(status),
    wait,
  );
  const { status = "", error } = job;
  if (jobRunning(job.status)) throw tookTooLong();
  if (jobState(status) === "done") return job;
  throw new JobFailed(error?.code ?? status, error?.message ?? status);
}

export const jobFileId = ({ result }: JobRecord): string | null => result?.file_id || null;
