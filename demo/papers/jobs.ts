/*
 * Imitates slow background work without a timer: nothing runs until a job is read. The first read
 * turns it from queued to running; the second calls its make function and hands over the file.
 */
import { newId, part, type World } from "../world/world";
import type { StoredFile } from "./files";

/** Work that the server does in the background: every read finds it one step further. */
export interface Job {
  readonly id: string;
  status: "QUEUED" | "RUNNING" | "SUCCEEDED";
  file: StoredFile | null;
  readonly make: () => StoredFile;
}

const jobsOf = part("jobs", () => new Map<string, Job>());

export function startJob(world: World, make: () => StoredFile): string {
  const id = newId(world, "job");
  jobsOf(world).set(id, { id, status: "QUEUED", file: null, make });
  return id;
}

export function readJob(world: World, id: string): Job | undefined {
  const job = jobsOf(world).get(id);
  if (job?.status === "QUEUED") job.status = "RUNNING";
  else if (job?.status === "RUNNING") {
    // Should make throw, the status stays RUNNING and the next read tries again.
    job.file = job.make();
    job.status = "SUCCEEDED";
  }
  return job;
}
