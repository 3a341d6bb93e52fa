import type { FileWait } from "../api/transport";
import { copies } from "../device/copies";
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

/** By name, the papers that are still to be handed over, each with the wait that it belongs to. */
const held = new Map<string, FileWait>();

/** Two exports of one list have the same name: the second may not take the place of the first before that is handed over. */
function holdName(name: string, wait: FileWait): string {
  let free = name;
  for (let copy = 2; held.has(free); copy += 1) free = name.replace(/\.\w+$/, ` (${copy})$&`);
  held.set(free, wait);
  return free;
}

/** The paper was handed over, or nobody wants it any more. */
export function letGo(wait: FileWait): void {
  for (const [name, holder] of held) if (holder === wait) held.delete(name);
}

/** Fetches a document, from nowhere but where the rule allows it. Its name is kept for it until `letGo`. */
export async function downloadPaper(
  url: string,
  title: string,
  rule: FileRule,
  extension: string,
  wait: FileWait,
): Promise<Paper> {
  if (!fileUrlAllowed(url, rule)) throw new PaperError(FILE_HOST_NOT_ALLOWED);
  return paperFolder.download(url.trim(), holdName(paperFileName(title, extension), wait), wait);
}

/** How long mail or a drive may read a slip that it was given: both do so after the share sheet has closed. */
export const SLIP_MS = 5 * 60_000;

/** The slips that are soon deleted, by their address. */
const leaving = new Map<string, ReturnType<typeof setTimeout>>();

/** Deletes a slip in a few minutes from now on. The next start deletes what is left. */
export function forgetSlip(paper: Paper): void {
  clearTimeout(leaving.get(paper.uri));
  const forget = () => {
    leaving.delete(paper.uri);
    void forgetPaper(paper);
  };
  leaving.set(paper.uri, setTimeout(forget, SLIP_MS));
}

/** Keeps for a few minutes a PDF that the server gave inside its answer: such a slip holds a secret. */
export async function writePaper(base64: string, title: string): Promise<Paper> {
  const paper = await paperFolder.writeSlip(base64, paperFileName(title));
  forgetSlip(paper);
  return paper;
}

export const sharePaper = (paper: Paper, dialogTitle: string, mimeType = "application/pdf"): Promise<void> =>
  shareFile(paper, dialogTitle, mimeType);

export const printPaper = (paper: Paper): Promise<void> => printFile(paper);

const forgetPaper = (paper: Paper): Promise<void> => paperFolder.remove(paper).catch(() => undefined);

/**
 * Deletes every paper, or those older than an age in milliseconds, and what is left of the files that were chosen: at a
 * start and between sessions no form holds any. Never fails.
 */
export async function clearPapers(maxAge?: number, now: number = Date.now()): Promise<void> {
  const papers = maxAge === undefined ? paperFolder.clear() : paperFolder.clearBefore(now - maxAge);
  await Promise.allSettled([papers, copies.clear()]);
}
