import { isUnanswered, newIdempotencyKey } from "@/core/api";

/**
 * Has the server make something, and waits for it. After an answer that was lost or a wait that took too long, the next
 * try goes on with the work that is under way; after a refusal it asks anew.
 */
export function making<Asked, Made>(
  ask: (idempotencyKey: string) => Promise<Asked>,
  wait: (asked: Asked, signal?: AbortSignal) => Promise<Made>,
): (signal?: AbortSignal) => Promise<Made> {
  let key = newIdempotencyKey();
  let work: { asked: Asked } | undefined;
  return async (signal) => {
    try {
      work ??= { asked: await ask(key) };
      return await wait(work.asked, signal);
    } catch (error) {
      if (!isUnanswered(error)) {
        key = newIdempotencyKey();
        work = undefined;
      }
      throw error;
    }
  };
}
