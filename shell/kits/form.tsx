import { useMutation, useQueryClient } from "@tanstack/react-query";
import { Stack } from "expo-router";
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import { ScrollView } from "react-native";
import { type ApiError, fieldError, isApiError, useErrorText } from "@/core/api";
import { useOnline } from "@/core/boot";
import { showDialog } from "@/core/device/dialogs";
import { haptic } from "@/core/device/haptics";
import { submissionKeys } from "@/core/submission";
import { useGoBack } from "@/shell/addresses";
import { FormFrame, SheetFrame, useFormClose } from "@/shell/frames";
import type { Refresh } from "@/shell/refresh";
import { Button, metrics, SummaryBlock, showNotice, spacing } from "@/ui";
import { same } from "./draft";
import { type Read, ReadGate } from "./read";

type Notice = string | { message: string; action?: { label: string; run: () => void } };

type Question = { title: string; message: string; keep: string; confirm: string };

type Options<Body, Answer> = {
  /** What keeps the draft from being sent, in the words of its own rules. */
  issues?: readonly unknown[];
  /** The server's names of the fields on screen. What it refuses in them stands under them; all else in the summary. */
  fields?: readonly (string | false)[];
  /** The body to send; `confirmed` once the user has overruled a refusal. */
  body: (confirmed: boolean) => Body;
  send: (body: Body, key: string) => Promise<Answer>;
  refresh: Refresh;
  /** Told after a success, also when the form was left meanwhile. */
  notice?: (answer: Answer) => Notice;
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
  const lost = isApiError(error) && error.status === 0;

  const run = async (body: Body, confirmed: boolean) => {
    if (running.current) return;
    running.current = true;
    let answer: Answer;
    try {
      answer = await write.mutateAsync({ body, confirmed });
    } catch (failure) {
      running.current = false;
      haptic.error();
      return refused(failure);
    }
    haptic.success();
    void form.refresh(client);
    tell(form.notice?.(answer));
  };

  const refused = (failure: unknown) => {
    // Without an answer nobody knows whether the server did the work: the lists will tell.
    if (isApiError(failure) && failure.status === 0) void form.refresh(client);
    if (!open.current) return showNotice(errorText(failure));
    const question = isApiError(failure) && form.overrule?.(failure);
    if (question)
      showDialog({
        title: question.title,
        message: question.message,
        buttons: [
          { label: question.keep, style: "cancel" },
          { label: question.confirm, run: () => void run(form.body(true), true) },
        ],
      });
  };

  const submit = () => {
    setTried(true);
    if (form.issues?.length) return haptic.error();
    // A lost request goes out again as it was, its confirmation included; a changed one is asked about afresh.
    const again = lost && variables?.confirmed && same(form.body(true), variables.body);
    void run(form.body(!!again), !!again);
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
    submit,
    tried,
    sending: write.isPending,
    saved: saved && !form.stays,
    error,
    lost,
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

function tell(notice: Notice | undefined) {
  if (typeof notice === "string") showNotice(notice);
  else if (notice) showNotice(notice.message, notice.action);
}

export type Submit = Pick<
  ReturnType<typeof useSubmit>,
  "submit" | "sending" | "saved" | "lines" | "tried" | "error" | "lost" | "underFields" | "elsewhere" | "at"
>;

type FootProps = {
  form: Pick<Submit, "submit" | "sending" | "saved" | "lines">;
  submit: string;
  destructive?: boolean;
  disabled?: boolean;
  /** Takes the place of the refusal's summary. */
  summary?: ReactNode;
};

/** What pins under every form: the summary of a refusal, then the one button that sends. */
export function FormFoot({ form, submit, destructive, disabled, summary }: FootProps) {
  const online = useOnline();
  return (
    <>
      {/* As wide as the button; a long one scrolls where the foot has no more room. */}
      <ScrollView style={SUMMARY}>
        {summary ?? <SummaryBlock tone="destructive" lines={form.lines} testID="form-summary" />}
      </ScrollView>
      <Button
        label={submit}
        variant={destructive ? "destructive" : "main"}
        busy={form.sending}
        disabled={!online || form.saved || disabled}
        onPress={form.submit}
        testID="submit"
      />
    </>
  );
}

const SUMMARY = { flexGrow: 0, marginHorizontal: -metrics.screenMargin, marginTop: -spacing.md };

type FormPageProps = FootProps & { title: string; dirty: boolean; children: ReactNode; testID?: string };

/** A full-screen form: it asks before it drops what was typed, and stays until its send has an answer. */
export function FormPage({ title, dirty, children, testID, ...foot }: FormPageProps) {
  const close = useFormClose(dirty, foot.form.sending, foot.form.saved);
  return (
    <FormFrame foot={<FormFoot {...foot} />} testID={testID}>
      <Stack.Screen options={{ title, ...close }} />
      {children}
    </FormFrame>
  );
}

type FormGateProps<T> = { title: string; read: Read<T>; notFound?: string; children: (data: T) => ReactNode };

/** What a form needs before it opens. Until that is read there is nothing to type in; a failed read says so. */
export function FormGate<T>({ title, read, notFound, children }: FormGateProps<T>) {
  const close = useFormClose(false, false, false);
  if (read.data !== undefined) return children(read.data);
  return (
    <FormFrame>
      <Stack.Screen options={{ title, ...close }} />
      <ReadGate read={read} notFound={notFound}>
        {() => null}
      </ReadGate>
    </FormFrame>
  );
}

type SheetPageProps = FootProps & { title: string; body?: string; children: ReactNode; testID?: string };

export function SheetPage({ title, body, children, testID, ...foot }: SheetPageProps) {
  return (
    <SheetFrame title={title} body={body} foot={<FormFoot {...foot} />} testID={testID}>
      {children}
    </SheetFrame>
  );
}
