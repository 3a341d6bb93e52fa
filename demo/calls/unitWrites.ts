import type { Occupancy, UnitWarning } from "@/features/units/data/units";
import { type Call, on } from "../server/calls";
import { choice, oneOf, place, read, readChanges, required, text, type Values } from "../server/fields";
import type { Body } from "../server/input";
import { readOpening } from "../server/openings";
import { addOwner, ownerFaults, refuseAlike } from "../server/ownerBodies";
import { visibleOwners } from "../server/owners";
import { check, REQUIRED, Refusal } from "../server/refusal";
import { folded } from "../server/search";
import { visibleUnit, visibleUnits } from "../server/sight";
import { type UnitType, unitTypesOf } from "../world/buildings";
import { centimesOf } from "../world/money";
import { addUnit, open, putInPlace } from "../world/newUnits";
import type { Owner, Unit } from "../world/unit";
import { unitsOf } from "../world/units";
import { unitRecord } from "./units";

const OCCUPANCIES: readonly Occupancy[] = ["OWNER", "RENTED", "EMPTY"];

const fieldsOf = (call: Call) => ({
  reference: required(text(50)),
  unit_type_id: required(oneOf(unitTypesOf(call.world))),
  building_id: place(call),
  floor: text(30),
  size_m2: text(12),
  land_title_number: text(50),
  occupancy: choice(OCCUPANCIES),
  occupant_name: text(150),
  occupant_phone: text(20),
});

type Sent = Partial<Values<ReturnType<typeof fieldsOf>>>;

/** What one field alone can't tell: whether it fits the other units, and the account that sends it. */
function checkFacts(call: Call, sent: Sent, unit?: Unit): void {
  const { reference, unit_type_id: type, size_m2: size } = sent;
  const others = unitsOf(call.world).filter((other) => other !== unit);
  check({
    size_m2: !!size &&
      (centimesOf(size) ?? -1) < 0 && {
        fr: "Cette superficie n’est pas valable.",
        ar: "هذه المساحة غير صالحة.",
      },
  });
  if (reference && others.some((other) => folded(other.reference) === folded(reference))) {
    throw new Refusal(409, "UNIT_REFERENCE_TAKEN", {
      fr: `Un autre lot s’appelle déjà ${reference}.`,
      ar: `وحدة أخرى تحمل المرجع ${reference}.`,
    });
  }
  refuseOffType(type, unit);
}

function refuseOffType(type: UnitType | undefined, unit?: Unit): void {
  if (!type || type.isActive || type === unit?.type) return;
  throw new Refusal(409, "UNIT_TYPE_INACTIVE", {
    fr: "Ce type de lot est désactivé.",
    ar: "هذا النوع من الوحدات معطّل.",
  });
}

/** The apartment of a cellar or a parking space; it belongs to none itself. */
function apartmentOf(call: Call<string, "attached_to_id">): Unit | null {
  const id = call.body.text("attached_to_id");
  if (!id) return null;
  const apartment = visibleUnits(call).find((unit) => unit.id === id);
  if (apartment?.isActive && !apartment.attachedTo) return apartment;
  throw new Refusal(409, "UNIT_ATTACH_INVALID", {
    fr: "Ce lot ne peut pas en recevoir un autre.",
    ar: "لا يمكن إلحاق وحدة أخرى بهذه الوحدة.",
  });
}

/** The owners of a new unit, the main contact first. New ones enter the books only when all the rest is right. */
function ownersIn(call: Call<string, "owners">): () => Owner[] {
  const { body, world } = call;
  const known = visibleOwners(call);
  const entries = body.items("owners");
  const isNew = (entry: Body) => entry.has("new_owner");
  const ownerOf = (entry: Body) => known.find(({ id }) => id === entry.text("owner_id"));
  const created = entries.filter(isNew).map((entry) => entry.part("new_owner"));
  const faults = created.flatMap((owner) =>
    Object.values(ownerFaults(owner, true)).filter((words) => !!words),
  );
  const isGone = entries.some((entry) => !isNew(entry) && !ownerOf(entry));
  check({ owners: !entries.length || isGone ? REQUIRED : faults[0] });
  if (entries.filter((entry) => entry.flag("is_main_contact")).length !== 1) {
    throw new Refusal(409, "UNIT_NEEDS_MAIN_CONTACT", {
      fr: "Choisissez un seul contact principal.",
      ar: "اختر مخاطَبًا رئيسيًا واحدًا.",
    });
  }
  refuseAlike(call, created);
  return () =>
    entries
      .toSorted((one, other) => Number(other.flag("is_main_contact")) - Number(one.flag("is_main_contact")))
      .flatMap((entry) => ownerOf(entry) ?? addOwner(world, entry.part("new_owner")));
}

function warningsOf(call: Call, unit: Unit): UnitWarning[] {
  const isShared = unitsOf(call.world).some(
    (other) => other !== unit && !!unit.landTitle && other.landTitle === unit.landTitle,
  );
  const others = unit.attachedTo?.owners ?? unit.owners;
  const differs =
    others.length !== unit.owners.length || others.some((owner) => !unit.owners.includes(owner));
  return [
    ...(isShared ? (["LAND_TITLE_NUMBER_SHARED"] as const) : []),
    ...(differs ? (["OWNERS_DIFFER_FROM_APARTMENT"] as const) : []),
  ];
}

const saved = (call: Call, unit: Unit) => ({ ...unitRecord(call, unit), warnings: warningsOf(call, unit) });

on("POST", "/units/", "units.create", (call) => {
  const { world } = call;
  const sent = read(call.body, fieldsOf(call));
  checkFacts(call, sent);
  const apartment = apartmentOf(call);
  const opening = readOpening(call);
  const owners = ownersIn(call);
  const unit = addUnit(world, {
    reference: sent.reference,
    type: sent.unit_type_id,
    building: sent.building_id,
    floor: sent.floor,
    sizeM2: sent.size_m2 || null,
    landTitle: sent.land_title_number,
    occupancy: sent.occupancy,
    occupantName: sent.occupant_name,
    occupantPhone: sent.occupant_phone,
    attachedTo: apartment,
    owners: owners(),
    opening,
  });
  return saved(call, unit);
});

on("PATCH", "/units/{unit_id}/", "units.change", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  const sent = readChanges(call.body, fieldsOf(call));
  checkFacts(call, sent, unit);
  if (call.body.has("creation")) {
    if (!unitRecord(call, unit).opening?.changeable) {
      throw new Refusal(409, "UNIT_OPENING_LOCKED", {
        fr: "Ce lot a déjà des paiements : son ouverture ne change plus.",
        ar: "لهذه الوحدة أداءات: لم يعد فتح حسابها يتغير.",
      });
    }
    open(call.world, unit, readOpening(call));
  }
  unit.reference = sent.reference ?? unit.reference;
  unit.type = sent.unit_type_id ?? unit.type;
  unit.floor = sent.floor ?? unit.floor;
  unit.landTitle = sent.land_title_number ?? unit.landTitle;
  unit.occupantName = sent.occupant_name ?? unit.occupantName;
  unit.occupantPhone = sent.occupant_phone ?? unit.occupantPhone;
  if (sent.building_id !== undefined) unit.building = sent.building_id;
  if (sent.size_m2 !== undefined) unit.sizeM2 = sent.size_m2 || null;
  if (sent.occupancy !== undefined) unit.occupancy = sent.occupancy;
  putInPlace(call.world, unit);
  return saved(call, unit);
});
