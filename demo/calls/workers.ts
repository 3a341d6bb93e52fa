/*
 * Keeps the people who work for the residence, whether it employs them or a company sends them.
 * Creating and changing share one reader, which sees to it that a worker has either a salary or a
 * company and never both. Whether somebody still works here follows from the end date alone, and
 * the lists, counts and totals all use that. A worker with expenses to their name can't be
 * deleted, only ended.
 */
import type { WorkerBody } from "@/features/expenses/data/workerDraft";
import type { Worker as WorkerRecord } from "@/features/expenses/data/workers";
import { type Call, on } from "../server/calls";
import {
  amount,
  choice,
  day,
  type FieldsOf,
  oneOf,
  pastDay,
  phone,
  read,
  required,
  sentAs,
  text,
} from "../server/fields";
import { byName, found, itemIn, paged } from "../server/lists";
import { named } from "../server/named";
import { check, REQUIRED, Refusal } from "../server/refusal";
import { visibleBuildings, visibleWorkers } from "../server/sight";
import { expensesOf } from "../world/expenses";
import { decimal, decimalOrNull, sum } from "../world/money";
import { payeesOf } from "../world/payees";
import { nameIn } from "../world/words";
import { jobsOf, type Worker, workersOf } from "../world/workers";
import { newId, today } from "../world/world";
import { expensesIn } from "./expenses";
import { paidExpense } from "./payees";

/**
 * Searches the visible workers only, so the handlers that use it can't reach anyone else.
 */
const workerIn = (call: Call<"{worker_id}">) => itemIn(visibleWorkers(call), call.path.worker_id);

/**
 * The employer isn't stored: a worker with a company was sent by it, and one without is the
 * residence's own. Only the language is needed from the call.
 */
const record = ({ language }: Pick<Call, "language">, worker: Worker): WorkerRecord => ({
  id: worker.id,
  name: worker.name,
  phone: worker.phone,
  phone_secondary: worker.secondPhone,
  job: { id: worker.job.id, name: nameIn(language, worker.job) },
  employer: worker.company ? "COMPANY" : "RESIDENCE",
  company: worker.company && named(worker.company),
  monthly_salary: decimalOrNull(worker.monthlySalary),
  started_on: worker.startedOn,
  ended_on: worker.endedOn,
  building: worker.building && named(worker.building),
  note: worker.note,
  is_current: !worker.endedOn,
});

/**
 * Any end date takes a worker off this list; it isn't compared with today.
 */
const inPost = (call: Call) => visibleWorkers(call).filter(({ endedOn }) => !endedOn);

function summaryOf(call: Call) {
  const current = inPost(call);
  // Everyone without a company counts as an employee: of five current workers with two sent, three
  // are employees. Those without a salary add 0 to the monthly total.
  const sent = current.filter(({ company }) => company).length;
  return {
    monthly_total: decimal(sum(current, ({ monthlySalary }) => monthlySalary ?? 0)),
    current: current.length,
    employees: current.length - sent,
    company_sent: sent,
  };
}

on("GET", "/workers/", "payees.see", (call) => {
  const { query } = call;
  const rows = found(query, visibleWorkers(call), {
    filters: { current: ({ endedOn }) => !endedOn },
    orders: byName,
    // The job is searched in both languages, whichever one the caller reads.
    search: ({ name, phone, job, company }) => [name, phone, job.name, job.nameAr, company?.name],
  });
  // The summary starts again from all visible workers, so a search or a filter changes the rows
  // but not the totals.
  return { ...paged(query, rows, (worker) => record(call, worker)), summary: summaryOf(call) };
});

on("GET", "/employers/", "payees.see", (call) => {
  const { world, query } = call;
  const employers = payeesOf(world).filter(({ isEmployer }) => isEmployer);
  const rows = found(query, employers, {
    search: ({ name, contactName, phone }) => [name, contactName, phone],
  });
  // current_workers counts the people in post that the caller may see, so two callers can get
  // different numbers for one employer.
  return paged(query, rows, (employer) => ({
    id: employer.id,
    name: employer.name,
    contact_name: employer.contactName,
    phone: employer.phone,
    current_workers: inPost(call).filter(({ company }) => company === employer).length,
    is_active: employer.isActive,
  }));
});

