import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import type { Endpoint } from "@/core/api/endpoints";
import { keys } from "@/core/api/keys";
import type { IsoInstant } from "@/core/format";

/** One line of a record's history, worded by the server in the user's language. */
export type HistoryEntry = {
  id: string;
  action_label: string;
  summary: string;
  actor: { label: string };
  occurred_at: IsoInstant;
};

type KindOf<Call> = Call extends `GET /${infer Kind}/{record_id}/history/` ? Kind : never;

/** The records whose history the server keeps, by the name of their collection. */
export type RecordKind = KindOf<Endpoint>;

/** The answers of all histories alike. */
export type Histories = Record<`GET /${RecordKind}/{record_id}/history/`, { results: HistoryEntry[] }>;

/** The latest things that happened to a record. */
export const useRecordHistory = (record: RecordKind, id: string) =>
  useQuery({
    queryKey: keys.history.of(record, id),
    queryFn: () =>
      api.get(`/${record}/{record_id}/history/`, { path: { record_id: id }, query: { page_size: 10 } }),
    enabled: !!id,
  });
