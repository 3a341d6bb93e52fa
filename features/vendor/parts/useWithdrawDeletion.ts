import { useQueryClient } from "@tanstack/react-query";
import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { useWrite } from "@/shell/kits/act";
import { refreshDeletion } from "@/shell/refresh";
import { withdrawDeletion } from "../data/deletion";

/** Takes the request to delete the residence back, after a question. Nothing to press while that runs. */
export function useWithdrawDeletion(): (() => void) | undefined {
  const t = useT("syndics.residenceDeletion");
  const cache = useQueryClient();
  const { busy, ask } = useWrite(refreshDeletion, useT("mobile.residence"));
  if (busy) return undefined;
  return () =>
    ask({
      title: t("withdrawConfirm.title"),
      body: t("withdrawConfirm.description"),
      keep: t("withdrawConfirm.keep"),
      submit: t("withdrawConfirm.confirm"),
      destructive: true,
      call: async () => {
        try {
          cache.setQueryData(keys.residence.deletion(), await withdrawDeletion());
        } catch (error) {
          // Refused, because the vendor has decided meanwhile: what is on screen is out of date.
          void refreshDeletion(cache);
          throw error;
        }
      },
      done: t("withdrawn"),
    });
}
