import { useT } from "@/core/messages";
import { showMenu } from "@/ui";
import { titleOfName } from "./names";
import { type PaperSource, usePaper } from "./usePaper";

/** A file that the server keeps on a record. */
export type StoredFile = { id: string; file_name: string; content_type: string };

export const keptTitle = ({ file_name }: Pick<StoredFile, "file_name">): string => titleOfName(file_name);

/** Opens the menu of a kept file: share it, or print it when it is a PDF. */
export function useKeptFile() {
  const t = useT("mobile.files");
  const { busy, share, print } = usePaper();
  const open = (file: StoredFile) => {
    const source: PaperSource = {
      kind: "file",
      fileId: async () => file.id,
      contentType: file.content_type,
    };
    const title = keptTitle(file);
    const options = [{ label: t("share"), run: () => void share(source, title) }];
    if (file.content_type === "application/pdf")
      options.push({ label: t("print"), run: () => void print(source, title) });
    showMenu(file.file_name, options, t("cancel"));
  };
  return { busy, open };
}
