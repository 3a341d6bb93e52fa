/*
 * Records a new document from one uploaded file and the fields typed about it. The screen gathers
 * what the form depends on, namely the user's reach, the category rules, the buildings and perhaps
 * a unit, and mounts the form when the gate passes them on. The draft and the rules together
 * decide whether owners see the paper, and that one result drives the switch, the hints and the
 * request. Once saved, the user goes on to the new document.
 */
import { api, isForbidden } from "@/core/api";
import { useT } from "@/core/messages";
import { documentHref, useGivenTab, useGoOn, useParams } from "@/shell/addresses";
import { useUploads } from "@/shell/files";
import { useBuildings } from "@/shell/kits/buildings";
import { FormGate, FormPage, useDraft, useForm } from "@/shell/kits/form";
import { FilesSection } from "@/shell/kits/form/fields";
import { optional, together } from "@/shell/kits/read";
import { useNamedUnit } from "@/shell/kits/record/unitReads";
import { useMe } from "@/shell/me";
import { refreshDocuments } from "@/shell/refresh";
import { Section, SwitchRow } from "@/ui";
import { documentBody, documentIssues, emptyDocument, visibleOf } from "../data/documentDraft";
import { type DocumentCategoryRule, useCategoryRules } from "../data/documents";
import { DocumentFields } from "../parts/DocumentFields";
import { PlaceFields } from "../parts/PlaceFields";

/** Files a new paper in the library of the residence. */
export function FileDocumentScreen() {
  const { unit } = useParams("unit");
  const t = useT("mobile.fileDocument");
  const about = useNamedUnit(unit);
  // The order here is the order in which the gate's callback unpacks the results. The optional
  // reads may come back without a value, hence the empty list for missing rules. Without a unit in
  // the address the last entry is false, and the form gets null.
  const read = together(useMe(), optional(useCategoryRules()), optional(useBuildings()), !!unit && about);
  return (
    <FormGate title={t("title")} read={read}>
      {([{ all_buildings: everywhere }, rules, _buildings, known]) => (
        <DocumentForm
          everywhere={everywhere}
          rules={rules?.results ?? []}
          unit={known ? { id: known.id, reference: known.reference } : null}
        />
      )}
    </FormGate>
  );
}

type Props = {
  /**
   * Sets where a new draft starts: at the whole residence when true, at a building when false.
   */
  everywhere: boolean;
  rules: readonly DocumentCategoryRule[];
  /** The unit that the paper is about, where the address names one. */
  unit: { id: string; reference: string } | null;
};

function DocumentForm({ everywhere, rules, unit }: Props) {
  const t = useT("mobile.fileDocument");
  const issueWords = useT("mobile.fileDocument.issue");
  const tab = useGivenTab("more");
  const goOn = useGoOn();
  const file = useUploads("RESIDENCE_PAPER");
  const edit = useDraft({
    ...emptyDocument({
      unit,
      anchor: everywhere ? "RESIDENCE" : "BUILDING",
    }),
    // Stays empty: the file has a queue of its own, but what is wrong with it is told like that of any field.
    file: null,
  });
  const { draft } = edit;
  // Worked out anew at each render, so a change of the draft can change it. The body and the
  // switch take this value and not draft.visible, so what is shown is also what is sent.
  const visible = visibleOf(draft, rules);

  const form = useForm(edit, {
    names: { date: "document_date", visible: "visible_to_owners" },
    issues: documentIssues(draft, issueWords, file),
    files: file,
    body: () => documentBody(draft, file.ids[0] ?? "", visible),
    send: async (body, idempotencyKey) => {
      try {
        return await api.post("/documents/", { body, idempotencyKey, needs: "id" });
      } catch (error) {
        // Moves the draft to a building, so that the form shows the choice that the server now
        // asks for.
        if (needsBuilding(error)) edit.change({ anchor: "BUILDING" });
        // Thrown again because a swallowed error would resolve as a success with no answer, and
        // `next` would fail on reading its id.
        throw error;
      }
    },
    refresh: refreshDocuments,
    notice: () => t("saved"),
    next: ({ id }) => goOn(documentHref(tab, id)),
  });

  return (
    <FormPage
      title={t("title")}
      form={form}
      submit={t("submit")}
      hint={{ tone: "info", lines: [t(visible ? "shownHint" : "staffHint")] }}
      testID="document-form"
    >
      <FilesSection files={file} max={1} title={t("file")} footer={t("fileHelp")} />
      <DocumentFields form={form} />
      <PlaceFields form={form} />
      <Section footer={t(visible ? "shownHelp" : "staffHelp")}>
        <SwitchRow icon="owners" label={t("visible")} {...form.field("visible")} value={visible} />
      </Section>
    </FormPage>
  );
}

/** The user's rights were narrowed to some buildings since the form opened. */
const needsBuilding = (error: unknown): boolean =>
  isForbidden(error) && error.extra.reason === "ALL_BUILDINGS_REQUIRED";
