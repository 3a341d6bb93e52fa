import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";
import { Keyboard } from "react-native";
import { isApiError, isOutdated, isRefused, isUnanswered, useErrorText } from "@/core/api";
import { haptic } from "@/core/device/haptics";
import { useT } from "@/core/messages";
import { markSession } from "@/core/session/resets";
import { showNotice } from "@/ui";
import { useGoBack } from "../../addresses";
import { type QueuedUpload, uploadsBusy } from "../../files/uploads";
import { askFirst } from "../../question";
import { isRecorded } from "./decision";
import { type DraftOf, type FieldOf, isAlike, same, wrongFields } from "./draft";
import { type AnyWay, tell, type Way } from "./howToSend";
import { NotSent, useIsOpen } from "./readFirst";
import { type FieldNames, refusalsOf } from "./refusals";
import { DONE, useRequests } from "./requests";

type Files = {
  uploads: readonly QueuedUpload[];
  /** Those that failed keep the form from nothing. */
  optional?: boolean;
};

type Options<Draft, Body, Answer> = Way<Draft, Body, Answer> &
  FieldNames<Draft> & {
    /** Files that go with the form. It waits until all are sent and checked. */
    files?: Files;
  };

const MAIN = "submit";

/**
 * The whole life of a form: what it lacks, what is sent (`useRequests`), what the server refuses of it (`refusalsOf`), and
 * where a success leads.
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
  const waits = useFilesWait(options.files);
  const { draft } = edit;
  const uploads = options.files?.uploads ?? [];
  const others: Record<string, AnyWay<Draft>> = { ...also };
  const wayOf = (name = MAIN): AnyWay<Draft> => others[name] ?? options;
  const whyNotSent = ({ why }: NotSent, way: AnyWay<Draft>): string | null => {
    if (why === "kept") return null;
    // It may have been done all the same.
    if (why === "unread" && requests.unanswered) return words("unansweredBody");
    return (why === "unchanged" && way.unchanged) || words(why);
  };
  /** The app's own words for a refusal; null where nothing is left to say. */
  const explained = (refusal: unknown, way: AnyWay<Draft>, body: object) => {
    if (refusal instanceof NotSent) return whyNotSent(refusal, way);
    const said = isApiError(refusal) ? way.explain?.(refusal, body) : undefined;
    return said === undefined ? refusalsOf(refusal, options, { draft, body }).words : said;
  };

  const [tried, setTried] = useState<string>();
  const isOpen = useIsOpen();
  const dirty = edit.dirty || uploads.length > 0;
  const typed = [edit.typed, ...uploads.map(({ key }) => key)].join();
  const requests = useRequests(
    { edit, typed, wayOf },
    (refusal, { way, body }) =>
      explained(refusal, wayOf(way), body) !== undefined ||
      !!wayOf(way).overrule?.(refusal) ||
      refusalsOf(refusal, options, { draft, body }).all.length > 0,
  );
  const { write, last, repeated } = requests;
  const { submittedAt } = write;
  const lastWay = wayOf(last?.way);
  const filled = { draft, body: last && write.error ? lastWay.body(last.confirmed) : {} };
  const refusals = refusalsOf(write.error, options, filled, last);
  const doubt = isApiError(write.error) && !write.isPending ? lastWay.overrule?.(write.error) : null;
  // The server said no to something else than the form holds by now.
  const isPast = refusals.isMended || (!!doubt && !same(last?.body, filled.body));
  const error = isPast ? null : write.error;
  const overruled = isPast ? null : doubt;
  const notSent = error instanceof NotSent ? error : undefined;
  /** The record holds by now what the user typed, or they typed what a colleague had put there: it is saved already. */
  const recorded = edit.edits && (isRecorded(edit) || (notSent?.why === "changed" && !edit.dirty));

  const run = async (name: string, confirmed: boolean) => {
    if (requests.isRunning()) return;
    const way = wayOf(name);
    const isSameSession = markSession();
    const request = requests.requestOf(name, confirmed, recorded);
    let answer: unknown;
    try {
      answer = await requests.send(request);
    } catch (failure) {
      if (isSameSession()) refused(failure, name, request.body);
      return;
    }
    if (!isSameSession()) return;
    haptic.success();
    void way.refresh(client);
    tell(answer === DONE ? words("done") : way.notice?.(answer));
  };

  const refused = (failure: unknown, name: string, body: object) => {
    const way = wayOf(name);
    if (failure instanceof NotSent && failure.why === "kept") return;
    haptic.error();
    const question = isApiError(failure) && way.overrule?.(failure);
    if (isRefused(failure)) way.refused?.(failure);
    // Without an answer nobody knows whether the server did the work: the lists will tell.
    if (isUnanswered(failure) || (isOutdated(failure) && !question)) void way.refresh(client);
    // What sending would do now is worked out from other figures.
    if (failure instanceof NotSent && failure.why === "news" && way.restsOn) void way.refresh(client);
    if (!isOpen()) return showNotice(toldOutside(failure, way, body));
    if (question && "title" in question) askFirst(question, () => void run(name, true));
  };

  /** Why it failed, for whoever has left the form: nothing repeats the request from there, nor shows what has changed. */
  const toldOutside = (failure: unknown, way: AnyWay<Draft>, body: object): string => {
    const isKept = failure instanceof NotSent;
    if (isUnanswered(failure) || (isKept && requests.unanswered)) return words("unansweredBody");
    if (isKept && failure.why === "news") return words("left");
    return explained(failure, way, body) ?? errorText(failure);
  };

  const press = (name: string, insists: boolean) => {
    // What the answer says stands under the keyboard, and what is typed from now on would go with the form.
    Keyboard.dismiss();
    setTried(name);
    if (repeated?.way === name) return void run(name, repeated.confirmed);
    if (waits || wrongFields(wayOf(name).issues).length) return haptic.error();
    void run(name, insists);
  };

  // Leaving waits until the form knows that it is saved, so that its own guard lets it go.
  const saved = write.isSuccess;
  const finish = useEffectEvent(() => {
    if (!write.isSuccess || !last) return;
    const { way: name, body, draft: sent } = last;
    const way = wayOf(name);
    if (way.stays) {
      requests.release();
      setTried(undefined);
      edit.keep(sent);
    }
    if (way.next && write.data !== DONE) way.next(write.data, body);
    else if (!way.stays) goBack();
  });
  useEffect(() => {
    if (saved && submittedAt) finish();
  }, [saved, submittedAt]);

  const issueOf = (name: keyof Draft): string | undefined =>
    (tried && !repeated && wayOf(tried).issues?.[name]) || undefined;

  const isIdle = notSent?.why === "unchanged" && last?.typed === typed;
  /** What a colleague has put there while the user changed it, as long as it is still to be looked at. */
  const metIn = <Name extends keyof Draft & string>(name: Name) => {
    const value = edit.now[name];
    if (!notSent?.met.includes(name) || isAlike(value, draft[name])) return undefined;
    return { value, words: (theirs: string) => words("theirs", { theirs }) };
  };

  /** What may have been recorded is no longer what the form holds. */
  const isInDoubt = requests.unanswered && !repeated;
  const reason = (): string | undefined => {
    if (!error || notSent || overruled) return undefined;
    if (isUnanswered(error) && !repeated) return isInDoubt ? words("unansweredBody") : undefined;
    const own = last && explained(error, lastWay, last.body);
    return own === undefined ? errorText(error) : (own ?? undefined);
  };

  return {
    ...edit,
    /** All that ties a field to its place in the draft: `<TextField label={t("name")} {...form.field("name")} />`. */
    field: <Name extends keyof Draft & string>(name: Name): FieldOf<Draft[Name]> => ({
      ...edit.field(name),
      error: issueOf(name) ?? refusals.ofField(name) ?? (metIn(name) && words("met")),
      theirs: issueOf(name) ? undefined : metIn(name),
    }),
    submit: (way: Other | typeof MAIN = MAIN) => press(way, false),
    /** Sends with the confirmation, where a button of the form overrules the refusal. */
    insist: () => press(last?.way ?? MAIN, true),
    dirty,
    sending: write.isPending,
    /** The way that is being sent. */
    way: write.isPending ? last?.way : undefined,
    saved: saved && !lastWay.stays,
    error,
    /** The way that sends, pressed now, the request once more whose answer was lost: the work can't be done twice. */
    repeats: repeated?.way,
    recorded,
    /** Something may have been recorded: whoever leaves must know. */
    unanswered: requests.unanswered,
    told: {
      waits:
        (tried && waits) ||
        (notSent && notSent.why !== "unchanged" && whyNotSent(notSent, lastWay)) ||
        undefined,
      isNews: notSent?.why === "news",
      unchanged: isIdle && tried ? (wayOf(tried).unchanged ?? words("unchanged")) : undefined,
      doubt: overruled && "anyway" in overruled ? overruled : undefined,
      refusal: reason(),
      isLost: !!repeated && isUnanswered(error),
      isAtWork: isApiError(error) && error.isAtWork,
      inDoubt: isInDoubt && isUnanswered(error) ? words("unansweredBrief") : undefined,
      issues: refusals.fields.flatMap((field) => {
        const message = issueOf(field);
        return message ? [{ field, message }] : [];
      }),
      refusals: refusals.all,
    },
  };
}

/** Why a form has to wait for its files, if it does. */
function useFilesWait({ uploads, optional = false }: Files = { uploads: [] }): string | undefined {
  const words = useT("mobile.form");
  if (uploadsBusy(uploads)) return words("filesBusy");
  return !optional && uploads.some(({ state }) => state !== "ready") ? words("filesFailed") : undefined;
}

/** The form of a draft, for parts that several forms share: `field` ties their fields to it. */
export type FormOf<Draft extends object> = ReturnType<typeof useForm<Draft, object, unknown>>;
