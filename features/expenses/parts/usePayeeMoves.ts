import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { supplierFormHref, useGoBack } from "@/shell/addresses";
import { useConfirmedWrite } from "@/shell/kits/act";
import { type Move, moves } from "@/shell/kits/moves";
import { useCan } from "@/shell/me";
import type { Payee } from "../data/payees";

/** What can be done with a supplier's record. */
export function usePayeeMoves(): { busy: boolean; movesOf: (payee: Payee) => Move[] } {
  const t = useT("syndics.suppliers.detail");
  const router = useRouter();
  const goBack = useGoBack();
  const can = useCan();
  const { busy, ask, send } = useConfirmedWrite();
  const mayChange = can("payees.change");

  const movesOf = ({ id, name, is_active }: Payee) => {
    const path = { payee_id: id };
    const switchOff = () =>
      ask({
        title: t("switchOffDialog.title", { name }),
        body: t("switchOffDialog.description"),
        keep: t("switchOffDialog.keep"),
        submit: t("switchOffDialog.submit"),
        call: () => api.post("/payees/{payee_id}/switch-off/", { path }),
        done: t("switchOffDialog.done"),
      });
    const switchOn = () =>
      void send({
        call: () => api.post("/payees/{payee_id}/switch-on/", { path }),
        done: t("switchedOn"),
      });
    const remove = () =>
      ask({
        title: t("deleteDialog.title", { name }),
        body: t("deleteDialog.description"),
        keep: t("deleteDialog.keep"),
        submit: t("deleteDialog.submit"),
        destructive: true,
        call: () => api.delete("/payees/{payee_id}/", { path }),
        done: t("deleteDialog.done"),
        next: goBack,
      });
    return moves(
      mayChange && {
        key: "edit",
        label: t("edit"),
        icon: "edit",
        run: () => router.push(supplierFormHref({ id })),
      },
      mayChange && is_active && { key: "off", label: t("switchOff"), icon: "block", run: switchOff },
      mayChange && !is_active && { key: "on", label: t("switchOn"), icon: "restore", run: switchOn },
      can("payees.delete") && {
        key: "delete",
        label: t("delete"),
        icon: "trash",
        tone: "destructive",
        run: remove,
      },
    );
  };
  return { busy, movesOf };
}
