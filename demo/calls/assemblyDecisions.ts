import { type Call, on } from "../server/calls";
import { choice, oneOf, read, readChanges, required, text, wholeNumber } from "../server/fields";
import { entryIn, remember } from "../server/history";
import { cursorPaged, itemIn } from "../server/lists";
import { type Assembly, type Decision, moveTo } from "../world/assembly";
import { dayAt } from "../world/days";
import { type Happening, happeningsOf } from "../world/history";
import type { Words } from "../world/words";
import { newId } from "../world/world";
import { assemblyOf } from "./assemblyReads";

const tell = (call: Call<"{assembly_id}">, label: Words, decision: Decision) =>
  remember(call, `assemblies ${call.path.assembly_id}`, label, decision.text);

const fieldsOf = ({ agenda }: Assembly) => ({
  text: required(text(2000)),
  result: required(choice(["ACCEPTED", "REFUSED"])),
  agenda_point_id: oneOf(agenda),
});

on("POST", "/assemblies/{assembly_id}/decisions/", "assemblies.change", (call) => {
  const assembly = assemblyOf(call);
  const { agenda_point_id: point, ...said } = read(call.body, fieldsOf(assembly));
  const decision = { id: newId(call.world, "decision"), ...said, point };
  assembly.decisions.push(decision);
  tell(call, { fr: "Décision ajoutée", ar: "أُضيف قرار" }, decision);
});

on("PATCH", "/assemblies/{assembly_id}/decisions/{decision_id}/", "assemblies.change", (call) => {
  const assembly = assemblyOf(call);
  const { decisions } = assembly;
  const decision = itemIn(decisions, call.path.decision_id);
  const sent = readChanges(call.body, { ...fieldsOf(assembly), position: wholeNumber(1, decisions.length) });
  const { position, agenda_point_id: point = decision.point, ...said } = sent;
  Object.assign(decision, said, { point });
  if (position) moveTo(decisions, decision, position);
  tell(call, { fr: "Décision modifiée", ar: "عُدّل قرار" }, decision);
});

on("DELETE", "/assemblies/{assembly_id}/decisions/{decision_id}/", "assemblies.change", (call) => {
  const { decisions } = assemblyOf(call);
  const decision = itemIn(decisions, call.path.decision_id);
  decisions.splice(decisions.indexOf(decision), 1);
  tell(call, { fr: "Décision retirée", ar: "أُزيل قرار" }, decision);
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
  const assembly = assemblyOf({ ...call, path: { assembly_id: path.record_id } });
  const known = happeningsOf(world).filter(({ record }) => record === `assemblies ${assembly.id}`);
  return cursorPaged(query, [...known, ...past(assembly, world.madeOn)], entryIn(language));
});
