import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { worksByName } from "@/core/api/submission";
import type { Language } from "@/core/format";
import { useT } from "@/core/messages";
import { onReset } from "@/core/session/resets";
import { useReminderActions } from "@/shell/addresses";
import { making, usePaperMenu } from "@/shell/files";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { showNotice } from "@/ui";

/** Asked for again after a lost answer, be it from another screen, a letter is not made twice. */
const letters = worksByName();
onReset(letters.forget);

/**
 * The reminder letter of a unit, to share or print in either language. Nobody knows yet whether it will be handed over,
 * so noting the reminder is offered afterwards.
 */
export function useLetterPaper() {
  const t = useT("mobile.letter");
  const mayRecord = useCan()("reminders.record");
  const { record } = useReminderActions();
  const readTimeline = useReadAgain(keys.reminders.timeline());
  const { busy, open } = usePaperMenu(t);

  return {
    busy,
    open: ({ id, reference }: { id: string; reference: string }) => {
      const make = (language: Language) =>
        making(
          (idempotencyKey) =>
            api.post("/units/{unit_id}/reminder-letter/", {
              path: { unit_id: id },
              body: { language },
              idempotencyKey,
              needs: "file_id",
            }),
          async ({ file_id }) => {
            void readTimeline();
            return file_id;
          },
          letters.of({ unit: id, language }),
        );
      open({
        title: t("title", { reference }),
        source: (language) => ({ kind: "file", fileId: make(language) }),
        next: () => {
          if (mayRecord)
            showNotice(t("handed", { reference }), {
              label: t("record"),
              run: () => record(id, "PAPER_BY_HAND"),
            });
        },
      });
    },
  };
}
