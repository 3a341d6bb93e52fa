import { ApiError, isUnanswered, TIMEOUT } from "@/core/api";
import { onReset } from "@/core/session/resets";

/** Between two reads of work that the server does in the background. */
export const POLL_MS = 2000;

/** The work is no longer awaited: its screen closed, or the session it belongs to ended. */
class PollStopped extends Error {
  override name = "PollStopped";
}

export type Wait = {
  /** Milliseconds until the first read. */
  first?: number;
  /** In milliseconds, for the little work that has one. Then the last answer comes back as it is. */
  limit?: number;
  signal?: AbortSignal;
};

/** What to throw when the server is still at work after all that time. */
export const tookTooLong = () => new ApiError({ status: 0, code: TIMEOUT });

let session = new AbortController();
onReset(() => {
  session.abort();
  session = new AbortController();
});

/**
 * Reads on at a steady pace until the server is done. A read that is lost on the way says nothing of the work. It ends
 * with the session, and with the screen that gives its signal.
 */
export async function poll<T>(
  read: () => Promise<T>,
  isDone: (answer: T) => boolean,
  { first = POLL_MS, limit = Number.POSITIVE_INFINITY, signal }: Wait = {},
): Promise<T> {
  const signals = [session.signal, ...(signal ? [signal] : [])];
  const end = performance.now() + limit;
  const isOver = () => performance.now() >= end;
  for (let pace = first; ; pace = POLL_MS) {
    await pause(pace, signals);
    try {
      const answer = await read();
      if (signals.some(({ aborted }) => aborted)) throw new PollStopped();
      if (isDone(answer) || isOver()) return answer;
    } catch (error) {
      if (!isUnanswered(error) || isOver()) throw error;
    }
  }
}

const pause = (ms: number, signals: readonly AbortSignal[]) =>
  new Promise<void>((resolve, reject) => {
    const stop = () => {
      clearTimeout(timer);
      reject(new PollStopped());
    };
    const timer = setTimeout(() => {
      for (const signal of signals) signal.removeEventListener("abort", stop);
      resolve();
    }, ms);
    if (signals.some(({ aborted }) => aborted)) return stop();
    for (const signal of signals) signal.addEventListener("abort", stop);
  });
