import { newIdempotencyKey } from "./client";
import { isRefused } from "./error";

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

type KeyedRequest = { body: object; idempotencyKey: string };

/**
 * For writes of one press: sent again after its answer was lost, a body goes out with the same key and is not done twice.
 * Once answered or refused, the next press is new work. Where one write undoes what another did (`inARow`), a body that
 * was lost is new work also after another one: the old answer would pass for a change that isn't made.
 */
export function answeredOnce({ inARow = false } = {}) {
  const keys = new Map<string, string>();
  return async <Answer>(body: object, send: (request: KeyedRequest) => Promise<Answer>): Promise<Answer> => {
    const text = JSON.stringify(body);
    const idempotencyKey = keys.get(text) ?? newIdempotencyKey();
    if (inARow) keys.clear();
    keys.set(text, idempotencyKey);
    try {
      const answer = await send({ body, idempotencyKey });
      keys.delete(text);
      return answer;
    } catch (error) {
      if (isRefused(error)) keys.delete(text);
      throw error;
    }
  };
}
