import { notifyManager } from "@tanstack/react-query";
import { createContext, use, useEffect, useEffectEvent, useRef, useState } from "react";
import { markSession } from "@/core/session/resets";
import { type DraftOf, same } from "./draft";
import { isGone, type Read } from "./read";

/** What the form under it sends back whole, if it does: the gate that read it knows. */
export const ReadAgain = createContext<Read<unknown>["again"]>(undefined);

/** Why a form kept what it was to send to itself. */
export class NotSent extends Error {
  constructor(readonly why: "changed" | "unread" | "unchanged") {
    super(why);
  }
}

/**
 * A record that goes back whole is read once more just before. Where somebody has changed it since the form opened,
 * saving would take that back: the form follows the record, and the user looks at it first. Rejects with `NotSent`.
 */
export function useReadFirst<Draft extends object>({ edits, opened }: DraftOf<Draft>, isChanged: boolean) {
  const again = use(ReadAgain);
  const settled = useSettled(opened);
  if (!again || !edits) return undefined;
  return async () => {
    const isSameSession = markSession();
    const isSame = await inTime(again()).catch((error) => {
      throw isGone(error) ? error : new NotSent("unread");
    });
    // What else is known of the record may have changed, too; that is nothing to this form.
    if (!isSameSession() || (!isSame && !same(await settled(), opened))) throw new NotSent("changed");
    if (!isChanged) throw new NotSent("unchanged");
  };
}

/** A read is tried twice: on a dead line that would hold the form longer than sending it does. */
const PATIENCE_MS = 30_000;

function inTime<T>(work: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(reject, PATIENCE_MS);
  });
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
}

/** Gives the value as it is once everything that was read has reached the screen; nothing once that was left. */
function useSettled<T>(value: T): () => Promise<T | undefined> {
  const tell = useRef<(value?: T) => void>(undefined);
  const [asked, setAsked] = useState(0);
  const answer = useEffectEvent(() => tell.current?.(value));
  useEffect(() => {
    if (asked) answer();
  }, [asked]);
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
      tell.current?.();
    };
  }, []);
  return () =>
    new Promise((resolve) => {
      notifyManager.schedule(() => {
        if (isLeft.current) return resolve(undefined);
        tell.current = resolve;
        setAsked((count) => count + 1);
      });
    });
}
