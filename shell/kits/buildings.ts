import { useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";
import type { ChoiceOption } from "@/ui";
import { optionOf } from "./options";

/** The choice of no building in particular, among the ids of the buildings. It is never sent. */
export const WHOLE_RESIDENCE = "residence";

/** The buildings to choose from, in every form and filter. */
export const useBuildings = () =>
  useQuery({
    queryKey: ["buildings", "choices"],
    queryFn: () => api.get("/buildings/choices/", { query: { page_size: 100, ordering: "name" } }),
    staleTime: 5 * 60_000,
  });

/** Staff of some buildings say which one a record is for. */
export const mustNameBuilding = (building: string, allBuildings: boolean): boolean =>
  !allBuildings && building === WHOLE_RESIDENCE;

/** The building of staff who work in that one alone: their forms open with it. */
export const onlyBuilding = (allBuildings: boolean, choices: { results: Named[] } | null) =>
  !allBuildings && choices?.results.length === 1 ? choices.results[0] : undefined;

/** The buildings to choose from, after `first` (the whole residence, say). Without buildings there is nothing to choose. */
export function useBuildingOptions(first?: ChoiceOption | false): ChoiceOption[] {
  const buildings = useBuildings().data?.results ?? [];
  if (!buildings.length) return [];
  return [...(first ? [first] : []), ...buildings.map(optionOf)];
}
