import { type Paper, paperFolder } from "../device/paperFolder";
import { printFile } from "../device/print";
import { shareFile } from "../device/share";
import { type FileRule, fileUrlAllowed } from "./fileRule";
import { paperFileName } from "./names";

export const PAPER_MAX_AGE_MS = 86_400_000;

export const FILE_HOST_NOT_ALLOWED = "FILE_HOST_NOT_ALLOWED";

export class PaperError extends Error {
  override name = "PaperError";
  constructor(readonly code: typeof FILE_HOST_NOT_ALLOWED) {
    super(code);
  }
}

/** Fetches a document, from nowhere but where the rule allows it. */
export async function downloadPaper(
  url: string,
  title: string,
  rule: FileRule,
  extension = "pdf",
): Promise<Paper> {
  if (!fileUrlAllowed(url, rule)) throw new PaperError(FILE_HOST_NOT_ALLOWED);
  return paperFolder.download(url.trim(), paperFileName(title, extension));
}

/** Keeps a PDF that the server gave inside its answer. */
export const writePaper = (base64: string, title: string): Promise<Paper> =>
  paperFolder.write(base64, paperFileName(title));

export const sharePaper = (paper: Paper, dialogTitle: string, mimeType = "application/pdf"): Promise<void> =>
  shareFile(paper, dialogTitle, mimeType);

export const printPaper = (paper: Paper): Promise<void> => printFile(paper);

export const forgetPaper = (paper: Paper): Promise<void> => paperFolder.remove(paper).catch(() => undefined);

/** Deletes every paper, or those older than an age in milliseconds. Never fails. */
export const clearPapers = (maxAge?: number, now: number = Date.now()): Promise<void> =>
  (maxAge === undefined ? paperFolder.clear() : paperFolder.clearBefore(now - maxAge)).catch(() => undefined);
