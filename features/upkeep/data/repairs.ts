import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";

/** A reported problem, followed until it is repaired. */
export type Repair = {
  id: string;
  title: string;
  /** Nothing for the whole residence. */
  building: { id: string; name: string } | null;
};

export const useRepair = (id: string) =>
  useQuery({
    queryKey: ["repair", id],
    queryFn: () => api.get("/repairs/{repair_id}/", { path: { repair_id: id } }),
    enabled: !!id,
  });
