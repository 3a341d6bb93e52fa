/*
 * Answers the read requests about unit types: the list, one type, its history, its yearly amounts
 * and a preview of a new amount. typeRecord and typeIn also serve the requests that write. Amounts
 * come from two places: changeFor picks the type's own amount for a year, and dueFor gives what a
 * unit pays, which may be an amount of its own. Counts and totals take in only active units that
 * the caller may see, so two callers can get different figures for one type.
 */
import type { AmountChange as ChangeRecord, UnitTypeRecord } from "@/features/buildings/data/unitTypes";
import { type Call, on } from "../server/calls";
import { history } from "../server/history";
import { byName, found, itemIn } from "../server/lists";
import { named } from "../server/named";
import { visibleUnits } from "../server/sight";
import { type AmountChange, changeFor, thisYear, type UnitType, unitTypesOf } from "../world/buildings";
import { centimesOf, decimal, decimalOrNull, sum } from "../world/money";
import { staffOf } from "../world/staff";
import { dueFor, ownAmountFor, type Unit } from "../world/unit";
import { nameIn } from "../world/words";
import type { World } from "../world/world";

/** Those in use: the others pay nothing, and would make a count that no total agrees with. */
const unitsOfType = (call: Call, type: UnitType) =>
  visibleUnits(call).filter((unit) => unit.isActive && unit.type === type);

export function typeRecord(call: Call, type: UnitType): UnitTypeRecord {
  const { world, language } = call;
  // Changes from a later year are what counts as next; one that starts this year already belongs
  // to amount_this_year.
  const year = thisYear(world);
  const next = type.changes.find(({ fromYear, withdrawn }) => !withdrawn && fromYear > year);
  return {
    id: type.id,
    name: type.name,
    name_ar: type.nameAr,
    display_name: nameIn(language, type),
    is_active: type.isActive,
    unit_count: unitsOfType(call, type).length,
    amount_this_year: decimalOrNull(changeFor(type.changes, year)?.amount),
    next_change: next ? { from_year: next.fromYear, amount: decimal(next.amount ?? 0) } : null,
  };
}

/** Changes in their own order, each with the years that it holds for. */
function changeRecords(world: World, changes: readonly AmountChange[]): ChangeRecord[] {
  const year = thisYear(world);
  // A withdrawn change must not end the one before it, so only these are looked at when closing a
  // span of years.
  const valid = changes.filter(({ withdrawn }) => !withdrawn);
  // Keeps the order and length of the input. The list of all amount changes relies on this when it
  // finds madeOn by index.
  return changes.map((change) => {
    const later = valid.filter(({ fromYear }) => fromYear > change.fromYear);
    // A change holds until the year before the next valid one. In 2025, changes from 2020, 2024
    // and 2027 give 2020 to 2023 as PAST, 2024 to 2026 as IN_FORCE and 2027 with no end as
    // PLANNED.
    const until = later.length ? Math.min(...later.map(({ fromYear }) => fromYear)) - 1 : null;
    // Withdrawn is tested first, as such a change has years too and would otherwise pass for
    // planned or in force.
    const state = change.withdrawn
      ? "WITHDRAWN"
      : change.fromYear > year
        ? "PLANNED"
        : until !== null && until < year
          ? "PAST"
          : "IN_FORCE";
    return {
      id: change.id,
      from_year: change.fromYear,
      to_year: until,
      amount: decimalOrNull(change.amount),
      state,
      note: change.note,
    };
  });
}

export const typeIn = ({ world, path }: Call<"{unit_type_id}">): UnitType =>
  itemIn(unitTypesOf(world), path.unit_type_id);

/**
 * A unit with no amount due for the year adds 0.
 */
const yearlyTotal = (units: readonly Unit[], year: number) =>
  decimal(sum(units, (unit) => dueFor(unit, year) ?? 0));

on("GET", "/unit-types/", "units.see", (call) => {
  const { world, query } = call;
  const active = query.flag("is_active");
  // Without the flag, types in use and types switched off are both listed.
  const types = unitTypesOf(world).filter(({ isActive }) => active === undefined || isActive === active);
  const rows = found(query, types, { orders: byName });
  // The summary covers the units of all types that passed the flag, not just the rows that found
  // returns.
  const units = visibleUnits(call).filter(({ type, isActive }) => isActive && types.includes(type));
  return {
    results: rows.map((type) => typeRecord(call, type)),
    summary: {
      year: thisYear(world),
      yearly_total: yearlyTotal(units, thisYear(world)),
      unit_count: units.length,
    },
  };
});

