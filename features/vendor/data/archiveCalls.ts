/*
 * Merges the answers of the export endpoints into the API client's `Answers`, so that calls to
 * these paths are typed.
 */
import type { FileAddress } from "@/shell/files";
import type { DataExport } from "./archives";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /data-exports/": { results: DataExport[] };
    "GET /data-exports/{export_id}/download/": FileAddress;
  }
}
