export { type ExportAnswer, makingExport } from "./exports";
export { fileBody } from "./fileBody";
export { HistoryRow, HistorySection } from "./HistorySection";
export { type HistoryEntry, useRecordHistory } from "./history";
export {
  JobFailed,
  type JobRecord,
  jobGoesOn,
  jobRunning,
  jobState,
  useJob,
  waitForJob,
} from "./jobs";
export { KeptFiles } from "./KeptFiles";
export { making } from "./making";
export type { ListExportFormat } from "./names";
export { PaperButtons } from "./PaperButtons";
export { photoAllowed } from "./rule";
export { FileRefused, sendingFile } from "./uploadQueue";

export { keptTitle, type StoredFile, useKeptFile } from "./useKeptFile";
export { useListExport } from "./useListExport";
export { type MadeFile, useMadeFile } from "./useMadeFile";
export { type FileAddress, type PaperSource, usePaper } from "./usePaper";
export { usePaperMenu } from "./usePaperMenu";
export { usePicture } from "./usePicture";
export { useUploadRows } from "./useUploadRows";
export { type ToRecord, type Uploads, useUploads } from "./useUploads";
