import { type Paper, type StoredFile, storeFile } from "../papers/files";
import { newId, part, type World } from "../world/world";
import { notFound } from "./refusal";

/** Work that the server does in the background: every read finds it one step further. */
export interface Job {
  readonly id: string;
  status: "QUEUED" | "RUNNING" | "SUCCEEDED";
  file: StoredFile | null;
  /** Does the work; gives the paper that comes of it, if any. */
  readonly work: () => Paper | undefined;
}

const jobsOf = part("jobs", () => new Map<string, Job>());

export function startJob(world: World, work: Job["work"]): Job {
  const job: Job = { id: newId(world, "job"), status: "QUEUED", file: null, work };
  jobsOf(world).set(job.id, job);
  return job;
}

export function readJob(world: World, id: string): Job {
  const job = jobsOf(world).get(id);
  if (!job) throw notFound();
  if (job.status === "QUEUED") job.status = "RUNNING";
  else if (job.status === "RUNNING") {
    const paper = job.work();
    job.file = paper ? storeFile(world, paper) : null;
    job.status = "SUCCEEDED";
  }
  return job;
}
