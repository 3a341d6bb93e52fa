import { api } from "@/core/api";
import type { Language } from "@/core/format";
import { type ListExportFormat, makingExport } from "@/shell/files";

/** Has the list of units made into a file, narrowed as the list on screen is. */
export const makingUnitsExport = (
  format: ListExportFormat,
  lang: Language,
  filters: Record<string, string>,
) => makingExport(() => api.get("/units/export/", { query: { ...filters, format, lang } }));
