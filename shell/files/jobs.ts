import { api } from "@/core/api";
import { poll } from "../kits/poll";

export const JOB_POLL_MS = 2000;

/** Long work of the server. */
export type JobRecord = {
  /** "QUEUED", "RUNNING", "SUCCEEDED"; anything else is a failure. */
  status?: string;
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

/** The finished job. The wait goes on when its screen closes: the paper is still wanted. */
export async function waitForJob(id: string, every: number = JOB_POLL_MS): Promise<JobRecord> {
  const read = () => api.get("/jobs/{job_id}/", { path: { job_id: id } });
  const job = await poll(read, ({ status }) => jobState(status) !== "waiting", { every });
  const { status = "", error } = job;
  if (jobState(status) === "done") return job;
  throw new JobFailed(error?.code ?? status, error?.message ?? status);
}

export const jobFileId = ({ result }: JobRecord): string | null => result?.file_id || null;
