import { useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { ChoiceOption } from "@/ui";
import { choicesWith, optionOf } from "./form/options";

/** The choice of no building in particular, among the ids of the buildings. It is never sent. */
export const WHOLE_RESIDENCE = "residence";

/** The buildings to choose from, in every form and filter. */
export const useBuildings = () =>
  useQuery({
    queryKey: keys.buildings.choices(),
    queryFn: () => api.get("/buildings/choices/", { query: { page_size: 100, ordering: "name" } }),
    staleTime: 5 * 60_000,
  });

/** Staff of some buildings say which one a record is for. */
export const mustNameBuilding = (building: string, allBuildings: boolean): boolean =>
  !allBuildings && building === WHOLE_RESIDENCE;

/** The building of staff who work in that one alone: their forms open with it. */
export const onlyBuilding = (allBuildings: boolean, choices: { results: Named[] } | null) =>
  !allBuildings && choices?.results.length === 1 ? choices.results[0] : undefined;

export const useBuilding = (id: string) =>
  useQuery({
    queryKey: keys.buildings.one(id),
    queryFn: () => api.get("/buildings/{building_id}/", { path: { building_id: id } }),
    enabled: !!id,
  });

/**
 * The buildings to choose from, after `first` (the whole residence, say). Without buildings there is nothing to choose.
 * The one that is `chosen` is among them, also where there are more than the server gives.
 */
export function useBuildingOptions(first?: ChoiceOption | false, chosen = WHOLE_RESIDENCE): ChoiceOption[] {
  const listed = useBuildings().data?.results ?? [];
  const isListed = !listed.length || chosen === WHOLE_RESIDENCE || listed.some(({ id }) => id === chosen);
  const { data: other } = useBuilding(isListed ? "" : chosen);
  const buildings = choicesWith(listed, other && { id: chosen, name: other.name });
  if (!buildings.length) return [];
  return [...(first ? [first] : []), ...buildings.map(optionOf)];
}
