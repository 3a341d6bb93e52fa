/*
 * Asks for an optional reason and then moves a document to the trash. The gate loads the document,
 * and the form confirms with a text that depends on whether owners see it. Before sending,
 * `restsOn` reads the document again and compares it with the one on display, so the confirmation
 * still fits what is removed.
 */
import { api } from "@/core/api";
import { above, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { SheetGate, SheetPage, useDraft, useForm } from "@/shell/kits/form";
import { REASON_MAX } from "@/shell/kits/form/fields";
import { refreshDocuments } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import { isRemoved, type ResidenceDocument, useDocument } from "../data/documents";

/** Puts a document in the trash. It can be brought back from there for a while. */
export function DocumentRemoveSheet() {
  const { id } = useParams("id");
  const t = useT("syndics.documents.detail.remove");
  // The key ties the form to one document: another id starts with an empty reason.
  return (
    <SheetGate title={t("title")} read={useDocument(id)}>
      {(document) => <RemoveForm key={document.id} document={document} />}
    </SheetGate>
  );
}

function RemoveForm({ document }: { document: ResidenceDocument }) {
  const t = useT("syndics.documents.detail.remove");
  const edit = useDraft({ reason: "" });
  const reason = edit.draft.reason.trim();
  // Uses the same query as the gate, so a new read also updates the text on the sheet.
  const { refetch } = useDocument(document.id);
  const form = useForm(edit, {
    // Whether owners lose it, too, depends on what a colleague has shown them. That it is removed may be this form's own work.
    restsOn: async () => {
      // Without `throwOnError` a failed read would resolve with the old data and pass for an
      // unchanged document.
      const { data: now } = await refetch({ throwOnError: true });
      // Comparing by identity works because the query keeps the same object when the fresh data is
      // equal. If a colleague has just shown the paper to owners, the object is a new one and the
      // result is false.
      return !now || now === document || isRemoved(now);
    },
    // A reason of nothing but spaces counts as none.
    body: () => ({ reason: reason || undefined }),
    send: (body, idempotencyKey) =>
      api.post("/documents/{document_id}/remove/", {
        path: { document_id: document.id },
        body,
        idempotencyKey,
      }),
    refresh: refreshDocuments,
    notice: () => t("done"),
  });
  return (
    <SheetPage
      title={t("title")}
      body={above(
        document.title,
        document.visible_to_owners ? `${t("description")} ${t("visible")}` : t("description"),
      )}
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
