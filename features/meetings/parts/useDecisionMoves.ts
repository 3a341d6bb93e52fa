/*
 * Gives a function that builds the menu of one decision, so the hooks run once for the whole list
 * and not once per row. Moving a decision is sent at once with its new position, editing opens a
 * route, and deleting asks first and checks the decision against a fresh read. Without
 * `assemblies.change` the menus are empty.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { decisionHref } from "@/shell/addresses";
import { type Move, moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { type AssemblyDecision, useAssemblyDecisions } from "../data/decisions";
import { stepMoves } from "./stepMoves";
import { useAssemblyWrite } from "./useAssemblyWrite";

/** What can be done with one of an assembly's decisions, given in their order. */
export function useDecisionMoves(assembly: string, decisions: readonly AssemblyDecision[]) {
  const t = useT("syndics.assemblies.decisions");
  const router = useRouter();
  const write = useAssemblyWrite();
  const read = useAssemblyDecisions(assembly);
  const mayChange = useCan()("assemblies.change");
  return ({ id, text, result }: AssemblyDecision): Move[] => {
    if (!mayChange) return [];
    const path = { assembly_id: assembly, decision_id: id };
    // `stepMoves` works out the position from the order of `decisions` and passes it in. The
    // request carries that position alone, so text and result stay out of it.
    const take = (position: number) =>
      void write.send({
        call: () =>
          api.patch("/assemblies/{assembly_id}/decisions/{decision_id}/", { path, body: { position } }),
      });
    const remove = () =>
      write.ask({
        of: id,
        // The others may move, also by the user's own last press.
        restsOn: async () => {
          // With `throwOnError` a failed read rejects. Without it the refetch would resolve with
          // the data read earlier, and the comparison would pass on an old list.
          const { data } = await read.refetch({ throwOnError: true });
          // The position is left out on purpose of the comparison: a decision that has merely
          // moved still counts as the same. A missing id, another text or another result gives
          // false, and so does a read without data.
          return !!data?.some((now) => now.id === id && now.text === text && now.result === result);
        },
        title: t("remove"),
        body: text,
        submit: t("remove"),
        destructive: true,
        call: () => api.delete("/assemblies/{assembly_id}/decisions/{decision_id}/", { path }),
        done: t("removed"),
      });
    return moves(
      { key: "edit", icon: "edit", label: t("edit"), run: () => router.push(decisionHref(assembly, id)) },
      ...stepMoves(decisions, id, t, take),
      { key: "remove", icon: "trash", label: t("remove"), tone: "destructive", run: remove },
    );
  };
}
