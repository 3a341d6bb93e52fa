import type { Named } from "@/core/api";
import { type DecimalString, parseDecimalInput } from "@/core/format";
import { isNoAmount, typedAmount } from "@/core/format/amounts";
import type { Words } from "@/core/messages";
import type { NewOwnerBody } from "@/features/owners/data/ownerDraft";
import { changesOf, type Issues, same } from "@/shell/kits/form/draft";
import { filled } from "@/shell/kits/form/filled";
import { optionOf } from "@/shell/kits/form/options";
import type { ChoiceOption } from "@/ui";
import {
  historyBody,
  historyRowsOf,
  type OpeningBody,
  type OpeningCreation,
  type OpeningHistoryRow,
  type OpeningRowDraft,
  type StartSide,
  startingValueOf,
} from "./opening";
import { OCCUPANCY, type Occupancy, type UnitRecord, type UnitReference } from "./units";

/** The choice of no building, among the ids of the buildings. */
export const NO_BUILDING = "none";

/** An owner of a unit that is being created: known already, or to be created with it. */
export interface UnitOwnerEntry {
  key: string;
  ownerId: string | null;
  newOwner: NewOwnerBody | null;
  name: string;
  isMain: boolean;
}

/** What the form of a unit holds, as typed. */
export interface UnitDraft {
  reference: string;
  unitTypeId: string;
  buildingId: string;
  floor: string;
  size: string;
  landTitle: string;
  use: Occupancy | "NONE";
  occupantName: string;
  occupantPhone: string;
  /** The unit that this one belongs to. */
  apartment: UnitReference | null;
  owners: UnitOwnerEntry[];
  creation: OpeningCreation;
  startSide: StartSide;
  startAmount: string;
  history: OpeningRowDraft[];
}

type OpeningDraft = Pick<UnitDraft, "creation" | "startSide" | "startAmount" | "history">;

const NEW_ACCOUNT: OpeningDraft = { creation: "NEW", startSide: "owes", startAmount: "", history: [] };

export const emptyUnit = (seed: { unitTypeId?: string; buildingId?: string } = {}): UnitDraft => ({
  reference: "",
  unitTypeId: seed.unitTypeId ?? "",
  buildingId: seed.buildingId ?? NO_BUILDING,
  floor: "",
  size: "",
  landTitle: "",
  use: "NONE",
  occupantName: "",
  occupantPhone: "",
  apartment: null,
  owners: [],
  ...NEW_ACCOUNT,
});

/** A stored unit as its form opens it. Its owners are changed on its record, not here. */
export const unitDraftOf = (unit: UnitRecord, history: readonly OpeningHistoryRow[] = []): UnitDraft => ({
  reference: unit.reference,
  unitTypeId: unit.unit_type.id,
  buildingId: unit.building?.id ?? NO_BUILDING,
  floor: unit.floor,
  size: unit.size_m2?.replace(".", ",") ?? "",
  landTitle: unit.land_title_number,
  use: OCCUPANCY.find((use) => use === unit.occupancy) ?? "NONE",
  occupantName: unit.occupant_name,
  occupantPhone: unit.occupant_phone,
  apartment: unit.attached_to && { id: unit.attached_to.id, reference: unit.attached_to.reference },
  owners: [],
  ...openingDraftOf(unit, history),
});

function openingDraftOf({ opening }: UnitRecord, history: readonly OpeningHistoryRow[]): OpeningDraft {
  if (!opening) return NEW_ACCOUNT;
  const { creation, starting_value: start } = opening;
  if (creation === "HISTORY") return { ...NEW_ACCOUNT, creation, history: historyRowsOf(history) };
  if (start === null) return { ...NEW_ACCOUNT, creation };
  return {
    ...NEW_ACCOUNT,
    creation,
    startSide: start.startsWith("-") ? "owes" : "advance",
    startAmount: typedAmount(start.replace("-", "")),
  };
}

/** The size as a number; null when there is none, undefined when the text is no size. */
export function sizeOf(text: string) {
  if (!text.trim()) return null;
  const size = parseDecimalInput(text);
  return size === null || size.startsWith("-") ? undefined : size;
}

/** The choices of a unit. What it has stays among them, also when it is no longer offered to others. */
export const withOwn = (options: readonly ChoiceOption[], own: Named | null | undefined): ChoiceOption[] =>
  !own || options.some(({ key }) => key === own.id) ? [...options] : [optionOf(own), ...options];

interface UnitBody {
  reference: string;
  unit_type_id: string;
  building_id: string | null;
  floor: string;
  land_title_number: string;
  size_m2: DecimalString | null;
  occupancy: Occupancy | null;
  occupant_name: string;
  occupant_phone: string;
}

