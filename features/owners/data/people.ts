import type { Language } from "@/core/format";
import type { PersonRef } from "@/shell/addresses";
import type { PersonSeed } from "@/shell/kits/form/picks";
import type { PermissionRule } from "@/shell/permissions";

/** What a person can be in the residence. The server links the records of one person; they are never merged. */
export type PersonRole = PersonRef["kind"];

/** A name kept in both languages; the Arabic one may be missing. */
export interface NamedInBoth {
  name_fr: string;
  name_ar: string;
}

/** A person found by name, with a side for each role that they hold. */
export interface PersonMatch {
  name: string;
  phone: string | null;
  second_phone: string | null;
  email: string | null;
  owner: { id: string; units: string[] } | null;
  staff: { id: string } | null;
  worker: { id: string; job: NamedInBoth } | null;
}

/** The records of the same person elsewhere in the residence. */
export interface PersonRoles {
  owners: { id: string; units: string[] }[];
  staff: { id: string; is_active: boolean }[];
  board: { id: string; position: NamedInBoth }[];
  workers: { id: string; job: NamedInBoth; is_current: boolean }[];
}

export const namedIn = (language: Language, { name_fr, name_ar }: NamedInBoth): string =>
  (language === "ar" && name_ar) || name_fr;

/** What a form for a new role takes over from a person already known. */
export const seedOf = ({ name, phone, second_phone, email }: PersonMatch): PersonSeed => ({
  name,
  phone: phone ?? "",
  secondPhone: second_phone ?? "",
  email: email ?? "",
});

export const holds = (person: PersonMatch, role: PersonRole): boolean => person[role] !== null;

export type AddedRole = PersonRole | "board";

/** The roles that somebody may be given besides the one that they are shown in. */
const ADD_CHOICES: Record<PersonRole, readonly AddedRole[]> = {
  owner: ["board", "staff", "worker"],
  staff: ["owner", "board"],
  worker: ["owner"],
};

const ADD_RIGHTS: Record<AddedRole, readonly PermissionRule[]> = {
  owner: ["units.see", "owners.change", "owners.create"],
  board: ["board.change"],
  staff: ["team.create"],
  worker: ["payees.create", "payees.change"],
};

/** Support may help with the books, but makes nobody a member of staff. */
export const addChoices = (
  kind: PersonRole,
  can: (rule: PermissionRule) => boolean,
  inSupportSession: boolean,
): AddedRole[] =>
  ADD_CHOICES[kind].filter((role) => !(role === "staff" && inSupportSession) && ADD_RIGHTS[role].every(can));
