/*
 * Adds, changes and removes the decisions of an assembly, and answers its history. The three
 * writes work directly on the assembly's decisions array, whose order is the order of the
 * decisions, and then call remember with the decision's text. The history call joins what the log
 * holds for the assembly with entries built on the spot from older papers.
 */
import { logOf } from "../log/book";
import { on } from "../server/calls";
import { choice, oneOf, read, readChanges, required, sentAs, text, wholeNumber } from "../server/fields";
import { entryIn, remember, seenOf } from "../server/history";
import { cursorPaged, itemIn } from "../server/lists";
import { type Assembly, moveTo } from "../world/assembly";
import { dayAt } from "../world/days";
import type { Happening } from "../world/history";
import { newId } from "../world/world";
import { assemblyOf } from "./assemblyReads";

/**
 * Built anew for each call because the allowed agenda points are those of this one assembly; a
 * point of another assembly isn't among the choices. Text and result are required, the point
 * isn't.
 */
const fieldsOf = ({ agenda }: Assembly) => ({
  text: required(text(2000)),
  result: required(choice(["ACCEPTED", "REFUSED"])),
  point: sentAs("agenda_point_id", oneOf(agenda)),
});

on("POST", "/assemblies/{assembly_id}/decisions/", "assemblies.change", (call) => {
  const assembly = assemblyOf(call);
  const decision = { id: newId(call.world, "decision"), ...read(call.body, fieldsOf(assembly)) };
  assembly.decisions.push(decision);
  remember(call, { summary: decision.text });
});

on("PATCH", "/assemblies/{assembly_id}/decisions/{decision_id}/", "assemblies.change", (call) => {
  const assembly = assemblyOf(call);
  const { decisions } = assembly;
  const decision = itemIn(decisions, call.path.decision_id);
  // The upper limit is the present number of decisions, so with 4 of them positions 1 to 4 are
  // accepted. The position is kept out of the changes because it moves the decision and isn't
  // stored on it.
  const { position, ...changes } = readChanges(call.body, {
    ...fieldsOf(assembly),
    position: wholeNumber(1, decisions.length),
  });
  Object.assign(decision, changes);
  if (position) moveTo(decisions, decision, position);
  remember(call, { summary: decision.text });
});

on("DELETE", "/assemblies/{assembly_id}/decisions/{decision_id}/", "assemblies.change", (call) => {
  const { decisions } = assemblyOf(call);
  const decision = itemIn(decisions, call.path.decision_id);
  decisions.splice(decisions.indexOf(decision), 1);
  // The decision is already out of the array, but the object is still at hand, so its text can
  // name what was removed.
  remember(call, { summary: decision.text });
});

/** What was made before anybody watched. */
const past = ({ id, papers }: Assembly, madeOn: string): Happening[] =>
  papers
    .filter(({ kind, producedAt }) => kind !== "INVITATION" && dayAt(Date.parse(producedAt)) < madeOn)
    .map((paper) => ({
      id: `made-${paper.id}`,
      record: `assemblies ${id}`,
      label: { fr: "Pièce produite", ar: "أُنتجت وثيقة" },
      summary: paper.file.name,
      actor: paper.producedBy ?? "",
      at: paper.producedAt,
    }));

on("GET", "/assemblies/{record_id}/history/", "assemblies.see", (call) => {
  const { world, query, path, language } = call;
  // This path calls its parameter record_id, while assemblyOf looks for assembly_id. The copy of
  // the call carries the id under the expected name.
  const assembly = assemblyOf({ ...call, path: { assembly_id: path.record_id } });
  // The key is the word assemblies, a space and the id. It has to match the log's spelling
  // exactly, or the history comes back without its logged lines.
  const known = logOf(world).filter(({ record }) => record === `assemblies ${assembly.id}`);
  const seen = known.flatMap((line) => seenOf(call, line));
  // Papers count as past only when produced on a day before madeOn: if that is 10 March, one of 9
  // March is added and one of 10 March isn't. Invitations are left out whatever their day.
  return cursorPaged(query, [...seen, ...past(assembly, world.madeOn)], entryIn(language));
});
