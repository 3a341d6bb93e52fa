import { api } from "@/core/api";
import type { FileWait } from "@/core/api/transport";
import { downloadPaper, extensionOf, forgetSlip, printPaper, sharePaper, writePaper } from "@/core/files";
import { FILE_RULE } from "./rule";
import { type PaperAction, type PaperOptions, usePaperRun } from "./usePaperRun";

/** The signed address of a download; it is good for a short time only. */
export type FileAddress = { url: string; file_name: string; content_type: string };

/** What a share or print action fetches. */
export type PaperSource =
  /** A file stored by the server; it may have to be made first. */
  | { kind: "file"; fileId: () => Promise<string>; contentType?: string }
  /** A call that answers the address of a PDF. */
  | { kind: "address"; read: () => Promise<FileAddress> }
  /** A PDF that came inside an answer. */
  | { kind: "base64"; data: string };

const PDF = "application/pdf";

export const fileAddress = (id: string): Promise<FileAddress> =>
  api.get("/files/{file_id}/download/", { path: { file_id: id } });

async function fetchPaper(source: PaperSource, title: string, wait: FileWait) {
  if (source.kind === "base64") return { file: await writePaper(source.data, title), type: PDF };
  if (source.kind === "address") {
    const { url } = await source.read();
    return { file: await downloadPaper(url, title, FILE_RULE, "pdf", wait), type: PDF };
  }
  const { url, content_type } = await fileAddress(await source.fileId());
  const type = source.contentType || content_type || PDF;
  return { file: await downloadPaper(url, title, FILE_RULE, extensionOf(type), wait), type };
}

/**
 * Shares or prints a paper that the server made, under the given title. `handed` runs once the phone took it, be it at a
 * second try.
 */
export function usePaper(options?: PaperOptions) {
  const { busy, run } = usePaperRun(options);
  const act = (action: PaperAction) => (source: PaperSource, title: string, handed?: () => void) =>
    run(
      action,
      async (wait) => {
        const { file, type } = await fetchPaper(source, title, wait);
        return async () => {
          try {
            await (action === "print" ? printPaper(file) : sharePaper(file, title, type));
          } finally {
            // Whoever it was given to may only now begin to read it.
            if (source.kind === "base64") forgetSlip(file);
          }
        };
      },
      handed,
    );
  return { busy, share: act("share"), print: act("print") };
}
