import { notifyManager } from "@tanstack/react-query";
import { createContext, use, useEffect, useEffectEvent, useRef, useState } from "react";
import { isGone } from "@/core/api";
import { markSession } from "@/core/session/resets";
import { type Again, inTime } from "../again";

/** How the gate over a form reads once more what that changes. */
export const RecordAgain = createContext<Again | null>(null);

/**
 * Why a form kept what it was to send to itself: a colleague has changed what the user changes, or the record while
 * the user changed nothing (`news`) or was leaving; it couldn't be read; nothing was changed; or a question was answered
 * with no.
 */
type Why = "changed" | "news" | "left" | "unread" | "unchanged" | "kept";

export class NotSent extends Error {
  constructor(
    readonly why: Why,
    /** The fields where a colleague did. */
    readonly met: readonly string[] = [],
  ) {
    super(why);
  }
}

/**
 * Reads once more what a form changes, just before it sends, and gives the form as it stands then. Where nobody has changed
 * anything, it is sent also after the form was left. Rejects with `NotSent`, or with the refusal of a record that is gone.
 */
export function useReadFirst<Form>(form: Form, edits: boolean): () => Promise<Form> {
  const again = use(RecordAgain);
  const drawn = useOnceDrawn(form);
  if (edits && !again) throw new Error("A form that edits stands in a gate over the record that it changes.");
  return async () => {
    if (!edits || !again) return form;
    const isSameSession = markSession();
    const isSame = await inTime(again()).catch((error) => {
      throw isGone(error) ? error : new NotSent("unread");
    });
    const now = (isSameSession() && (await drawn())) || (isSame && form);
    if (!isSameSession() || !now) throw new NotSent("left");
    return now;
  };
}

/** Whether the form is still there when an answer comes. */
export function useIsOpen(): () => boolean {
  const open = useRef(true);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);
  return () => open.current;
}

/** Gives the value as it is once everything that was read has reached the screen; nothing once that was left. */
function useOnceDrawn<T>(value: T): () => Promise<T | undefined> {
  const isOpen = useIsOpen();
  const tell = useRef<(value?: T) => void>(undefined);
  const [asked, setAsked] = useState(0);
  const answer = useEffectEvent(() => tell.current?.(value));
  useEffect(() => {
    if (asked) answer();
  }, [asked]);
  useEffect(() => () => tell.current?.(), []);
  return () =>
    new Promise((resolve) => {
      notifyManager.schedule(() => {
        if (!isOpen()) return resolve(undefined);
        tell.current = resolve;
        setAsked((count) => count + 1);
      });
    });
}
