import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { everyPage } from "@/shell/kits/list/everyPage";
import { inOrder } from "./assemblies";

export const DECISION_MAX = 2000;

export const RESULTS = ["ACCEPTED", "REFUSED"] as const;
export type DecisionResult = (typeof RESULTS)[number];

export type AssemblyDecision = {
  id: string;
  text: string;
  /** Also its number. */
  position: number;
  /** The point of the agenda that it answers. */
  agenda_point_id: string | null;
  result: DecisionResult;
};

/** `agenda_point_id`: null when it answers none. */
export type DecisionBody = { text: string; result: DecisionResult; agenda_point_id: string | null };

/** In their order. */
export const useAssemblyDecisions = (id: string) =>
  useQuery({
    queryKey: keys.assembly.decisions(id),
    queryFn: () =>
      everyPage((query) =>
        api.get("/assemblies/{assembly_id}/decisions/", { path: { assembly_id: id }, query }),
      ),
    select: inOrder,
    enabled: !!id,
  });
