import type { IsoDay } from "@/core/format";
import { changesOf } from "@/shell/kits/draft";
import type { ServiceVisit } from "./visits";

export type VisitDraft = {
  servicedOn: IsoDay;
  /** The supplier that came. */
  performer: { id: string; name: string } | null;
  /** The technician. */
  name: string;
  note: string;
  /** The next visit: null leaves it to the server, empty is for none. */
  next: IsoDay | null;
};

export const emptyVisit = (servicedOn: IsoDay, performer: VisitDraft["performer"]): VisitDraft => ({
  servicedOn,
  performer,
  name: "",
  note: "",
  next: null,
});

export const visitDraftOf = (visit: ServiceVisit): VisitDraft => ({
  servicedOn: visit.serviced_on,
  performer: visit.performed_by,
  name: visit.performed_by_name ?? "",
  note: visit.note ?? "",
  next: null,
});

/**
 * What a choice of the next visit says. One that the server would make by itself is left to it. That is decided here,
 * once: a proposal read later must not change a visit that is being sent again.
 */
export const chosenNext = (day: IsoDay, proposed: IsoDay | null | undefined): VisitDraft["next"] =>
  day === (proposed ?? "") ? null : day;

/** A new visit. One that is earlier than the latest never moves the next one. */
export function visitBody(draft: VisitDraft, isLatest: boolean) {
  const { servicedOn, performer, next } = draft;
  const name = draft.name.trim();
  const note = draft.note.trim();
  return {
    serviced_on: servicedOn,
    ...(performer && { performed_by_payee_id: performer.id }),
    ...(name && { performed_by_name: name }),
    ...(note && { note }),
    ...(next !== null && isLatest && { next_service_on: next || null }),
  };
}

const correctedOf = ({ servicedOn, performer, name, note }: VisitDraft) => ({
  serviced_on: servicedOn,
  performed_by_payee_id: performer?.id ?? null,
  performed_by_name: name.trim(),
  note: note.trim(),
});

/** A correction holds what differs. It never moves the next visit. */
export const visitChanges = (opened: VisitDraft, draft: VisitDraft) =>
  changesOf(correctedOf(opened), correctedOf(draft));
