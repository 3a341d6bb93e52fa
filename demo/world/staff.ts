import type { Language } from "@/core/format";
import { PERMISSION_CODES, type PermissionCode } from "@/shell/permissions";
import { addDays, type IsoInstant, officeHour } from "./days";
import { part, type World } from "./world";

/** Who somebody of the office is, and what they may do. Whoever can sign in has the same in their account. */
/** What is on file of a person; they and those who run the team may change it. */
export interface Contact {
  name: string;
  nameAr: string;
  email: string;
  phone: string | null;
  secondPhone: string | null;
  language: Language | null;
}

export interface Person extends Contact {
  avatarKey: string | null;
  permissions: readonly PermissionCode[];
  /** Ids of the buildings that they work in, or all of them. */
  buildings: readonly string[] | "all";
  isAdmin: boolean;
  secondStep: boolean;
}

export const personOf = (person: Person): Person => ({
  name: person.name,
  nameAr: person.nameAr,
  email: person.email,
  phone: person.phone,
  secondPhone: person.secondPhone,
  avatarKey: person.avatarKey,
  language: person.language,
  permissions: person.permissions,
  buildings: person.buildings,
  isAdmin: person.isAdmin,
  secondStep: person.secondStep,
});

export interface Staff extends Person {
  id: string;
  isActive: boolean;
  lastSignedInAt: IsoInstant | null;
  passwordChangedAt: IsoInstant | null;
  /** Until when a temporary password can be used; null once another was chosen. */
  waitingUntil: IsoInstant | null;
  secondStepSince: IsoInstant | null;
  changedAt: IsoInstant;
}

export const CLERK_RIGHTS: readonly PermissionCode[] = [
  "units.see",
  "owners.see",
  "payments.see",
  "payments.record",
  "reminders.see",
  "reminders.record",
  "repairs.see",
  "repairs.create",
  "announcements.see",
  "documents.see",
];

export const CLERK_BUILDINGS: readonly string[] = ["building-1", "building-2"];

type Known = Pick<Staff, "id" | "name" | "nameAr" | "email"> & Partial<Staff>;

/** Somebody who has worked here since before the books began. */
function known({ madeOn }: World, staff: Known): Staff {
  const since = officeHour(addDays(madeOn, -400), 35);
  return {
    phone: null,
    secondPhone: null,
    avatarKey: null,
    language: "fr",
    permissions: CLERK_RIGHTS,
    buildings: CLERK_BUILDINGS,
    isAdmin: false,
    secondStep: false,
    isActive: true,
    lastSignedInAt: officeHour(addDays(madeOn, -1), 12),
    passwordChangedAt: since,
    waitingUntil: null,
    secondStepSince: null,
    changedAt: since,
    ...staff,
  };
}

const SYNDIC: Known = {
  id: "staff-1",
  name: "Samira Alaoui",
  nameAr: "سميرة العلوي",
  email: "samira.alaoui@nelvo.test",
  phone: "+212600000100",
  avatarKey: "a-12",
  permissions: PERMISSION_CODES,
  buildings: "all",
  isAdmin: true,
};

/** A residence begins with its syndic alone. */
export const staffOf = part("staff", (world): Staff[] => [
  known(world, SYNDIC),
  ...(world.recipe.started ? colleagues(world) : []),
]);

const colleagues = (world: World): Staff[] => [
  known(world, {
    id: "staff-2",
    name: "Hicham Bennis",
    nameAr: "هشام بنيس",
    email: "hicham.bennis@nelvo.test",
    phone: "+212600000101",
  }),
  known(world, {
    id: "staff-3",
    name: "Khadija Mernissi",
    nameAr: "خديجة المرنيسي",
    email: "khadija.mernissi@nelvo.test",
    phone: "+212600000102",
    language: "ar",
    permissions: ["units.see", "owners.see", "payments.see", "payments.record"],
    buildings: "all",
    secondStep: true,
    secondStepSince: officeHour(addDays(world.madeOn, -90), 200),
  }),
  known(world, {
    id: "staff-4",
    name: "Omar Guessous",
    nameAr: "عمر جسوس",
    email: "omar.guessous@nelvo.test",
    isActive: false,
    lastSignedInAt: officeHour(addDays(world.madeOn, -120), 300),
  }),
];
