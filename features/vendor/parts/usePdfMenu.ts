import type { Language } from "@/core/format";
import { useT } from "@/core/messages";
import { type FileAddress, usePaperMenu } from "@/shell/files";

/**
 * The menu that shares or prints a paper of the vendor: `open(title, (lang) => api.get(…))`. Its address is asked for
 * only once a language is chosen, and anew each time.
 */
export function usePdfMenu() {
  const { busy, open } = usePaperMenu(useT("mobile.subscription"));
  return {
    busy: busy !== null,
    open: (title: string, read: (lang: Language) => Promise<FileAddress>) =>
      open({ title, source: (lang) => ({ kind: "address", read: () => read(lang) }) }),
  };
}

/** For the parts of a screen: its header shows that a paper is on its way. */
export type OpenPdf = ReturnType<typeof usePdfMenu>["open"];