interface UnitOwnerBody {
  owner_id?: string;
  new_owner?: NewOwnerBody;
  is_main_contact: boolean;
}

/** A new unit, without what was left empty. */
export type NewUnitBody = Pick<UnitBody, "reference" | "unit_type_id"> &
  Partial<UnitBody> &
  OpeningBody & { attached_to_id?: string; owners: UnitOwnerBody[] };
export type UnitChanges = Partial<UnitBody & OpeningBody>;

const unitBody = (draft: UnitDraft): UnitBody => {
  const rented = draft.use === "RENTED";
  const size = sizeOf(draft.size);
  return {
    reference: draft.reference.trim(),
    unit_type_id: draft.unitTypeId,
    building_id: draft.buildingId === NO_BUILDING ? null : draft.buildingId,
    floor: draft.floor.trim(),
    land_title_number: draft.landTitle.trim(),
    size_m2: size === undefined ? draft.size.trim() : size,
    occupancy: draft.use === "NONE" ? null : draft.use,
    // Without a tenant there is nobody to name.
    occupant_name: rented ? draft.occupantName.trim() : "",
    occupant_phone: rented ? draft.occupantPhone.trim() : "",
  };
};

const openingOf = ({ creation, startSide, startAmount, history }: UnitDraft): OpeningBody => ({
  creation,
  starting_value: creation === "EXISTED" ? startingValueOf(startSide, startAmount) : undefined,
  opening_history: creation === "HISTORY" ? historyBody(history) : undefined,
});

/** `confirmed`: the new owners are others than those that resemble them. */
export function createUnitBody(draft: UnitDraft, confirmed: boolean): NewUnitBody {
  const { reference, unit_type_id, ...facts } = unitBody(draft);
  return {
    reference,
    unit_type_id,
    ...filled(facts),
    attached_to_id: draft.apartment?.id,
    ...openingOf(draft),
    owners: draft.owners.map(
      ({ ownerId, newOwner, isMain }): UnitOwnerBody => ({
        owner_id: ownerId ?? undefined,
        new_owner: newOwner ? { ...newOwner, confirm_duplicate: confirmed || undefined } : undefined,
        is_main_contact: isMain,
      }),
    ),
  };
}

/** Only what changed; empty when nothing did. */
export function patchUnitBody(
  unit: UnitRecord,
  draft: UnitDraft,
  history: readonly OpeningHistoryRow[] = [],
): UnitChanges {
  const stored = unitDraftOf(unit, history);
  const opening = openingOf(draft);
  const reopened = unit.opening?.changeable && !same(opening, openingOf(stored));
  return { ...changesOf(unitBody(stored), unitBody(draft)), ...(reopened && opening) };
}

/** What keeps the form from being sent, from top to bottom. `unit` is the one that it changes. */
export function unitIssues(
  draft: UnitDraft,
  t: Words<"mobile.setup.unit">,
  meetings: Words<"mobile.meetings">,
  unit?: Pick<UnitRecord, "opening">,
): Issues<UnitDraft> {
  const creation = !unit || unit.opening?.changeable ? draft.creation : undefined;
  const isUnread = draft.history.some(({ amount }) => isNoAmount(amount));
  return {
    reference: !draft.reference.trim() && t("referenceMissing"),
    unitTypeId: !draft.unitTypeId && t("typeMissing"),
    size: sizeOf(draft.size) === undefined && t("sizeWrong"),
    owners: !unit && !draft.owners.length && t("ownersMissing"),
    startAmount:
      creation === "EXISTED" &&
      startingValueOf(draft.startSide, draft.startAmount) === null &&
      t("startWrong"),
    history: creation === "HISTORY" && isUnread && meetings("amountWrong"),
  };
}

/** Makes one owner the main contact, and no other. */
export const withMain = (entries: readonly UnitOwnerEntry[], key: string): UnitOwnerEntry[] =>
  entries.map((entry) => ({ ...entry, isMain: entry.key === key }));

/** The first of those who stay takes over from a main contact who goes. */
export function withoutOwner(entries: readonly UnitOwnerEntry[], key: string): UnitOwnerEntry[] {
  const rest = entries.filter((entry) => entry.key !== key);
  const [first] = rest;
  return first && !rest.some((entry) => entry.isMain) ? withMain(rest, first.key) : rest;
}

/** The first owner is the main contact; nobody is added twice. */
export const addingOwner = (entries: readonly UnitOwnerEntry[], entry: UnitOwnerEntry): UnitOwnerEntry[] =>
  entries.some(({ key }) => key === entry.key)
    ? [...entries]
    : [...entries, { ...entry, isMain: !entries.length }];
