/*
 * Answers questions about units, from lists, balances and the export to one full record, and
 * carries out the short actions on them: switching on, detaching, deleting and managing owners.
 * Reads start from the units that the caller may see, are narrowed by shared filters and are then
 * shaped by a few small builders. The order of a unit's owners carries meaning, since the first is
 * the main contact, and the owner actions work by rewriting that list. A ledger balance below zero
 * means that money is owed.
 */
import type { Language } from "@/core/format";
import type { UnitRecord } from "@/features/units/data/units";
import { type Call, on } from "../server/calls";
import { exportList } from "../server/exports";
import { history, remember } from "../server/history";
import type { Query } from "../server/input";
import { found, itemIn, paged } from "../server/lists";
import { named } from "../server/named";
import { refuseTaken } from "../server/references";
import { Refusal } from "../server/refusal";
import { maySee, visibleUnit, visibleUnits } from "../server/sight";
import { thisYear } from "../world/buildings";
import { decimal, decimalOrNull, sum } from "../world/money";
import { isJustOpened, switchOn } from "../world/newUnits";
import { staffOf } from "../world/staff";
import { dueFor, setOwners, type Unit } from "../world/unit";
import { unitsOf } from "../world/units";
import { isInUse } from "../world/unitUse";
import { nameIn } from "../world/words";

const references = ({ id, reference }: Unit) => ({ id, reference });

function listed(unit: Unit, language: Language) {
  return {
    ...references(unit),
    is_active: unit.isActive,
    building: unit.building && named(unit.building),
    unit_type: { id: unit.type.id, name: nameIn(language, unit.type) },
    floor: unit.floor,
  };
}

function standing(unit: Unit, call: Call) {
  // With no owners, contact is undefined and the three contact fields become null.
  const [contact] = unit.owners;
  // Without this right the balance is sent as null and the list still opens, so null means "not
  // shown" and not zero.
  const seesAccounts = call.session.account.permissions.includes("charges.see");
  return {
    main_contact_id: contact?.id ?? null,
    main_contact_name: contact?.name ?? null,
    main_contact_phone: contact?.phone ?? null,
    balance: seesAccounts ? decimal(unit.ledger.balance) : null,
    amount_this_year: { amount: decimalOrNull(dueFor(unit, thisYear(call.world))) },
  };
}

/**
 * Every owner can be found by name or phone, not just the main contact that the list shows.
 */
const searchable = ({ reference, owners, occupantName }: Unit) => [
  reference,
  occupantName,
  ...owners.flatMap(({ name, phone }) => [name, phone]),
];

const RULES = {
  search: searchable,
  orders: {
    // Sorting goes by the unit's place and not by the text of its reference. The building order
    // below uses the same value.
    reference: ({ place }: Unit) => place,
    building: ({ place }: Unit) => place,
    balance: ({ ledger }: Unit) => ledger.balance,
  },
};

/**
 * building and type are the names of the query parameters, not their values, because the two lists
 * that share this filter name them differently.
 */
function filtered(query: Query, units: readonly Unit[], building: string, type: string): Unit[] {
  const [buildingId, typeId, active] = [query.text(building), query.text(type), query.flag("is_active")];
  // A missing parameter lets every unit through. is_active has three cases: absent keeps both
  // kinds, true keeps the active units, false keeps the others.
  return units.filter(
    (unit) =>
      (!buildingId || unit.building?.id === buildingId) &&
      (!typeId || unit.type.id === typeId) &&
      (active === undefined || unit.isActive === active),
  );
}

on("GET", "/units/", "units.see", (call) => {
  const units = filtered(call.query, visibleUnits(call), "building", "unit_type");
  return paged(call.query, found(call.query, units, RULES), (unit) => ({
    ...listed(unit, call.language),
    ...standing(unit, call),
  }));
});

on("GET", "/unit-balances/", "charges.see", (call) => {
  const { query } = call;
  const units = found(query, filtered(query, visibleUnits(call), "building_id", "unit_type_id"), RULES);
  // Taken before the state is applied, so the summary counts the same units whichever state is
  // shown.
  const owing = units.filter(({ ledger }) => ledger.balance < 0);
  const state = query.text("state");
  // ZERO also holds units that have paid ahead, since it takes any balance of zero or more. This
  // matches the count below, which is all units less the owing ones.
  const shown =
    state === "OWES" ? owing : state === "ZERO" ? units.filter(({ ledger }) => ledger.balance >= 0) : units;
  // The minus sign turns debts into a positive total: balances of -15000 and -5000 centimes give
  // 20000 owed.
  return {
    ...paged(query, shown, (unit) => ({ unit: listed(unit, call.language), ...standing(unit, call) })),
    summary: {
      total_owed: decimal(-sum(owing, ({ ledger }) => ledger.balance)),
      units_owing: owing.length,
      by_state: { all: units.length, owes: owing.length, zero: units.length - owing.length },
    },
  };
});

