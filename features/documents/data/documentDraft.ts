import type { IsoDay } from "@/core/format";
import type { Words } from "@/core/messages";
import type { UnitReference } from "@/features/units/data/units";
import type { FormOf } from "@/shell/kits/form";
import type { Issues } from "@/shell/kits/form/draft";
import {
  type DocumentCategory,
  type DocumentCategoryRule,
  isDocumentCategory,
  type ResidenceDocument,
} from "./documents";

/** What a document belongs to, in the order of the menu. */
export const DOCUMENT_ANCHOR = ["RESIDENCE", "BUILDING", "UNIT"] as const;
type DocumentAnchor = (typeof DOCUMENT_ANCHOR)[number];

/** The fields of both forms. A building or a unit stays in the draft while another anchor is tried. */
export type DocumentEdit = {
  category: DocumentCategory | null;
  title: string;
  description: string;
  /** Empty for a paper without a date. */
  date: IsoDay | "";
  anchor: DocumentAnchor;
  building: string | null;
  unit: UnitReference | null;
};

/** What the fields need of either form. */
export type DocumentForm = Pick<FormOf<DocumentEdit>, "draft" | "now" | "change" | "field">;

export type DocumentDraft = DocumentEdit & {
  /** Null until somebody chose: the category decides. */
  visible: boolean | null;
};

type Start = { unit?: UnitReference | null; anchor?: DocumentAnchor };

export const emptyDocument = ({ unit = null, anchor = "RESIDENCE" }: Start = {}): DocumentDraft => ({
  category: null,
  title: "",
  description: "",
  date: "",
  anchor: unit ? "UNIT" : anchor,
  building: null,
  unit,
  visible: null,
});

/** Whether the owners concerned will see the document. */
export function visibleOf(draft: DocumentDraft, rules: readonly DocumentCategoryRule[]): boolean {
  const rule = rules.find(({ code }) => code === draft.category);
  const byDefault =
    draft.anchor === "UNIT" ? rule?.default_visible_to_owners_on_unit : rule?.default_visible_to_owners;
  return draft.visible ?? byDefault ?? false;
}

const buildingOf = ({ anchor, building }: DocumentEdit) => (anchor === "BUILDING" ? building : null);
const unitIdOf = ({ anchor, unit }: DocumentEdit) => (anchor === "UNIT" ? (unit?.id ?? null) : null);

type IssueWords = Words<"mobile.fileDocument.issue">;

export const documentEditIssues = (edit: DocumentEdit, t: IssueWords): Issues<DocumentEdit> => ({
  title: !edit.title.trim() && t("title"),
  building: edit.anchor === "BUILDING" && !edit.building && t("building"),
  unit: edit.anchor === "UNIT" && !edit.unit && t("unit"),
});

type PickedFile = { ids: readonly string[]; busy: boolean };

/** What is wrong with the file that is picked for a document or a version of it. */
export const fileIssue = ({ ids, busy }: PickedFile, t: IssueWords) =>
  busy ? t("files") : !ids.length && t("file");

export const documentIssues = (
  draft: DocumentDraft,
  t: IssueWords,
  file: PickedFile,
): Issues<DocumentDraft & { file: null }> => ({
  file: fileIssue(file, t),
  category: !draft.category && t("category"),
  ...documentEditIssues(draft, t),
});

/** A new document, without what was left empty. */
export interface DocumentBody {
  category: DocumentCategory;
  title: string;
  file: string;
  visible_to_owners: boolean;
  description?: string;
  document_date?: IsoDay;
  building?: string;
  unit?: string;
}

export const documentBody = (draft: DocumentDraft, file: string, visible: boolean): DocumentBody => ({
  category: draft.category ?? "OTHER",
  title: draft.title.trim(),
  file,
  visible_to_owners: visible,
  description: draft.description.trim() || undefined,
  document_date: draft.date || undefined,
  building: buildingOf(draft) ?? undefined,
  unit: unitIdOf(draft) ?? undefined,
});

export const documentEditOf = (document: ResidenceDocument): DocumentEdit => ({
  title: document.title,
  category: isDocumentCategory(document.category) ? document.category : "OTHER",
  description: document.description ?? "",
  date: document.document_date ?? "",
  anchor: document.unit ? "UNIT" : document.building ? "BUILDING" : "RESIDENCE",
  building: document.building?.id ?? null,
  unit: document.unit && { id: document.unit.id, reference: document.unit.reference },
});

export interface DocumentChanges {
  title?: string;
  category?: DocumentCategory | null;
  description?: string | null;
  document_date?: IsoDay | null;
  building?: string | null;
  unit?: string | null;
}

/** Only what was changed; a new place names both the building and the unit, since one takes the other's. */
export function documentEditChanges(before: DocumentEdit, after: DocumentEdit): DocumentChanges {
  const title = after.title.trim();
  const description = after.description.trim();
  const [building, unit] = [buildingOf(after), unitIdOf(after)];
  const isMoved = building !== buildingOf(before) || unit !== unitIdOf(before);
  const changes: DocumentChanges = isMoved ? { building, unit } : {};
  if (title !== before.title) changes.title = title;
  if (after.category !== before.category) changes.category = after.category;
  if (description !== before.description) changes.description = description || null;
  if (after.date !== before.date) changes.document_date = after.date || null;
  return changes;
}

/** A document that some owners see goes to the whole residence: all of them will. */
export const widensToAll = (before: DocumentEdit, after: DocumentEdit, visible: boolean): boolean =>
  visible && before.anchor !== "RESIDENCE" && after.anchor === "RESIDENCE";
