/*
 * Shows the files of a repair and ties newly uploaded ones to it. An upload has two steps: the
 * file goes to the server, then `attach` links its id to the repair and refreshes the repairs.
 * `useRepairFiles` creates the uploads, and RepairFiles receives them as a prop, so they are not
 * bound to the life of this section.
 */
import { type QueryClient, useQueryClient } from "@tanstack/react-query";
import { api } from "@/core/api";
import { useDate, useMoment, useT } from "@/core/messages";
import { KeptFiles, type ToRecord, type Uploads, useUploads } from "@/shell/files";
import { useCan } from "@/shell/me";
import { refreshRepairs } from "@/shell/refresh";
import { Section } from "@/ui";
import { canAddFiles, REPAIR_FILES_MAX, type Repair, type RepairAttachment } from "../data/repairs";
import type { RepairWrite } from "./useRepairWrite";

/** How a photo or a paper gets to a repair once the server has it. */
export const toRepair = (client: QueryClient, repairId: string): ToRecord => ({
  record: repairId,
  // The key goes along with the request, so that a repeated attempt can be recognised as the same
  // one. If the post fails, the error passes to the caller and nothing is refreshed.
  attach: async (fileId, idempotencyKey) => {
    await api.post("/repairs/{repair_id}/attachments/", {
      path: { repair_id: repairId },
      body: { file_id: fileId },
      idempotencyKey,
    });
    // Until the repair is read again, its row stands for the new file.
    await refreshRepairs(client);
  },
});

/** Photos and papers on their way to a repair. They arrive also when its screen was left. */
export const useRepairFiles = (repairId: string): Uploads =>
  useUploads("REPAIR_ATTACHMENT", toRepair(useQueryClient(), repairId));

type Props = { repair: Repair; write: RepairWrite; uploads: Uploads };

export function RepairFiles({ repair, write, uploads }: Props) {
  const t = useT("mobile.repair");
  const date = useDate();
  const moment = useMoment();
  const { id, status, attachments } = repair;
  // One condition governs adding, removing and the footer: a user without the right, or a repair
  // whose status takes no files, leaves the list for reading only.
  const canAdd = useCan()("repairs.change") && canAddFiles(status);
  const remove = useRemoval(id, write);
  return (
    <Section
      title={t("files")}
      footer={canAdd ? t("filesHelp", { count: attachments.length, max: REPAIR_FILES_MAX }) : undefined}
    >
      <KeptFiles
        files={attachments.map((attachment) => ({
          file: attachment.file,
          note: t("addedOn", {
            date: date(moment.day(attachment.added_at), "long"),
            name: attachment.added_by?.name ?? t("support"),
          }),
          remove: canAdd ? remove(attachment) : undefined,
        }))}
        uploads={uploads}
        max={REPAIR_FILES_MAX}
        canAdd={canAdd}
        none={canAdd ? undefined : t("noFiles")}
      />
    </Section>
  );
}

/**
 * Reads the words once and returns a function that makes the removal for one attachment, so it can
 * be used inside the map over the files.
 */
function useRemoval(repairId: string, { ask }: RepairWrite) {
  const t = useT("mobile.office");
  return ({ id, file }: RepairAttachment) => ({
    label: t("repairs.removeFileNamed", { name: file.file_name }),
    run: () =>
      ask({
        of: `file ${id}`,
        title: t("repairs.removeFileTitle"),
        body: file.file_name,
        keep: t("cancel"),
        submit: t("repairs.removeFile"),
        destructive: true,
        // The id here is that of the attachment, the link between file and repair, and not the id
        // of the file itself.
        call: () =>
          api.delete("/repairs/{repair_id}/attachments/{attachment_id}/", {
            path: { repair_id: repairId, attachment_id: id },
          }),
        done: t("repairs.fileRemoved"),
      }),
  });
}
