/** What the client needs of the session. */
export type SessionLink = {
  getAccessToken: () => string | null;
  setAccessToken: (token: string | null) => void;
  /** Another number means another session: another user, another residence, or none. */
  number: () => number;
  /** A new access token, or null when the session is over; throws when it could not be asked for. */
  renew: () => Promise<string | null>;
  end: () => void;
  /** While another residence is being opened, calls wait for the outcome. */
  settled?: () => Promise<void> | undefined;
};

/** Whoever asks while a run of the same session is under way gets its result. */
export function oncePerSession<Result>(
  sessionNumber: () => number,
  run: (isOver: () => boolean) => Promise<Result>,
): () => Promise<Result> {
  let running: { number: number; result: Promise<Result> } | null = null;
  return () => {
    const number = sessionNumber();
    if (running?.number === number) return running.result;
    const result = run(() => sessionNumber() !== number).finally(() => {
      if (running?.result === result) running = null;
    });
    running = { number, result };
    return result;
  };
}

/** One renewal for all the calls that wait for one; true when there is a new token. */
export const sharedRenewal = (session: SessionLink) =>
  oncePerSession(session.number, async (isOver) => {
    const token = await session.renew();
    if (!isOver()) session.setAccessToken(token);
    return token !== null;
  });
