import { useMutation } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { type ApiError, isGone, isRefused, isUnanswered } from "@/core/api";
import { type Attempt, oneWork } from "@/core/api/submission";
import { isMeant } from "../../question";
import { type Again, whyNot } from "../again";
import { arrived, decide, type Lost, unseen } from "./decision";
import { type DraftOf, same } from "./draft";
import { type AnyWay, formWorks } from "./howToSend";
import { NotSent, useReadFirst } from "./readFirst";

type Request<Draft> = Lost<Draft> & {
  way: string;
  body: object;
  confirmed: boolean;
  /** Sends it with its key. */
  attempt: Attempt;
  /** Tells whether the user changed anything since. */
  typed: string;
  /** What it goes by, as that stood then. */
  restsOn?: Again | null;
  /** As `decide` takes it. */
  isDue?: boolean;
};

/** The form as it is drawn. */
type Form<Draft extends object> = {
  edit: DraftOf<Draft>;
  /** Another text after every change, be it of a field or of a file. */
  typed: string;
  wayOf: (name?: string) => AnyWay<Draft>;
};

/** In place of the server's answer: the record holds already all that was to be sent. */
export const DONE = Symbol("done");

/**
 * The requests of a form, one at a time, so that nothing is recorded twice. What was sent without an answer (`lost`) goes
 * out again as it was, its confirmation included, until the user changes something; then nobody knows what became of it.
 *
 * An edit reads its record first, each time: what goes out is made of the record as it stands then (`decide`).
 */
export function useRequests<Draft extends object>(
  form: Form<Draft>,
  /** The form has words or a question of its own for this refusal. */
  isKnown: (refusal: ApiError, request: { way: string; body: object }) => boolean,
) {
  const { edit, typed, wayOf } = form;
  const [workOf, setWorks] = useState(formWorks);
  const [last, setLast] = useState<Request<Draft>>();
  const [lost, setLost] = useState<Request<Draft>>();
  const running = useRef(false);
  const readFirst = useReadFirst(form, edit.edits);

  const isAsked = lost && (lost.typed === typed || same(wayOf(lost.way).body(lost.confirmed), lost.body));
  const repeated = isAsked ? lost : undefined;
  const unanswered = !!lost && !arrived(lost, edit.now).length;

  const made = (name: string, confirmed: boolean, read = form): Request<Draft> => {
    const way = read.wayOf(name);
    const body = way.body(confirmed);
    const isSame = lost?.way === name && same(lost.body, body);
    return {
      way: name,
      body,
      confirmed,
      attempt: isSame ? lost.attempt : workOf(name, body),
      now: read.edit.now,
      draft: { ...read.edit.draft, ...way.leaves },
      typed: read.typed,
    };
  };

  /** Reads again all that a request rests on. Gives it as it is to go out, and the form; nothing where that is done. */
  const looked = async (request: Request<Draft>, shown: Form<Draft>) => {
    const { way: name, confirmed } = request;
    const read = await readFirst().catch((error) => {
      // A record that was to go is gone.
      if (request.attempt === lost?.attempt && wayOf(name).leaves === null && isGone(error)) return shown;
      throw error;
    });
    const way = read.wayOf(name);
    const next = edit.edits ? made(name, confirmed, read) : request;
    const doesOther = way.does !== shown.wayOf(name).does && !arrived(lost, read.edit.now).length;
    if (edit.edits) {
      const { isDue } = request;
      const decision = decide({ shown: shown.edit, read: read.edit, lost, way, body: next.body, isDue });
      // The record tells what became of a request without an answer.
      if (decision !== "send") setLost(undefined);
      if (decision === "done") return null;
      if (decision === "unchanged" && !doesOther) throw new NotSent("unchanged");
      read.edit.look();
      if (decision === "show") {
        // Whatever the user sends then is new work.
        setWorks(formWorks);
        throw new NotSent(read.edit.dirty ? "changed" : "news", unseen(read.edit, lost));
      }
    }
    if (doesOther) throw new NotSent("news");
    // What came to sight after a lost request may have gone unnoticed.
    const why =
      (lost?.restsOn && (await whyNot(lost.restsOn))) || (way.restsOn && (await whyNot(way.restsOn)));
    // It may be this form's own work, with a colleague's on top: what the user sends then is made anew, for a new answer.
    if (why === "news") {
      setWorks(formWorks);
      setLost((request) => request && { ...request, restsOn: null, typed: "", attempt: oneWork() });
    }
    if (why) throw new NotSent(why);
    return { request: { ...next, restsOn: way.restsOn }, form: read };
  };

  const write = useMutation({
    mutationFn: async (asked: Request<Draft>) => {
      let ready = await looked(asked, form);
      const ask = ready?.form.wayOf(asked.way).ask;
      if (ready && ask && ready.request.attempt !== lost?.attempt) {
        if (!(await isMeant(ask))) throw new NotSent("kept");
        // The phone may have lain there with the question open.
        ready = await looked(ready.request, ready.form);
      }
      if (!ready) return DONE;
      const { request } = ready;
      const way = ready.form.wayOf(request.way);
      setLast(request);
      try {
        const answer = await request.attempt(
          (key) => way.send(request.body, key),
          (refusal) => isKnown(refusal, request),
        );
        setLost(undefined);
        return answer;
      } catch (error) {
        if (isUnanswered(error)) setLost(request);
        else if (isRefused(error))
          setLost((other) => (other?.attempt === request.attempt ? undefined : other));
        throw error;
      }
    },
    // What was sent may hold a password: it goes with the form.
    gcTime: 0,
  });

  /** Rejects with the server's refusal, or with `NotSent`. Nothing else goes out until then, or until `release`. */
  const send = async (request: Request<Draft>): Promise<unknown> => {
    running.current = true;
    setLast(request);
    try {
      return await write.mutateAsync(request);
    } catch (error) {
      running.current = false;
      throw error;
    }
  };

  return {
    write,
    send,
    /** What a press of this way sends: once more what got no answer, if the form still holds that. */
    requestOf: (way: string, confirmed: boolean, isRecorded: boolean): Request<Draft> => ({
      ...(repeated?.way === way && repeated.confirmed === confirmed ? repeated : made(way, confirmed)),
      isDue: isRecorded || wayOf(way).sendsAll,
    }),
    /** What was sent last, or is being sent. */
    last,
    isRunning: () => running.current,
    release: () => {
      running.current = false;
    },
    /** What the next press of its way repeats. */
    repeated,
    /** Something may have been recorded, and nobody knows. */
    unanswered,
  };
}
