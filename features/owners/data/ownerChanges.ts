import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoInstant } from "@/core/format";
import { useCan } from "@/shell/me";
import { useEmailChangeFigures } from "./owners";

/** An owner asks for another e-mail address or name than the one that the residence keeps. */
interface OwnerChange {
  id: string;
  owner: { name: string };
  status: "PENDING" | "CONFIRMED" | "REJECTED";
  requested_at: IsoInstant;
  decided_at: IsoInstant | null;
  rejection_reason: string | null;
  units: string[];
}

export type OwnerEmailChange = OwnerChange & { current_email: string | null; new_email: string };
export type OwnerNameChange = OwnerChange & { current_name: string; new_name: string };

/** How many requests of each kind wait for an answer; none until it is read. */
export function usePendingCounts() {
  const maySee = useCan()("owners.see");
  const emails = useEmailChangeFigures(maySee);
  const names = useQuery({
    queryKey: keys.changes.name("count"),
    queryFn: () => api.get("/owner-name-changes/", { query: { status: "PENDING", page_size: 1 } }),
    enabled: maySee,
  });
  return { email: emails.data?.pending_count ?? 0, name: names.data?.count ?? 0 };
}

export function usePendingChanges(): number {
  const { email, name } = usePendingCounts();
  return email + name;
}

export type OwnerChangeKind = "email" | "name";

/** A request of either kind. */
export type OwnerChangeRow = OwnerChange & { before: string | null; after: string };

const readChanges = async (kind: OwnerChangeKind, query: Query): Promise<{ results: OwnerChangeRow[] }> => {
  if (kind === "email") {
    const { results } = await api.get("/owner-email-changes/", { query });
    return { results: results.map((row) => ({ ...row, before: row.current_email, after: row.new_email })) };
  }
  const { results } = await api.get("/owner-name-changes/", { query });
  return { results: results.map((row) => ({ ...row, before: row.current_name, after: row.new_name })) };
};

type Query = { status?: string; status__in?: string; ordering: string; page_size: number };

const useChanges = (kind: OwnerChangeKind, isPending: boolean, query: Query) =>
  useQuery({ queryKey: keys.changes.of(kind, isPending), queryFn: () => readChanges(kind, query) });

/** Those that wait, the oldest first. */
export const usePendingChangesOf = (kind: OwnerChangeKind) =>
  useChanges(kind, true, { status: "PENDING", ordering: "requested_at", page_size: 50 });

/** Those that were answered lately. */
export const useDecidedChanges = (kind: OwnerChangeKind) =>
  useChanges(kind, false, { status__in: "CONFIRMED,REJECTED", ordering: "-decided_at", page_size: 20 });

const CONFIRM = {
  email: "/owner-email-changes/{change_id}/confirm/",
  name: "/owner-name-changes/{change_id}/confirm/",
} as const;

/** Writes what was asked for into the owner's record. */
export const confirmChange = (kind: OwnerChangeKind, id: string) =>
  api.post(CONFIRM[kind], { path: { change_id: id }, body: {} });
