/*
 * Reads the file's address, takes title and extension from the name in it, downloads the file, and
 * leaves the handing over to `usePaperRun`.
 */
import { downloadPaper, printPaper, sharePaper } from "@/core/files";
import { contentTypeOf, extensionOfName, titleOfName } from "./names";
import { FILE_RULE } from "./rule";
import { type FileAddress, fileAddress } from "./usePaper";
import { type PaperAction, type PaperOptions, usePaperRun } from "./usePaperRun";

export type MadeFile = { kind: "address"; read: () => Promise<FileAddress> } | { kind: "file"; id: string };

/** Shares or prints a file under the name that the server gave it. Only a PDF can be printed: others are shared. */
export function useMadeFile(options?: PaperOptions) {
  const { busy, run } = usePaperRun(options);
  const act = (action: PaperAction) => (source: MadeFile) =>
    run(action, async (wait) => {
      // Read inside the fetch step, so a retry asks for a new address: a signed one soon expires.
      const address = await (source.kind === "file" ? fileAddress(source.id) : source.read());
      const name = address.file_name.trim();
      const extension = extensionOfName(name);
      const title = titleOfName(name);
      const file = await downloadPaper(address.url, title, FILE_RULE, extension, wait);
      const type = address.content_type || contentTypeOf(extension);
      // Returned, not run here: `usePaperRun` waits its turn first, and a failure from here on
      // isn't told. The extension decides, whatever `type` says: printing an "xlsx" opens the
      // share sheet.
      return () =>
        action === "print" && extension === "pdf" ? printPaper(file) : sharePaper(file, title, type);
    });
  return { busy, share: act("share"), print: act("print") };
}
