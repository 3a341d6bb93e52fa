import { newIdempotencyKey } from "./client";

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
