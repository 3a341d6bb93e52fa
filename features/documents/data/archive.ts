import { api, PAGE_SIZE } from "@/core/api";
import type { IsoDay } from "@/core/format";
import { usePages } from "@/shell/kits/paged";

/** A document of the residence, or a file kept on another of its records. */
export interface ArchiveRow {
  id: string;
  /** "ARCHIVE" for a filed document; anything else names what holds the file. */
  source: string;
  record: { type: string; id: string } | null;
  file: { id: string; original_name: string; content_type: string };
  title: string;
  category: string;
  unit: { reference: string } | null;
  building: { name: string } | null;
  date: IsoDay | null;
  visible_to_owners: boolean;
}

type ArchiveFilters = { search?: string; category?: string; unit?: string; size?: number };

export const useArchive = (filters: ArchiveFilters) =>
  usePages(["documents", "list", filters], ({ page }) => {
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
