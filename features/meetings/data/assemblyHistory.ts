/*
 * Reads an assembly's history in cursor pages, and asks for nothing while the id is empty.
 */
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { useCursorPages } from "@/shell/kits/list/paged";

export const useAssemblyHistory = (id: string) =>
  useCursorPages(
    keys.assembly.history(id),
    (query) => api.get("/assemblies/{record_id}/history/", { path: { record_id: id }, query }),
    { enabled: !!id },
  );
