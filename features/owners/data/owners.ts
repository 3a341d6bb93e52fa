/*
 * Describes owners as the server answers them and reads them through cached queries: one record, a
 * short search, paged lists and a count of e-mail requests. Reads that check "owners.see" do not
 * start without it; `useOwners` makes no such check, and the count leaves it to its caller through
 * `enabled`.
 */
import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoInstant } from "@/core/format";
import type { UnitReference } from "@/features/units/data/units";
import { usePages } from "@/shell/kits/list/paged";
import { permitted } from "@/shell/kits/read";
import { useCan } from "@/shell/me";

/**
 * `as const` keeps the two literals; without it `OwnerKind` would widen to `string`.
 */
const OWNER_KIND = ["PERSON", "COMPANY"] as const;
export type OwnerKind = (typeof OWNER_KIND)[number];

/** How far an owner is with the co-owners' own app. */
export type AccessState =
  "NONE" | "WAITING_FIRST_SIGN_IN" | "TEMPORARY_PASSWORD_EXPIRED" | "ACTIVE" | "SWITCHED_OFF";

export interface OwnerRecord {
  id: string;
  kind: OwnerKind;
  name: string;
  contact_person: string | null;
  phone: string | null;
  second_phone: string | null;
  email: string | null;
  id_card_number: string | null;
  ice: string | null;
  rc_number: string | null;
  address: string | null;
  /**
   * Null means that nobody has said, which is not the same as false: `ownerDraftOf` turns null
   * into "none" and false into "false", so test for null first.
   */
  lives_abroad: boolean | null;
  note: string;
  units: (UnitReference & { is_main_contact: boolean })[];
  access_state: AccessState;
  access: { last_signed_in_at: IsoInstant | null; email: string | null } | null;
}

/** An owner as the lists show them. */
export interface OwnerRow {
  id: string;
  name: string;
  units: { reference: string }[];
  phone: string | null;
  balance: DecimalString | null;
}

/** An owner found by phone or identity card. */
export interface OwnerLookupRow {
  id: string;
  name: string;
  phone: string | null;
  units: { reference: string }[];
}

/** The owners that a search for a unit may have meant. */
export function useOwnersFound(search: string) {
  const can = useCan();
  return useQuery({
    queryKey: keys.owners.found(search),
    // Only the first 8 matches are asked for, and an empty search asks for nothing.
    queryFn: () => api.get("/owners/", { query: { search, page_size: 8 } }),
    enabled: !!search && can("owners.see"),
  });
}

/**
 * Waits until there is an id, the caller enables it and the account may see owners.
 */
export function useOwner(id: string | undefined, enabled = true) {
  const maySee = useCan()("owners.see");
  const read = useQuery({
    queryKey: keys.owner.of(id),
    // The empty text only satisfies the type: without an id the query is disabled and does not
    // start by itself.
    queryFn: () => api.get("/owners/{owner_id}/", { path: { owner_id: id ?? "" } }),
    enabled: enabled && !!id && maySee,
  });
  // A query that is not enabled brings no refusal from the server, so the missing right is told
  // here. It comes after the spread so that it wins over a field of the same name.
  return { ...permitted(read), isForbidden: !maySee };
}

/** The residence's owners, in the server's order. */
export const useOwners = (search: string) =>
  usePages(keys.owners.list(search), (page) =>
    api.get("/owners/", { query: { ...page, search: search || undefined } }),
  );

/**
 * Differs from `useOwners` in asking for the order by name and in needing "owners.see". An empty
 * search is left out of the request, so the choices start with the unfiltered list.
 */
export function useOwnerChoices(search: string) {
  const can = useCan();
  return usePages(
    keys.owners.picker(search),
    (page) => api.get("/owners/", { query: { ...page, ordering: "name", search: search || undefined } }),
    { enabled: can("owners.see") },
  );
}

/** How many owners ask for another e-mail address. */
export const useEmailChangeFigures = (enabled = true) =>
  useQuery({
    queryKey: keys.changes.email("figures"),
    queryFn: () => api.get("/owner-email-changes/figures/"),
    enabled,
  });
