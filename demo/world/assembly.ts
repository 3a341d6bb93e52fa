import type { Language } from "@/core/format";
import type { AssemblyCounts } from "@/features/meetings/data/assemblies";
import type { DecisionResult } from "@/features/meetings/data/decisions";
import type { Attendance, GivenHow } from "@/features/meetings/data/lines";
import type { PaperKind } from "@/features/meetings/data/papers";
import type { StoredFile } from "../papers/files";
import type { Category } from "./categories";
import type { IsoDay, IsoInstant } from "./days";
import type { Centimes } from "./money";
import type { Unit } from "./unit";

interface AgendaPoint {
  id: string;
  text: string;
}

interface Decision {
  id: string;
  text: string;
  result: DecisionResult;
  point: AgendaPoint | null;
}

/** A signed paper that was scanned. */
export interface Scan {
  id: string;
  file: StoredFile;
  addedAt: IsoInstant;
  /** Null for the vendor's support. */
  addedBy: string | null;
}

/** A paper that the server made for an assembly. */
export interface MadePaper {
  id: string;
  kind: PaperKind;
  /** Whose invitation it is; null for what concerns all. */
  unit: Unit | null;
  file: StoredFile;
  language: Language;
  asOf: IsoDay;
  yearShown: number | null;
  producedAt: IsoInstant;
  producedBy: string | null;
  /** When a newer one took its place. */
  replacedAt: IsoInstant | null;
}

/** What is kept of one unit that is convened. */
export interface AssemblyLine {
  id: string;
  unit: Unit;
  given: { how: GivenHow; on: IsoDay; note: string } | null;
  invitation: MadePaper | null;
  attendance: Attendance;
  representedBy: string | null;
  proxies: Scan[];
  /** What it owed when the attendance list was printed last. */
  debtShown: Centimes | null;
}

/** What can be changed of an assembly as a whole. */
export interface AssemblyFacts {
  title: string;
  date: IsoDay;
  /** "18:30" */
  time: string;
  place: string;
  yearShown: number;
}

export interface Assembly extends AssemblyFacts {
  id: string;
  /** In their order; so are the decisions. */
  agenda: AgendaPoint[];
  lines: AssemblyLine[];
  decisions: Decision[];
  minutes: Scan[];
  sheets: Scan[];
  /** The newest first. */
  papers: MadePaper[];
  invitationsProducedAt: IsoInstant | null;
  /** Something that stands on the invitations has changed since. */
  invitationsOutdated: boolean;
  plan: { year: number; amounts: Map<Category, Centimes> } | null;
}

export const newLine = (id: string, unit: Unit): AssemblyLine => ({
  id,
  unit,
  given: null,
  invitation: null,
  attendance: "ABSENT",
  representedBy: null,
  proxies: [],
  debtShown: null,
});

/** Puts an item in the place that another has, which moves over. */
export function moveTo<Item>(items: Item[], item: Item, position: number): void {
  items.splice(items.indexOf(item), 1);
  items.splice(Math.max(0, position - 1), 0, item);
}

export function countsOf(lines: readonly AssemblyLine[]): AssemblyCounts {
  const count = (holds: (line: AssemblyLine) => boolean) => lines.filter(holds).length;
  const given = count((line) => !!line.given);
  return {
    count: lines.length,
    given,
    not_given: lines.length - given,
    present: count(({ attendance }) => attendance === "PRESENT"),
    represented: count(({ attendance }) => attendance === "REPRESENTED"),
    absent: count(({ attendance }) => attendance === "ABSENT"),
  };
}
