/*
 * Answers the calls that list, read, create, change and delete assemblies, and those that edit the
 * points of an agenda. A call's body is read through a table of fields, the result is written
 * straight onto the assembly object held in the world, and assemblyRecord turns that object into
 * what is sent back. Agenda points have no stored position: their order in the array is the
 * position. Changes to the date, time, place or agenda also run outdate, so that invitations
 * already produced are marked as no longer matching.
 */
import type { Assembly as AssemblyRecord } from "@/features/meetings/data/assemblies";
import { type Call, on } from "../server/calls";
import {
  day,
  type Field,
  type FieldsOf,
  read,
  readChanges,
  required,
  sentAs,
  text,
  wholeNumber,
} from "../server/fields";
import { remember } from "../server/history";
import { found, itemIn, paged } from "../server/lists";
import { check, Refusal } from "../server/refusal";
import { inSight } from "../server/sight";
import { assembliesOf, isHeld, prepare } from "../world/assemblies";
import { type Assembly, type AssemblyFacts, countsOf, moveTo } from "../world/assembly";
import { newId } from "../world/world";
import { assemblyOf } from "./assemblyReads";

const CREATE = { code: "assemblies.create", allBuildings: true } as const;
const DELETE = { code: "assemblies.delete", allBuildings: true } as const;

const MOST_POINTS = 50;
const tooMany = { fr: "50 points au plus.", ar: "50 نقطة على الأكثر." };

/**
 * Builds the sent form from the stored one without changing it. The counts cover just the lines
 * that inSight leaves for this call, so two accounts may get different counts for one assembly,
 * while the decision figures cover all decisions. Refused is what remains after the accepted ones:
 * 5 decisions with 3 accepted give 2 refused. Agenda positions start at 1, and a stored time of
 * 18:30 goes out as 18:30:00.
 */
const assemblyRecord = (call: Call, assembly: Assembly): AssemblyRecord => {
  const { id, title, date, time, place, yearShown, agenda, lines, decisions } = assembly;
  const accepted = decisions.filter(({ result }) => result === "ACCEPTED").length;
  return {
    id,
    title,
    date,
    time: `${time}:00`,
    place,
    year_shown: yearShown,
    agenda: agenda.map((point, index) => ({ ...point, position: index + 1 })),
    counts: countsOf(inSight(call, lines)),
    invitations_produced_at: assembly.invitationsProducedAt,
    invitations_outdated: assembly.invitationsOutdated,
    has_minutes: assembly.minutes.length > 0,
    decision_count: decisions.length,
    accepted_count: accepted,
    refused_count: decisions.length - accepted,
    is_past: isHeld(call.world, assembly),
  };
};

on("GET", "/assemblies/", "assemblies.see", (call) => {
  const { world, query } = call;
  const upcoming = query.flag("upcoming");
  // Without the flag both kinds pass. With upcoming true, an assembly that isn't held yet gives
  // true !== false and stays; with upcoming false, the held ones stay. The filter returns a new
  // array, so sorting it latest date first leaves the world's own order alone.
  const asked = assembliesOf(world)
    .filter((assembly) => upcoming === undefined || upcoming !== isHeld(world, assembly))
    .sort((one, other) => (one.date > other.date ? -1 : 1));
  const rows = found(query, asked, { orders: { date: ({ date, time }) => `${date} ${time}` } });
  return paged(query, rows, (assembly) => assemblyRecord(call, assembly));
});

on("GET", "/assemblies/{assembly_id}/", "assemblies.see", (call) => assemblyRecord(call, assemblyOf(call)));

/**
 * Accepts 00:00 to 23:59 with two digits on each side. Anything else, such as 9:30 or 24:00,
 * becomes an empty text, which is then left to the required wrapper around it in FACTS.
 */
const clock: Field<string> = (body, name) =>
  /^([01]\d|2[0-3]):[0-5]\d$/.test(body.text(name)) ? body.text(name) : "";

/**
 * Creating and changing share this table, so both hold a field to the same limits. The keys are
 * those of the stored assembly, which is why the result can be assigned onto it directly;
 * yearShown needs sentAs because the body calls it year_shown.
 */
const FACTS = {
  title: required(text(200)),
  date: required(day),
  time: required(clock),
  place: required(text(300)),
  yearShown: sentAs("year_shown", required(wholeNumber(2000, 2100))),
} satisfies FieldsOf<AssemblyFacts>;

