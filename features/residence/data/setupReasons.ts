import { api, type RequestWith } from "@/core/api";
import { type Refresh, refreshAccess, refreshSetup } from "@/shell/refresh";

/** Units attached to one that is switched off: each stays, is let go, or is switched off with it. */
export const ATTACHED_UNIT_ACTIONS = ["LEAVE", "DETACH", "SWITCH_OFF"] as const;
export type AttachedUnitAction = (typeof ATTACHED_UNIT_ACTIONS)[number];

/** Each attached unit is named with what becomes of it. */
export interface UnitOffBody {
  reason: string;
  attached_units?: { unit_id: string; action: AttachedUnitAction }[];
}

type Kind = {
  send: (id: string, request: RequestWith<UnitOffBody>, parent: string) => Promise<unknown>;
  refresh: Refresh;
};
type Reasoned = RequestWith<{ reason: string }>;

/** What is undone or refused with a reason, and what is asked of the server for it. */
const KINDS = {
  "unit-off": {
    send: (unit_id, request) => api.post("/units/{unit_id}/switch-off/", { ...request, path: { unit_id } }),
    refresh: refreshSetup,
  },
  "access-off": {
    send: (owner_id, request: Reasoned) =>
      api.post("/owners/{owner_id}/access/switch-off/", { ...request, path: { owner_id } }),
    refresh: refreshAccess,
  },
  "email-reject": {
    send: (change_id, request: Reasoned) =>
      api.post("/owner-email-changes/{change_id}/reject/", { ...request, path: { change_id } }),
    refresh: refreshSetup,
  },
  "name-reject": {
    send: (change_id, request: Reasoned) =>
      api.post("/owner-name-changes/{change_id}/reject/", { ...request, path: { change_id } }),
    refresh: refreshSetup,
  },
  "amount-withdraw": {
    send: (change_id, request: Reasoned, unit_type_id) =>
      api.post("/unit-types/{unit_type_id}/amounts/{change_id}/withdraw/", {
        ...request,
        path: { unit_type_id, change_id },
      }),
    refresh: refreshSetup,
  },
} satisfies Record<string, Kind>;

export type SetupReasonKind = keyof typeof KINDS;

export const isSetupReasonKind = (kind: unknown): kind is SetupReasonKind =>
  typeof kind === "string" && Object.hasOwn(KINDS, kind);

export const setupReason = (kind: SetupReasonKind): Kind => KINDS[kind];

/** A change that never came into force hurt nobody: it goes without a word. */
export const reasonRequired = (kind: SetupReasonKind): boolean => kind !== "amount-withdraw";
