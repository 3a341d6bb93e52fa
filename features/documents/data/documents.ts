import { useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoDay, IsoInstant } from "@/core/format";
import { useT } from "@/core/messages";
import type { UnitReference } from "@/features/units/data/units";
import type { StoredFile } from "@/shell/files";

/** In the order of the menus. */
export const DOCUMENT_CATEGORIES = [
  "RULES",
  "MINUTES",
  "CONTRACT",
  "INSURANCE",
  "INVOICE",
  "PLAN",
  "LETTER",
  "OTHER",
] as const;
export type DocumentCategory = (typeof DOCUMENT_CATEGORIES)[number];

export const isDocumentCategory = (code: string): code is DocumentCategory =>
  DOCUMENT_CATEGORIES.some((known) => known === code);

/** A category in words; one that only a newer server knows keeps its code. */
export function useCategoryWord(): (code: string) => string {
  const t = useT("syndics.documents.category");
  return (code) => (isDocumentCategory(code) ? t(code) : code);
}

export type DocumentFile = { id: string; original_name: string; content_type: string };

type DocumentVersion = {
  id: string;
  version_number: number;
  note: string;
  file: DocumentFile;
  added_in_support_session: boolean;
  added_by: { name: string } | null;
  created_at: IsoInstant;
};

/** A paper of the whole residence, or of the building or the unit that it names. */
export type ResidenceDocument = {
  id: string;
  title: string;
  /** "REMOVED" in the trash; anything else is filed. */
  status: string;
  removed_at: IsoInstant | null;
  /** The current one first. */
  versions: DocumentVersion[];
  category: string;
  unit: UnitReference | null;
  building: Named | null;
  /** The date that the paper bears. */
  document_date: IsoDay | null;
  description: string | null;
  visible_to_owners: boolean;
  filed_in_support_session: boolean;
  created_by: { name: string } | null;
  created_at: IsoInstant;
};

export const isRemoved = ({ status }: Pick<ResidenceDocument, "status">): boolean => status === "REMOVED";

/** Whether a new paper of a category is shown to the owners, unless somebody says otherwise. */
export type DocumentCategoryRule = {
  code: string;
  default_visible_to_owners: boolean;
  default_visible_to_owners_on_unit: boolean;
};

/** The file as the menu of kept files takes it. */
export const keptOf = ({ id, original_name, content_type }: DocumentFile): StoredFile => ({
  id,
  file_name: original_name,
  content_type,
});

export const fileIcon = ({ content_type }: Pick<DocumentFile, "content_type">) =>
  content_type === "application/pdf" ? "document" : "image";

export const useDocument = (id: string) =>
  useQuery({
    queryKey: keys.documents.one(id),
    queryFn: () => api.get("/documents/{document_id}/", { path: { document_id: id } }),
    enabled: !!id,
  });

export const useCategoryRules = () =>
  useQuery({
    queryKey: keys.documents.categories(),
    queryFn: () => api.get("/documents/categories/"),
    staleTime: 5 * 60_000,
  });
