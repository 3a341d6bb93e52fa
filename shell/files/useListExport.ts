import type { Language } from "@/core/format";
import { useT } from "@/core/messages";
import { showMenu } from "@/ui";
import { makingExport } from "./exports";
import { exportContentType, type ListExportFormat } from "./names";
import { type PaperSource, usePaper } from "./usePaper";

/** Asks the server for the list as it is filtered now. */
type AskExport = (format: ListExportFormat, language: Language) => Promise<unknown>;

/** The export menu of a list; `holds` names the file's content where that is not what the list shows. */
export function useListExport(ask: AskExport, title: string, holds?: string) {
  const t = useT("mobile.corrections.export");
  const { busy, share, print } = usePaper({ comesLater: true });

  const source = (format: ListExportFormat, language: Language): PaperSource => ({
    kind: "file",
    fileId: makingExport(() => ask(format, language)),
    contentType: exportContentType(format),
  });
  const open = () =>
    showMenu(
      holds ?? t("title"),
      [
        { label: t("xlsxFr"), run: () => void share(source("xlsx", "fr"), title) },
        { label: t("xlsxAr"), run: () => void share(source("xlsx", "ar"), title) },
        { label: t("pdfFr"), run: () => void share(source("pdf", "fr"), title) },
        { label: t("pdfAr"), run: () => void share(source("pdf", "ar"), title) },
        { label: t("printFr"), run: () => void print(source("pdf", "fr"), title) },
        { label: t("printAr"), run: () => void print(source("pdf", "ar"), title) },
      ],
      t("cancel"),
    );
  return { busy: busy !== null, open };
}