on("POST", "/assemblies/", CREATE, (call) => {
  const { world, body } = call;
  const facts = read(body, FACTS);
  const agenda = body.texts("agenda");
  // Comes before prepare, so the size of the agenda is judged before an assembly exists. Exactly
  // 50 points give false, 51 give the message.
  check({ agenda: agenda.length > MOST_POINTS && tooMany });
  const assembly = prepare(world, facts, agenda);
  return assemblyRecord(call, assembly);
});

/** What stands on the invitations has changed. */
function outdate(assembly: Assembly): void {
  // An assembly whose invitations were never produced has nothing that could be out of date, so
  // the flag is left as it is.
  if (assembly.invitationsProducedAt) assembly.invitationsOutdated = true;
}

on("PATCH", "/assemblies/{assembly_id}/", "assemblies.change", (call) => {
  const assembly = assemblyOf(call);
  const facts = readChanges(call.body, FACTS);
  Object.assign(assembly, facts);
  // The title and the shown year don't count here. The test is whether a date, time or place came
  // out of the body, not whether it differs from the former value, which the assignment above has
  // already overwritten.
  if (facts.date || facts.time || facts.place) outdate(assembly);
});

/** Only one that was prepared by mistake can go. */
on("DELETE", "/assemblies/{assembly_id}/", DELETE, (call) => {
  const assembly = assemblyOf(call);
  const { lines, papers, decisions, minutes, sheets } = assembly;
  // Looks at all lines of the assembly, not just those this call may see. One delivery, one
  // attendance other than ABSENT or one proxy scan on a single line is enough to keep the
  // assembly.
  const isUsed = lines.some((line) => line.given || line.attendance !== "ABSENT" || line.proxies.length);
  if (isUsed || papers.length || decisions.length || minutes.length || sheets.length) {
    throw new Refusal(409, "ASSEMBLY_IN_USE", {
      fr: "Cette assemblée a déjà des pièces ou des remises : elle ne peut plus être supprimée.",
      ar: "لهذا الجمع وثائق أو تسليمات: لم يعد حذفه ممكنًا.",
    });
  }
  const all = assembliesOf(call.world);
  // The index is looked up by object identity, which works because assemblyOf took the assembly
  // out of this same list.
  all.splice(all.indexOf(assembly), 1);
});

const POINT = { text: required(text(500)) };

on("POST", "/assemblies/{assembly_id}/agenda-points/", "assemblies.change", (call) => {
  const assembly = assemblyOf(call);
  const point = read(call.body, POINT);
  // The new point isn't in the agenda yet, hence >= here where the creation of an assembly uses >.
  // With 49 points one more fits; with 50 the message is given.
  check({ text: assembly.agenda.length >= MOST_POINTS && tooMany });
  assembly.agenda.push({ id: newId(call.world, "point"), ...point });
  outdate(assembly);
  remember(call, { summary: point.text });
});

on("PATCH", "/assemblies/{assembly_id}/agenda-points/{point_id}/", "assemblies.change", (call) => {
  const assembly = assemblyOf(call);
  const point = itemIn(assembly.agenda, call.path.point_id);
  // The position is split off because it isn't a property of a point: it says where the point goes
  // in the array, and Object.assign would otherwise store it on the point.
  const { position, ...changed } = readChanges(call.body, {
    ...POINT,
    position: wholeNumber(1, MOST_POINTS),
  });
  Object.assign(point, changed);
  // Positions start at 1, so a position that was sent is never falsy and this test only skips
  // calls without one.
  if (position) moveTo(assembly.agenda, point, position);
  outdate(assembly);
  remember(call, { summary: point.text });
});

on("DELETE", "/assemblies/{assembly_id}/agenda-points/{point_id}/", "assemblies.change", (call) => {
  const assembly = assemblyOf(call);
  const point = itemIn(assembly.agenda, call.path.point_id);
  assembly.agenda.splice(assembly.agenda.indexOf(point), 1);
  // Decisions hold the point object itself, not its id. Without this loop a decision would go on
  // reporting the id of a point that is no longer on the agenda. The decision stays, with no
  // point.
  for (const decision of assembly.decisions) if (decision.point === point) decision.point = null;
  outdate(assembly);
  remember(call, { summary: point.text });
});
