/*
 * Prepares the hooks and moves for an owner's menu, then returns a function that builds the header
 * button for a given owner. Editing and deleting are each offered on their own right. After a
 * deletion the user is led back, as the record no longer exists.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { ownerFormHref, type RecordTab, useGoBack } from "@/shell/addresses";
import { useAct } from "@/shell/kits/act";
import type { Read } from "@/shell/kits/read";
import { moves, useMenuButton } from "@/shell/kits/record/moves";
import { recordMoves } from "@/shell/kits/record/recordMoves";
import { useCan } from "@/shell/me";
import type { OwnerRecord } from "../data/owners";

/** The header button that opens what can be done with an owner; absent for those who may do nothing. */
export function useOwnerMenu(tab: RecordTab, read: Read<unknown>) {
  const t = useT("mobile.setup.ownerActions");
  const can = useCan();
  const router = useRouter();
  const goBack = useGoBack();
  const record = recordMoves(useAct(), { read });
  const menuButton = useMenuButton();
  // No hook is called in here, so a screen may use this function once the owner has been read, or
  // not at all.
  return ({ id, name }: OwnerRecord) => {
    const list = moves(
      can("owners.change") && record.edit(t("edit"), () => router.push(ownerFormHref(tab, id))),
      can("owners.delete") &&
        record.remove(t("delete"), {
          title: t("deleteTitle", { name }),
          body: t("deleteBody"),
          call: () => api.delete("/owners/{owner_id}/", { path: { owner_id: id } }),
          done: t("deleted", { name }),
          next: goBack,
        }),
    );
    return menuButton(t("more"), name, list);
  };
}
