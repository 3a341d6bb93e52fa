/*
 * Keeps the list of jobs that workers can hold: reading, adding, renaming, switching on or off,
 * and deleting. Workers point at the job object itself, so changes are made in place on the
 * world's own list and show at once on whoever holds the job.
 */
import type { WorkerJob } from "@/features/expenses/data/workers";
import { type Call, on } from "../server/calls";
import { itemIn } from "../server/lists";
import { Refusal } from "../server/refusal";
import { visibleWorkers } from "../server/sight";
import { nameIn } from "../world/words";
import { type Job, jobsOf, type Worker, workersOf } from "../world/workers";
import { newId } from "../world/world";
import { readNames } from "./categories";

const jobIn = ({ world, path }: Call<"{job_id}">) => itemIn(jobsOf(world), path.job_id);

const isOf = (wanted: Job) => (worker: Worker) => worker.job === wanted;

function record(call: Call, job: Job): WorkerJob {
  // Counts only workers that the caller may see. With five holders, two of them ended,
  // current_workers is 3 and workers_count is 5.
  const holders = visibleWorkers(call).filter(isOf(job));
  return {
    id: job.id,
    name: nameIn(call.language, job),
    name_fr: job.name,
    name_ar: job.nameAr,
    current_workers: holders.filter(({ endedOn }) => !endedOn).length,
    workers_count: holders.length,
    is_active: job.isActive,
  };
}

on("GET", "/worker-jobs/", "payees.see", (call) => {
  // Only is_active=true narrows the list; false and a missing flag both give all jobs.
  const activeOnly = call.query.flag("is_active") === true;
  const jobs = jobsOf(call.world).filter(({ isActive }) => isActive || !activeOnly);
  return { results: jobs.map((job) => record(call, job)) };
});

on("POST", "/worker-jobs/", "payees.change", (call) => {
  const all = jobsOf(call.world);
  const job = { id: newId(call.world, "job"), ...readNames(call, 80, all), isActive: true };
  all.push(job);
  return record(call, job);
});

on("PATCH", "/worker-jobs/{job_id}/", "payees.change", (call) => {
  const job = jobIn(call);
  // Leaves the job out, so its own present names aren't among those handed to readNames.
  const others = jobsOf(call.world).filter((other) => other !== job);
  return record(call, Object.assign(job, readNames(call, 80, others)));
});

on("POST", "/worker-jobs/{job_id}/switch-off/", "payees.change", (call) => {
  jobIn(call).isActive = false;
});

on("POST", "/worker-jobs/{job_id}/switch-on/", "payees.change", (call) => {
  jobIn(call).isActive = true;
});

on("DELETE", "/worker-jobs/{job_id}/", "payees.change", (call) => {
  const job = jobIn(call);
  // Looks at all workers, ended or out of the caller's sight too, since each still refers to the
  // job.
  if (workersOf(call.world).some(isOf(job))) {
    throw new Refusal(409, "JOB_IN_USE", {
      fr: "Quelqu’un a encore cette fonction.",
      ar: "ما زال هناك من يشغل هذه المهمة.",
    });
  }
  const all = jobsOf(call.world);
  all.splice(all.indexOf(job), 1);
});
