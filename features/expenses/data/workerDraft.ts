import type { DecimalString, IsoDay } from "@/core/format";
import { amountOf, isPositive } from "@/core/format/amounts";
import type { Words } from "@/core/messages";
import { WHOLE_RESIDENCE } from "@/shell/kits/buildings";
import type { Issues } from "@/shell/kits/form/draft";
import type { Worker } from "./workers";

/** The choice of no company among the employers: the residence pays the worker itself. */
export const RESIDENCE = "residence";

export type WorkerDraft = {
  name: string;
  phone: string;
  phoneSecondary: string;
  /** The job's id. */
  job: string;
  /** The company's id, or the residence. */
  employer: string;
  salary: string;
  startedOn: IsoDay | "";
  /** A building's id, or the whole residence. */
  building: string;
  note: string;
};

export const emptyWorker = (): WorkerDraft => ({
  name: "",
  phone: "",
  phoneSecondary: "",
  job: "",
  employer: RESIDENCE,
  salary: "",
  startedOn: "",
  building: WHOLE_RESIDENCE,
  note: "",
});

/** `figure` writes an amount as people type it. */
export const workerDraftOf = (worker: Worker, figure: (amount: DecimalString) => string): WorkerDraft => ({
  name: worker.name,
  phone: worker.phone ?? "",
  phoneSecondary: worker.phone_secondary ?? "",
  job: worker.job.id,
  employer: (worker.employer === "COMPANY" && worker.company?.id) || RESIDENCE,
  salary: worker.monthly_salary ? figure(worker.monthly_salary) : "",
  startedOn: worker.started_on ?? "",
  building: worker.building?.id ?? WHOLE_RESIDENCE,
  note: worker.note ?? "",
});

/** A company pays whom it sends: no salary of theirs is kept. */
export const withEmployer = (draft: WorkerDraft, employer: string): WorkerDraft => ({
  ...draft,
  employer,
  salary: employer === RESIDENCE ? draft.salary : "",
});

export const workerIssues = (
  { name, job, employer, salary }: WorkerDraft,
  t: Words<"syndics.workers.form">,
): Issues<WorkerDraft> => ({
  name: !name.trim() && t("nameMissing"),
  job: !job && t("jobMissing"),
  salary: employer === RESIDENCE && !isPositive(amountOf(salary)) && t("salaryMissing"),
});

export type WorkerBody = {
  name: string;
  phone: string | null;
  phone_secondary: string | null;
  job_id: string;
  employer: "RESIDENCE" | "COMPANY";
  company_id: string | null;
  monthly_salary: DecimalString | null;
  started_on: IsoDay | null;
  building_id: string | null;
  note: string;
};

/** The whole record, for a new worker and for a change alike. */
export function workerBody(draft: WorkerDraft): WorkerBody {
  const isEmployee = draft.employer === RESIDENCE;
  return {
    name: draft.name.trim(),
    phone: draft.phone.trim() || null,
    phone_secondary: draft.phoneSecondary.trim() || null,
    job_id: draft.job,
    employer: isEmployee ? "RESIDENCE" : "COMPANY",
    company_id: isEmployee ? null : draft.employer,
    monthly_salary: isEmployee ? amountOf(draft.salary) : null,
    started_on: draft.startedOn || null,
    building_id: draft.building === WHOLE_RESIDENCE ? null : draft.building,
    note: draft.note.trim(),
  };
}
