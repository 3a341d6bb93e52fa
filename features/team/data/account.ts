import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoInstant } from "@/core/format";
import { inSession } from "@/core/session";
import type { IconName } from "@/ui";

/** Kinds of notifications, in the order in which they are listed. */
export const EMAIL_GROUPS = ["SECURITY", "BILLING", "SUPPORT", "OPERATIONS", "ANNOUNCEMENTS"] as const;

export interface EmailPreference {
  /** One of the groups above; a newer server may know more of them. */
  event_group: string;
  /** Without it the group's e-mails are always sent. */
  has_optional_email: boolean;
  email_enabled: boolean;
}

/** Where the account is signed in now. */
export interface AccountSession {
  id: string;
  client_kind: string;
  device_label: string;
  is_current: boolean;
  last_used_at: IsoInstant;
  ip_address: string;
}

export type SignInStage =
  "PASSWORD" | "SECOND_STEP" | "RECOVERY_CODE" | "CHOOSE_RESIDENCE" | "SWITCH_RESIDENCE" | "PASSWORD_RESET";

/** Somebody signed in to the account, or tried to. */
export interface SignInEntry {
  occurred_at: IsoInstant;
  success: boolean;
  device_label: string;
  step: SignInStage;
  ip_address: string;
}

export const useEmailPreferences = () =>
  useQuery({
    queryKey: keys.account.preferences(),
    queryFn: ({ signal }) => api.get("/notifications/preferences/", { signal }),
  });

export const useSessions = () =>
  useQuery({
    queryKey: keys.account.sessions(),
    queryFn: ({ signal }) => inSession(() => api.get("/auth/sessions/", { signal })),
    select: ({ results }) => orderSessions(results),
  });

export const useSignIns = () =>
  useQuery({
    queryKey: keys.account.signIns(),
    queryFn: ({ signal }) => inSession(() => api.get("/auth/sign-ins/", { signal })),
    select: ({ results }) => results,
  });

export const usePasswordPolicy = () =>
  useQuery({
    queryKey: keys.account.passwordPolicy(),
    queryFn: ({ signal }) => inSession(() => api.get("/auth/password-policy/", { signal })),
    staleTime: 600_000,
  });

/**
 * For calls with a password or a code. Those are never sent again by themselves, as a wrong one would count twice: a
 * read before them renews the session where its token has run out.
 */
export async function onceInSession<Answer>(call: () => Promise<Answer>): Promise<Answer> {
  await api.get("/me/");
  return call();
}

/** This phone first, then the others by their last use. */
export const orderSessions = (sessions: readonly AccountSession[]): AccountSession[] =>
  [...sessions].sort(
    (a, b) =>
      Number(b.is_current) - Number(a.is_current) ||
      Number(a.last_used_at < b.last_used_at) - Number(a.last_used_at > b.last_used_at),
  );

export type SignInView = "all" | "success" | "failed";

export const signInsOf = (entries: readonly SignInEntry[], view: SignInView): SignInEntry[] =>
  entries.filter(({ success }) => view === "all" || success === (view === "success"));

export function deviceIcon(kind: string): IconName {
  if (kind === "MOBILE") return "phone";
  return kind === "DESKTOP" ? "computer" : "web";
}

/** A key as people copy it by hand: in groups of four. */
export const groupKey = (key: string): string => key.replace(/\s/g, "").replace(/.{4}(?=.)/g, "$& ");
