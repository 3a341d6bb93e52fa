import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import type { IsoInstant } from "@/core/format";
import { useCan } from "@/shell/me";
import { useEmailChangeFigures } from "./owners";

/** An owner asks for another e-mail address or name than the one that the residence keeps. */
export interface OwnerChange {
  id: string;
  owner: { name: string };
  status: "PENDING" | "CONFIRMED" | "REJECTED";
  requested_at: IsoInstant;
  decided_at: IsoInstant | null;
  rejection_reason: string | null;
  units: string[];
}

export type OwnerEmailChange = OwnerChange & { current_email: string; new_email: string };
export type OwnerNameChange = OwnerChange & { current_name: string; new_name: string };

/** How many requests of each kind wait for an answer; none until it is read. */
export function usePendingCounts() {
  const maySee = useCan()("owners.see");
  const emails = useEmailChangeFigures(maySee);
  const names = useQuery({
    queryKey: ["changes", "name", "count"],
    queryFn: () => api.get("/owner-name-changes/", { query: { status: "PENDING", page_size: 1 } }),
    enabled: maySee,
  });
  return { email: emails.data?.pending_count ?? 0, name: names.data?.count ?? 0 };
}

export function usePendingChanges(): number {
  const { email, name } = usePendingCounts();
  return email + name;
}
