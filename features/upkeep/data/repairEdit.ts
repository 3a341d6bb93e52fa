import type { IsoDay } from "@/core/format";
import { WHOLE_RESIDENCE } from "@/shell/kits/buildings";
import { changesOf } from "@/shell/kits/form/draft";
import type { ProblemDetails } from "./problemDraft";
import { type Repaired, repairedBy } from "./repaired";
import type { Repair } from "./repairs";

/** The details of a repair. Its state is changed by its moves, not here. */
export type RepairEditDraft = ProblemDetails & Repaired;

export const editOf = (repair: Repair): RepairEditDraft => ({
  title: repair.title,
  description: repair.description ?? "",
  building: repair.building?.id ?? WHOLE_RESIDENCE,
  location: repair.location ?? "",
  reportedOn: repair.reported_on,
  urgent: repair.is_urgent,
  equipment: repair.equipment?.id ?? "",
  repairedOn: repair.repaired_on ?? "",
  ...repairedBy(repair.repairer),
});

/** An empty value takes away what the repair had. */
type DetailsBody = {
  title: string;
  description: string | null;
  building_id: string | null;
  location: string | null;
  equipment_id: string | null;
  reported_on: IsoDay;
  is_urgent: boolean;
};

const detailsOf = (draft: RepairEditDraft): DetailsBody => ({
  title: draft.title.trim(),
  description: draft.description.trim() || null,
  building_id: draft.building === WHOLE_RESIDENCE ? null : draft.building,
  location: draft.location.trim() || null,
  equipment_id: draft.equipment || null,
  reported_on: draft.reportedOn,
  is_urgent: draft.urgent,
});

type RepairerBody = {
  repaired_on?: IsoDay;
  repaired_by_payee_id: string | null;
  repaired_by_name: string | null;
};

function repairedOf(draft: RepairEditDraft): RepairerBody {
  const body: RepairerBody = {
    repaired_by_payee_id: draft.repairer?.id ?? null,
    repaired_by_name: draft.repairerName.trim() || null,
  };
  // An emptied day is no change: the repair keeps the one it has.
  if (draft.repairedOn) body.repaired_on = draft.repairedOn;
  return body;
}

/** What differs from the repair as it was read. Only a repaired one says when and by whom. */
export type RepairEditBody = Partial<DetailsBody & RepairerBody>;

export const editChanges = (
  before: RepairEditDraft,
  after: RepairEditDraft,
  done: boolean,
): RepairEditBody => ({
  ...changesOf(detailsOf(before), detailsOf(after)),
  ...(done && changesOf(repairedOf(before), repairedOf(after))),
});
