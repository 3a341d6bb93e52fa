import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoInstant } from "@/core/format";
import type { MeRecord } from "@/shell/me";

/** The latest request to delete the residence. The vendor decides on it. */
export interface DeletionRequest {
  status: "PENDING" | "REJECTED" | "WITHDRAWN";
  requested_at: IsoInstant | null;
  requested_by_name: string;
  reason: string | null;
  decided_at: IsoInstant | null;
  /** What the vendor wrote with a refusal. */
  decision_note: string | null;
}

export interface DeletionState {
  can_request: boolean;
  request: DeletionRequest | null;
}

export const useDeletionState = (enabled = true) =>
  useQuery({
    queryKey: keys.residence.deletion(),
    queryFn: () => api.get("/residence/deletion-request/"),
    enabled,
  });

export const askDeletion = (body: { reason?: string }, idempotencyKey: string) =>
  api.post("/residence/deletion-request/", { body, idempotencyKey, needs: "request" });

export const withdrawDeletion = () => api.delete("/residence/deletion-request/", { needs: "request" });

export const isPending = (state: DeletionState | undefined): boolean => state?.request?.status === "PENDING";

/** Only the residence's administrator, and never the vendor's support in their place. */
export const mayAskDeletion = (me: MeRecord | undefined): boolean =>
  me?.is_syndic_admin === true && !me.is_support_session;
