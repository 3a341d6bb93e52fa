import { useMutation } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { type ApiError, isRefused, isUnanswered } from "@/core/api";
import type { Attempt } from "@/core/api/submission";
import { isMeant } from "../../question";
import { isGone } from "../read";
import { type DraftOf, fieldsOf, isPartOf, isSameRecord, same, wrongFields } from "./draft";
import { type AnyWay, formWorks } from "./howToSend";
import { NotSent, stillStands, useReadFirst } from "./readFirst";

type Sent<Draft> = {
  way: string;
  body: object;
  confirmed: boolean;
  attempt: Attempt;
  draft: Draft;
  /** The record as the form knew it. */
  opened: Draft;
  /** Tells whether the user changed anything since. */
  typed: string;
  /** All that was in sight was sent, not only what the user had changed. */
  whole: boolean;
};

/** The form as it is drawn. */
type Form<Draft extends object> = {
  edit: DraftOf<Draft>;
  /** Another text after every change, be it of a field or of a file. */
  typed: string;
  /** There is something to send, also where the draft is as it was. */
  dirty: boolean;
  wayOf: (name?: string) => AnyWay<Draft>;
};

/** The form has words or a question of its own for this refusal. */
type IsKnown = (refusal: ApiError, way: string, body: object) => boolean;

/**
 * The requests of a form, one at a time, so that nothing is recorded twice. What was sent without an answer goes out
 * again as it was, its confirmation included, until the user changes something; then nobody knows what became of it.
 *
 * An edit reads its record first, each time: what goes out is made of the record as it stands then.
 */
export function useSending<Draft extends object>(form: Form<Draft>, isKnown: IsKnown) {
  const { edit, typed, wayOf } = form;
  const [workOf, setWorks] = useState(formWorks);
  const [last, setLast] = useState<Sent<Draft>>();
  const [unanswered, setUnanswered] = useState<Sent<Draft>>();
  const running = useRef(false);
  const readFirst = useReadFirst(form, edit.edits);

  const made = (way: string, body: object, confirmed: boolean, now = form): Sent<Draft> => ({
    way,
    body,
    confirmed,
    attempt: workOf(way, body),
    draft: now.edit.draft,
    opened: now.edit.opened,
    typed: now.typed,
    whole: now.wayOf(way).unchanged === null,
  });

  /** What is left to send, now that the record was read again. */
  const renewed = (asked: Sent<Draft>, now: Form<Draft>): Sent<Draft> => {
    const { way: name, confirmed } = asked;
    const { edit: read, wayOf: wayNow } = now;
    const way = wayNow(name);
    const isLost = asked === lost;
    const isNews = !isSameRecord(read.opened, edit.opened);
    // What was done without an answer, and seen since, may have been taken back: its old answer would be no longer true.
    const isAsKnown = !isNews && isSameRecord(read.opened, asked.opened);
    const stop = (...why: ConstructorParameters<typeof NotSent>) => {
      // The user looks at the record: whatever they send then is new work.
      read.look();
      setUnanswered(undefined);
      setWorks(formWorks);
      return new NotSent(...why);
    };
    if (isLost && isAsKnown) return asked;
    // A draft that was only to be kept is published by now, say.
    if (!isLost && way.does !== wayOf(name).does) throw stop("news", read.met());
    if (way.leaves !== undefined) {
      const after = { ...read.opened, ...way.leaves };
      if (isAsKnown || (isLost && same(after, read.opened))) return asked;
      throw stop("news");
    }

    const body = way.body(confirmed);
    const before = unanswered?.way === name ? unanswered : undefined;
    // It was done. Asking again only brings its answer.
    if (before && (isLost || before.typed === now.typed) && read.holds(before, before.whole))
      return isPartOf(body, before.body) ? before : made(name, body, confirmed, now);
    // What an earlier try may have recorded is no colleague's.
    const met = read.met(before?.draft);
    if (met.length || (asked.whole && !isAsKnown)) throw stop(read.dirty ? "changed" : "news", met);
    if (way.unchanged !== null && (!now.dirty || !fieldsOf(body).length))
      throw isNews ? stop("news") : new NotSent("unchanged");
    // What the user typed no longer fits the rest.
    if (isNews && wrongFields(way.issues).length) throw stop("changed");
    return same(body, asked.body) ? asked : made(name, body, confirmed, now);
  };

  /** What goes out, and the form that it is made of. */
  const readAgain = async (asked: Sent<Draft>) => {
    const now = await readFirst().catch((error) => {
      // A record that was to go is gone.
      if (asked === lost && wayOf(asked.way).leaves === null && isGone(error)) return form;
      throw error;
    });
    const sent = edit.edits ? renewed(asked, now) : asked;
    return { sent, way: now.wayOf(sent.way) };
  };

  const write = useMutation({
    mutationFn: async (asked: Sent<Draft>) => {
      let { sent, way } = await readAgain(asked);
      if (way.about && asked !== lost) await stillStands(way.about);
      if (way.ask && asked !== lost) {
        if (!(await isMeant(way.ask))) throw new NotSent("kept");
        // The phone may have lain there with the question open.
        ({ sent, way } = await readAgain(sent));
      }
      setLast(sent);
      try {
        const answer = await sent.attempt(
          (key) => way.send(sent.body, key),
          (refusal) => isKnown(refusal, sent.way, sent.body),
        );
        setUnanswered(undefined);
        return answer;
      } catch (error) {
        if (isUnanswered(error)) setUnanswered(sent);
        else if (isRefused(error))
          setUnanswered((other) => (other?.attempt === sent.attempt ? undefined : other));
        throw error;
      }
    },
    // What was sent may hold a password: it goes with the form.
    gcTime: 0,
  });

  // If its work was done, the record read since leaves an edit less to send, or nothing. What a colleague changed
  // meanwhile makes a body that holds the whole record another one.
  const isStillAsked = ({ way, body, confirmed, typed: before }: Sent<Draft>) => {
    const now = wayOf(way).body(confirmed);
    return same(now, body) || (typed === before && (!edit.edits || isPartOf(now, body)));
  };
  const lost = unanswered && isStillAsked(unanswered) ? unanswered : undefined;
  // Whatever became of that request, the form holds nothing any more that isn't saved.
  const isMoot =
    !!unanswered &&
    !lost &&
    (!edit.dirty || (edit.edits && !fieldsOf(wayOf(unanswered.way).body(false)).length));

  /** Rejects with the server's refusal, or with `NotSent`. Nothing else goes out until then, or until `release`. */
  const send = async (way: string, body: object, confirmed: boolean): Promise<unknown> => {
    const isRepeat = lost?.way === way && lost.body === body;
    const asked = isRepeat ? lost : made(way, body, confirmed);
    running.current = true;
    setLast(asked);
    try {
      return await write.mutateAsync(asked);
    } catch (error) {
      running.current = false;
      throw error;
    }
  };

  return {
    write,
    send,
    /** What was sent last, or is being sent. */
    last,
    isRunning: () => running.current,
    release: () => {
      running.current = false;
    },
    /** What the next press of its way repeats. */
    lost,
    /** No answer has told yet what became of a request. */
    isUnanswered: !!unanswered,
    /** What may have been recorded, and is no longer what the form holds. */
    isInDoubt: !!unanswered && !lost && !isMoot,
    isMoot,
  };
}
