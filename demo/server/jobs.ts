import { type Paper, type StoredFile, storeFile } from "../papers/files";
import { newId, part, type World } from "../world/world";
import { notFound } from "./refusal";

/** Work that the server does in the background: every read finds it one step further. */
export interface Job {
  readonly id: string;
  status: "QUEUED" | "RUNNING" | "SUCCEEDED";
  file: StoredFile | null;
  /** How many things it makes, for one that tells how far it is. */
  readonly total: number | undefined;
  /** What it has to say at its end, besides the file. */
  readonly outcome: object;
  /** Does the work; gives the paper that comes of it, if any. */
  readonly work: () => Paper | undefined;
}

const jobsOf = part("jobs", () => new Map<string, Job>());

export function startJob(
  world: World,
  work: Job["work"],
  { total, outcome = {} }: Partial<Pick<Job, "total" | "outcome">> = {},
): Job {
  const job: Job = { id: newId(world, "job"), status: "QUEUED", file: null, total, outcome, work };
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
