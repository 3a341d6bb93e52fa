/*
 * Creates, changes and deletes owners, finds them by phone or identity card, and links them to
 * units. Bodies are checked for faults and then for likeness to other owners before anything is
 * written. The order of a unit's owners carries meaning here: the first is its main contact.
 */
import { on } from "../server/calls";
import { remember } from "../server/history";
import { addOwner, ownerFaults, refuseAlike, take } from "../server/ownerBodies";
import { ownerRecord, unitsOfOwner, visibleOwner, visibleOwners } from "../server/owners";
import { check, Refusal } from "../server/refusal";
import { dialled, folded } from "../server/search";
import { visibleUnit } from "../server/sight";
import { accessOf } from "../world/access";
import { mandatesOf } from "../world/board";
import { setOwners } from "../world/unit";
import { ownersOf } from "../world/units";

on("POST", "/owners/", "owners.create", (call) => {
  const { body, world } = call;
  check(ownerFaults(body, true));
  refuseAlike(call, [body]);
  const owner = addOwner(world, body);
  return ownerRecord(call, owner);
});

on("PATCH", "/owners/{owner_id}/", "owners.change", (call) => {
  const owner = visibleOwner(call, call.path.owner_id);
  check(ownerFaults(call.body, false));
  // The owner being changed is passed along here, unlike on creation, where there is none yet.
  refuseAlike(call, [call.body], owner);
  take(owner, call.body);
  return ownerRecord(call, owner);
});

on("DELETE", "/owners/{owner_id}/", "owners.delete", (call) => {
  const owner = visibleOwner(call, call.path.owner_id);
  const { world } = call;
  // Units, an access or a board mandate each keep the record, since other data still points to it.
  if (owner.units.length || accessOf(world, owner) || mandatesOf(world).some((one) => one.owner === owner)) {
    throw new Refusal(409, "OWNER_IN_USE", {
      fr: "Ce copropriétaire a des lots ou un historique : sa fiche reste.",
      ar: "لهذا المالك وحدات أو سجل: تبقى بطاقته.",
    });
  }
  // Takes the owner out in place, which relies on ownersOf returning the world's own array and not
  // a copy.
  ownersOf(world).splice(ownersOf(world).indexOf(owner), 1);
});

on("POST", "/owners/lookup/", "owners.see", (call) => {
  const { body, query } = call;
  // Both sides of each comparison go through dialled or folded, so the way a number is written
  // matters less.
  const [phone, card] = [dialled(body.text("phone")), folded(body.text("id_card_number"))];
  // A phone number decides alone when there is one, matched against both known numbers; the card
  // counts only without it. With neither, nobody is found, so owners with no card on record don't
  // match an empty one.
  const holders = visibleOwners(call).filter((owner) =>
    phone
      ? [owner.phone, owner.secondPhone].some((known) => known && dialled(known) === phone)
      : !!card && folded(owner.idCardNumber ?? "") === card,
  );
  return {
    results: holders.slice(0, query.count("page_size", 10)).map((owner) => ({
      id: owner.id,
      name: owner.name,
      phone: owner.phone,
      units: unitsOfOwner(call, owner).map(({ reference }) => ({ reference })),
    })),
  };
});

on("POST", "/units/{unit_id}/owners/", "owners.change", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  const owner = visibleOwner(call, call.body.text("owner_id"));
  // Dropping the owner first avoids a double entry and lets the same call move someone already
  // linked. From A, B, sending B as main gives B, A; sending a new C who isn't main gives A, B, C.
  // The only owner of a unit is its main contact whatever the flag says.
  const others = unit.owners.filter((each) => each !== owner);
  const isMain = call.body.flag("is_main_contact") || !others.length;
  setOwners(unit, isMain ? [owner, ...others] : [...others, owner]);
  remember(call, { summary: owner.name });
  return { id: owner.id, name: owner.name, is_main_contact: isMain };
});
