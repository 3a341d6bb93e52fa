import { useRef, useState } from "react";
import { isApiError, useErrorText } from "@/core/api";
import { showDialog } from "@/core/device/dialogs";
import { PaperError } from "@/core/files";
import { useT } from "@/core/messages";
import { PollStopped } from "../kits/poll";

export type PaperAction = "share" | "print";

/**
 * The common part of every share and print: fetch the paper, then hand it to the phone. Only a failed fetch is
 * told: closing the share sheet or the print dialog also comes back as a failure, and is none.
 */
export function usePaperRun() {
  const t = useT("mobile.papers");
  const errorText = useErrorText();
  const [busy, setBusy] = useState<PaperAction | null>(null);
  const running = useRef(false);

  const tell = (error: unknown) => {
    // The session ended while the server was still at work: nobody waits for the paper any more.
    if (error instanceof PollStopped) return;
    const why =
      error instanceof PaperError ? t("hostRefused") : isApiError(error) ? errorText(error) : t("failed");
    showDialog({ title: t("failedTitle"), message: why, buttons: [{ label: t("ok") }] });
  };

  /** True once the paper was fetched. `fetch` gives the step that hands it over. One is fetched at a time. */
  const run = (action: PaperAction, fetch: () => Promise<() => Promise<unknown>>): Promise<boolean> => {
    if (running.current) return Promise.resolve(false);
    running.current = true;
    setBusy(action);
    return fetch()
      .finally(() => {
        running.current = false;
      })
      .then((handOver) => handOver().catch(() => undefined))
      .then(
        () => true,
        (error) => {
          tell(error);
          return false;
        },
      )
      .finally(() => setBusy(null));
  };

  return { busy, run };
}
