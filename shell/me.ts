import { queryOptions, useQuery } from "@tanstack/react-query";
import { useState, useSyncExternalStore } from "react";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { watchAppState } from "@/core/device/appState";
import { type IsoDay, type Language, todayIn } from "@/core/format";
import { isText, sound } from "@/core/guards";
import { useT, ZONE } from "@/core/messages";
import { queryClient, startSession, useSession } from "@/core/session";
import { useWrite } from "./kits/act";
import { isGranted, type PermissionRule, type Rights } from "./permissions";
import { refreshResidence } from "./refresh";

export type { PermissionRule } from "./permissions";

/** The residence that the account works on. */
interface SyndicRecord {
  id: string;
  display_name: string;
  timezone: string;
  setup_complete: boolean;
  residence_started: boolean;
  simple_mode: boolean;
  default_language: Language;
}

/** The signed-in account inside the residence that it works on. */
export interface MeRecord extends Rights {
  id: string;
  display_name: string;
  name: string;
  name_ar: string;
  email: string | null;
  phone: string | null;
  second_phone: string | null;
  photo_url: string | null;
  avatar_key: string | null;
  language: Language;
  is_syndic_admin: boolean;
  /** This sign-in is a support agent's own. */
  is_support_session: boolean;
  /** Support agents present in the residence now. Only whether there are any counts. */
  active_support_sessions: readonly unknown[] | null;
  unread_notification_count: number;
  second_step_on: boolean;
  syndic: SyndicRecord;
  /** Stands in for `syndic` on accounts without one. */
  residence?: { simple_mode?: boolean } | null;
}

/** Every screen asks for the rights and shows the names. */
const soundMe = sound(
  ({ permissions, display_name, syndic }: MeRecord) =>
    Array.isArray(permissions) && isText(display_name) && (!syndic || isText(syndic.display_name)),
);

const ME = queryOptions({
  queryKey: keys.me.of(),
  queryFn: ({ signal }) => api.get("/me/", { signal }),
  staleTime: 60_000,
});

export function useMe() {
  const signedIn = useSession((session) => session.status === "signedIn");
  return useQuery({ ...ME, select: soundMe, enabled: signedIn });
}

/** Takes up the kept session, and asks for its account without waiting for a screen that shows it. */
export async function startWithMe(): Promise<void> {
  await startSession();
  if (useSession.getState().status === "signedIn") void queryClient.prefetchQuery(ME);
}

/** Tells whether the account may do something. Nothing is granted until the account is known. */
export function useCan(): (rule: PermissionRule) => boolean {
  const { data: me } = useMe();
  return (rule) => isGranted(me, rule);
}

/** The time zone in which the residence counts its days. */
export function useZone(): string {
  const { data: me } = useMe();
  return me?.syndic?.timezone || ZONE;
}

const DAY_CHECK_MS = 60_000;

function watchDay(tell: () => void): () => void {
  const stop = watchAppState(tell);
  const timer = setInterval(tell, DAY_CHECK_MS);
  return () => {
    stop();
    clearInterval(timer);
  };
}

/** The day it is in a time zone. A screen that is open at midnight, or was over night, goes on with the new day. */
export const useDayIn = (zone: string): IsoDay => useSyncExternalStore(watchDay, () => todayIn(zone));

/** The day it is where the residence stands. */
export const useToday = (): IsoDay => useDayIn(useZone());

/** The calendar year it is there. */
export const useThisYear = (): number => Number(useToday().slice(0, 4));

export const SIMPLE_MODE_SETTING = "display.simple_mode";

export function useSimpleMode(): boolean {
  const { data: me } = useMe();
  return (me?.syndic ?? me?.residence)?.simple_mode === true;
}

/** Busy until the new mode has been read back, so that a switch never falls back to the old one. */
export function useChangeSimpleMode() {
  const t = useT("mobile.simple");
  const [wanted, setWanted] = useState<boolean>();
  const { busy, send } = useWrite(refreshResidence, (key) => t(key === "ok" ? "ok" : "failed"));
  const change = (value: boolean) => {
    setWanted(value);
    const path = { key: SIMPLE_MODE_SETTING };
    void send({
      call: () => api.patch("/settings/{key}/", { path, body: { value } }),
      done: t(value ? "simpleDone" : "fullDone"),
    });
  };
  return { busy, wanted: busy ? wanted : undefined, change };
}
