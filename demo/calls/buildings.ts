/*
 * Answers three read-only requests about buildings: full rows with unit counts, a short list of
 * ids and names, and one building's history. All of them start from visibleBuildings(call), so a
 * building outside that set is neither listed nor reachable by its id. Unit counts are worked out
 * from the world's units on each request.
 */
import type { Language } from "@/core/format";
import { on } from "../server/calls";
import { history } from "../server/history";
import { byName, found, itemIn } from "../server/lists";
import { visibleBuildings } from "../server/sight";
import { startYear } from "../world/buildings";
import { staffOf } from "../world/staff";
import type { Unit } from "../world/unit";
import { unitsOf } from "../world/units";
import { nameIn } from "../world/words";

/**
 * Groups on the type itself and translates it afterwards, so the grouping doesn't depend on the
 * language. Three units of types A, A and B give two rows, counting 2 and 1.
 */
const countedByType = (units: readonly Unit[], language: Language) =>
  [...Map.groupBy(units, ({ type }) => type)].map(([type, { length }]) => ({
    name: nameIn(language, type),
    unit_count: length,
  }));

on("GET", "/buildings/", "units.see", (call) => {
  const { world, query, language } = call;
  // As its types count them.
  const inUse = unitsOf(world).filter(({ isActive }) => isActive);
  const units = Map.groupBy(inUse, ({ building }) => building);
  return {
    results: found(query, visibleBuildings(call), { orders: byName }).map((building) => {
      // A building without active units has no group at all; the empty list makes its count 0 and
      // its types an empty list.
      const inside = units.get(building) ?? [];
      return { ...building, unit_count: inside.length, unit_types: countedByType(inside, language) };
    }),
  };
});

on("GET", "/buildings/choices/", "self", (call) => ({
  results: found(call.query, visibleBuildings(call), { orders: byName }).map(({ id, name }) => ({
    id,
    name,
  })),
}));

on("GET", "/buildings/{record_id}/history/", "units.see", (call) => {
  const { world } = call;
  const { id } = itemIn(visibleBuildings(call), call.path.record_id);
  // Built on each request, not stored: with a start year of 2024 the entry is dated 11 December
  // 2023.
  const past = {
    label: { fr: "Immeuble ajouté", ar: "أُضيفت العمارة" },
    actor: staffOf(world)[0]?.name ?? "",
    at: `${startYear(world) - 1}-12-11T09:30:00.000Z`,
  };
  return history(call, `buildings ${id}`, [past]);
});
