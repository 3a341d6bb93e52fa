/*
 * Turns a supplier into the list of moves that its screen can offer. The hook sets up one
 * confirmed write and ties it to the read it is given; `movesOf` then works out the list for the
 * payee it gets, so it can wait until the record is there. Two separate rights take part: one for
 * changing, one for deleting.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { supplierFormHref, useGoBack } from "@/shell/addresses";
import { useConfirmedWrite } from "@/shell/kits/act";
import type { Read } from "@/shell/kits/read";
import { type Move, moves } from "@/shell/kits/record/moves";
import { recordMoves } from "@/shell/kits/record/recordMoves";
import { useCan } from "@/shell/me";
import type { Payee } from "../data/payees";

/** What can be done with a supplier's record. */
export function usePayeeMoves(read: Read<unknown>): { busy: boolean; movesOf: (payee: Payee) => Move[] } {
  const t = useT("syndics.suppliers.detail");
  const router = useRouter();
  const goBack = useGoBack();
  const can = useCan();
  const write = useConfirmedWrite();
  const record = recordMoves(write, { read });
  const mayChange = can("payees.change");

  // A move that doesn't apply is passed as `false` and is missing from the list. With both rights,
  // an active supplier gets edit, switch off and delete; with `payees.delete` alone, just delete.
  const movesOf = ({ id, name, is_active }: Payee) => {
    const path = { payee_id: id };
    return moves(
      mayChange && record.edit(t("edit"), () => router.push(supplierFormHref({ id }))),
      mayChange &&
        is_active &&
        record.switchOff(t("switchOff"), {
          title: t("switchOffDialog.title", { name }),
          body: t("switchOffDialog.description"),
          keep: t("switchOffDialog.keep"),
          submit: t("switchOffDialog.submit"),
          call: () => api.post("/payees/{payee_id}/switch-off/", { path }),
          done: t("switchOffDialog.done"),
        }),
      mayChange &&
        !is_active &&
        record.switchOn(t("switchOn"), {
          call: () => api.post("/payees/{payee_id}/switch-on/", { path }),
          done: t("switchedOn"),
        }),
      can("payees.delete") &&
        record.remove(t("delete"), {
          title: t("deleteDialog.title", { name }),
          body: t("deleteDialog.description"),
          keep: t("deleteDialog.keep"),
          submit: t("deleteDialog.submit"),
          // Once this succeeds the record no longer exists, which is why `next` leads back rather
          // than leaving the user on its page.
          call: () => api.delete("/payees/{payee_id}/", { path }),
          done: t("deleteDialog.done"),
          next: goBack,
        }),
    );
  };
  // The moves that write share one `write`, so a single flag tells the screen that one of them is
  // under way.
  return { busy: write.busy, movesOf };
}
