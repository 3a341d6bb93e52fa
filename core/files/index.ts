export type { Paper } from "../device/paperFolder";
export { type FileRule, fileUrlAllowed } from "./fileRule";
export { extensionOf, photoName } from "./names";
export {
  clearPapers,
  downloadPaper,
  FILE_HOST_NOT_ALLOWED,
  forgetPaper,
  forgetSlip,
  PAPER_MAX_AGE_MS,
  PaperError,
  printPaper,
  SLIP_MS,
  sharePaper,
  writePaper,
} from "./papers";
export { type PickedFile, pickFile, pickWorkbook, WORKBOOK_TYPES } from "./pickFile";
