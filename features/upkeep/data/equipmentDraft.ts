/*
 * Holds a machine as its form edits it and turns that draft into what is sent. A draft starts
 * empty or from a machine that was read, is checked by `equipmentIssues`, then becomes a whole
 * body or only its changes. Fields hold text while they are edited; trimming, and turning blanks
 * into null, happens in `equipmentBody`.
 */
import type { Named } from "@/core/api";
import type { IsoDay } from "@/core/format";
import { addMonths } from "@/core/format/days";
import type { Words } from "@/core/messages";
import { mustNameBuilding, WHOLE_RESIDENCE } from "@/shell/kits/buildings";
import { changesOf, type Issues } from "@/shell/kits/form/draft";
import type { Equipment } from "./equipment";
import { type EquipmentKind, kindOf } from "./equipmentKinds";
import { wholeNumber } from "./wholeNumber";

export type EquipmentDraft = {
  name: string;
  kind: EquipmentKind;
  brand: string;
  model: string;
  serial: string;
  installedOn: IsoDay | "";
  /** A building's id, or the whole residence. */
  building: string;
  location: string;
  maintainer: Named | null;
  /** Months between two visits, as typed. */
  interval: string;
  next: IsoDay | "";
  note: string;
};

export const emptyEquipment = (building: string = WHOLE_RESIDENCE): EquipmentDraft => ({
  name: "",
  kind: "LIFT",
  brand: "",
  model: "",
  serial: "",
  installedOn: "",
  building,
  location: "",
  maintainer: null,
  interval: "",
  next: "",
  note: "",
});

/**
 * A kind unknown to the app is held as "OTHER". Since the opened draft and the edited one both
 * carry it, saving other fields doesn't overwrite the real kind.
 */
export const equipmentDraftOf = (machine: Equipment): EquipmentDraft => ({
  name: machine.name,
  kind: kindOf(machine.kind),
  brand: machine.brand ?? "",
  model: machine.model ?? "",
  serial: machine.serial_number ?? "",
  installedOn: machine.installed_on ?? "",
  building: machine.building?.id ?? WHOLE_RESIDENCE,
  location: machine.location ?? "",
  maintainer: machine.maintained_by,
  interval: machine.service_interval_months?.toString() ?? "",
  next: machine.next_service_on ?? "",
  note: machine.note ?? "",
});

const MOST_MONTHS = 60;

/** The months between two visits; null while what is typed is none. */
function monthsOf(interval: string): number | null {
  // "6" gives 6, while "0", "61" and "6a" all give null, as a blank does.
  const months = wholeNumber(interval);
  return months !== null && months >= 1 && months <= MOST_MONTHS ? months : null;
}

/**
 * A blank interval is allowed and means no regular upkeep; one that is typed but gives no months
 * is an issue. Check this before building a body, which would send null for both.
 */
export const equipmentIssues = (
  { name, building, interval }: EquipmentDraft,
  t: Words<"syndics.equipment.form">,
  allBuildings: boolean,
): Issues<EquipmentDraft> => ({
  name: !name.trim() && t("nameMissing"),
  building: mustNameBuilding(building, allBuildings) && t("buildingMissing"),
  interval: interval.trim() !== "" && monthsOf(interval) === null && t("intervalBad"),
});

export type EquipmentBody = {
  name: string;
  kind: EquipmentKind;
  building_id: string | null;
  location: string;
  maintained_by_payee_id: string | null;
  brand: string;
  model: string;
  serial_number: string;
  installed_on: IsoDay | null;
  service_interval_months: number | null;
  next_service_on: IsoDay | null;
  note: string;
};

/**
 * Cleared days, supplier and interval go out as null, but cleared texts go out as empty strings.
 */
export const equipmentBody = (draft: EquipmentDraft): EquipmentBody => ({
  name: draft.name.trim(),
  kind: draft.kind,
  building_id: draft.building === WHOLE_RESIDENCE ? null : draft.building,
  location: draft.location.trim(),
  maintained_by_payee_id: draft.maintainer?.id ?? null,
  brand: draft.brand.trim(),
  model: draft.model.trim(),
  serial_number: draft.serial.trim(),
  installed_on: draft.installedOn || null,
  service_interval_months: monthsOf(draft.interval),
  next_service_on: draft.next || null,
  note: draft.note.trim(),
});

/**
 * Both drafts pass through `equipmentBody` first, so blanks around a text or an interval don't
 * count as a change.
 */
export const equipmentChanges = (opened: EquipmentDraft, draft: EquipmentDraft) =>
  changesOf(equipmentBody(opened), equipmentBody(draft));

/** The next visit that a new interval would give. It is offered only: the day never moves by itself. */
export function offeredNext(
  machine: Pick<Equipment, "last_serviced_on"> | undefined,
  opened: EquipmentDraft,
  draft: EquipmentDraft,
): IsoDay | null {
  const months = monthsOf(draft.interval);
  // The intervals are compared as typed. Nothing is offered while the machine isn't loaded or was
  // never serviced, since there is no day to count from.
  if (!machine?.last_serviced_on || months === null || draft.interval === opened.interval) return null;
  // With a last visit on 2020-01-31, an interval of 1 gives 2020-02-29.
  const next = addMonths(machine.last_serviced_on, months);
  // A day that the draft already holds isn't offered again.
  return next === draft.next ? null : next;
}
