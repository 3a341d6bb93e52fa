import type { FileAddress, JobRecord } from "./files";
import type { UploadedFile } from "./files/uploads";
import type { MeRecord } from "./me";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /me/": MeRecord;
    "PATCH /me/": MeRecord;
    "POST /files/": UploadedFile;
    "GET /files/{file_id}/": UploadedFile;
    "GET /files/{file_id}/download/": FileAddress;
    "GET /jobs/{job_id}/": JobRecord;
  }
}
