import { useMutation, useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { type FieldErrors, isApiError, isOutdated, isRefused, isUnanswered, useErrorText } from "@/core/api";
import { showDialog } from "@/core/device/dialogs";
import { haptic } from "@/core/device/haptics";
import { useT } from "@/core/messages";
import { markVisit } from "@/core/session/resets";
import { showNotice } from "@/ui";
import { useGoBack } from "../addresses";
import { type QueuedUpload, uploadsBusy } from "../files/uploads";
import { type DraftOf, type FieldOf, isPartOf, same, written } from "./draft";
import { type AnyWay, formKeys, tell, type Way } from "./way";

type Options<Draft, Body, Answer> = Way<Draft, Body, Answer> & {
  /**
   * What the server calls a field, where that is not the draft's own name in its writing (`paidBy`: "paid_by").
   * A field may have several: `payee: ["payee_id", "worker_id"]`.
   */
  names?: { [Name in keyof Draft]?: string | readonly string[] };
  /** Refusals whose own sentence is about one field, by their code: `{ UNIT_REFERENCE_TAKEN: "reference" }`. */
  codes?: Readonly<Record<string, keyof Draft & string>>;
  /** Files that go with the form. It waits until all are sent and checked; `optional` ones may also have failed. */
  files?: { uploads: readonly QueuedUpload[]; optional?: boolean };
};

type Sent<Draft> = {
  way: string;
  body: object;
  confirmed: boolean;
  key: string;
  draft: Draft;
  /** Tells whether the user changed anything since. */
  typed: string;
};

const MAIN = "submit";
/**
 * The whole life of a form's send. One request at a time; the same body goes out with the same key, so an answer
 * that was lost on the way can be asked for again without doing the work twice.
 */
export function useForm<Draft extends object, Body extends object, Answer, Other extends string = never>(
  edit: DraftOf<Draft>,
  options: Options<Draft, Body, Answer>,
  also?: Record<Other, AnyWay<Draft>>,
) {
  const client = useQueryClient();
  const goBack = useGoBack();
  const errorText = useErrorText();
  const words = useT("mobile.form");
  const { draft } = edit;
  const { uploads = [], optional = false } = options.files ?? {};
  const typed = [edit.typed, ...uploads.map(({ key }) => key)].join();
  const others: Record<string, AnyWay<Draft>> = { ...also };
  const wayOf = (name = MAIN): AnyWay<Draft> => others[name] ?? options;

  const [tried, setTried] = useState<string>();
  const [idle, setIdle] = useState<Draft>();
  const [keys] = useState(formKeys);
  const running = useRef(false);
  const open = useRef(true);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);

  const write = useMutation({
    mutationFn: ({ way, body, key }: Sent<Draft>) => wayOf(way).send(body, key),
    // What was sent may hold a password: it goes with the form.
    gcTime: 0,
  });
  const { error, variables: last, submittedAt } = write;
  const lastWay = wayOf(last?.way);
  // A request whose answer was lost goes out again as it was, its confirmation included, until the user changes
  // something. If its work was done, the record read since leaves an edit less to send, or nothing. What a colleague
  // changed meanwhile makes a body that holds the whole record another one.
  const isStillAsked = ({ way, body, confirmed, typed: before }: Sent<Draft>) => {
    const now = wayOf(way).body(confirmed);
    return same(now, body) || (typed === before && (!edit.edits || isPartOf(now, body)));
  };
  const lost = isUnanswered(error) && last && isStillAsked(last) ? last : undefined;

  const run = async (name: string, confirmed: boolean, again?: Sent<Draft>) => {
    if (running.current) return;
    const way = wayOf(name);
    const body = again?.body ?? way.body(confirmed);
    if (way.unchanged && !Object.keys(body).length) return setIdle(draft);
    const key = again?.key ?? keys.of(name, body);
    running.current = true;
    const isSameVisit = markVisit();
    let answer: unknown;
    try {
      answer = await write.mutateAsync({ way: name, body, confirmed, key, draft, typed });
    } catch (failure) {
      running.current = false;
      if (isSameVisit()) refused(failure, name, body);
      return;
    }
    if (!isSameVisit()) return;
    haptic.success();
    void way.refresh(client);
    tell(way.notice?.(answer));
  };

  const refused = (failure: unknown, name: string, body: object) => {
    const way = wayOf(name);
    haptic.error();
    const question = isApiError(failure) && way.overrule?.(failure);
    // Without an answer nobody knows whether the server did the work: the lists will tell.
    if (isUnanswered(failure) || (isOutdated(failure) && !question)) void way.refresh(client);
    if (isRefused(failure)) keys.renew(name);
    if (!open.current) return showNotice(explained(failure, way, body) ?? errorText(failure));
    if (question && "title" in question)
      showDialog({
        title: question.title,
        message: question.message,
        buttons: [
          { label: question.keep, style: "cancel" },
          { label: question.confirm, run: () => void run(name, true) },
        ],
      });
  };

  const waits = uploadsBusy(uploads)
    ? words("filesBusy")
    : !optional && uploads.some(({ state }) => state !== "ready")
      ? words("filesFailed")
      : undefined;

  const press = (name: string, insists: boolean) => {
    setTried(name);
    setIdle(undefined);
    if (lost?.way === name) return void run(name, lost.confirmed, lost);
    if (waits || Object.values(wayOf(name).issues ?? {}).some(Boolean)) return haptic.error();
    void run(name, insists);
  };

  // Leaving waits until the form knows that it is saved, so that its own guard lets it go.
  const saved = write.isSuccess;
  const finish = useEffectEvent(() => {
    if (!write.isSuccess) return;
    const { way: name, body, draft: sent } = write.variables;
    const way = wayOf(name);
    if (way.stays) {
      running.current = false;
      keys.renew(name);
      setTried(undefined);
      edit.keep(sent);
    }
    if (way.next) way.next(write.data, body);
    else if (!way.stays) goBack();
  });
  useEffect(() => {
    if (saved && submittedAt) finish();
  }, [saved, submittedAt]);

  const issueOf = (name: string): string | undefined =>
    (tried && !lost && Reflect.get(wayOf(tried).issues ?? {}, name)) || undefined;
  const serverNames = (name: string): readonly string[] =>
    [Reflect.get(options.names ?? {}, name) ?? written(name, "_")].flat();
  const refusals = refusalsOf(error, (code) => {
    const field = options.codes?.[code];
    return field && serverNames(field)[0];
  });
  const names = [...new Set([...Object.keys(draft), ...Object.keys(options.names ?? {})])];
  const overruled = isApiError(error) && !write.isPending ? lastWay.overrule?.(error) : null;
  const explanation = last && explained(error, lastWay, last.body);
  // Whatever became of that request, the form holds nothing any more that isn't saved.
  const isMoot =
    isUnanswered(error) && !lost && (!edit.dirty || (edit.edits && !Object.keys(lastWay.body(false)).length));

  return {
    ...edit,
    /** All that ties a field to its place in the draft: `<TextField label={t("name")} {...form.field("name")} />`. */
    field: <Name extends keyof Draft & string>(name: Name): FieldOf<Draft[Name]> => {
      const [refusal] = serverNames(name).flatMap((server) => refusals[server] ?? []);
      return { ...edit.field(name), error: issueOf(name) ?? refusal?.message };
    },
    submit: (way: Other | typeof MAIN = MAIN) => press(way, false),
    /** Sends with the confirmation, where a button of the form overrules the refusal. */
    insist: () => press(last?.way ?? MAIN, true),
    dirty: edit.dirty || uploads.length > 0,
    sending: write.isPending,
    /** The way that is being sent. */
    way: write.isPending ? last?.way : undefined,
    saved: saved && !lastWay.stays,
    error,
    /** Sending now repeats the request whose answer was lost: the work can't be done twice. */
    repeats: !!lost,
    /** The way that does. */
    lost: lost?.way,
    told: {
      waits: tried ? waits : undefined,
      unchanged: idle === draft && tried ? wayOf(tried).unchanged : undefined,
      doubt: overruled && "anyway" in overruled ? overruled : undefined,
      refusal:
        error && !overruled && !isMoot && explanation !== null
          ? (explanation ?? errorText(error))
          : undefined,
      isLost: !!lost,
      issues: names.flatMap((field) => {
        const message = issueOf(field);
        return message ? [{ field, message }] : [];
      }),
      refusals: Object.entries(refusals).flatMap(([server, list]) => {
        const field = names.find((name) => serverNames(name).includes(server));
        return list.map(({ message }) => ({ field, message }));
      }),
    },
  };
}

/** What the server refuses, by its own name of the field. */
function refusalsOf(error: unknown, fieldOf: (code: string) => string | undefined): FieldErrors {
  if (!isApiError(error)) return {};
  const field = fieldOf(error.code);
  return field && error.message ? { [field]: [{ message: error.message }], ...error.errors } : error.errors;
}

const explained = <Draft>(error: unknown, way: AnyWay<Draft>, body: object) =>
  isApiError(error) ? way.explain?.(error, body) : undefined;

/** The form of a draft, for parts that several forms share: `field` ties their fields to it. */
export type FormOf<Draft extends object> = ReturnType<typeof useForm<Draft, object, unknown>>;
