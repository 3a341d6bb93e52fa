import type { Language } from "@/core/format";
import type { MoneyPaper } from "@/features/meetings/data/papers";
import { attendanceList, invitations, moneyPaper } from "../papers/assemblies";
import { type Paper, storeFile } from "../papers/files";
import type { Assembly, AssemblyLine, MadePaper } from "./assembly";
import { dayAt, type IsoInstant } from "./days";
import { balanceOn } from "./ledger";
import { newId, type World } from "./world";

/** Who had a paper made, and when. */
export interface Asked {
  language: Language;
  by: string | null;
  at: IsoInstant;
}

type Stamp = Pick<MadePaper, "language" | "asOf" | "producedAt" | "producedBy">;

const stampOf = ({ language, by, at }: Asked): Stamp => ({
  language,
  asOf: dayAt(Date.parse(at)),
  producedAt: at,
  producedBy: by,
});

/** Keeps a paper in the place of the one before it. */
function keep(
  world: World,
  assembly: Assembly,
  kind: MadePaper["kind"],
  file: Paper,
  stamp: Stamp,
  before: MadePaper | null = currentOf(assembly, kind),
): MadePaper {
  if (before) before.replacedAt = stamp.producedAt;
  const made: MadePaper = {
    id: newId(world, "paper"),
    kind,
    unit: null,
    file: storeFile(world, file),
    yearShown: null,
    replacedAt: null,
    ...stamp,
  };
  assembly.papers.unshift(made);
  return made;
}

const currentOf = ({ papers }: Assembly, kind: MadePaper["kind"]) =>
  papers.find((paper) => paper.kind === kind && !paper.replacedAt) ?? null;

export function makeMoneyPaper(
  world: World,
  assembly: Assembly,
  kind: MoneyPaper["kind"],
  asked: Asked,
): void {
  const file = moneyPaper(world, assembly, kind, asked.language);
  keep(world, assembly, kind, file, stampOf(asked)).yearShown = assembly.yearShown;
}

/** One for each unit, and all of them in one file to print. */
export function makeInvitations(world: World, assembly: Assembly, asked: Asked): void {
  const { one, all } = invitations(world, assembly, asked.language);
  const stamp = stampOf(asked);
  for (const line of assembly.lines) {
    line.invitation = keep(world, assembly, "INVITATION", one(line), stamp, line.invitation);
    line.invitation.unit = line.unit;
  }
  // What stands on them stays as it was, also for those who print a part of them later.
  const asMade = { ...assembly, agenda: assembly.agenda.map((point) => ({ ...point })) };
  const convened = [...assembly.lines];
  const bytesFor = (isSeen: (line: AssemblyLine) => boolean) =>
    invitations(world, { ...asMade, lines: convened.filter(isSeen) }, asked.language).all.bytes();
  keep(world, assembly, "INVITATIONS", { ...all, bytesFor }, stamp);
  assembly.invitationsProducedAt = asked.at;
  assembly.invitationsOutdated = false;
}

/** The list to sign at the door, with what each unit owes that day. */
export function makeAttendanceList(world: World, assembly: Assembly, asked: Asked): void {
  const stamp = stampOf(asked);
  for (const line of assembly.lines) line.debtShown = Math.max(0, -balanceOn(line.unit.ledger, stamp.asOf));
  keep(world, assembly, "ATTENDANCE_LIST", attendanceList(world, assembly, asked.language), stamp);
}
