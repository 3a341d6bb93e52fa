import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { api, type Named } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoDay } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";
import { rowOf } from "@/shell/kits/list/recordInList";
import type { Read } from "@/shell/kits/read";

/** One time that a machine was looked after. */
export type ServiceVisit = {
  id: string;
  serviced_on: IsoDay;
  /** The supplier that came. */
  performed_by: Named | null;
  /** The technician. */
  performed_by_name: string | null;
  note: string | null;
  recorded_by: { name: string } | null;
  in_support_session: boolean;
};

/** What a visit on some day would do to the next one. */
export type NextServiceProposal = {
  /** Null for a machine without regular upkeep. */
  next_service_on: IsoDay | null;
  /** Only the latest visit moves the next one. */
  is_latest: boolean;
};

type Options = { keep?: (visit: ServiceVisit) => boolean; enabled?: boolean };

/** The visits of a machine, the latest first. */
export const useVisits = (equipmentId: string, { keep, enabled = true }: Options = {}) =>
  usePages(
    keys.equipment.visits(equipmentId),
    (page) =>
      api.get("/equipment/{equipment_id}/services/", {
        path: { equipment_id: equipmentId },
        query: { ...page, page_size: 20 },
      }),
    { enabled: !!equipmentId && enabled, keep },
  );

/** One visit. The server tells them in pages only, so these are read until it is found or none is left. */
export function useVisit(equipmentId: string, id: string): Read<ServiceVisit> {
  const visits = useVisits(equipmentId, { keep: (visit) => visit.id === id, enabled: !!id });
  const read = rowOf(visits);
  const found = read.data;
  // While the pages are read again it may be on none of them for a moment.
  const [last, setLast] = useState(found);
  if (found && found !== last) setLast(found);
  return {
    ...read,
    data: found ?? last,
    again: async () => {
      await visits.refresh({ throwOnError: true });
      return false;
    },
  };
}

/** What a visit on that day would do to the next one; nothing is asked without a day. */
export const useNextProposal = (equipmentId: string, servicedOn: IsoDay, enabled = true) =>
  useQuery({
    queryKey: keys.equipment.proposal(equipmentId, servicedOn),
    queryFn: () =>
      api.get("/equipment/{equipment_id}/next-service-proposal/", {
        path: { equipment_id: equipmentId },
        query: { serviced_on: servicedOn },
      }),
    enabled: enabled && /^\d{4}-\d{2}-\d{2}$/.test(servicedOn),
  });
