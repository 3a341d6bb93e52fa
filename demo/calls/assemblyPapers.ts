/*
 * Lists the papers made for an assembly and starts the making of new ones. Reading passes through
 * mayReadPaper, and making a money paper or an attendance list passes through demand, which asks
 * for the right that goes with that kind of paper. The making itself runs in a job: the call
 * answers at once with the job's id, and the paper is found later through the reading calls.
 */
import type { AssemblyPaper, MoneyPaper } from "@/features/meetings/data/papers";
import { isGranted } from "@/shell/permissions";
import { rightsOf } from "../accounts/rights";
import { fileRecord } from "../papers/files";
import { mayReadPaper, rightFor } from "../server/assemblyPapers";
import { type Call, on } from "../server/calls";
import { startJob } from "../server/jobs";
import { itemIn, paged } from "../server/lists";
import { nameOnly } from "../server/named";
import { forbidden, notFound } from "../server/refusal";
import type { Assembly, MadePaper } from "../world/assembly";
import { type Asked, makeAttendanceList, makeInvitations, makeMoneyPaper } from "../world/assemblyPapers";
import { now } from "../world/world";
import { assemblyOf } from "./assemblyReads";

const CREATE = { code: "assemblies.create", allBuildings: true } as const;

/**
 * Throws instead of returning a result, so callers put it ahead of the work it guards.
 */
function demand({ session }: Call, kind: MadePaper["kind"]): void {
  if (!isGranted(rightsOf(session.account), rightFor(kind))) throw forbidden();
}

const paperRecord = (paper: MadePaper): AssemblyPaper => ({
  id: paper.id,
  kind: paper.kind,
  file: fileRecord(paper.file),
  replaced: paper.replacedAt !== null,
  replaced_at: paper.replacedAt,
  as_of: paper.asOf,
  year_shown: paper.yearShown,
  language: paper.language,
  produced_at: paper.producedAt,
  produced_by: nameOnly(paper.producedBy),
});

on("GET", "/assemblies/{assembly_id}/papers/", "assemblies.see", (call) => {
  const replaced = call.query.flag("replaced");
  // Papers the account may not read are left out silently. Without the flag, replaced and current
  // ones both come; with replaced false, only those whose replacedAt is null.
  const asked = assemblyOf(call).papers.filter(
    (paper) =>
      mayReadPaper(call, paper) && (replaced === undefined || replaced === (paper.replacedAt !== null)),
  );
  return paged(call.query, asked, paperRecord);
});

on("GET", "/assemblies/{assembly_id}/papers/{paper_id}/", "assemblies.see", (call) => {
  const paper = itemIn(assemblyOf(call).papers, call.path.paper_id);
  // Two separate refusals: an account without the right for this kind is told it is forbidden,
  // while a paper that mayReadPaper turns down is answered as if it didn't exist.
  demand(call, paper.kind);
  if (!mayReadPaper(call, paper)) throw notFound();
  return paperRecord(paper);
});

/** Starts the work in the background; the paper is there once the job has ended. */
function start(
  call: Call<"{assembly_id}", "language">,
  make: (assembly: Assembly, asked: Asked) => void,
): { job_id: string } {
  const { world, session, body } = call;
  const assembly = assemblyOf(call);
  // Language and author are taken from the call before the job starts, so the job depends on
  // neither the body nor the session. Work done by a support account carries no name.
  const [language, by] = [body.language("language"), session.account.isSupport ? null : session.account.name];
  const job = startJob(call, () => {
    // The time is read inside the job, so it is the moment the work runs and not the moment of the
    // call.
    make(assembly, { language, by, at: now(world) });
    return undefined;
  });
  return { job_id: job.id };
}

/**
 * Takes the kind first and returns the handler, so the five paths below differ only in that one
 * argument. The right is checked during the call, before a job exists; a refusal therefore reaches
 * the caller directly and not as a failed job.
 */
const makes = (kind: MoneyPaper["kind"]) => (call: Call<"{assembly_id}", "language">) => {
  demand(call, kind);
  return start(call, (assembly, asked) => makeMoneyPaper(call.world, assembly, kind, asked));
};

on("POST", "/assemblies/{assembly_id}/papers/money-in/", CREATE, makes("MONEY_IN"));
on("POST", "/assemblies/{assembly_id}/papers/money-out/", CREATE, makes("MONEY_OUT"));
on("POST", "/assemblies/{assembly_id}/papers/what-is-left/", CREATE, makes("WHAT_IS_LEFT"));
on("POST", "/assemblies/{assembly_id}/papers/who-has-not-paid/", CREATE, makes("WHO_HAS_NOT_PAID"));
on("POST", "/assemblies/{assembly_id}/papers/year-plan/", CREATE, makes("YEAR_PLAN"));

on("POST", "/assemblies/{assembly_id}/invitations/", CREATE, (call) =>
  start(call, (assembly, asked) => makeInvitations(call.world, assembly, asked)),
);

on("POST", "/assemblies/{assembly_id}/attendance-list/", CREATE, (call) => {
  // Attendance lists don't go through makes, which is typed for money papers, so the right is
  // asked for here.
  demand(call, "ATTENDANCE_LIST");
  return start(call, (assembly, asked) => makeAttendanceList(call.world, assembly, asked));
});
