import type { ApiError } from "@/core/api";
import { type Attempt, worksInARow } from "@/core/api/submission";
import { type NoticeAction, showNotice } from "@/ui";
import type { Question } from "../../question";
import type { Refresh } from "../../refresh";
import type { Again } from "../again";
import type { Issues } from "./draft";

type Notice = string | { message: string; action?: NoticeAction };

/** Told in the foot, over a button that sends all the same. */
type Doubt = { lines: readonly string[]; anyway: string };

/** One way to send a form. */
export type Way<Draft, Body, Answer> = {
  /** Nothing is sent while there are any. */
  issues?: Issues<Draft>;
  /** The body to send; `confirmed` once the user has overruled a refusal. */
  body(confirmed: boolean): Body;
  send(body: Body, key: string): Promise<Answer>;
  refresh: Refresh;
  /** Told after a success, also when the form was left meanwhile. */
  notice?(answer: Answer): Notice | undefined;
  /** Where to go after a success; back unless told otherwise. */
  next?(answer: Answer, body: Body): void;
  /** The form stays open after a success and can send again. */
  stays?: boolean;
  /** Said in place of sending an edit that changes nothing. */
  unchanged?: string;
  /**
   * An edit sends all that is in sight, changed or not: what isn't recorded yet, or a text that is published. Any change of a
   * colleague's waits for another look then.
   */
  sendsAll?: boolean;
  /**
   * What the record holds afterwards, for a way that sends something else than the draft, such as taking a day away; null
   * where the record is gone.
   */
  leaves?: object | null;
  /** What it does, where that depends on the record: what would do something else by now waits for another look. */
  does?: string;
  /**
   * What it replaces or goes by, where the form doesn't hold that itself: figures in sight, read again before it is sent. If
   * they have changed, another look comes first. `restsOn: againOf(contract)`
   */
  restsOn?: Again | null;
  /** Asked before it is sent, once the record was read again. */
  ask?: Question;
  /**
   * Words a refusal where that takes more than its code (else see `refusals`); null once what was typed since has made it
   * untrue.
   */
  explain?(error: ApiError, sent: Body): string | null | undefined;
  /** The server said no, for sure: what was sent can make room for another try. */
  refused?(error: unknown): void;
  /** A refusal that the user may overrule. */
  overrule?(error: ApiError): Question | Doubt | null;
};

export type AnyWay<Draft> = Way<Draft, object, unknown>;

/** Ties the answer of another way to its notice and to where it leads. */
export const way = <Draft, Body extends object, Answer>(
  another: Way<Draft, Body, Answer>,
): Way<Draft, Body, Answer> => another;

/** Each way has its own work: the same body in a row goes out with the same key, until it was done or refused. */
export function formWorks(): (way: string, body: unknown) => Attempt {
  const rows = new Map<string, ReturnType<typeof worksInARow>>();
  return (way, body) => {
    const row = rows.get(way) ?? worksInARow();
    rows.set(way, row);
    return row(body);
  };
}

export function tell(notice: Notice | undefined) {
  if (typeof notice === "string") showNotice(notice);
  else if (notice) showNotice(notice.message, notice.action);
}
