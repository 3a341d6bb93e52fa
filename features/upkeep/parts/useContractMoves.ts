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
import type { Move } from "@/shell/kits/moves";
import { useCan } from "@/shell/me";
import { refreshContracts } from "@/shell/refresh";
import { type ContractMove, contractMoves } from "../data/contractMoves";
import type { Contract } from "../data/contracts";

/** Writes of one press on a contract; its screen makes one at a time. */
export function useContractWrite() {
  const t = useT("mobile.upkeep.contract");
  return useWrite(refreshContracts, (key) => t(key === "ok" ? "ok" : "failed"));
}

export type ContractWrite = ReturnType<typeof useContractWrite>;

const LOOKS = {
  renew: { icon: "renew", word: "renew" },
  edit: { icon: "edit", word: "edit" },
  end: { icon: "cancel", word: "endEarly" },
  undo: { icon: "reopen", word: "undoEnd" },
  delete: { icon: "trash", word: "delete" },
} as const;

/** What can be done with a contract, in the order of its menu. */
export function useContractMoves({ send, ask }: ContractWrite) {
  const t = useT("syndics.contracts.detail");
  const question = useT("syndics.contracts.dialogs.delete");
  const ok = useT("mobile.upkeep.contract")("ok");
  const can = useCan();
  const router = useRouter();
  const goBack = useGoBack();
  const tab = useRecordTab();

  const undo = (path: { contract_id: string }) =>
    void send({
      call: () => api.patch("/contracts/{contract_id}/", { path, body: { ended_early_on: null } }),
      done: t("undone"),
    });
  const remove = (path: { contract_id: string }, title: string) =>
    ask({
      title: question("title", { title }),
      body: question("description"),
      keep: question("cancel"),
      submit: question("submit"),
      destructive: true,
      call: () => api.delete("/contracts/{contract_id}/", { path }),
      done: question("done"),
      next: goBack,
    });

  return (contract: Contract): Move[] => {
    const { id, title, next_contract_id: next } = contract;
    const path = { contract_id: id };
    const run: Record<ContractMove, () => void> = {
      renew: () => router.push(contractRenewHref(id)),
      edit: () => router.push(upkeepFormHref("contract", { id, tab })),
      end: () => router.push(contractEndHref(id)),
      undo: () => undo(path),
      // The next contract leads back to it.
      delete: () =>
        next ? showDialog({ title: t("deleteRenewed"), buttons: [{ label: ok }] }) : remove(path, title),
    };
    return contractMoves(contract, can).map((key) => ({
      key,
      icon: LOOKS[key].icon,
      label: t(LOOKS[key].word),
      tone: key === "delete" ? "destructive" : undefined,
      run: run[key],
    }));
  };
}