// Reads the same building and type parameters as the /units/ list. The owner and phone columns
// give the main contact alone and stay empty for a unit without owners.
on("GET", "/units/export/", "units.see", (call) =>
  exportList(call, {
    title: { fr: "Lots", ar: "الوحدات" },
    rows: filtered(call.query, visibleUnits(call), "building", "unit_type"),
    columns: [
      { fr: "Lot", ar: "الوحدة", of: ({ reference }) => reference },
      { fr: "Immeuble", ar: "العمارة", of: ({ building }) => building?.name },
      { fr: "Type", ar: "النوع", of: ({ type }, language) => nameIn(language, type) },
      { fr: "Propriétaire", ar: "المالك", of: ({ owners }) => owners[0]?.name },
      { fr: "Téléphone", ar: "الهاتف", of: ({ owners }) => owners[0]?.phone },
    ],
  }),
);

export function unitRecord(call: Call, unit: Unit): UnitRecord {
  // The link is stored on the attached unit only, so the other direction is found by a search.
  // Units that the caller can't see are missing from both the list and its count.
  const attached = visibleUnits(call).filter(({ attachedTo }) => attachedTo === unit);
  const { creation, value } = unit.opening;
  // attached_to is null both for a unit that stands alone and for one whose apartment the caller
  // may not see.
  return {
    ...listed(unit, call.language),
    size_m2: unit.sizeM2,
    land_title_number: unit.landTitle,
    occupancy: unit.occupancy,
    occupant_name: unit.occupantName,
    occupant_phone: unit.occupantPhone,
    attached_to: unit.attachedTo && maySee(call, unit.attachedTo) ? references(unit.attachedTo) : null,
    attached_units: attached.map(references),
    attached_unit_count: attached.length,
    opening: {
      creation,
      starting_value: decimalOrNull(value),
      changeable: isJustOpened(call.world, unit),
    },
  };
}

on("GET", "/units/{unit_id}/", "units.see", (call) => unitRecord(call, visibleUnit(call, call.path.unit_id)));

on("GET", "/units/{unit_id}/owners/", "units.see", (call) => {
  const { owners } = visibleUnit(call, call.path.unit_id);
  // The flag follows from the position in the list; it isn't stored on the owner.
  return paged(call.query, owners, (owner) => ({ ...named(owner), is_main_contact: owner === owners[0] }));
});

on("GET", "/units/{record_id}/history/", "units.see", (call) => {
  const unit = visibleUnit(call, call.path.record_id);
  const actor = staffOf(call.world)[0]?.name ?? "";
  // The first entry is built on the spot: it takes the day of the oldest entry in ledger.lines, at
  // position 0, or the day the world was made when there are no lines. The hour is fixed at 09:00
  // UTC.
  const at = `${unit.ledger.lines[0]?.date ?? call.world.madeOn}T09:00:00.000Z`;
  return history(call, `units ${unit.id}`, [{ label: { fr: "Lot ajouté", ar: "أُضيفت الوحدة" }, actor, at }]);
});

on("POST", "/units/{unit_id}/switch-on/", "units.change", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  // Tested before switchOn, so that a refusal leaves the unit switched off.
  refuseTaken(call.world, unit.reference, unit);
  switchOn(call.world, unit);
  return unitRecord(call, unit);
});

on("POST", "/units/{unit_id}/detach/", "units.change", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  // Only the link goes; the owners stay as they are. Detaching a unit that stands alone changes
  // nothing.
  unit.attachedTo = null;
  return unitRecord(call, unit);
});

on("DELETE", "/units/{unit_id}/", "units.delete", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  const units = unitsOf(call.world);
  if (isInUse(call.world, unit)) {
    throw new Refusal(409, "UNIT_IN_USE", {
      fr: "Ce lot a déjà un historique. Désactivez-le.",
      ar: "لهذه الوحدة سجل من قبل. أوقف تفعيلها.",
    });
  }
  // The owners are let go while the unit is still in the list, and only then is it taken out.
  setOwners(unit, []);
  // unitsOf gives the world's own array, so the splice is what deletes the unit. Working on a
  // filtered copy would leave it in place.
  units.splice(units.indexOf(unit), 1);
});

/**
 * Looks for the owner among this unit's owners only. others keeps their order, which decides who
 * is main contact after a change.
 */
function ownerOfUnit(call: Call<"{unit_id}{owner_id}">) {
  const unit = visibleUnit(call, call.path.unit_id);
  const owner = itemIn(unit.owners, call.path.owner_id);
  return { unit, owner, others: unit.owners.filter((each) => each !== owner) };
}

on("DELETE", "/units/{unit_id}/owners/{owner_id}/", "owners.change", (call) => {
  const { unit, owner, others } = ownerOfUnit(call);
  // Removing the main contact passes the role on: [A, B, C] without A makes B the first.
  setOwners(unit, others);
  remember(call, {
    label: { fr: `${owner.name} retiré du lot`, ar: `أُزيل ${owner.name} من الوحدة` },
  });
});

on("POST", "/units/{unit_id}/owners/{owner_id}/make-main-contact/", "owners.change", (call) => {
  const { unit, owner, others } = ownerOfUnit(call);
  // [A, B, C] with C chosen becomes [C, A, B]. Choosing the present main contact leaves the order
  // as it was.
  setOwners(unit, [owner, ...others]);
  remember(call, {
    label: { fr: `${owner.name} est le contact principal`, ar: `${owner.name} هو جهة الاتصال الرئيسية` },
  });
});
