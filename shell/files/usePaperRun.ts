import { useNavigation } from "expo-router";
import { useEffect, useRef, useState } from "react";
import { isApiError, isUnanswered, useErrorText } from "@/core/api";
import type { FileWait } from "@/core/api/transport";
import { showDialog } from "@/core/device/dialogs";
import { PaperError } from "@/core/files";
import { useT } from "@/core/messages";
import { tellArrival } from "../kits/downloadProgress";
import { PollStopped } from "../kits/poll";

export type PaperAction = "share" | "print";

/** Gets a paper ready, and gives the step that hands it over. */
type Fetch = (wait: FileWait) => Promise<() => Promise<unknown>>;

/** How a failure is told where "document" would be the wrong word. */
export type FailureWords = { title: string; failed: string };

/**
 * The common part of every share and print: fetch the paper, then hand it to the phone. Only a failed fetch is
 * told: closing the share sheet or the print dialog may come back as one too, and then the paper just wasn't handed over.
 * Whoever left the screen meanwhile is left in peace.
 */
export function usePaperRun(words?: FailureWords) {
  const t = useT("mobile.papers");
  const retry = useT("mobile.states")("retry");
  const errorText = useErrorText();
  const navigation = useNavigation();
  const [busy, setBusy] = useState<PaperAction | null>(null);
  const running = useRef(false);
  const leaving = useRef(new AbortController());
  useEffect(() => {
    const leave = new AbortController();
    leaving.current = leave;
    return () => leave.abort();
  }, []);

  const tell = (error: unknown, again: () => void) => {
    const why =
      error instanceof PaperError
        ? t("hostRefused")
        : isApiError(error)
          ? errorText(error)
          : (words?.failed ?? t("failed"));
    const ok = { label: t("ok") };
    const buttons = isUnanswered(error) ? [ok, { label: retry, run: again }] : [ok];
    showDialog({ title: words?.title ?? t("failedTitle"), message: why, buttons });
  };

  /** True, and `handed` called, once the phone took the paper. One is fetched at a time. */
  const run = async (action: PaperAction, fetch: Fetch, handed?: () => void): Promise<boolean> => {
    if (running.current) return false;
    running.current = true;
    setBusy(action);
    // A notice offers the paper of a form that has closed: nobody can leave it any more.
    const isClosed = leaving.current.signal.aborted || !navigation.isFocused();
    const { signal } = isClosed ? new AbortController() : leaving.current;
    const isHere = () => isClosed || (!signal.aborted && navigation.isFocused());
    const telling = tellArrival(isHere);
    try {
      const handOver = await fetch({ signal, onArrival: telling.onArrival });
      telling.end();
      running.current = false;
      if (!isHere()) return false;
      const isHanded = await handOver().then(
        () => true,
        () => false,
      );
      if (isHanded) handed?.();
      return isHanded;
    } catch (error) {
      running.current = false;
      if (!(error instanceof PollStopped) && isHere()) tell(error, () => void run(action, fetch, handed));
      return false;
    } finally {
      telling.end();
      setBusy(null);
    }
  };

  return { busy, run };
}
