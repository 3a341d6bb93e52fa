import type { Named } from "@/core/api";
import type { IsoDay } from "@/core/format";
import { changesOf } from "@/shell/kits/form/draft";
import type { ServiceVisit } from "./visits";

export type VisitDraft = {
  servicedOn: IsoDay;
  /** The supplier that came. */
  performer: Named | null;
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

export type VisitBody = {
  serviced_on: IsoDay;
  performed_by_payee_id?: string;
  performed_by_name?: string;
  note?: string;
  /** Null for none; left out, the server plans it. */
  next_service_on?: IsoDay | null;
};

/** A new visit. One that is earlier than the latest never moves the next one. */
export const visitBody = (
  { servicedOn, performer, name, note, next }: VisitDraft,
  isLatest: boolean,
): VisitBody => ({
  serviced_on: servicedOn,
  performed_by_payee_id: performer?.id,
  performed_by_name: name.trim() || undefined,
  note: note.trim() || undefined,
  next_service_on: next !== null && isLatest ? next || null : undefined,
});

export type VisitCorrection = {
  serviced_on: IsoDay;
  performed_by_payee_id: string | null;
  performed_by_name: string;
  note: string;
};

const correctedOf = ({ servicedOn, performer, name, note }: VisitDraft): VisitCorrection => ({
  serviced_on: servicedOn,
  performed_by_payee_id: performer?.id ?? null,
  performed_by_name: name.trim(),
  note: note.trim(),
});

/** A correction holds what differs. It never moves the next visit. */
export const visitChanges = (opened: VisitDraft, draft: VisitDraft) =>
  changesOf(correctedOf(opened), correctedOf(draft));
