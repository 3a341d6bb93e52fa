import { WHOLE_RESIDENCE } from "@/shell/kits/buildings";
import { changesOf } from "@/shell/kits/draft";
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

const detailsOf = (draft: RepairEditDraft) => ({
  title: draft.title.trim(),
  description: draft.description.trim() || null,
  building_id: draft.building === WHOLE_RESIDENCE ? null : draft.building,
  location: draft.location.trim() || null,
  equipment_id: draft.equipment || null,
  reported_on: draft.reportedOn,
  is_urgent: draft.urgent,
});

const repairedOf = (draft: RepairEditDraft) => ({
  ...(draft.repairedOn && { repaired_on: draft.repairedOn }),
  repaired_by_payee_id: draft.repairer?.id ?? null,
  repaired_by_name: draft.repairerName.trim() || null,
});

/** What differs from the repair as it was read. Only a repaired one says when and by whom. */
export const editChanges = (before: RepairEditDraft, after: RepairEditDraft, done: boolean) => ({
  ...changesOf(detailsOf(before), detailsOf(after)),
  ...(done && changesOf(repairedOf(before), repairedOf(after))),
});
