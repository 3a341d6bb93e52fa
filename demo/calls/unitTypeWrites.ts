/*
 * Handles the requests that change unit types: adding, renaming, deleting, switching on and off,
 * and setting or withdrawing yearly amounts. An amount is not a field of the type but an entry in
 * its list of changes, each holding from a year, and decide is what adds one. Years already
 * charged are guarded by firstOpenYear and refuseStarted. The handlers make their refusals before
 * they write, so a refused request leaves the types as they were.
 */
import { type Call, on } from "../server/calls";
import {
  type Field,
  type FieldsOf,
  read,
  readChanges,
  required,
  sentAs,
  text,
  wholeNumber,
} from "../server/fields";
import { remember } from "../server/history";
import { itemIn } from "../server/lists";
import { Refusal } from "../server/refusal";
import { folded } from "../server/search";
import { decide, thisYear, type UnitType, unitTypesOf } from "../world/buildings";
import { type Centimes, centimesOf } from "../world/money";
import { residenceOf } from "../world/residence";
import { unitsOf } from "../world/units";
import { newId, type World } from "../world/world";
import { typeIn, typeRecord } from "./unitTypes";

/** Zero is an amount, too: some units pay nothing. */
export const yearlyAmount: Field<Centimes | null> = (body, name) => {
  // A negative amount ends as null, just like one that cannot be read.
  const amount = centimesOf(body.text(name));
  return amount !== null && amount >= 0 ? amount : null;
};

type Names = Omit<UnitType, "id" | "isActive" | "changes">;

const NAMES = {
  name: required(text(100)),
  nameAr: sentAs("name_ar", text(100)),
} satisfies FieldsOf<Names>;

const FIELDS = { ...NAMES, default_amount: required(yearlyAmount) };

const MAY_SET = { code: "amounts.change", allBuildings: true } as const;

/** The first year whose amount may still change: a year that was charged keeps its own. */
export const firstOpenYear = (world: World): number =>
  thisYear(world) + (residenceOf(world).chargedUntil === null ? 0 : 1);

/**
 * Suppose this year is 2030. Once the residence has been charged, 2030 is refused and 2031 passes;
 * before any charge 2030 passes too.
 */
export function refuseStarted(world: World, year: number): void {
  if (year >= firstOpenYear(world)) return;
  throw new Refusal(409, "AMOUNT_YEAR_ALREADY_STARTED", {
    fr: `L’année ${year} est déjà prise sur le compte des lots.`,
    ar: `سنة ${year} اقتُطعت من حساب الوحدات.`,
  });
}

/**
 * Pass the type itself as self when it is being changed, or it would clash with its own name. Both
 * sides are folded before they are compared, and a name that was not sent is not checked.
 */
function refuseTaken({ world }: Call, names: Partial<Names>, self?: UnitType): void {
  const others = unitTypesOf(world).filter((type) => type !== self);
  const isTaken = (sent: string | undefined, nameOf: (type: UnitType) => string) =>
    !!sent && others.some((type) => folded(nameOf(type)) === folded(sent));
  const words = { fr: "Un autre type porte déjà ce nom.", ar: "نوع آخر يحمل هذا الاسم." };
  if (isTaken(names.name, ({ name }) => name)) throw new Refusal(409, "UNIT_TYPE_NAME_TAKEN", words);
  if (isTaken(names.nameAr, ({ nameAr }) => nameAr)) throw new Refusal(409, "UNIT_TYPE_NAME_AR_TAKEN", words);
}

on("POST", "/unit-types/", "units.create", (call) => {
  const { world } = call;
  const { default_amount: amount, ...names } = read(call.body, FIELDS);
  refuseTaken(call, names);
  const type: UnitType = { ...names, id: newId(world, "type"), isActive: true, changes: [] };
  // The first amount holds from this year even if the year was charged: no unit can have the type
  // yet.
  decide(world, type.changes, { fromYear: thisYear(world), amount, note: "" });
  unitTypesOf(world).push(type);
  return typeRecord(call, type);
});

on("PATCH", "/unit-types/{unit_type_id}/", "units.change", (call) => {
  const { world } = call;
  const type = typeIn(call);
  // Only what was sent comes back, so a name left out keeps its value in the assign below.
  const { default_amount: amount, ...names } = readChanges(call.body, FIELDS);
  refuseTaken(call, names, type);
  Object.assign(type, names);
  // Undefined means that no amount was sent, while 0 is a real one and is decided. It takes effect
  // in the first open year, so a charged year keeps its amount.
  if (amount !== undefined) decide(world, type.changes, { fromYear: firstOpenYear(world), amount, note: "" });
  return typeRecord(call, type);
});

on("DELETE", "/unit-types/{unit_type_id}/", "units.delete", (call) => {
  const type = typeIn(call);
  const all = unitTypesOf(call.world);
  // Looks at all units of the world, not just those the caller sees, because a unit out of sight
  // would be left with a type that is gone.
  if (unitsOf(call.world).some((unit) => unit.type === type)) {
    throw new Refusal(409, "UNIT_TYPE_IN_USE", {
      fr: "Des lots ont encore ce type, en service ou désactivés.",
      ar: "ما زالت وحدات تحمل هذا النوع، مفعّلة أو معطّلة.",
    });
  }
  // Removes the type from the world's own list in place. typeIn found it in that list, so the
  // index is there.
  all.splice(all.indexOf(type), 1);
});

on("POST", "/unit-types/{unit_type_id}/switch-off/", "units.change", (call) => {
  const type = typeIn(call);
  // Only the flag changes: units keep the type, and doing it twice does no harm.
  type.isActive = false;
});

on("POST", "/unit-types/{unit_type_id}/switch-on/", "units.change", (call) => {
  const type = typeIn(call);
  type.isActive = true;
});

/**
 * The part that decisions about amounts have in common; the request below adds its own amount
 * field.
 */
export const DECISION = {
  from_year: required(wholeNumber(1990, 2100)),
  note: text(300),
};

on("POST", "/unit-types/{unit_type_id}/amounts/", MAY_SET, (call) => {
  const { world } = call;
  const type = typeIn(call);
  const { amount, from_year, note } = read(call.body, { ...DECISION, amount: required(yearlyAmount) });
  // Comes before remember and decide, so a refused year is neither logged nor set.
  refuseStarted(world, from_year);
  remember(call, {
    label: { fr: `Montant annuel dès ${from_year}`, ar: `المبلغ السنوي ابتداء من ${from_year}` },
  });
  decide(world, type.changes, { fromYear: from_year, amount, note });
});

on("POST", "/unit-types/{unit_type_id}/amounts/{change_id}/withdraw/", MAY_SET, (call) => {
  const { world, path, body } = call;
  const type = typeIn(call);
  const change = itemIn(type.changes, path.change_id);
  // A change whose year has started can no longer be withdrawn.
  refuseStarted(world, change.fromYear);
  read(body, { reason: text(300) });
  // The change is marked and stays in the list, so it can still be shown as withdrawn.
  change.withdrawn = true;
});
