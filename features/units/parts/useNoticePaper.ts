import { useQueryClient } from "@tanstack/react-query";
import { api } from "@/core/api";
import { worksByName } from "@/core/api/submission";
import type { Language } from "@/core/format";
import { useT } from "@/core/messages";
import { onReset } from "@/core/session/resets";
import { making, usePaperMenu } from "@/shell/files";
import { refreshNotices } from "@/shell/refresh";

/** Asked for again after a lost answer, be it from another screen, a notice is not made twice. */
const notices = worksByName();
onReset(notices.forget);

/** The notice of what a unit owes, made anew each time it is shared or printed. */
export function useNoticePaper(unitId: string, reference: string) {
  const t = useT("mobile.notice");
  const cache = useQueryClient();
  const { busy, open } = usePaperMenu(t);

  const make = (language: Language) =>
    making(
      (idempotencyKey) =>
        api.post("/units/{unit_id}/notices/", {
          path: { unit_id: unitId },
          body: { language },
          idempotencyKey,
          needs: "file",
        }),
      async ({ file }) => {
        void refreshNotices(cache);
        return file.id;
      },
      notices.of({ unit: unitId, language }),
    );
  const source = (language: Language) => ({ kind: "file" as const, fileId: make(language) });
  return { busy, open: () => open({ title: t("title", { reference }), source }) };
}
