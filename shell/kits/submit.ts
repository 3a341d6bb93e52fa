import { useMutation, useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { type ApiError, fieldError, isApiError, isUnanswered, useErrorText } from "@/core/api";
import { submissionKeys } from "@/core/api/submission";
import { showDialog } from "@/core/device/dialogs";
import { haptic } from "@/core/device/haptics";
import { markVisit } from "@/core/session/resets";
import { type NoticeAction, showNotice } from "@/ui";
import { useGoBack } from "../addresses";
import type { Refresh } from "../refresh";
import { same } from "./draft";

type Notice = string | { message: string; action?: NoticeAction };

type Question = { title: string; message: string; keep: string; confirm: string };

type Options<Body, Answer> = {
  /** What keeps the draft from being sent; what doesn't apply may stand there as false. */
  issues?: readonly unknown[];
  /** The server's names of the fields on screen. What it refuses in them stands under them; all else in the summary. */
  fields?: readonly (string | false)[];
  /** The body to send; `confirmed` once the user has overruled a refusal. */
  body: (confirmed: boolean) => Body;
  send: (body: Body, key: string) => Promise<Answer>;
  refresh: Refresh;
  /** Told after a success, also when the form was left meanwhile. */
  notice?: (answer: Answer) => Notice | undefined;
  /** Where to go after a success; back unless told otherwise. */
  next?: (answer: Answer, body: Body) => void;
  /** The form stays open after a success and can send again. */
  stays?: boolean;
  /** A refusal that the user may overrule, as the question to ask. */
  overrule?: (error: ApiError) => Question | null;
};

/**
 * The whole life of a form's send. One request at a time; the same body goes out with the same key, so an answer
 * that was lost on the way can be asked for again without doing the work twice.
 */
export function useSubmit<Body extends object, Answer>(form: Options<Body, Answer>) {
  const client = useQueryClient();
  const goBack = useGoBack();
  const errorText = useErrorText();
  const [tried, setTried] = useState(false);
  const [keyOf, setKeyOf] = useState(() => submissionKeys());
  const running = useRef(false);
  const open = useRef(true);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);

  const write = useMutation({
    mutationFn: ({ body }: { body: Body; confirmed: boolean }) => form.send(body, keyOf(body)),
  });
  const { error, variables, submittedAt } = write;
  // A request whose answer was lost goes out again as it was, its confirmation included; a changed one is a new one,
  // and asked about afresh.
  const repeats = isUnanswered(error) && !!variables && same(form.body(variables.confirmed), variables.body);

  const run = async (confirmed: boolean) => {
    if (running.current) return;
    running.current = true;
    const isSameVisit = markVisit();
    let answer: Answer;
    try {
      answer = await write.mutateAsync({ body: form.body(confirmed), confirmed });
    } catch (failure) {
      running.current = false;
      if (isSameVisit()) refused(failure);
      return;
    }
    if (!isSameVisit()) return;
    haptic.success();
    void form.refresh(client);
    tell(form.notice?.(answer));
  };

  const refused = (failure: unknown) => {
    haptic.error();
    // Without an answer nobody knows whether the server did the work: the lists will tell.
    if (isUnanswered(failure)) void form.refresh(client);
    if (!open.current) return showNotice(errorText(failure));
    const question = isApiError(failure) && form.overrule?.(failure);
    if (question)
      showDialog({
        title: question.title,
        message: question.message,
        buttons: [
          { label: question.keep, style: "cancel" },
          { label: question.confirm, run: () => void run(true) },
        ],
      });
  };

  const press = (insists: boolean) => {
    setTried(true);
    if (form.issues?.some(Boolean)) return haptic.error();
    void run(insists || (repeats && variables.confirmed));
  };

  // Leaving waits until the form knows that it is saved, so that its own guard lets it go.
  const saved = write.isSuccess;
  const finish = useEffectEvent(() => {
    if (!write.isSuccess) return;
    if (form.stays) {
      running.current = false;
      setKeyOf(() => submissionKeys());
      setTried(false);
    }
    if (form.next) form.next(write.data, write.variables.body);
    else if (!form.stays) goBack();
  });
  useEffect(() => {
    if (saved && submittedAt) finish();
  }, [saved, submittedAt]);

  const refusals = isApiError(error) ? error.errors : {};
  const shown = (field: string) => !!form.fields?.includes(field);
  const elsewhere = Object.entries(refusals).flatMap(([field, list]) =>
    shown(field) ? [] : list.map(({ message }) => message),
  );
  const underFields = Object.keys(refusals).some(shown);
  return {
    submit: () => press(false),
    /** Sends with the confirmation, where a button of the form overrules the refusal. */
    insist: () => press(true),
    tried,
    sending: write.isPending,
    saved: saved && !form.stays,
    error,
    /** Sending now repeats the request whose answer was lost: the work can't be done twice. */
    repeats,
    /** Some of what the server refuses stands under its field. */
    underFields,
    /** The server's words about fields that the form doesn't show. */
    elsewhere,
    /** The text under a field: the draft's own issue once a send was tried, else the server's refusal. */
    at: (field: string, issue?: string | false) => (tried && issue) || fieldError(error, field),
    /** What the summary must say so that no refusal stays silent. */
    lines: error ? [...(underFields ? [] : [errorText(error)]), ...elsewhere] : [],
  };
}

export type Submit = ReturnType<typeof useSubmit>;

function tell(notice: Notice | undefined) {
  if (typeof notice === "string") showNotice(notice);
  else if (notice) showNotice(notice.message, notice.action);
}
