/*
 * Adds the shell's endpoints to the API's types, keyed by method and path: `Bodies` for what is
 * sent, `Answers` for what comes back.
 */
import type { Choices, Named } from "@/core/api";
import type { Endpoint } from "@/core/api/endpoints";
import type { ExportAnswer, FileAddress, HistoryEntry, JobRecord } from "./files";
import type { Histories } from "./files/history";
import type { UploadedFile } from "./files/uploads";
import type { CursorList } from "./kits/list/paged";
import type { MeRecord } from "./me";

/** Every list that can be exported answers alike. */
type Exports = Record<Extract<Endpoint, `GET ${string}/export/`>, ExportAnswer>;

/**
 * The imports make this file a module, so the block merges into the existing interfaces instead of
 * declaring the module anew.
 */
declare module "@/core/api/answers" {
  interface Bodies {
    "POST /files/": FormData;
  }
  // An endpoint whose path ends in "/export/" gets its answer through `Exports` and needs no line
  // here.
  interface Answers extends Histories, Exports {
    /** A screen of its own reads this one on. */
    "GET /assemblies/{record_id}/history/": CursorList<HistoryEntry>;
    "GET /buildings/choices/": Choices<Named>;
    "GET /me/": MeRecord;
    "PATCH /me/": MeRecord;
    "POST /files/": UploadedFile;
    "GET /files/{file_id}/": UploadedFile;
    "GET /files/{file_id}/download/": FileAddress;
    "GET /jobs/{job_id}/": JobRecord;
  }
}