on("GET", "/unit-types/amount-changes/", "units.see", ({ world, query }) => {
  const changes = unitTypesOf(world).flatMap((type) =>
    changeRecords(world, type.changes).map((change, index) => ({
      ...change,
      unit_type: { name: type.name },
      unit_type_id: type.id,
      madeOn: type.changes[index]?.madeOn ?? "",
    })),
  );
  // flatMap made this list, so sorting it in place leaves each type's own changes in their order.
  const newest = changes.sort((one, other) => (one.madeOn < other.madeOn ? 1 : -1));
  // madeOn served the sorting only and is taken off each row before it goes out.
  return { results: newest.slice(0, query.count("page_size", 10)).map(({ madeOn: _, ...row }) => row) };
});

on("GET", "/unit-types/{unit_type_id}/", "units.see", (call) => {
  const type = typeIn(call);
  const units = unitsOfType(call, type);
  // Units are grouped by the building object itself. Those without a building make a group of
  // their own, which goes out with no name.
  const places = Map.groupBy(units, ({ building }) => building);
  return {
    ...typeRecord(call, type),
    buildings: [...places].map(([building, units]) => ({
      building: building && named(building),
      unit_count: units.length,
    })),
  };
});

on("GET", "/unit-types/{record_id}/history/", "units.see", (call) => {
  // The path calls the id record_id here, while typeIn looks for unit_type_id, so it is handed a
  // call with the id under that name.
  const type = typeIn({ ...call, path: { unit_type_id: call.path.record_id } });
  // An entry made up on the spot for the adding of the type. It takes the day of the first change,
  // or the day the world was made if there is none, and the first of the staff as its actor.
  const past = {
    label: { fr: "Type de lot ajouté", ar: "أُضيف نوع الوحدة" },
    actor: staffOf(call.world)[0]?.name ?? "",
    at: `${type.changes[0]?.madeOn ?? call.world.madeOn}T11:00:00.000Z`,
  };
  return history(call, `unit-types ${type.id}`, [past]);
});

/**
 * Takes the year first and returns a test for filter. Null means that the unit follows the amount
 * of its type.
 */
const hasOwnAmount = (year: number) => (unit: Unit) => ownAmountFor(unit, year) !== null;

on("GET", "/unit-types/{unit_type_id}/amounts/", "units.see", (call) => {
  const { world } = call;
  const type = typeIn(call);
  const year = thisYear(world);
  // The same units are used for both years, so next year's total differs only through amounts, not
  // through units added later.
  const units = unitsOfType(call, type);
  const own = units.filter(hasOwnAmount(year)).length;
  return {
    current_year: year,
    amount_this_year: decimalOrNull(changeFor(type.changes, year)?.amount),
    amount_next_year: decimalOrNull(changeFor(type.changes, year + 1)?.amount),
    units_following_default: units.length - own,
    units_with_own_amount: own,
    yearly_total_this_year: yearlyTotal(units, year),
    yearly_total_next_year: yearlyTotal(units, year + 1),
    changes: changeRecords(world, type.changes).sort((one, other) => other.from_year - one.from_year),
  };
});

on("GET", "/unit-types/{unit_type_id}/amounts/preview/", "units.see", (call) => {
  const { world, query } = call;
  const type = typeIn(call);
  const fromYear = query.count("from_year", thisYear(world) + 1);
  // An amount that cannot be read is previewed as 0.
  const amount = centimesOf(query.text("amount")) ?? 0;
  const units = unitsOfType(call, type);
  const own = units.filter(hasOwnAmount(fromYear));
  const followers = units.length - own.length;
  // Units with their own amount keep it whatever the type is set to. If 2 of 10 units pay 300 and
  // 500 and the new amount is 400, the total after is 800 + 8 × 400 = 4000.
  const others = sum(own, (unit) => dueFor(unit, fromYear) ?? 0);
  // Nothing is stored. replaces is true when a change that was not withdrawn already starts in
  // exactly that year.
  return {
    units_following_default: followers,
    units_with_own_amount: own.length,
    from_year: fromYear,
    yearly_total_before: yearlyTotal(units, fromYear),
    yearly_total_after: decimal(others + followers * amount),
    replaces: type.changes.some((change) => !change.withdrawn && change.fromYear === fromYear),
  };
});
