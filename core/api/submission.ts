import { newIdempotencyKey } from "./client";
import { ApiError, isApiError, isRefused, isUnanswered } from "./error";

/**
 * The idempotency keys of one form: the same body in a row keeps its key, so that a write whose answer was lost
 * can be sent again without being done twice. Any change takes a new key.
 */
export function submissionKeys(): (body: unknown) => string {
  let key = newIdempotencyKey();
  let last: string | undefined;
  return (body) => {
    const text = JSON.stringify(body);
    if (last !== undefined && last !== text) key = newIdempotencyKey();
    last = text;
    return key;
  };
}

/** Sends one piece of work. `isKnown` tells the refusals that the caller has words of its own for. */
export type Attempt = <Answer>(
  send: (idempotencyKey: string) => Promise<Answer>,
  isKnown?: (refusal: ApiError) => boolean,
) => Promise<Answer>;

/**
 * One piece of work, sent as often as it takes until the server has answered: always with the same key, so that it is
 * done once. Answered or refused, what is sent next is new work: a small cash that was filled meanwhile must not get the
 * old no.
 *
 * While the server is still at work on a request it answers its repeat with a conflict. That is no refusal: the work may
 * be done a moment later, and a new key would have it done again.
 */
export function oneWork(): Attempt {
  let key: string | undefined;
  let isLost = false;
  return async (send, isKnown = () => false) => {
    key ??= newIdempotencyKey();
    try {
      const answer = await send(key);
      key = undefined;
      isLost = false;
      return answer;
    } catch (thrown) {
      const isAtWork = isLost && isApiError(thrown) && thrown.status === 409 && !isKnown(thrown);
      const error = isAtWork ? new ApiError({ ...thrown, message: thrown.message, isAtWork }) : thrown;
      if (isRefused(error)) key = undefined;
      isLost = key !== undefined && (isLost || isUnanswered(error));
      throw error;
    }
  };
}

/** One after another, each with its key: the same body in a row is the same work. */
export function worksInARow(): (body: unknown) => Attempt {
  let last: { text: string; attempt: Attempt } | undefined;
  return (body) => {
    const text = JSON.stringify(body);
    if (last?.text !== text) last = { text, attempt: oneWork() };
    return last.attempt;
  };
}

/** Works side by side, each known by what it is about. */
export function worksByName() {
  const works = new Map<string, Attempt>();
  return {
    of: (what: unknown): Attempt => {
      const name = JSON.stringify(what);
      const attempt = works.get(name) ?? oneWork();
      works.set(name, attempt);
      return attempt;
    },
    forget: () => works.clear(),
  };
}

type KeyedRequest<Body> = { body: Body; idempotencyKey: string };

/**
 * For writes of one press: sent again after its answer was lost, a body goes out with the same key and is not done twice,
 * also when others were sent in between. Where one write undoes what another did (`inARow`), it is new work then: the old
 * answer would pass for a change that isn't made.
 */
export function answeredOnce({ inARow = false } = {}) {
  const row = worksInARow();
  const works = worksByName();
  return <Body extends object, Answer>(
    body: Body,
    send: (request: KeyedRequest<Body>) => Promise<Answer>,
  ): Promise<Answer> => (inARow ? row : works.of)(body)((idempotencyKey) => send({ body, idempotencyKey }));
}
