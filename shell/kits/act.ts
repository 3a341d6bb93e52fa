import { useMutation, useQueryClient } from "@tanstack/react-query";
import { useNavigation } from "expo-router";
import { useRef, useState } from "react";
import { isApiError, isOutdated, isUnanswered, useErrorText } from "@/core/api";
import { showDialog } from "@/core/device/dialogs";
import { haptic } from "@/core/device/haptics";
import { onLines, useT } from "@/core/messages";
import { markSession } from "@/core/session/resets";
import { showNotice } from "@/ui";
import { askFirst, type Question } from "../question";
import { type Refresh, refreshCorrections, refreshSetup } from "../refresh";
import { type Again, rowAgain, whyNot } from "./again";

export type Write<Answer> = {
  /** The id of the record, where one screen writes on several: each is locked on its own. */
  of?: string;
  /** What it is about, for whoever has gone on when it fails: its question, where one was asked. */
  title?: string;
  call: () => Promise<Answer>;
  /** The notice after a success. */
  done?: string | ((answer: Answer) => string);
  /** Runs at once after a success, for instance to leave a deleted record; not if the user went on meanwhile. */
  next?: () => void;
};

/** A write with its question. What leaves things as they are has a word of its own where the record's part gives none. */
export type Asked<Answer> = Omit<Question, "keep"> & { keep?: string } & Write<Answer> & {
    /**
     * What a yes would be about, where that reaches all owners or can't be taken back. It is read again before the question
     * and after it: if it has changed, the screen shows that first, and waits for another press.
     * `restsOn: againOf(document)`, or the row of a list as the server gave it.
     */
    restsOn?: Again | { id: string } | null;
  };

/** How a part of the app tells a failure: `useT("mobile.repair")`, for one. */
type Words = (key: "failedTitle" | "ok") => string;
/** In a dialog with those words, in a short notice, or in place: the screen shows `refusal`. */
type Telling = Words | "notice" | "inPlace";

/** What the server refuses field by field: there is no field on screen that would show it. */
const reasonsOf = (error: unknown): string[] =>
  isApiError(error) ? Object.values(error.errors).flatMap((list) => list.map(({ message }) => message)) : [];

/** What somebody has deleted meanwhile isn't as it was, either. */
function isGoneToo(error: unknown): false {
  if (isApiError(error) && error.status === 404) return false;
  throw error;
}

/**
 * Writes of one press: `send` runs at once, `ask` asks first. One at a time for each record: done, refreshed and told, or
 * its failure told.
 */
export function useWrite(refresh: Refresh, telling: Telling, leave?: string) {
  const client = useQueryClient();
  const navigation = useNavigation();
  const errorText = useErrorText();
  const cancel = useT("mobile.actions")("cancel");
  const words = useT("mobile.form");
  // Answers may be secrets: they don't stay with the write.
  const { mutateAsync } = useMutation({ mutationFn: (work: () => Promise<void>) => work() });
  const running = useRef(new Set<string>());
  /** The records that the user has left since they pressed. */
  const left = useRef(new Set<string>());
  const [busy, setBusy] = useState(0);
  const [refusal, setRefusal] = useState<string>();

  const textOf = (error: unknown) =>
    isUnanswered(error) ? words("unansweredBody") : [errorText(error), ...reasonsOf(error)].join("\n");

  const tell = (error: unknown, about?: string) => {
    const message = textOf(error);
    if (telling === "inPlace") {
      setRefusal(message);
      if (!navigation.isFocused()) showNotice(onLines(about, message));
    } else if (telling === "notice") showNotice(message);
    else {
      const title = isUnanswered(error) ? words("unanswered") : telling("failedTitle");
      showDialog({ title, message, buttons: [{ label: telling("ok") }] });
    }
  };

  const run = async <Answer>({ title, call, done, next }: Write<Answer>): Promise<boolean> => {
    const isSameSession = markSession();
    let notice: string | undefined;
    try {
      await mutateAsync(async () => {
        const answer = await call();
        notice = typeof done === "function" ? done(answer) : done;
      });
    } catch (error) {
      if (!isSameSession()) return false;
      // Without an answer nobody knows whether the server did the work: what is read again will tell.
      if (isUnanswered(error) || isOutdated(error)) void refresh(client);
      haptic.error();
      tell(error, title);
      return false;
    }
    if (!isSameSession()) return true;
    haptic.success();
    if (next && navigation.isFocused()) {
      next();
      // What only the screen that is left has shown isn't read again: a deleted record would not be found.
      await new Promise((resolve) => setTimeout(resolve));
    }
    // The write stands whatever becomes of the reads after it.
    await refresh(client).catch(() => undefined);
    if (notice && isSameSession()) showNotice(notice);
    return true;
  };

  const locked = async (of: string, work: () => Promise<boolean>): Promise<boolean> => {
    if (running.current.has(of)) return false;
    running.current.add(of);
    setRefusal(undefined);
    setBusy((count) => count + 1);
    try {
      return await work();
    } finally {
      running.current.delete(of);
      setBusy((count) => count - 1);
    }
  };

  const send = <Answer>(write: Write<Answer>) => locked(write.of ?? "", () => run(write));

  /** Whether it still stands as the user has read it. Whoever left before the question has asked for nothing. */
  const stands = (of: string, restsOn: Again, question?: string) =>
    locked(of, async () => {
      const isSameSession = markSession();
      const unhear = navigation.addListener("blur", () => left.current.add(of));
      const why = await whyNot(() => restsOn().catch(isGoneToo));
      unhear();
      const isHere = navigation.isFocused();
      if (!question && (left.current.has(of) || !isHere)) return false;
      if (why && isSameSession())
        showNotice(onLines(question, words(why === "news" && !isHere ? "left" : why)));
      return !why && isSameSession();
    });

  // Until it is read again, the screen still offers what was just done: a yes to that would do nothing.
  const ask = async <Answer>(write: Asked<Answer>) => {
    const { of = "" } = write;
    const restsOn =
      write.restsOn &&
      (typeof write.restsOn === "function" ? write.restsOn : rowAgain(client, write.restsOn));
    left.current.delete(of);
    if (running.current.has(of)) return;
    if (restsOn && !(await stands(of, restsOn))) return;
    askFirst({ ...write, keep: write.keep ?? leave ?? cancel }, async () => {
      // The phone may have lain there with the question open.
      if (restsOn && !(await stands(of, restsOn, write.title))) return;
      void send(write);
    });
  };

  return { busy: busy > 0, send, ask, refusal };
}

/** What sends the writes of a screen. */
export type Writing = Pick<ReturnType<typeof useWrite>, "ask" | "send">;

/** Writes on records of money and upkeep. */
export function useConfirmedWrite() {
  const t = useT("mobile.corrections");
  return useWrite(refreshCorrections, (key) => t(key === "ok" ? "ok" : "failed"));
}

/** Writes on the residence's own records: units, owners, buildings, types. */
export function useAct() {
  const t = useT("mobile.setup");
  return useWrite(refreshSetup, (key) => t(key === "ok" ? "ok" : "refused"), t("keep"));
}
