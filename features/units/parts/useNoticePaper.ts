import { useQueryClient } from "@tanstack/react-query";
import { api } from "@/core/api";
import type { Language } from "@/core/format";
import { useT } from "@/core/messages";
import { usePaper } from "@/shell/files";
import { showMenu } from "@/ui";
import type { DueNotice } from "../data/notices";

/** The notice of what a unit owes, made anew each time it is shared or printed. */
export function useNoticePaper(unitId: string, reference: string) {
  const t = useT("mobile.notice");
  const actions = useT("mobile.actions");
  const cache = useQueryClient();
  const { busy, share, print } = usePaper();
  const title = t("title", { reference });

  const source = (language: Language) => ({
    kind: "file" as const,
    fileId: async () => {
      const notice = await api.post<DueNotice>("/units/{unit_id}/notices/", {
        path: { unit_id: unitId },
        body: { language },
      });
      void cache.invalidateQueries({ queryKey: ["unit", unitId] });
      return notice.file.id;
    },
  });
  const open = () =>
    showMenu(
      title,
      [
        { label: t("shareFr"), run: () => void share(source("fr"), title) },
        { label: t("shareAr"), run: () => void share(source("ar"), title) },
        { label: t("printFr"), run: () => void print(source("fr"), title) },
        { label: t("printAr"), run: () => void print(source("ar"), title) },
      ],
      actions("cancel"),
    );
  return { busy, open };
}
