export { type ExportAnswer, exportAnswer, exportFileId, makingExport } from "./exports";
export { HistoryRow, HistorySection } from "./HistorySection";
export { type HistoryEntry, type RecordKind, useRecordHistory } from "./history";
export {
  JOB_POLL_MS,
  JobFailed,
  type JobRecord,
  jobFileId,
  jobRunning,
  jobState,
  useJob,
  waitForJob,
} from "./jobs";
export { KeptFiles } from "./KeptFiles";
export { making } from "./making";
export { exportContentType, type ListExportFormat } from "./names";
export { PaperButtons } from "./PaperButtons";
export { FILE_RULE, photoAllowed } from "./rule";
export { FileRefused, sendingFile } from "./uploadQueue";
export { type QueuedUpload, readyIds, stateOfStatus, type UploadPurpose, uploadsBusy } from "./uploads";
export { keptTitle, type StoredFile, useKeptFile } from "./useKeptFile";
export { useListExport } from "./useListExport";
export { type MadeFile, useMadeFile } from "./useMadeFile";
export { type FileAddress, type PaperSource, usePaper } from "./usePaper";
export { usePaperMenu } from "./usePaperMenu";
export { usePicture } from "./usePicture";
export { useUploadRows } from "./useUploadRows";
export { type ToRecord, type Uploads, useUploads } from "./useUploads";
