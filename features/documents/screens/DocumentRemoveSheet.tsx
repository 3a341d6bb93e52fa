import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { REASON_MAX } from "@/shell/kits/fields";
import { SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { refreshDocuments } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import { useDocument } from "../data/documents";

/** Puts a document in the trash. It can be brought back from there for a while. */
export function DocumentRemoveSheet() {
  const { id } = useParams("id");
  const t = useT("syndics.documents.detail.remove");
  const { data: document } = useDocument(id);
  const edit = useDraft({ reason: "" });
  const reason = edit.draft.reason.trim();
  const form = useForm(edit, {
    body: () => ({ reason: reason || undefined }),
    send: (body, idempotencyKey) =>
      api.post("/documents/{document_id}/remove/", { path: { document_id: id }, body, idempotencyKey }),
    refresh: refreshDocuments,
    notice: () => t("done"),
  });
  return (
    <SheetPage
      title={t("title")}
      body={document?.visible_to_owners ? `${t("description")} ${t("visible")}` : t("description")}
      form={form}
      submit={t("confirm")}
      destructive
      testID="document-remove"
    >
      <FieldGroup footer={t("reasonHelp")}>
        <TextField label={t("reason")} {...form.field("reason")} maxLength={REASON_MAX} />
      </FieldGroup>
    </SheetPage>
  );
}
