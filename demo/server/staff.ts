/*
 * Turns a staff member into the record that the client reads, and says how contact fields are read
 * from a body. Personal details come from the member's account if there is one, else from the
 * staff entry, while status and sign-in dates come from the staff entry. Buildings are narrowed to
 * those that the reader may see.
 */
import type { StaffMember, StaffStatus } from "@/features/team/data/staff";
import { accountOfStaff } from "../accounts/accounts";
import { photoOf } from "../accounts/photos";
import { buildingsOf } from "../world/buildings";
import type { Contact, Staff } from "../world/staff";
import { nameIn } from "../world/words";
import type { Call } from "./calls";
import { choice, type FieldsOf, required, sentAs, text, textOrNull } from "./fields";
import { named } from "./named";
import { maySee } from "./sight";

export const CONTACT = {
  name: required(text(150)),
  nameAr: sentAs("name_ar", text(150)),
  email: required(text(254)),
  phone: textOrNull(30),
  secondPhone: sentAs("second_phone", textOrNull(30)),
  language: choice(["fr", "ar"]),
} satisfies FieldsOf<Contact>;

/**
 * Being switched off goes before everything else: a member who has signed in before is still
 * SWITCHED_OFF.
 */
export function statusOf({ isActive, lastSignedInAt }: Staff): StaffStatus {
  if (!isActive) return "SWITCHED_OFF";
  return lastSignedInAt ? "ACTIVE" : "WAITING_FIRST_SIGN_IN";
}

/** A member of the staff as the reader may see them: buildings that the reader does not cover are not named. */
export function staffRecord(call: Call, staff: Staff): StaffMember {
  const { world, language } = call;
  const account = accountOfStaff(world, staff.id);
  const person = account ?? staff;
  const { buildings } = person;
  // For "all" the list stays empty and all_buildings tells it instead, so the flag for buildings
  // outside the reader's scope is false (0 < 0). With three buildings of which the reader covers
  // one, it is true (1 < 3).
  const own = buildings === "all" ? [] : buildingsOf(world).filter(({ id }) => buildings.includes(id));
  const seen = own.filter((building) => maySee(call, { building }));
  return {
    id: staff.id,
    display_name: nameIn(language, person),
    name: person.name,
    name_ar: person.nameAr,
    email: person.email,
    phone: person.phone,
    second_phone: person.secondPhone,
    language: person.language ?? "fr",
    status: statusOf(staff),
    last_signed_in_at: staff.lastSignedInAt,
    is_syndic_admin: person.isAdmin,
    permissions: [...person.permissions],
    all_buildings: buildings === "all",
    buildings: seen.map(named),
    has_buildings_outside_your_scope: seen.length < own.length,
    waiting_password_expires_at: staff.waitingUntil,
    password_changed_at: staff.passwordChangedAt,
    second_step_on: person.secondStep,
    second_step_enabled_at: person.secondStep ? staff.secondStepSince : null,
    photo_url: account ? photoOf(account) : null,
    avatar_key: person.avatarKey,
    updated_at: staff.changedAt,
  };
}
