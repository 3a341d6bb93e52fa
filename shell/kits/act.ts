import { useMutation, useQueryClient } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { isApiError, useErrorText } from "@/core/api";
import { showDialog } from "@/core/device/dialogs";
import { haptic } from "@/core/device/haptics";
import { useT } from "@/core/messages";
import { type Refresh, refreshCorrections, refreshSetup } from "@/shell/refresh";
import { showNotice } from "@/ui";

type Call<Answer> = {
  call: () => Promise<Answer>;
  /** The notice after a success. */
  done: string | ((answer: Answer) => string);
  /** Runs at once after a success, for instance to leave a deleted record before it is read again. */
  next?: () => void;
};

export type ConfirmedWrite<Answer = unknown> = Call<Answer> & {
  title: string;
  body?: string;
  keep: string;
  submit: string;
  destructive?: boolean;
};

type Words = { refresh: Refresh; failed: string; ok: string };

/** One write at a press: done, refreshed and told, or its failure told. A second press while it runs does nothing. */
function useOneWrite({ refresh, failed, ok }: Words) {
  const client = useQueryClient();
  const errorText = useErrorText();
  const running = useRef(false);
  const [reading, setReading] = useState(false);
  const write = useMutation({ mutationFn: (call: () => Promise<void>) => call() });

  const send = async <Answer>({ call, done, next }: Call<Answer>): Promise<boolean> => {
    if (running.current) return false;
    running.current = true;
    let notice = "";
    try {
      await write.mutateAsync(async () => {
        const answer = await call();
        notice = typeof done === "string" ? done : done(answer);
      });
    } catch (error) {
      // Without an answer nobody knows whether the server did the work: what is read again will tell.
      if (isApiError(error) && error.status === 0) void refresh(client);
      haptic.error();
      showDialog({ title: failed, message: errorText(error), buttons: [{ label: ok }] });
      return false;
    } finally {
      running.current = false;
    }
    haptic.success();
    next?.();
    // The write stands whatever becomes of the reads after it.
    setReading(true);
    await refresh(client).catch(() => undefined);
    setReading(false);
    showNotice(notice);
    return true;
  };
  // Until it is read again, the screen still offers what was just done.
  return { busy: write.isPending || reading, send };
}

/** One write that asks first (`ask`) or runs at once (`send`). */
function useAskedWrite(words: Words) {
  const { busy, send } = useOneWrite(words);
  const ask = <Answer>(write: ConfirmedWrite<Answer>) =>
    showDialog({
      title: write.title,
      message: write.body,
      buttons: [
        { label: write.keep, style: "cancel" },
        {
          label: write.submit,
          style: write.destructive ? "destructive" : "default",
          run: () => void send(write),
        },
      ],
    });
  return { busy, ask, send };
}

/** On money or upkeep records. */
export function useConfirmedWrite() {
  const t = useT("mobile.corrections");
  return useAskedWrite({ refresh: refreshCorrections, failed: t("failed"), ok: t("ok") });
}

/** On the residence as a whole, such as its start. */
export function useResidenceWrite(refresh: Refresh) {
  const t = useT("mobile.residence");
  return useAskedWrite({ refresh, failed: t("failedTitle"), ok: t("ok") });
}

/** A write on the residence's own records: units, owners, buildings, types. */
export function useAct() {
  const t = useT("mobile.setup");
  const { send } = useOneWrite({ refresh: refreshSetup, failed: t("refused"), ok: t("ok") });
  return {
    run: (call: () => Promise<unknown>, done: string, next?: () => void) => send({ call, done, next }),
    confirm: (title: string, body: string | undefined, label: string, run: () => void) =>
      showDialog({
        title,
        message: body,
        buttons: [
          { label: t("keep"), style: "cancel" },
          { label, style: "destructive", run },
        ],
      }),
  };
}
