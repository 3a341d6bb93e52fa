/*
 * Answers the reading calls for what belongs to one assembly: its units, decisions, minutes and
 * signed sheets. It also exports the two lookups that the writing calls share: assemblyOf finds
 * the assembly named in the path, and linesIn narrows its lines to those in the caller's sight.
 * Records are built afresh from the world's objects for each answer, so nothing here changes the
 * stored state.
 */
import type { AssemblyLine as LineRecord } from "@/features/meetings/data/lines";
import type { AssemblyFile } from "@/features/meetings/data/scans";
import { fileRecord } from "../papers/files";
import { SIGNED_SHEET } from "../server/assemblyPapers";
import { type Call, on } from "../server/calls";
import { found, itemIn, paged } from "../server/lists";
import { nameOnly } from "../server/named";
import { inSight } from "../server/sight";
import { assembliesOf } from "../world/assemblies";
import { type AssemblyLine, countsOf, type Scan } from "../world/assembly";
import { decimal } from "../world/money";

/**
 * Returns the stored object itself, not a copy: callers change the assembly by writing to what
 * they get here.
 */
export const assemblyOf = ({ world, path }: Call<"{assembly_id}">) =>
  itemIn(assembliesOf(world), path.assembly_id);

const scanRecord = ({ id, file, addedAt, addedBy }: Scan): AssemblyFile => ({
  id,
  file: fileRecord(file),
  added_at: addedAt,
  added_by: nameOnly(addedBy),
});

/** Of the units that are convened, staff have to do with those of their own buildings. */
export const linesIn = (call: Call<"{assembly_id}">): AssemblyLine[] => inSight(call, assemblyOf(call).lines);

/**
 * A null debt_shown has two meanings: no debt is recorded on the line, or the account lacks
 * charges.see. Only the first owner is named, and a unit without owners gets an empty name. The
 * invitation is reduced to its id, time and language.
 */
const lineRecord = ({ session }: Call, line: AssemblyLine): LineRecord => ({
  id: line.id,
  unit: { reference: line.unit.reference },
  owner_name: line.unit.owners[0]?.name ?? "",
  given_how: line.given?.how ?? null,
  given_on: line.given?.on ?? null,
  given_note: line.given?.note ?? "",
  invitation: line.invitation && {
    paper_id: line.invitation.id,
    produced_at: line.invitation.producedAt,
    language: line.invitation.language,
  },
  attendance: line.attendance,
  represented_by: line.representedBy,
  proxy_scan_count: line.proxies.length,
  debt_shown:
    line.debtShown === null || !session.account.permissions.includes("charges.see")
      ? null
      : decimal(line.debtShown),
});

on("GET", "/assemblies/{assembly_id}/units/", "assemblies.see", (call) => {
  const { query } = call;
  const lines = linesIn(call);
  const rows = found(query, lines, {
    filters: {
      given: ({ given }) => !!given,
      attendance: ({ attendance }) => attendance,
      owes: ({ debtShown }) => (debtShown ?? 0) > 0,
    },
    // All owners can be searched, though the record names just the first, so a row may match on a
    // name it doesn't show.
    search: ({ unit }) => [unit.reference, ...unit.owners.map(({ name }) => name)],
  });
  // The summary counts all lines in sight, not the rows left after filtering and searching. With
  // 40 lines and a filter that leaves 12, the page is drawn from 12 while the summary still speaks
  // of 40.
  return { ...paged(query, rows, (line) => lineRecord(call, line)), summary: countsOf(lines) };
});

on("GET", "/assemblies/{assembly_id}/units/{line_id}/", "assemblies.see", (call) => {
  const line = itemIn(linesIn(call), call.path.line_id);
  // The list gives only the number of proxy scans; the scans themselves come with a single line.
  return { ...lineRecord(call, line), proxy_scans: line.proxies.map(scanRecord) };
});

on("GET", "/assemblies/{assembly_id}/decisions/", "assemblies.see", (call) => {
  const { decisions } = assemblyOf(call);
  // The position is looked up in the whole array and not on the page, so the 26th decision says 26
  // even where it opens a page. The point may be gone from the agenda, and its id is then null.
  return paged(call.query, decisions, (decision) => ({
    id: decision.id,
    text: decision.text,
    position: decisions.indexOf(decision) + 1,
    agenda_point_id: decision.point?.id ?? null,
    result: decision.result,
  }));
});

on("GET", "/assemblies/{assembly_id}/minutes/", "assemblies.see", (call) =>
  paged(call.query, assemblyOf(call).minutes, scanRecord),
);

/** Owners of all buildings have signed it. */
on("GET", "/assemblies/{assembly_id}/attendance-sheets/", SIGNED_SHEET, (call) =>
  paged(call.query, assemblyOf(call).sheets, scanRecord),
);
