import { filesOf, type Paper, type StoredFile, storeFile } from "../papers/files";
import type { IsoInstant } from "../world/days";
import { newId, now, part, type World } from "../world/world";
import type { Call } from "./calls";
import { notFound } from "./refusal";

/** Work that the server does in the background: every read finds it one step further. */
export interface Job {
  readonly id: string;
  /** Whoever started it, by their id among the staff. */
  readonly by: string;
  status: "QUEUED" | "RUNNING" | "SUCCEEDED" | "EXPIRED";
  file: StoredFile | null;
  /** Until when its file is kept; null as long as there is none. */
  keptUntil: IsoInstant | null;
  /** How many things it makes, for one that tells how far it is. */
  readonly total: number | undefined;
  /** What it has to say at its end, besides the file. */
  readonly outcome: object;
  /** Does the work; gives the paper that comes of it, if any. */
  readonly work: () => Paper | undefined;
}

const DAYS_KEPT = 7;

const jobsOf = part("jobs", () => new Map<string, Job>());

export function startJob(
  { world, session }: Pick<Call, "world" | "session">,
  work: Job["work"],
  { total, outcome = {} }: Partial<Pick<Job, "total" | "outcome">> = {},
): Job {
  const job: Job = {
    id: newId(world, "job"),
    by: session.account.staffId,
    status: "QUEUED",
    file: null,
    keptUntil: null,
    total,
    outcome,
    work,
  };
  jobsOf(world).set(job.id, job);
  return job;
}

/** What a job made is kept for a week. */
function expire(world: World, job: Job): void {
  if (!job.file || !job.keptUntil || job.keptUntil > now(world)) return;
  filesOf(world).delete(job.file.id);
  Object.assign(job, { file: null, status: "EXPIRED" });
}

export function expireJobs(world: World): void {
  for (const job of jobsOf(world).values()) expire(world, job);
}

export function readJob(world: World, id: string): Job {
  const job = jobsOf(world).get(id);
  if (!job) throw notFound();
  if (job.status === "QUEUED") job.status = "RUNNING";
  else if (job.status === "RUNNING") {
    const paper = job.work();
    job.file = paper ? storeFile(world, paper, job.by) : null;
    job.keptUntil = new Date(Date.parse(now(world)) + DAYS_KEPT * 86_400_000).toISOString();
    job.status = "SUCCEEDED";
  } else expire(world, job);
  return job;
}

/** The same for whoever started it: its file may hold what others don't see. */
export function readOwnJob({ world, session }: Pick<Call, "world" | "session">, id: string): Job {
  if (jobsOf(world).get(id)?.by !== session.account.staffId) throw notFound();
  return readJob(world, id);
}
