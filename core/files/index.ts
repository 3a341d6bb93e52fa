export { type FileRule, fileUrlAllowed } from "./fileRule";
export { extensionOf, photoName } from "./names";
export {
  downloadPaper,
  forgetSlip,
  letGo,
  PaperError,
  printPaper,
  SLIP_MS,
  sharePaper,
  writePaper,
} from "./papers";
export {
  type DistantFile,
  forgetPicked,
  type PickedFile,
  pickFile,
  pickWorkbook,
  XLSX_TYPES,
} from "./pickFile";
