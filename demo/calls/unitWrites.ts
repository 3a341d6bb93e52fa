/*
 * Creates and changes units from request bodies. Both handlers read the sent fields through one
 * shared table of readers, test them against the other units and the unit type, and answer with
 * the full record plus warnings that don't stop the save. Creating also settles the apartment, the
 * opening and the owners, each of which can refuse, before the unit is added. New owners are
 * written last, so a refusal in those steps adds nobody to the books.
 */
import type { Occupancy, UnitWarning } from "@/features/units/data/units";
import { type Call, on } from "../server/calls";
import {
  choice,
  type FieldsOf,
  oneOf,
  place,
  read,
  readChanges,
  required,
  sentAs,
  text,
  textOrNull,
} from "../server/fields";
import type { Body } from "../server/input";
import { readOpening } from "../server/openings";
import { addOwner, ownerFaults, refuseAlike } from "../server/ownerBodies";
import { visibleOwners } from "../server/owners";
import { refuseTaken } from "../server/references";
import { check, REQUIRED, Refusal } from "../server/refusal";
import { visibleUnit, visibleUnits } from "../server/sight";
import { type UnitType, unitTypesOf } from "../world/buildings";
import { centimesOf } from "../world/money";
import { addUnit, open, putInPlace } from "../world/newUnits";
import type { Owner, Unit, UnitFacts } from "../world/unit";
import { unitsOf } from "../world/units";
import { unitRecord } from "./units";

const OCCUPANCIES: readonly Occupancy[] = ["OWNER", "RENTED", "EMPTY"];

/**
 * Built anew for each call, because the accepted types and buildings depend on the world and the
 * caller. Keys are the unit's own field names, and sentAs gives the name in the body where the two
 * differ. What is read can therefore be assigned straight onto a unit.
 */
const factsOf = (call: Call) =>
  ({
    reference: required(text(50)),
    type: sentAs("unit_type_id", required(oneOf(unitTypesOf(call.world)))),
    building: sentAs("building_id", place(call)),
    floor: text(30),
    sizeM2: sentAs("size_m2", textOrNull(12)),
    landTitle: sentAs("land_title_number", text(50)),
    occupancy: choice(OCCUPANCIES),
    occupantName: sentAs("occupant_name", text(150)),
    occupantPhone: sentAs("occupant_phone", text(20)),
  }) satisfies FieldsOf<UnitFacts>;

/** What one field alone can't tell: whether it fits the other units, and the account that sends it. */
function checkFacts(call: Call, { reference, type, sizeM2 }: Partial<UnitFacts>, unit?: Unit): void {
  // A size that centimesOf can't turn into a number becomes -1 here and is refused in the same
  // words as a negative one, while 0 passes. An empty or absent size skips the test.
  check({
    size_m2: !!sizeM2 &&
      (centimesOf(sizeM2) ?? -1) < 0 && {
        fr: "Cette superficie n’est pas valable.",
        ar: "هذه المساحة غير صالحة.",
      },
  });
  if (reference) refuseTaken(call.world, reference, unit);
  refuseOffType(type, unit);
}

function refuseOffType(type: UnitType | undefined, unit?: Unit): void {
  // A unit may keep a type that was deactivated later, so sending its present type back isn't
  // refused. On creation there is no unit to compare with, and an inactive type is refused.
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
  // Searching only the visible units means that an apartment out of the caller's sight is refused
  // just like an id that doesn't exist.
  const apartment = visibleUnits(call).find((unit) => unit.id === id);
  // Attachment stays one level deep: if a cellar hangs on apartment A, nothing can be attached to
  // that cellar.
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
  // The faults of all new owners are gathered in one flat list, but only the first is told, under
  // "owners".
  const faults = created.flatMap((owner) =>
    Object.values(ownerFaults(owner, true)).filter((words) => !!words),
  );
  const isGone = entries.some((entry) => !isNew(entry) && !ownerOf(entry));
  // An empty list or an unknown owner_id comes before the faults of new owners. Without either,
  // faults[0] is undefined when nothing is wrong.
  check({ owners: !entries.length || isGone ? REQUIRED : faults[0] });
  if (entries.filter((entry) => entry.flag("is_main_contact")).length !== 1) {
    throw new Refusal(409, "UNIT_NEEDS_MAIN_CONTACT", {
      fr: "Choisissez un seul contact principal.",
      ar: "اختر مخاطَبًا رئيسيًا واحدًا.",
    });
  }
  refuseAlike(call, created);
  // Handing back a function delays addOwner, which changes the world, until the caller has
  // finished its other checks. Number(true) - Number(false) is 1, so the main contact sorts first
  // and the others keep the order they were sent in.
  return () =>
    entries
      .toSorted((one, other) => Number(other.flag("is_main_contact")) - Number(one.flag("is_main_contact")))
      .flatMap((entry) => ownerOf(entry) ?? addOwner(world, entry.part("new_owner")));
}

function warningsOf(call: Call, unit: Unit): UnitWarning[] {
  const isShared = unitsOf(call.world).some(
    (other) => other !== unit && !!unit.landTitle && other.landTitle === unit.landTitle,
  );
  // A unit without an apartment is compared with itself, which gives no warning.
  const others = unit.attachedTo?.owners ?? unit.owners;
  // Order doesn't count: owners [A, B] against [B, A] are the same, while [A] against [A, B]
  // differ.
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
  const facts = read(call.body, factsOf(call));
  checkFacts(call, facts);
  const apartment = apartmentOf(call);
  const opening = readOpening(call);
  const owners = ownersIn(call);
  // owners() runs only here, once the facts, the apartment, the opening and the owner entries have
  // been accepted.
  const unit = addUnit(world, { ...facts, attachedTo: apartment, owners: owners(), opening });
  return saved(call, unit);
});

on("PATCH", "/units/{unit_id}/", "units.change", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  const changes = readChanges(call.body, factsOf(call));
  checkFacts(call, changes, unit);
  if (call.body.has("creation")) {
    // Uses the same "changeable" that the record shows, so the answer to a read and this refusal
    // agree.
    if (!unitRecord(call, unit).opening?.changeable) {
      throw new Refusal(409, "UNIT_OPENING_LOCKED", {
        fr: "L’ouverture de ce lot ne change plus : corrigez plutôt son compte.",
        ar: "لم يعد فتح حساب هذه الوحدة يتغير: صححوا حسابها بدل ذلك.",
      });
    }
    // readOpening runs before open, and everything else was checked above, so a body it refuses
    // leaves the unit untouched.
    open(call.world, unit, readOpening(call));
  }
  Object.assign(unit, changes);
  // Comes after the assignment, so the unit is placed by its new facts and not by the old ones.
  putInPlace(call.world, unit);
  return saved(call, unit);
});
