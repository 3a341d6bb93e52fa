import type { Named } from "@/core/api";
import type { IsoDay } from "@/core/format";
import type { Words } from "@/core/messages";
import type { Issues } from "@/shell/kits/form/draft";
import type { BoardMember } from "./board";

/** Somebody who may be given a seat on the board, as an owner or as one of the staff. */
export interface BoardCandidate extends Named {
  /** The same person on the other side. */
  match_id: string | null;
  match_name: string | null;
  seated: boolean;
  avatar_key: string | null;
  units?: string[];
}

/** One person among the candidates; at least one side is there. */
export interface CandidateRow {
  key: string;
  owner: BoardCandidate | null;
  staff: BoardCandidate | null;
}

/** Who holds a seat: both sides when it is one person. */
export interface SeatHolder {
  owner: Named | null;
  staff: Named | null;
}

const isMatch = (owner: BoardCandidate, staff: BoardCandidate) =>
  owner.match_id === staff.id || staff.match_id === owner.id;

/** Owners first, then the staff who are none of them. Each row names one person, so a second match stands alone. */
export function mergeCandidates(
  owners: readonly BoardCandidate[],
  staff: readonly BoardCandidate[],
): CandidateRow[] {
  const rows: CandidateRow[] = owners.map((owner) => ({ key: `owner-${owner.id}`, owner, staff: null }));
  for (const member of staff) {
    const row = rows.find(({ owner, staff: taken }) => owner && !taken && isMatch(owner, member));
    if (row) row.staff = member;
    else rows.push({ key: `staff-${member.id}`, owner: null, staff: member });
  }
  return rows;
}

const named = ({ id, name }: Named): Named => ({ id, name });

/** The other side of a candidate, as far as the server named it. */
const matchOf = (candidate: BoardCandidate | null): Named | null =>
  candidate?.match_id ? { id: candidate.match_id, name: candidate.match_name ?? candidate.name } : null;

export const whoOfRow = ({ owner, staff }: CandidateRow): SeatHolder => ({
  owner: owner ? named(owner) : matchOf(staff),
  staff: staff ? named(staff) : matchOf(owner),
});

const whoOfMember = ({ owner, staff }: Pick<BoardMember, "owner" | "staff">): SeatHolder => ({
  owner: owner && named(owner),
  staff: staff && named(staff),
});

/** What the form of a mandate holds. */
export interface BoardDraft extends SeatHolder {
  positionId: string;
  startedOn: IsoDay;
  /** Empty while the mandate runs. */
  endedOn: IsoDay;
  note: string;
}

export const emptyBoardDraft = (
  startedOn: IsoDay,
  who: SeatHolder = { owner: null, staff: null },
): BoardDraft => ({ ...who, positionId: "", startedOn, endedOn: "", note: "" });

export const boardDraftOf = (member: BoardMember): BoardDraft => ({
  ...whoOfMember(member),
  positionId: member.position.id,
  startedOn: member.started_on,
  endedOn: member.ended_on ?? "",
  note: member.note,
});

export const boardIssues = (
  { owner, staff, positionId, startedOn, endedOn }: BoardDraft,
  t: Words<"mobile.setup.mandate">,
  seat: Words<"syndics.board.form">,
): Issues<BoardDraft> => ({
  owner: !owner && !staff && seat("personMissing"),
  positionId: !positionId && t("positionMissing"),
  endedOn: !!endedOn && endedOn < startedOn && t("datesWrong"),
});

export interface MandateBody {
  position_id: string;
  started_on: IsoDay;
  ended_on: IsoDay | null;
  note: string;
  owner_id: string | null;
  staff_id: string | null;
  same_person_confirmed?: true;
}

/** `samePerson`: the user has confirmed that the owner and the member of staff are one. */
export const boardBody = (draft: BoardDraft, samePerson: boolean): MandateBody => ({
  position_id: draft.positionId,
  started_on: draft.startedOn,
  ended_on: draft.endedOn || null,
  note: draft.note.trim(),
  owner_id: draft.owner?.id ?? null,
  staff_id: draft.staff?.id ?? null,
  same_person_confirmed: samePerson || undefined,
});
