/*
 * Ties each action that needs a reason to its POST call and to the refresh that goes with it. An
 * unchecked value passes isReasonKind first, and reasonKind then gives the entry for it.
 */
import { api, type RequestWith } from "@/core/api";
import { type Refresh, refreshCorrections, refreshExpenses, refreshRepairs } from "@/shell/refresh";

type Kind = {
  /**
   * Each entry puts the id under the name its path's placeholder has, spread after the request so
   * that this path wins.
   */
  send: (id: string, request: RequestWith<{ reason: string }>) => Promise<unknown>;
  refresh: Refresh;
};

/** What can be cancelled or reopened with a reason, and what is asked of the server for it. */
const KINDS = {
  "repair-cancel": {
    send: (repair_id, request) =>
      api.post("/repairs/{repair_id}/cancel/", { ...request, path: { repair_id } }),
    refresh: refreshRepairs,
  },
  "repair-reopen": {
    send: (repair_id, request) =>
      api.post("/repairs/{repair_id}/reopen/", { ...request, path: { repair_id } }),
    refresh: refreshRepairs,
  },
  "expense-cancel": {
    send: (expense_id, request) =>
      api.post("/expenses/{expense_id}/cancel/", { ...request, path: { expense_id } }),
    refresh: refreshExpenses,
  },
  "withdrawal-cancel": {
    send: (withdrawal_id, request) =>
      api.post("/small-cash/withdrawals/{withdrawal_id}/cancel/", { ...request, path: { withdrawal_id } }),
    refresh: refreshExpenses,
  },
  "refund-cancel": {
    // The parameter has the same name as in "payee-refund-cancel" but goes to another endpoint;
    // only the kind tells the two apart.
    send: (refund_id, request) =>
      api.post("/refunds/{refund_id}/cancel/", { ...request, path: { refund_id } }),
    refresh: refreshCorrections,
  },
  "payee-refund-cancel": {
    send: (refund_id, request) =>
      api.post("/payee-refunds/{refund_id}/cancel/", { ...request, path: { refund_id } }),
    refresh: refreshCorrections,
  },
  "deposit-cancel": {
    send: (deposit_id, request) =>
      api.post("/cash-deposits/{deposit_id}/cancel/", { ...request, path: { deposit_id } }),
    refresh: refreshCorrections,
  },
  "contribution-cancel": {
    send: (contribution_id, request) =>
      api.post("/contributions/{contribution_id}/cancel/", { ...request, path: { contribution_id } }),
    refresh: refreshCorrections,
  },
} satisfies Record<string, Kind>;

/**
 * Follows the keys of KINDS, which `satisfies` keeps as literals; a Record annotation there would
 * widen this to string.
 */
export type ReasonKind = keyof typeof KINDS;

/**
 * Object.hasOwn refuses inherited names such as "toString", which the `in` operator would let
 * through.
 */
export const isReasonKind = (kind: unknown): kind is ReasonKind =>
  typeof kind === "string" && Object.hasOwn(KINDS, kind);

export const reasonKind = (kind: ReasonKind): Kind => KINDS[kind];
