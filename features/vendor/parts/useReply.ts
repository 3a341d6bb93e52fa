import { api } from "@/core/api";
import { useT } from "@/core/messages";
import type { Uploads } from "@/shell/files";
import { useDraft, useForm } from "@/shell/kits/form";
import { refreshTickets } from "@/shell/refresh";
import type { Ticket } from "../data/tickets";

const EMPTY = { body: "" };

/** A reply to the vendor's team. The next one can be written as soon as it is sent. */
export function useReply({ id }: Pick<Ticket, "id">, files: Uploads) {
  const t = useT("syndics.support.detail.reply");
  const edit = useDraft(EMPTY);
  const body = edit.draft.body.trim();
  return useForm(edit, {
    issues: { body: !body && t("missing") },
    files,
    body: () => ({ body, attachment_ids: files.ids }),
    send: (sent, idempotencyKey) =>
      api.post("/tickets/{ticket_id}/messages/", { path: { ticket_id: id }, body: sent, idempotencyKey }),
    refresh: refreshTickets,
    notice: () => t("sent"),
    stays: true,
    next: (_answer, { attachment_ids: sent }) => {
      edit.keep(EMPTY);
      edit.set(EMPTY);
      // One that was chosen while the reply was on its way goes with the next.
      for (const { key, fileId } of files.uploads) if (fileId && sent.includes(fileId)) files.remove(key);
    },
  });
}
