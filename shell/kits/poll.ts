import { ApiError, TIMEOUT } from "@/core/api";
import { onReset } from "@/core/session/resets";

/** Between two reads of work that the server does in the background. */
export const POLL_MS = 2000;

/** How long the app waits for such work. It may still end well: then another try finds it done. */
export const WAIT_MS = 180_000;

/** The work is no longer awaited: its screen closed, or the session it belongs to ended. */
export class PollStopped extends Error {
  override name = "PollStopped";
}

export type Pace = {
  every?: number;
  /** In milliseconds. Then the last answer comes back as it is. */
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

/** Reads on at a steady pace until the server is done. It ends with the session, and with the screen that gives its signal. */
export async function poll<T>(
  read: () => Promise<T>,
  isDone: (answer: T) => boolean,
  { every = POLL_MS, limit = WAIT_MS, signal }: Pace = {},
): Promise<T> {
  const signals = [session.signal, ...(signal ? [signal] : [])];
  const end = performance.now() + limit;
  for (;;) {
    await pause(every, signals);
    const answer = await read();
    if (signals.some(({ aborted }) => aborted)) throw new PollStopped();
    if (isDone(answer) || performance.now() >= end) return answer;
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
