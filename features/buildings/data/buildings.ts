/*
 * Describes a building and reads the list of buildings with their unit counts through a cached
 * query.
 */
import { useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";
import { keys } from "@/core/api/keys";

export interface BuildingFacts {
  name: string;
  address: string | null;
  floors: number | null;
}

export interface BuildingRecord extends Named, BuildingFacts {
  unit_count: number;
  unit_types: { name: string; unit_count: number }[];
}

/** The buildings with their units counted. */
export const useCountedBuildings = () =>
  useQuery({
    queryKey: keys.buildings.counted(),
    // Asks for a single page of up to 100 buildings, sorted by name; no further page is read.
    queryFn: () =>
      api.get("/buildings/", {
        query: { include: "summary", page_size: 100, ordering: "name" },
      }),
  });
