import { useMutation } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { type ApiError, isRefused, isUnanswered } from "@/core/api";
import type { Attempt } from "@/core/api/submission";
import { type DraftOf, isPartOf, same } from "./draft";
import { type AnyWay, formWorks } from "./way";

type Sent<Draft> = {
  way: string;
  body: object;
  confirmed: boolean;
  attempt: Attempt;
  draft: Draft;
  /** Tells whether the user changed anything since. */
  typed: string;
};

type Options<Draft extends object> = {
  edit: DraftOf<Draft>;
  /** Another text after every change, be it of a field or of a file. */
  typed: string;
  wayOf: (name?: string) => AnyWay<Draft>;
  /** What has to be read again before that way is taken. */
  readFirst: (way: string) => Promise<void> | undefined;
  /** The form has words or a question of its own for this refusal. */
  isKnown: (refusal: ApiError, way: string, body: object) => boolean;
};

/**
 * The requests of a form, one at a time, so that nothing is recorded twice. What was sent without an answer goes out
 * again as it was, its confirmation included, until the user changes something; then nobody knows what became of it.
 */
export function useSending<Draft extends object>({ edit, typed, wayOf, readFirst, isKnown }: Options<Draft>) {
  const [workOf] = useState(formWorks);
  const [unanswered, setUnanswered] = useState<Sent<Draft>>();
  const running = useRef(false);
  const write = useMutation({
    mutationFn: async (sent: Sent<Draft>) => {
      const { way, body, attempt } = sent;
      // What may have been done already is asked for as it was.
      if (sent !== lost) await readFirst(way);
      return attempt(
        (key) => wayOf(way).send(body, key),
        (refusal) => isKnown(refusal, way, body),
      );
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
    (!edit.dirty || (edit.edits && !Object.keys(wayOf(unanswered.way).body(false)).length));

  /** Rejects with the server's refusal. Nothing else goes out until then, or until `release`. */
  const send = async (way: string, body: object, confirmed: boolean): Promise<unknown> => {
    const isRepeat = lost?.way === way && lost.body === body;
    const sent = isRepeat
      ? lost
      : { way, body, confirmed, attempt: workOf(way, body), draft: edit.draft, typed };
    running.current = true;
    try {
      const answer = await write.mutateAsync(sent);
      setUnanswered(undefined);
      return answer;
    } catch (error) {
      running.current = false;
      if (isUnanswered(error)) setUnanswered(sent);
      else if (isRefused(error))
        setUnanswered((other) => (other?.attempt === sent.attempt ? undefined : other));
      throw error;
    }
  };

  return {
    write,
    send,
    isRunning: () => running.current,
    release: () => {
      running.current = false;
    },
    /** What the next press of its way repeats. */
    lost,
    /** What may have been recorded, and is no longer what the form holds. */
    isInDoubt: !!unanswered && !lost && !isMoot,
    isMoot,
  };
}
