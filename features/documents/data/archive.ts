import { api, PAGE_SIZE } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoDay, IsoInstant } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";
import type { DocumentFile } from "./documents";

/** A document of the residence, or a file kept on another of its records. */
export interface ArchiveRow {
  id: string;
  /** "ARCHIVE" for a filed document; anything else names what holds the file. */
  source: string;
  record: { type: string; id: string } | null;
  file: DocumentFile;
  title: string;
  category: string;
  unit: { reference: string } | null;
  building: { name: string } | null;
  date: IsoDay | null;
  visible_to_owners: boolean;

  /** Told of what lies in the trash. */
  removed_at?: IsoInstant | null;
  /** Null for the vendor's support. */
  removed_by?: { name: string } | null;
  removal_reason?: string;
  /** From this day on the server deletes it for good. */
  purge_after?: IsoDay | null;
}

type ArchiveFilters = { search?: string; category?: string; unit?: string; size?: number };

/** Ids of different kinds may be equal. */
export const archiveKey = ({ source, id }: ArchiveRow) => `${source} ${id}`;

export const useArchive = (filters: ArchiveFilters) =>
  usePages(keys.documents.list(filters), ({ page }) => {
    const { size = PAGE_SIZE, search, category, unit } = filters;
    return api.get("/documents/", {
      query: { page, page_size: size, search: search || undefined, category, unit },
    });
  });

/** What opens at a press on a row. */
export function rowTarget({ source, record }: ArchiveRow): "document" | "expense" | "file" {
  if (!record) return source === "ARCHIVE" ? "document" : "file";
  return record.type === "expense" ? "expense" : "file";
}
