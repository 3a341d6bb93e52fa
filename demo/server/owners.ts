/*
 * Decides which owners an account may see and writes them out for the client. Visibility hangs on
 * the units: visibleOwners picks the owners, while unitsOfOwner cuts the units of one owner down
 * to those in sight. An owner with units in two buildings can thus be visible with only one of
 * them listed.
 */
import type { AccessState, OwnerRecord } from "@/features/owners/data/owners";
import { accessOf } from "../world/access";
import type { Owner, Unit } from "../world/unit";
import { ownersOf } from "../world/units";
import { now, type World } from "../world/world";
import type { Call } from "./calls";
import { itemIn } from "./lists";
import { inSight, maySee, type Sight } from "./sight";

/** Who works in some buildings only sees their owners, and those without any unit yet. */
export const maySeeOwner = (call: Sight, { units }: Owner): boolean =>
  !units.length || units.some((unit) => maySee(call, unit));

export const visibleOwners = (call: Sight): Owner[] =>
  ownersOf(call.world).filter((owner) => maySeeOwner(call, owner));

/**
 * An owner out of sight is refused as not found, just like an id that does not exist.
 */
export const visibleOwner = (call: Call, ownerId: string): Owner => itemIn(visibleOwners(call), ownerId);

/** What else an owner has, in other buildings, is not told. */
export const unitsOfOwner = (call: Sight, { units }: Owner): Unit[] => inSight(call, units);

/**
 * The order of the tests decides: access switched off is told as such even if its temporary
 * password has also run out. Without an end set it is active, and at the exact instant of the end
 * it still counts as waiting.
 */
function accessState(world: World, owner: Owner): AccessState {
  const access = accessOf(world, owner);
  if (!access) return "NONE";
  if (access.isOff) return "SWITCHED_OFF";
  if (access.temporaryUntil === null) return "ACTIVE";
  return access.temporaryUntil < now(world) ? "TEMPORARY_PASSWORD_EXPIRED" : "WAITING_FIRST_SIGN_IN";
}

/**
 * The main contact is the first in the unit's list of owners, compared by identity, so owner must
 * be the object from the books and not a copy.
 */
export const ownerRecord = (call: Call, owner: Owner): OwnerRecord => ({
  id: owner.id,
  kind: owner.kind,
  name: owner.name,
  contact_person: owner.contactPerson,
  phone: owner.phone,
  second_phone: owner.secondPhone,
  email: owner.email,
  id_card_number: owner.idCardNumber,
  ice: owner.ice,
  rc_number: owner.rcNumber,
  address: owner.address,
  lives_abroad: owner.livesAbroad,
  note: owner.note,
  units: unitsOfOwner(call, owner).map(({ id, reference, owners }) => ({
    id,
    reference,
    is_main_contact: owners[0] === owner,
  })),
  access_state: accessState(call.world, owner),
  access: accessOf(call.world, owner)
    ? { email: owner.email, last_signed_in_at: accessOf(call.world, owner)?.lastSignedInAt ?? null }
    : null,
});
