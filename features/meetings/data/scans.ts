/*
 * Reads the scanned papers of an assembly, its minutes and its attendance sheets, as two cached
 * queries that gather their paged answers through `everyPage`.
 */
import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoInstant } from "@/core/format";
import type { StoredFile } from "@/shell/files";
import { everyPage } from "@/shell/kits/list/everyPage";

/** A signed paper that was scanned: minutes, an attendance sheet, a proxy. */
export type AssemblyFile = {
  id: string;
  file: StoredFile;
  added_at: IsoInstant;
  /** Null for the vendor's support. */
  added_by: { name: string } | null;
};

/**
 * Without an id nothing is requested, so a screen may call this before it knows its assembly.
 */
export const useAssemblyMinutes = (id: string) =>
  useQuery({
    queryKey: keys.assembly.minutes(id),
    queryFn: () =>
      everyPage((query) =>
        api.get("/assemblies/{assembly_id}/minutes/", { path: { assembly_id: id }, query }),
      ),
    enabled: !!id,
  });

/**
 * Here the caller decides as well: both an id and `enabled` are needed before the sheets are
 * fetched.
 */
export const useSheets = (id: string, enabled: boolean) =>
  useQuery({
    queryKey: keys.assembly.sheets(id),
    queryFn: () =>
      everyPage((query) =>
        api.get("/assemblies/{assembly_id}/attendance-sheets/", { path: { assembly_id: id }, query }),
      ),
    enabled: !!id && enabled,
  });
