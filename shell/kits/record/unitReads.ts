import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { useCan } from "../../me";
import { useShown } from "../list/recordInList";
import type { Read } from "../read";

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

type Unit = { id: string; reference: string };

/**
 * The unit that a form is about, named by whatever the user may read of it: its record or its account. A list that has shown
 * it names it at once.
 */
export function useNamedUnit(id: string): Read<Unit> {
  const can = useCan();
  const record = useUnitRecord(id, !!id && can("units.see"));
  const mayName = can("units.see") || can("charges.see");
  const account = useUnitAccount(id, !!id && !can("units.see") && mayName);
  const listed = useShown<Unit>(keys.units.list(), (unit) => unit.id === id);
  const owing = useShown<{ unit: Unit }>(keys.reminders.arrears(), ({ unit }) => unit.id === id);
  const read = can("units.see") ? record : account;
  const data = record.data ?? account.data?.unit ?? listed ?? owing?.unit;
  return { ...read, data, isForbidden: !mayName };
}
