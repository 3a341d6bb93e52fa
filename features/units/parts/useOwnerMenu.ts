/*
 * Builds the header menu of an owner: editing opens the form, deleting asks first. The hooks run
 * once when useOwnerMenu is called, and the function it returns can then be used as soon as the
 * owner's record is there.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { ownerFormHref, type RecordTab, useGoBack } from "@/shell/addresses";
import { useAct } from "@/shell/kits/act";
import { moves, useMenuButton } from "@/shell/kits/moves";
import { useCan } from "@/shell/me";
import type { OwnerRecord } from "../data/owners";

/** The header button that opens what can be done with an owner; absent for those who may do nothing. */
export function useOwnerMenu(tab: RecordTab) {
  const t = useT("mobile.setup.ownerActions");
  const can = useCan();
  const router = useRouter();
  const goBack = useGoBack();
  const act = useAct();
  const menuButton = useMenuButton();
  return ({ id, name }: OwnerRecord) => {
    // Going back is left to `next`, after the deletion, since the screen underneath belongs to an
    // owner that no longer exists.
    const remove = () =>
      act.ask({
        title: t("deleteTitle", { name }),
        body: t("deleteBody"),
        submit: t("delete"),
        destructive: true,
        call: () => api.delete("/owners/{owner_id}/", { path: { owner_id: id } }),
        done: t("deleted", { name }),
        next: goBack,
      });
    // The two rights are independent: somebody may have the one without the other, and the menu
    // then holds a single move.
    const list = moves(
      can("owners.change") && {
        key: "edit",
        label: t("edit"),
        icon: "edit",
        run: () => router.push(ownerFormHref(tab, id)),
      },
      can("owners.delete") && {
        key: "delete",
        label: t("delete"),
        icon: "trash",
        tone: "destructive",
        run: remove,
      },
    );
    return menuButton(t("more"), name, list);
  };
}
