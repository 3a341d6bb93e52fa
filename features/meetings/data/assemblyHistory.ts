import { api } from "@/core/api";
import { useCursorPages } from "@/shell/kits/paged";

export const useAssemblyHistory = (id: string) =>
  useCursorPages(
    ["assembly", id, "history"],
    (query) => api.get("/assemblies/{record_id}/history/", { path: { record_id: id }, query }),
    { enabled: !!id },
  );
