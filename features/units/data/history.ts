import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import type { HistoryEntry } from "@/shell/files";
import type { Choices } from "./buildings";

export type RecordKind = "units" | "owners" | "buildings" | "unit-types";

/** The latest things that happened to a record. */
export const useRecordHistory = (kind: RecordKind, id: string) =>
  useQuery({
    queryKey: ["history", kind, id],
    queryFn: () =>
      api.get<Choices<HistoryEntry>>(`/${kind}/{record_id}/history/`, {
        path: { record_id: id },
        query: { page_size: 10 },
      }),
    enabled: !!id,
  });
