import type { PermissionRule } from "@/shell/permissions";
import { isRemoved, type ResidenceDocument } from "./documents";

/** What is done with a document most stands in buttons, the rest in rows further down. */
export function documentMoves(
  document: Pick<ResidenceDocument, "status" | "visible_to_owners">,
  can: (rule: PermissionRule) => boolean,
  inSupportSession: boolean,
) {
  const mayChange = can("documents.change");
  const mayDelete = can("documents.delete");
  if (isRemoved(document)) return { buttons: mayDelete ? (["restore"] as const) : [], rows: [] };
  // What owners see is for the residence to decide.
  const visibility = document.visible_to_owners ? ("hide" as const) : ("show" as const);
  return {
    buttons: mayChange ? (["edit", "version"] as const) : [],
    rows: [
      ...(mayChange && !inSupportSession ? [visibility] : []),
      ...(mayDelete ? (["remove"] as const) : []),
    ],
  };
}
