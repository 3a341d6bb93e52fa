import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";

/** The types that a unit may have, in its form and in the filters. */
export const useUnitTypeChoices = (enabled = true) =>
  useQuery({
    enabled,
    queryKey: keys.unitTypes.choices(),
    queryFn: () =>
      api.get("/unit-types/", {
        query: { is_active: true, page_size: 100, ordering: "name" },
      }),
  });
