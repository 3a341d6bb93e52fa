/*
 * Reads the ten latest history entries of a record, with the kind of record choosing the address.
 */
import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";

/**
 * `as const` keeps each path a literal type rather than a plain string, and the keys make up
 * `RecordKind`.
 */
const HISTORIES = {
  units: "/units/{record_id}/history/",
  owners: "/owners/{record_id}/history/",
  buildings: "/buildings/{record_id}/history/",
  "unit-types": "/unit-types/{record_id}/history/",
} as const;

export type RecordKind = keyof typeof HISTORIES;

/** The latest things that happened to a record. */
export const useRecordHistory = (kind: RecordKind, id: string) =>
  useQuery({
    queryKey: ["history", kind, id],
    queryFn: () =>
      api.get(HISTORIES[kind], {
        path: { record_id: id },
        query: { page_size: 10 },
      }),
    enabled: !!id,
  });
