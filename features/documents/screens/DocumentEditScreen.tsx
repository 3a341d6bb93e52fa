/*
 * Loads a document and lets its description and place be corrected, sending only the differences.
 * The gate holds the form back until the reads allow it, then `EditForm` starts a draft from the
 * document. From there `edit.now` and `edit.draft` are compared on every render, and that one
 * result decides the button, the dirty state and the request body.
 */
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { useBuildings } from "@/shell/kits/buildings";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { given, optional, together } from "@/shell/kits/read";
import { useMe } from "@/shell/me";
import { refreshDocuments } from "@/shell/refresh";
import { documentEditChanges, documentEditIssues, documentEditOf, widensToAll } from "../data/documentDraft";
import { type ResidenceDocument, useDocument } from "../data/documents";
import { DocumentFields } from "../parts/DocumentFields";
import { PlaceFields } from "../parts/PlaceFields";

/** Corrects what is said of a document. Its file changes by a new version. */
export function DocumentEditScreen() {
  const { id } = useParams("id");
  const title = useT("syndics.documents.detail.edit")("title");
  const notFound = useT("mobile.document")("notFound");
  // The form takes just the document from this; `PlaceFields` reads the user and the buildings
  // itself. Buildings are optional, and that component offers a retry if they fail.
  const read = together(useDocument(id), given(useMe()), optional(useBuildings()));
  return (
    <FormGate title={title} read={read} notFound={notFound}>
      {([document]) => <EditForm document={document} />}
    </FormGate>
  );
}

function EditForm({ document }: { document: ResidenceDocument }) {
  const t = useT("syndics.documents.detail.edit");
  const issueWords = useT("mobile.fileDocument.issue");
  // The anchor decides whether the building or the unit counts, so these fields form one group.
  const edit = useDraft(documentEditOf(document), {
    edits: true,
    groups: [["anchor", "building", "unit"]],
  });
  // Texts are compared trimmed: a space added after the title gives `{}`. Moving from a unit to
  // building "b1" gives `{ building: "b1", unit: null }`, so the old place is cleared in the same
  // request.
  const changes = documentEditChanges(edit.now, edit.draft);
  // Stands in for the form's own `dirty`, too: trying BUILDING on a paper of the residence without
  // choosing one changes nothing yet.
  const isChanged = Object.keys(changes).length > 0;
  // The draft's `date` is called `document_date` in the request, hence the entry in `names`.
  const form = useForm(edit, {
    names: { date: "document_date" },
    issues: documentEditIssues(edit.draft, issueWords),
    body: () => changes,
    send: (body, idempotencyKey) =>
      api.patch("/documents/{document_id}/", { path: { document_id: document.id }, body, idempotencyKey }),
    refresh: refreshDocuments,
    notice: () => t("saved"),
  });
  // A warning, not a barrier: the hint changes while saving stays possible. A document hidden from
  // owners never triggers it.
  const widens = widensToAll(edit.now, edit.draft, document.visible_to_owners);
  return (
    <FormPage
      title={t("title")}
      form={{ ...form, dirty: isChanged }}
      submit={t("save")}
      disabled={!isChanged}
      hint={widens ? { tone: "warning", lines: [t("widen")] } : t("description")}
      testID="document-edit"
    >
      <DocumentFields form={form} />
      <PlaceFields form={form} />
    </FormPage>
  );
}
