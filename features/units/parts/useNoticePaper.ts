import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { api } from "@/core/api";
import { answeredOnce } from "@/core/api/submission";
import { useT } from "@/core/messages";
import { type PaperSource, usePaperMenu } from "@/shell/files";
import { refreshNotices } from "@/shell/refresh";

/** The notice of what a unit owes, made anew each time it is shared or printed. */
export function useNoticePaper(unitId: string, reference: string) {
  const t = useT("mobile.notice");
  const cache = useQueryClient();
  const { busy, open } = usePaperMenu(t);
  const [once] = useState(answeredOnce);

  const source = (language: string): PaperSource => ({
    kind: "file",
    fileId: async () => {
      const notice = await once({ language }, (request) =>
        api.post("/units/{unit_id}/notices/", { path: { unit_id: unitId }, ...request, needs: "file" }),
      );
      void refreshNotices(cache);
      return notice.file.id;
    },
  });
  return { busy, open: () => open({ title: t("title", { reference }), source }) };
}
