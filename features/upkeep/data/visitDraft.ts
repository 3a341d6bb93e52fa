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
  /** The next visit: null as long as nobody touched it, empty for none. */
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
 * A new visit. The next one is sent only where it differs from what the server would set by itself, and never with a
 * visit earlier than the latest, which moves nothing.
 */
export function visitBody(draft: VisitDraft, proposed: IsoDay | null | undefined, isLatest: boolean) {
  const { servicedOn, performer, next } = draft;
  const name = draft.name.trim();
  const note = draft.note.trim();
  return {
    serviced_on: servicedOn,
    ...(performer && { performed_by_payee_id: performer.id }),
    ...(name && { performed_by_name: name }),
    ...(note && { note }),
    ...(next !== null && isLatest && next !== (proposed ?? "") && { next_service_on: next || null }),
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
