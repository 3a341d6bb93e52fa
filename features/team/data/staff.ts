import { useQuery } from "@tanstack/react-query";
import { api, type Named, type PagedList } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoInstant, Language } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";

export type StaffStatus = "ACTIVE" | "WAITING_FIRST_SIGN_IN" | "SWITCHED_OFF";

/** One account of the syndic's office. */
export interface StaffMember {
  id: string;
  /** One of the two names below, by the reader's language. */
  display_name: string;
  name: string;
  name_ar: string;
  email: string;
  phone: string | null;
  second_phone: string | null;
  language: Language;
  status: StaffStatus;
  last_signed_in_at: IsoInstant | null;
  /** Every right on every building. */
  is_syndic_admin: boolean;
  /** Codes as the server sends them: a newer server may know more of them. */
  permissions: string[];
  /** Also those added later. */
  all_buildings: boolean;
  buildings: Named[];
  /** The member also works in buildings that the reader does not cover. */
  has_buildings_outside_your_scope: boolean;
  /** A temporary password waits to be used until then. */
  waiting_password_expires_at: IsoInstant | null;
  password_changed_at: IsoInstant | null;
  second_step_on: boolean;
  second_step_enabled_at: IsoInstant | null;
  photo_url: string | null;
  avatar_key: string | null;
  /** Changes with every change of the account. */
  updated_at: IsoInstant;
}

export interface TeamSummary {
  not_switched_off: number;
  by_status: { waiting_first_sign_in: number; switched_off: number; all: number };
}

export type TeamList = PagedList<StaffMember, TeamSummary>;

/** The answer to a new member: the only time that the password is told. */
export interface CreatedMember extends StaffMember {
  temporary_password: string;
  temporary_password_expires_at: IsoInstant;
}

/** A new password in place of a lost one, told once as well. */
export interface TemporaryPassword {
  temporary_password: string;
  expires_at: IsoInstant;
}

export interface StaffSession {
  id: string;
  device_label: string;
  last_used_at: IsoInstant;
  created_at: IsoInstant;
}

/** What narrows the list down in each view; the server leaves out who is switched off unless asked. */
const VIEW_QUERIES = {
  inService: {},
  WAITING_FIRST_SIGN_IN: { status: "WAITING_FIRST_SIGN_IN" },
  SWITCHED_OFF: { status: "SWITCHED_OFF" },
  all: { include_switched_off: "true" },
} as const;

export type TeamView = keyof typeof VIEW_QUERIES;

export const TEAM_VIEWS = ["inService", "WAITING_FIRST_SIGN_IN", "SWITCHED_OFF", "all"] as const;

const teamQuery = (view: TeamView): { status?: string; include_switched_off?: string } => VIEW_QUERIES[view];

/** How many each view holds; nothing before the list was read. */
export function teamCounts(summary?: TeamSummary): Partial<Record<TeamView, number>> {
  if (!summary) return {};
  const { not_switched_off, by_status } = summary;
  return {
    inService: not_switched_off,
    WAITING_FIRST_SIGN_IN: by_status.waiting_first_sign_in,
    SWITCHED_OFF: by_status.switched_off,
    all: by_status.all,
  };
}

export const useTeam = (view: TeamView, search: string) =>
  usePages(
    keys.team.list(view, search),
    (page) =>
      api.get("/team/", {
        query: { ...page, ordering: "name", ...teamQuery(view), ...(search && { search }) },
      }),
    { keepSummary: true },
  );

export const useStaff = (id: string) =>
  useQuery({
    queryKey: keys.team.one(id),
    queryFn: () => api.get("/team/{staff_id}/", { path: { staff_id: id } }),
    enabled: !!id,
  });

export const useStaffSessions = (id: string, enabled: boolean) =>
  useQuery({
    queryKey: keys.team.one(id, "sessions"),
    queryFn: () => api.get("/team/{staff_id}/sessions/", { path: { staff_id: id } }),
    enabled,
  });
