import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoInstant } from "@/core/format";
import { digitsOf } from "@/core/format/codes";

/** What can be edited, in the order of the form. */
const PROFILE_FIELDS = [
  "name",
  "name_ar",
  "address",
  "address_ar",
  "city",
  "city_ar",
  "phone",
  "phone_secondary",
  "email",
  "bank_name",
  "account_holder",
  "rib",
  "swift_bic",
  "manager_kind",
  "manager_name",
  "manager_name_ar",
  "manager_ice",
  "manager_rc",
] as const;
export type ProfileField = (typeof PROFILE_FIELDS)[number];

/** These are null when they say nothing; the others are an empty text. */
const NULLABLE_PROFILE_FIELDS = [
  "phone",
  "phone_secondary",
  "email",
  "rib",
  "swift_bic",
  "manager_ice",
  "manager_rc",
] as const satisfies readonly ProfileField[];
type NullableField = (typeof NULLABLE_PROFILE_FIELDS)[number];

export const MANAGER_KINDS = ["NONE", "COMPANY", "PERSON"] as const;
export type ManagerKind = (typeof MANAGER_KINDS)[number];

type Details = Record<Exclude<ProfileField, NullableField | "manager_kind">, string> &
  Record<NullableField, string | null>;

/** What the residence prints for its owners and suppliers. */
export interface ResidenceProfile extends Details {
  manager_kind: Exclude<ManagerKind, "NONE"> | null;
  /** Worked out by the server from the RIB. */
  iban: string | null;
  logo_url: string | null;
  /** The built-in logo, shown while there is none of its own. */
  placeholder_logo: string | null;
  /** False for the one that the server drew by lot. */
  placeholder_logo_chosen: boolean;
  bank_details_recently_changed: boolean;
  bank_details_changed_at: IsoInstant | null;
  bank_details_changed_by: { label: string } | null;
}

export const useResidence = () =>
  useQuery({ queryKey: keys.residence.profile(), queryFn: () => api.get("/residence/") });

export type ProfileDraft = Record<ProfileField, string>;

export function draftOf(profile: ResidenceProfile): ProfileDraft {
  const typed = (field: ProfileField) => profile[field] ?? "";
  return {
    name: typed("name"),
    name_ar: typed("name_ar"),
    address: typed("address"),
    address_ar: typed("address_ar"),
    city: typed("city"),
    city_ar: typed("city_ar"),
    phone: typed("phone"),
    phone_secondary: typed("phone_secondary"),
    email: typed("email"),
    bank_name: typed("bank_name"),
    account_holder: typed("account_holder"),
    rib: typed("rib"),
    swift_bic: typed("swift_bic"),
    manager_kind: typed("manager_kind"),
    manager_name: typed("manager_name"),
    manager_name_ar: typed("manager_name_ar"),
    manager_ice: typed("manager_ice"),
    manager_rc: typed("manager_rc"),
  };
}

export type ProfileChanges = { [Field in ProfileField]?: string | null };

const NULLED: readonly ProfileField[] = [...NULLABLE_PROFILE_FIELDS, "manager_kind"];

/** Copied from a paper, they come with spaces that the server doesn't take. */
const CODES: readonly ProfileField[] = ["manager_ice", "swift_bic"];

/** Only what differs is sent; spaces around a text make no difference. */
export function profileChanges(before: ProfileDraft, after: ProfileDraft): ProfileChanges {
  const changes: ProfileChanges = {};
  for (const field of PROFILE_FIELDS) {
    const clean = (typed: string) => (CODES.includes(field) ? digitsOf(typed) : typed.trim());
    const value = clean(after[field]);
    if (value !== clean(before[field])) changes[field] = value || (NULLED.includes(field) ? null : "");
  }
  return changes;
}

export const managerKindOf = (kind: string | null): ManagerKind =>
  MANAGER_KINDS.find((known) => known === kind) ?? "NONE";
