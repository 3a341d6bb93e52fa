/*
 * Covers the signed papers of a contract: attaching an uploaded one, listing them and removing
 * one. The upload hook stands apart from the section, so the caller creates `uploads` and passes
 * it in together with `write`. A new paper goes through `uploads`, while a removal goes through
 * the `ask` of `write`.
 */
import { useQueryClient } from "@tanstack/react-query";
import { api } from "@/core/api";
import { useDate, useMoment, useT } from "@/core/messages";
import { KeptFiles, type Uploads, useUploads } from "@/shell/files";
import { useCan } from "@/shell/me";
import { refreshContracts } from "@/shell/refresh";
import { Section } from "@/ui";
import { CONTRACT_FILES_MAX, type Contract, type ContractFile } from "../data/contracts";
import type { ContractWrite } from "./useContractMoves";

/** Signed papers on their way to a contract. They arrive also when its screen was left. */
export function useContractFiles(contractId: string): Uploads {
  const client = useQueryClient();
  return useUploads("CONTRACT_FILE", {
    record: contractId,
    // The steps are awaited in order: the paper is linked to the contract, then the contracts are
    // refreshed. If the link fails, the refresh is skipped and the error goes back to the upload
    // that called this.
    attach: async (fileId) => {
      await api.post("/contracts/{contract_id}/files/", {
        path: { contract_id: contractId },
        body: { file_id: fileId },
        // The same paper is never kept twice, however often it is tried.
        idempotencyKey: `contract-file-${fileId}`,
      });
      // Until the contract is read again, its row stands for the new paper.
      await refreshContracts(client);
    },
  });
}

type Props = { contract: Contract; write: ContractWrite; uploads: Uploads };

export function ContractFiles({ contract: { id, files }, write, uploads }: Props) {
  const t = useT("syndics.contracts.detail.files");
  const words = useT("mobile.upkeep.contract");
  const date = useDate();
  const moment = useMoment();
  // One permission governs both adding and removing. Without it the papers carry no removal,
  // nothing can be added, and the words for an empty list are supplied; with it those words are
  // left out.
  const mayChange = useCan()("payees.change");
  const remove = useRemoval(id, write);
  const kept = t("description", { count: files.length, max: CONTRACT_FILES_MAX });
  return (
    <Section title={t("title")} footer={`${kept} ${t("owners")}`}>
      <KeptFiles
        files={files.map((file) => ({
          file,
          note: words("addedOn", { date: date(moment.day(file.added_at), "long") }),
          remove: mayChange ? remove(file) : undefined,
        }))}
        uploads={uploads}
        max={CONTRACT_FILES_MAX}
        canAdd={mayChange}
        none={mayChange ? undefined : t("empty")}
      />
    </Section>
  );
}

/**
 * Gives back a builder that is called once for each paper, since the label, the question and the
 * request all depend on that paper's id and name.
 */
function useRemoval(contractId: string, { ask }: ContractWrite) {
  const t = useT("syndics.contracts.detail.files");
  return ({ id, file_name: name }: ContractFile) => ({
    label: t("remove", { name }),
    // Running this deletes nothing by itself: it hands the wording and the request to `ask`. The
    // id in `of` tells the question about one paper from that about another.
    run: () =>
      ask({
        of: `file ${id}`,
        title: t("removeTitle", { name }),
        body: t("removeConfirm"),
        keep: t("cancel"),
        submit: t("removeButton"),
        destructive: true,
        // Wrapped in a function so that putting the question together does not already send the
        // request.
        call: () =>
          api.delete("/contracts/{contract_id}/files/{file_id}/", {
            path: { contract_id: contractId, file_id: id },
          }),
      }),
  });
}
