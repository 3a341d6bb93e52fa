/*
 * Reads, creates, changes and deletes buildings. Lookups by id go through the buildings visible to
 * the call, while the checks for a name already taken and for remaining units search the whole
 * world. Creating and changing both read the body through readFacts, so they share one set of
 * rules.
 */
import type { BuildingFacts } from "@/features/buildings/data/buildings";
import { type Call, on } from "../server/calls";
import { read, required, text, wholeNumber } from "../server/fields";
import { itemIn } from "../server/lists";
import { check, Refusal } from "../server/refusal";
import { folded } from "../server/search";
import { visibleBuildings } from "../server/sight";
import { type Building, buildingsOf } from "../world/buildings";
import { unitsOf } from "../world/units";
import { newId } from "../world/world";

/**
 * Picks the four fields by name, so anything else a building may carry isn't sent.
 */
const facts = ({ id, name, address, floors }: Building) => ({ id, name, address, floors });

function readFacts(call: Call<string, keyof BuildingFacts>, self?: Building): Omit<Building, "id"> {
  const sent = read(call.body, {
    name: required(text(100)),
    address: text(300),
    floors: wholeNumber(0, 999),
  });
  // When a building is changed it is left out of the comparison, or saving it under its own name
  // would be refused. On creation self is undefined and all buildings are compared. Names are
  // compared in folded form, so two that fold to the same text count as one.
  const others = buildingsOf(call.world).filter((building) => building !== self);
  check({
    name: others.some(({ name }) => folded(name) === folded(sent.name)) && {
      fr: "Un autre immeuble porte déjà ce nom.",
      ar: "عمارة أخرى تحمل هذا الاسم.",
    },
  });
  return sent;
}

const buildingIn = (call: Call<"{building_id}">) => itemIn(visibleBuildings(call), call.path.building_id);

on("GET", "/buildings/{building_id}/", "units.see", (call) => facts(buildingIn(call)));

on("POST", "/buildings/", "units.create", (call) => {
  const building = { ...readFacts(call), id: newId(call.world, "building") };
  buildingsOf(call.world).push(building);
  return facts(building);
});

on("PATCH", "/buildings/{building_id}/", "units.change", (call) => {
  const building = buildingIn(call);
  // Writes onto the existing object instead of replacing it, because units refer to their building
  // by identity. The name is required here too, even when only the floors change.
  Object.assign(building, readFacts(call, building));
  return facts(building);
});

on("DELETE", "/buildings/{building_id}/", "units.delete", (call) => {
  const building = buildingIn(call);
  const all = buildingsOf(call.world);
  // Units of the building count whether or not they are active, and whether or not this call could
  // see them.
  if (unitsOf(call.world).some((unit) => unit.building === building)) {
    throw new Refusal(409, "BUILDING_IN_USE", {
      fr: "Cet immeuble a encore des lots.",
      ar: "ما زالت في هذه العمارة وحدات.",
    });
  }
  all.splice(all.indexOf(building), 1);
});
