import { useNavigation } from "expo-router";
import { useEffect, useRef, useState } from "react";
import { isApiError, isUnanswered, useErrorText } from "@/core/api";
import type { FileWait } from "@/core/api/transport";
import { showDialog } from "@/core/device/dialogs";
import { oneByOne } from "@/core/device/queue";
import { letGo, PaperError } from "@/core/files";
import { onceOpen } from "@/core/lock";
import { useT } from "@/core/messages";
import { markSession, onReset } from "@/core/session/resets";
import { tellArrival } from "../kits/downloadProgress";

export type PaperAction = "share" | "print";

/** Gets a paper ready, and gives the step that hands it over. */
type Fetch = (wait: FileWait) => Promise<() => Promise<unknown>>;

export type PaperOptions = {
  /** How a failure is told where "document" would be the wrong word. */
  words?: { title: string; failed: string };
  /** The server works on it for a while: it comes also to whoever has left the screen meanwhile, and so does its failure. */
  comesLater?: boolean;
};

/** The phone shows one share sheet or print dialog at a time. */
const inTurn = oneByOne();

/**
 * The common part of every share and print: fetch the paper, then hand it to the phone. Only a failed fetch is
 * told: closing the share sheet or the print dialog may come back as one too, and then the paper just wasn't handed over.
 * Whoever left the screen meanwhile is left in peace, unless the paper `comesLater`.
 */
export function usePaperRun({ words, comesLater = false }: PaperOptions = {}) {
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
    const isSameSession = markSession();
    const screen = leaving.current;
    const isShown = () => !screen.signal.aborted && navigation.isFocused();
    // A notice offers the paper of a form that has closed: nobody can leave it any more.
    const isClosed = !isShown();
    const isHere = () => isClosed || isShown();
    const isWanted = () => isSameSession() && (comesLater || isHere());
    const stop = comesLater || isClosed ? new AbortController() : screen;
    const forget = onReset(() => stop.abort());
    const telling = tellArrival(isHere);
    const wait = { signal: stop.signal, onArrival: telling.onArrival };
    try {
      const handOver = await fetch(wait);
      telling.end();
      running.current = false;
      const isHanded = await inTurn(async () => {
        await onceOpen();
        return (
          isWanted() &&
          handOver().then(
            () => true,
            () => false,
          )
        );
      });
      if (isHanded) handed?.();
      return isHanded;
    } catch (error) {
      running.current = false;
      await onceOpen();
      if (isWanted()) tell(error, () => void run(action, fetch, handed));
      return false;
    } finally {
      forget();
      letGo(wait);
      telling.end();
      setBusy(null);
    }
  };

  return { busy, run };
}
