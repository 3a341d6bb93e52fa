import { isUnanswered } from "@/core/api";
import { oneWork } from "@/core/api/submission";

/**
 * Has the server make something, and waits for it. After an answer that was lost or a wait that took too long, the next
 * try goes on with the work that is under way; after a refusal it asks anew.
 */
export function making<Asked, Made>(
  ask: (idempotencyKey: string) => Promise<Asked>,
  wait: (asked: Asked, signal?: AbortSignal) => Promise<Made>,
  /** Given where the same can be asked for from several places. */
  attempt = oneWork(),
): (signal?: AbortSignal) => Promise<Made> {
  let work: { asked: Asked } | undefined;
  return async (signal) => {
    try {
      work ??= { asked: await attempt(ask) };
      return await wait(work.asked, signal);
    } catch (error) {
      if (!isUnanswered(error)) work = undefined;
      throw error;
    }
  };
}
