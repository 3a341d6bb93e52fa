import { useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoDay, IsoInstant } from "@/core/format";
import { permitted } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import type { MaintenanceState } from "./equipmentKinds";

export type EquipmentListItem = {
  id: string;
  name: string;
  /** One of `KINDS`, or one that this app does not know yet. */
  kind: string;
  /** Null for the whole residence. */
  building: Named | null;
  /** False once it was removed or replaced. */
  is_active: boolean;
  maintenance_state: MaintenanceState;
  /** Null while no visit is planned. */
  next_service_on: IsoDay | null;
  /** Below zero once that day has passed. */
  days_until_next: number | null;
};

/** A machine that the residence shares, with the dates of its upkeep. What a visit costs is an expense. */
export type Equipment = EquipmentListItem & {
  location: string | null;
  brand: string | null;
  model: string | null;
  serial_number: string | null;
  installed_on: IsoDay | null;
  /** The supplier that looks after it. */
  maintained_by: Named | null;
  last_serviced_on: IsoDay | null;
  /** Null for no regular upkeep. */
  service_interval_months: number | null;
  deactivated_at: IsoInstant | null;
  deactivation_reason: string | null;
  note: string | null;
  service_count: number;
  open_repair_count?: number;
};

export type EquipmentSummary = {
  /** How many are in service. */
  active: number;
  count_by_state: Record<MaintenanceState, number>;
};

/** Whoever deletes one that has a history would lose it. */
export const inUse = ({ service_count, open_repair_count = 0 }: Equipment): boolean =>
  service_count > 0 || open_repair_count > 0;

/** The machines in service, for a form that asks what a problem is about. */
export function useEquipmentChoices() {
  const maySee = useCan()("equipment.see");
  return permitted(
    useQuery({
      queryKey: keys.equipment.choices(),
      queryFn: () => api.get("/equipment/", { query: { page_size: 100, ordering: "name" } }),
      select: ({ results }) => results.filter((machine) => machine.is_active),
      enabled: maySee,
    }),
  );
}

export const useEquipment = (id: string) =>
  useQuery({
    queryKey: keys.equipment.one(id),
    queryFn: () => api.get("/equipment/{equipment_id}/", { path: { equipment_id: id } }),
    enabled: !!id,
  });

/** The problems last reported on a machine. */
export function useEquipmentRepairs(id: string) {
  const maySee = useCan()("repairs.see");
  return permitted(
    useQuery({
      queryKey: keys.repairs.equipment(id),
      queryFn: () =>
        api.get("/repairs/", { query: { equipment: id, page_size: 10, ordering: "-reported_on" } }),
      enabled: !!id && maySee,
    }),
  );
}
