import { useQuery } from "@tanstack/react-query";
import { api, type PagedList } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoInstant, Language } from "@/core/format";
import type { useCan } from "@/shell/me";
import type { AccessState } from "./owners";

/** What can be done for an owner who is to use the co-owners' own app. */
export const OWNER_ACCESS_ACTIONS = ["give", "password", "switchOn"] as const;
export type OwnerAccessAction = (typeof OWNER_ACCESS_ACTIONS)[number];

/** A password that the server tells this once, with the slip that it is handed over on. */
export interface OwnerAccessGrant {
  temporary_password: string;
  expires_at: IsoInstant;
  access: { email: string | null };
  /** A PDF in base64; it may be missing. */
  slip_pdf: string | null;
}

/** What a run for everybody does for a main contact who has no access yet. */
export interface OwnerAccessPreviewRow {
  owner_id: string;
  name: string;
  units: string[];
  email: string | null;
  outcome: "WILL_GET_ACCESS" | "NO_EMAIL" | "EMAIL_SHARED_IN_RUN" | "EMAIL_USED_BY_ANOTHER_ACCOUNT";
}

export type OwnerAccessPreview = PagedList<
  OwnerAccessPreviewRow,
  { will_get_access_count: number; already_have_access_count: number; skipped_count: number }
>;

/** The one thing that comes next, as far as the account may do it. */
export function accessActionOf(state: AccessState, can: ReturnType<typeof useCan>): OwnerAccessAction | null {
  switch (state) {
    case "NONE":
      return can("owners.create") ? "give" : null;
    case "SWITCHED_OFF":
      return can("owners.change") ? "switchOn" : null;
    case "WAITING_FIRST_SIGN_IN":
    case "TEMPORARY_PASSWORD_EXPIRED":
    case "ACTIVE":
      return can("owners.change") ? "password" : null;
    default:
      return null;
  }
}

export const accessCanBeSwitchedOff = (state: AccessState): boolean =>
  state !== "NONE" && state !== "SWITCHED_OFF";

const CALLS = {
  give: "/owners/{owner_id}/access/",
  password: "/owners/{owner_id}/access/temporary-password/",
  switchOn: "/owners/{owner_id}/access/switch-on/",
} as const;

/** Has the server make a new password for an owner. */
export const grantAccess = (
  action: OwnerAccessAction,
  owner: string,
  body: { slip_language: Language },
  idempotencyKey: string,
): Promise<OwnerAccessGrant> =>
  api.post(CALLS[action], { path: { owner_id: owner }, body, idempotencyKey, needs: "temporary_password" });

/** Whom a run for everybody would reach, and whom not. */
export const useAccessPreview = () =>
  useQuery({
    queryKey: keys.owners.accessPreview(),
    queryFn: () => api.get("/owner-access-batches/preview/", { query: { page_size: 50 } }),
  });
