/*
 * Adds a further file to a document that is already stored. The id in the address selects the
 * document, and the form is built once the gate hands that document over. The note lives in the
 * draft and the file in an upload queue of its own; the two meet in the request body. The answer's
 * version number then goes into the notice.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { useUploads } from "@/shell/files";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { FilesSection } from "@/shell/kits/form/fields";
import { refreshDocuments } from "@/shell/refresh";
import { FieldGroup, TextField } from "@/ui";
import { fileIssue } from "../data/documentDraft";
import { type ResidenceDocument, useDocument } from "../data/documents";

/** A newer file of a document. Those before it stay. */
export function DocumentVersionScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.documents.detail.version");
  return (
    <FormGate title={t("title")} read={useDocument(id)}>
      {(document) => <VersionForm key={document.id} document={document} />}
    </FormGate>
  );
}

/**
 * Keyed by the document's id where it is rendered, so another document mounts a new form instead
 * of inheriting the note and the file chosen for the one before.
 */
function VersionForm({ document }: { document: ResidenceDocument }) {
  const t = useT("syndics.documents.detail.version");
  const issueWords = useT("mobile.fileDocument.issue");
  const file = useUploads("RESIDENCE_PAPER");
  // `file` stays empty: what is wrong with the file is told like that of any field.
  const edit = useDraft({ note: "", file: null });
  // A note of blanks alone trims to "" and then leaves the body as undefined, not as an empty
  // text.
  const note = edit.draft.note.trim();
  const form = useForm(edit, {
    issues: { file: fileIssue(file, issueWords) },
    files: file,
    body: () => ({ file: file.ids[0] ?? "", note: note || undefined }),
    send: (body, idempotencyKey) =>
      api.post("/documents/{document_id}/versions/", {
        path: { document_id: document.id },
        body,
        idempotencyKey,
        needs: "version_number",
      }),
    refresh: refreshDocuments,
    notice: ({ version_number: n }) => t("added", { n }),
  });
  return (
    <FormPage title={t("title")} form={form} submit={t("add")} testID="document-version">
      <FilesSection
        title={document.title}
        files={file}
        max={1}
        footer={`${t("description")} ${t("accepted")}`}
      />
      <FieldGroup>
        <TextField label={t("note")} placeholder={t("noteHelp")} {...form.field("note")} maxLength={500} />
      </FieldGroup>
    </FormPage>
  );
}
