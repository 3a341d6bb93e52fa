import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { useCan } from "../me";
import type { Read } from "./read";

export const useUnitRecord = (id: string, enabled = true) =>
  useQuery({
    queryKey: keys.unit.of(id),
    queryFn: () => api.get("/units/{unit_id}/", { path: { unit_id: id } }),
    enabled,
  });

export const useUnitAccount = (id: string, enabled = true) =>
  useQuery({
    queryKey: keys.unit.account(id),
    queryFn: () => api.get("/units/{unit_id}/account/", { path: { unit_id: id } }),
    enabled,
  });

/** The unit that a form is about, named by whatever the user may read of it: its record or its account. */
export function useNamedUnit(id: string): Read<{ id: string; reference: string }> {
  const can = useCan();
  const record = useUnitRecord(id, !!id && can("units.see"));
  const account = useUnitAccount(id, !!id && !can("units.see") && can("charges.see"));
  const read = can("units.see") ? record : account;
  return { ...read, data: record.data ?? account.data?.unit };
}
