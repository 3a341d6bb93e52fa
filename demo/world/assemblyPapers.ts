import type { Language } from "@/core/format";
import type { MoneyPaper } from "@/features/meetings/data/papers";
import { attendanceList, invitations, moneyPaper } from "../papers/assemblies";
import { type Paper, storeFile } from "../papers/files";
import type { Assembly, MadePaper } from "./assembly";
import { dayAt, type IsoInstant } from "./days";
import { balanceOn } from "./ledger";
import { newId, type World } from "./world";

/** Who had a paper made, and when. */
export interface Asked {
  language: Language;
  by: string | null;
  at: IsoInstant;
}

/** Keeps a paper in the place of the one before it. */
function keep(
  world: World,
  assembly: Assembly,
  kind: MadePaper["kind"],
  file: Paper,
  asked: Asked,
  before: MadePaper | null = currentOf(assembly, kind),
): MadePaper {
  if (before) before.replacedAt = asked.at;
  const made: MadePaper = {
    id: newId(world, "paper"),
    kind,
    file: storeFile(world, file),
    language: asked.language,
    asOf: dayAt(Date.parse(asked.at)),
    yearShown: null,
    producedAt: asked.at,
    producedBy: asked.by,
    replacedAt: null,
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
  keep(world, assembly, kind, file, asked).yearShown = assembly.yearShown;
}

/** One for each unit, and all of them in one file to print. */
export function makeInvitations(world: World, assembly: Assembly, asked: Asked): void {
  const { lines } = assembly;
  for (const line of lines) {
    const file = invitations(world, assembly, [line], asked.language);
    line.invitation = keep(world, assembly, "INVITATION", file, asked, line.invitation);
  }
  keep(world, assembly, "INVITATIONS", invitations(world, assembly, lines, asked.language), asked);
  assembly.invitationsProducedAt = asked.at;
  assembly.invitationsOutdated = false;
}

/** The list to sign at the door, with what each unit owes that day. */
export function makeAttendanceList(world: World, assembly: Assembly, asked: Asked): void {
  const day = dayAt(Date.parse(asked.at));
  for (const line of assembly.lines) line.debtShown = Math.max(0, -balanceOn(line.unit.ledger, day));
  keep(world, assembly, "ATTENDANCE_LIST", attendanceList(world, assembly, asked.language), asked);
}
