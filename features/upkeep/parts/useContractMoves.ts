/*
 * Turns a contract into the actions its screen can offer. The screen creates one write, then
 * passes that same write and its read of the contract to the second hook, which returns a function
 * from a contract to its moves. That function prepares a move for every possible key, and
 * `contractMoves` then decides which of them are shown and in what order. Some moves only open
 * another route, while undoing an early end and deleting send a request through the shared write.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { showDialog } from "@/core/device/dialogs";
import { useT } from "@/core/messages";
import {
  contractEndHref,
  contractRenewHref,
  upkeepFormHref,
  useGoBack,
  useRecordTab,
} from "@/shell/addresses";
import { useWrite } from "@/shell/kits/act";
import type { Read } from "@/shell/kits/read";
import type { Move } from "@/shell/kits/record/moves";
import { recordMoves } from "@/shell/kits/record/recordMoves";
import { useCan } from "@/shell/me";
import { refreshContracts } from "@/shell/refresh";
import { type ContractMove, contractMoves } from "../data/contractMoves";
import type { Contract } from "../data/contracts";

/** Writes of one press on a contract; its screen makes one at a time. */
export function useContractWrite() {
  const t = useT("mobile.upkeep.contract");
  // Whatever key other than "ok" the write asks for, the same "failed" words are told.
  return useWrite(refreshContracts, (key) => t(key === "ok" ? "ok" : "failed"));
}

export type ContractWrite = ReturnType<typeof useContractWrite>;

/** What can be done with a contract, in the order of its menu. */
export function useContractMoves(write: ContractWrite, read: Read<unknown>) {
  const t = useT("syndics.contracts.detail");
  const question = useT("syndics.contracts.dialogs.delete");
  const ok = useT("mobile.upkeep.contract")("ok");
  const can = useCan();
  const router = useRouter();
  const goBack = useGoBack();
  const tab = useRecordTab();
  const record = recordMoves(write, { read });

  // No hook is called in here, so a screen may call the function several times in one render, as
  // ContractScreen does for its header and its body.
  return (contract: Contract): Move[] => {
    const { id, title, next_contract_id: next } = contract;
    const path = { contract_id: id };
    // An early end is taken back by writing null over its date; there is no separate route for it
    // here, unlike ending.
    const undo = () =>
      void write.send({
        call: () => api.patch("/contracts/{contract_id}/", { path, body: { ended_early_on: null } }),
        done: t("undone"),
      });
    // The Record type demands an entry for each key of ContractMove, so a key added there fails to
    // compile until it has a move here.
    const all: Record<ContractMove, Move> = {
      renew: {
        key: "renew",
        icon: "renew",
        label: t("renew"),
        run: () => router.push(contractRenewHref(id)),
      },
      edit: record.edit(t("edit"), () => router.push(upkeepFormHref("contract", { id, tab }))),
      end: { key: "end", icon: "cancel", label: t("endEarly"), run: () => router.push(contractEndHref(id)) },
      undo: { key: "undo", icon: "reopen", label: t("undoEnd"), run: undo },
      delete: record.remove(
        t("delete"),
        next
          ? // The next contract leads back to it.
            () => showDialog({ title: t("deleteRenewed"), buttons: [{ label: ok }] })
          : {
              title: question("title", { title }),
              body: question("description"),
              keep: question("cancel"),
              submit: question("submit"),
              // Only a contract without a next one gets this far; otherwise the move is a dialog
              // that sends nothing. The screen goes back afterwards because its record is gone.
              call: () => api.delete("/contracts/{contract_id}/", { path }),
              done: question("done"),
              next: goBack,
            },
      ),
    };
    return contractMoves(contract, can).map((key) => all[key]);
  };
}
