/*
 * Offers owners and staff as candidates for the board, and adds, changes, ends or deletes
 * mandates. A mandate can point to an owner, a staff member or both. The candidate lists pair the
 * two by phone number, and the same test decides whether a mandate naming both needs a
 * confirmation. Adding and changing share one reader and so one set of rules; all the changes act
 * on the world's own list of mandates.
 */
import type { BoardCandidate } from "@/features/meetings/data/mandates";
import { type Call, on } from "../server/calls";
import { day, flag, oneOf, pastDay, read, required, text } from "../server/fields";
import { byName, found, itemIn, paged } from "../server/lists";
import { unitsOfOwner, visibleOwners } from "../server/owners";
import { check, REQUIRED, Refusal } from "../server/refusal";
import { isSeated, type Mandate, mandatesOf, positionsOf } from "../world/board";
import { type Staff, staffOf } from "../world/staff";
import type { Owner } from "../world/unit";
import { newId, today } from "../world/world";
import { member } from "./board";

const BACKWARDS = { fr: "La fin ne peut pas précéder le début.", ar: "لا يمكن أن تسبق النهاية البداية." };

/** Whoever has the same phone number is the same person. */
const isSame = (owner: Owner, staff: Staff) => !!owner.phone && owner.phone === staff.phone;

const activeStaff = ({ world }: Call) => staffOf(world).filter(({ isActive }) => isActive);

/**
 * The side names the field of the mandate to look in, and the person is compared as an object. The
 * match is the same person in the other book, if there is one.
 */
function candidate(
  { world }: Call,
  side: "owner" | "staff",
  person: Owner | Staff,
  match: Owner | Staff | undefined,
): BoardCandidate {
  return {
    id: person.id,
    name: person.name,
    avatar_key: null,
    match_id: match?.id ?? null,
    match_name: match?.name ?? null,
    seated: mandatesOf(world).some((mandate) => mandate[side] === person && isSeated(world, mandate)),
  };
}

on("GET", "/board/candidates/owners/", "board.see", (call) => {
  // Someone who is no longer active is not offered as a match. If several share the owner's phone
  // number, the first one found is taken.
  const staff = activeStaff(call);
  const owners = found(call.query, visibleOwners(call), {
    search: ({ name, phone, email }) => [name, phone, email],
  });
  return paged(call.query, owners, (owner) => ({
    ...candidate(
      call,
      "owner",
      owner,
      staff.find((each) => isSame(owner, each)),
    ),
    units: unitsOfOwner(call, owner).map(({ reference }) => reference),
  }));
});

on("GET", "/board/candidates/staff/", "board.see", (call) => {
  const owners = visibleOwners(call);
  const staff = found(call.query, activeStaff(call), {
    search: ({ name, phone }) => [name, phone],
    orders: byName,
  });
  return paged(call.query, staff, (each) =>
    candidate(
      call,
      "staff",
      each,
      owners.find((owner) => isSame(owner, each)),
    ),
  );
});

/**
 * Leaves out the id and the avatar key, so a change made with the result keeps those of the
 * mandate.
 */
function readMandate(call: Call): Omit<Mandate, "id" | "avatarKey"> {
  const { world } = call;
  const sent = read(call.body, {
    position_id: required(oneOf(positionsOf(world))),
    started_on: required(day),
    ended_on: day,
    note: text(1000),
    owner_id: oneOf(visibleOwners(call)),
    staff_id: oneOf(staffOf(world)),
    same_person_confirmed: flag,
  });
  const { owner_id: owner, staff_id: staff, started_on: startedOn, ended_on: endedOn } = sent;
  // One of the two people is enough. A mandate may stay open, or end on the day it starts: from
  // 2025-05-01, an end on 2025-05-01 passes and 2025-04-30 is refused.
  check({
    owner_id: !owner && !staff && REQUIRED,
    ended_on: endedOn !== null && endedOn < startedOn && BACKWARDS,
  });
  // Phone numbers that differ or are absent don't prove two people, so this asks instead of
  // refusing for good: the same request with same_person_confirmed set goes through.
  if (owner && staff && !isSame(owner, staff) && !sent.same_person_confirmed) {
    throw new Refusal(409, "BOARD_SAME_PERSON_NOT_CONFIRMED", {
      fr: `${owner.name} et ${staff.name} : est-ce la même personne ?`,
      ar: `${owner.name} و${staff.name}: هل هما الشخص نفسه؟`,
    });
  }
  // The owner's name wins when both are given. It is copied into the mandate, so a later change of
  // name in either book doesn't reach it by itself.
  const name = (owner ?? staff)?.name ?? "";
  return { name, owner, staff, position: sent.position_id, startedOn, endedOn, note: sent.note };
}

on("POST", "/board/members/", "board.change", (call) => {
  const sent = readMandate(call);
  const mandate = { id: newId(call.world, "mandate"), avatarKey: null, ...sent };
  mandatesOf(call.world).unshift(mandate);
  return member(call, mandate);
});

const mandateIn = ({ world, path }: Call<"{member_id}">) => itemIn(mandatesOf(world), path.member_id);

// The body is read completely before anything is assigned, so a refused one changes nothing. It is
// read as for a new mandate, with position and start required again.
on("PATCH", "/board/members/{member_id}/", "board.change", (call) =>
  member(call, Object.assign(mandateIn(call), readMandate(call))),
);

on("POST", "/board/members/{member_id}/end/", "board.change", (call) => {
  const mandate = mandateIn(call);
  const { ended_on: endedOn } = read(call.body, { ended_on: required(pastDay(today(call.world))) });
  // The new end is held against the stored start, since the body carries only the end.
  check({ ended_on: endedOn < mandate.startedOn && BACKWARDS });
  mandate.endedOn = endedOn;
});

on("DELETE", "/board/members/{member_id}/", "board.change", (call) => {
  const all = mandatesOf(call.world);
  // Relies on mandateIn giving an object out of this very list: for anything else indexOf gives
  // -1, and splice would remove the last mandate.
  all.splice(all.indexOf(mandateIn(call)), 1);
});
