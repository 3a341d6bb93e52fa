import { onReset } from "@/core/session/resets";

/** Between two reads of work that the server does in the background. */
export const POLL_MS = 2000;

/** The work is no longer awaited: its screen closed, or the session it belongs to ended. */
export class PollStopped extends Error {
  override name = "PollStopped";
}

export type Pace = {
  every?: number;
  /** Reads at most so often, then gives the last answer back as it is. */
  tries?: number;
  signal?: AbortSignal;
};

let session = new AbortController();
onReset(() => {
  session.abort();
  session = new AbortController();
});

/** Reads on at a steady pace until the server is done. It ends with the session, and with the screen that gives its signal. */
export async function poll<T>(
  read: () => Promise<T>,
  isDone: (answer: T) => boolean,
  { every = POLL_MS, tries = Number.POSITIVE_INFINITY, signal }: Pace = {},
): Promise<T> {
  const signals = [session.signal, ...(signal ? [signal] : [])];
  for (let count = 1; ; count += 1) {
    await pause(every, signals);
    const answer = await read();
    if (signals.some(({ aborted }) => aborted)) throw new PollStopped();
    if (isDone(answer) || count >= tries) return answer;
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
