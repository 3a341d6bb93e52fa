/*
 * Attaches one unit to another, and switches a unit off together with a decision for each unit
 * attached to it. The link is kept on the attached side, in attachedTo, so finding what a unit
 * holds means searching all units.
 */
import type { AttachedUnitAction } from "@/features/residence/data/setupReasons";
import { on } from "../server/calls";
import { oneOf, read, readReason, required } from "../server/fields";
import { Refusal } from "../server/refusal";
import { visibleUnit, visibleUnits } from "../server/sight";
import { unitsOf } from "../world/units";

const ACTIONS: readonly AttachedUnitAction[] = ["LEAVE", "DETACH", "SWITCH_OFF"];

on("POST", "/units/{unit_id}/attach/", "units.change", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  const { attached_to_id: apartment } = read(call.body, {
    attached_to_id: required(oneOf(visibleUnits(call))),
  });
  const holds = unitsOf(call.world).some(({ attachedTo }) => attachedTo === unit);
  // Keeps attachments one level deep. A unit that holds others can't be attached itself, and the
  // target must be active, another unit, and not attached anywhere: if A is attached to B, nothing
  // can be attached to A.
  if (holds || apartment === unit || !apartment.isActive || apartment.attachedTo) {
    throw new Refusal(409, "UNIT_ATTACH_INVALID", {
      fr: "Ce lot ne peut pas en recevoir un autre.",
      ar: "لا يمكن إلحاق وحدة أخرى بهذه الوحدة.",
    });
  }
  unit.attachedTo = apartment;
});

on("POST", "/units/{unit_id}/switch-off/", "units.change", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  readReason(call);
  const attached = unitsOf(call.world).filter(({ attachedTo }) => attachedTo === unit);
  for (const each of attached) {
    const asked = call.body.items("attached_units").find((entry) => entry.text("unit_id") === each.id);
    // A unit that isn't mentioned, or comes with an unknown code, gives undefined here and is
    // treated like LEAVE: it stays attached and keeps its active state.
    const action = ACTIONS.find((code) => code === asked?.text("action"));
    // Detaching clears the link but leaves the unit active; switching off does the reverse and
    // keeps the link.
    if (action === "DETACH") each.attachedTo = null;
    if (action === "SWITCH_OFF") each.isActive = false;
  }
  unit.isActive = false;
});