on("GET", "/workers/{worker_id}/", "payees.see", (call) => record(call, workerIn(call)));

on("GET", "/workers/{worker_id}/payments/", "expenses.see", (call) => {
  const wanted = workerIn(call);
  const expenses = expensesIn(call).filter(({ worker }) => worker === wanted);
  // Salaries are expenses too.
  call.query.ignore("type");
  return paged(call.query, expenses.toReversed(), (expense) => ({
    ...paidExpense(call, expense),
    reference: expense.reference,
  }));
});

/**
 * The id is given on creation and the end date is read separately, so neither can come in with the
 * other facts.
 */
type Facts = Omit<Worker, "id" | "endedOn">;

const factsOf = (call: Call) =>
  ({
    name: required(text(150)),
    phone,
    secondPhone: sentAs("phone_secondary", phone),
    job: sentAs("job_id", required(oneOf(jobsOf(call.world)))),
    company: sentAs("company_id", oneOf(payeesOf(call.world))),
    monthlySalary: sentAs("monthly_salary", amount),
    startedOn: sentAs("started_on", day),
    building: sentAs("building_id", oneOf(visibleBuildings(call))),
    note: text(2000),
  }) satisfies FieldsOf<Facts>;

/** Who is employed by the residence has a salary; who is sent by a company has that company. */
function readWorker(call: Call<string, keyof WorkerBody>): Facts {
  // employer is taken out of the facts because it only steers the checks below and has no field on
  // a worker.
  const { employer, ...facts } = read(call.body, {
    ...factsOf(call),
    employer: required(choice(["RESIDENCE", "COMPANY"])),
  });
  const isEmployee = employer === "RESIDENCE";
  // The keys are the names used in the body, so each fault lands on the field that was sent. A
  // salary of 0 counts as missing.
  check({
    company_id: !isEmployee && !facts.company && REQUIRED,
    monthly_salary: isEmployee && !facts.monthlySalary && REQUIRED,
  });
  // Clears the side that doesn't apply. Somebody who moves from a company to the residence loses
  // the company, and a salary sent along with a company is dropped.
  return { ...facts, ...(isEmployee ? { company: null } : { monthlySalary: null }) };
}

on("POST", "/workers/", "payees.create", (call) => {
  const worker = { id: newId(call.world, "worker"), endedOn: null, ...readWorker(call) };
  workersOf(call.world).push(worker);
  return record(call, worker);
});

// A name in the body stands for the whole form, so the job and the employer must then come with
// it. A body with ended_on alone touches nothing but that date.
on("PATCH", "/workers/{worker_id}/", "payees.change", (call) => {
  const worker = workerIn(call);
  // Whoever comes back to work is as before.
  if (call.body.has("name")) Object.assign(worker, readWorker(call));
  // Unlike in the /end/ call, the day isn't required here, which is how an end date can be
  // cleared.
  if (call.body.has("ended_on")) worker.endedOn = read(call.body, { ended_on: day }).ended_on;
  return record(call, worker);
});

on("POST", "/workers/{worker_id}/end/", "payees.change", (call) => {
  const worker = workerIn(call);
  const { ended_on: endedOn } = read(call.body, { ended_on: required(pastDay(today(call.world))) });
  // ISO days compare as text. Work that began on 2027-03-10 may end that same day but not on
  // 2027-03-09; without a start date there is nothing to compare.
  check({
    ended_on: worker.startedOn &&
      endedOn < worker.startedOn && {
        fr: "Ce jour est avant le début du travail.",
        ar: "هذا اليوم قبل بداية العمل.",
      },
  });
  worker.endedOn = endedOn;
});

on("DELETE", "/workers/{worker_id}/", "payees.delete", (call) => {
  const { world } = call;
  const worker = workerIn(call);
  // Goes through all expenses of the world and not only those the caller may see, because deleting
  // would leave any of them pointing at a worker who is gone.
  if (expensesOf(world).some((expense) => expense.worker === worker)) {
    throw new Refusal(409, "WORKER_PAID", {
      fr: "Des paiements sont à son nom : archivez-le.",
      ar: "هناك أداءات باسمه: قم بأرشفته.",
    });
  }
  const all = workersOf(world);
  all.splice(all.indexOf(worker), 1);
});
