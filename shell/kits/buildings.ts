import { useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";

/** The choice of no building in particular, among the ids of the buildings. It is never sent. */
export const WHOLE_RESIDENCE = "residence";

/** The buildings to choose from, in every form and filter. */
export const useBuildings = () =>
  useQuery({
    queryKey: ["buildings", "choices"],
    queryFn: () => api.get("/buildings/choices/", { query: { page_size: 100, ordering: "name" } }),
    staleTime: 5 * 60_000,
  });

/** The building of staff who work in that one alone: their forms open with it. */
export const onlyBuilding = (allBuildings: boolean, choices: { results: Named[] } | null) =>
  !allBuildings && choices?.results.length === 1 ? choices.results[0] : undefined;

type Option = { key: string; label: string };

/** The buildings to choose from, after `first` (the whole residence, say). Without buildings there is nothing to choose. */
export function useBuildingOptions(first?: Option | false): Option[] {
  const buildings = useBuildings().data?.results ?? [];
  if (!buildings.length) return [];
  return [...(first ? [first] : []), ...buildings.map(({ id, name }) => ({ key: id, label: name }))];
}
