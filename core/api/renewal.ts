/** What the client needs of the session. */
export type SessionLink = {
  getAccessToken: () => string | null;
  setAccessToken: (token: string | null) => void;
  /** Another number means another session: another user, another residence, or none. */
  number: () => number;
  /** A new access token, or null when the session is over; throws when it could not be asked for. */
  renew: () => Promise<string | null>;
  end: () => void;
};

/**
 * One renewal for all the calls of a session that wait for one. True when there is a new token.
 * The answer to an older session is dropped.
 */
export function sharedRenewal(session: SessionLink): () => Promise<boolean> {
  let running: { number: number; renewed: Promise<boolean> } | null = null;

  const renew = async (number: number) => {
    try {
      const token = await session.renew();
      if (session.number() === number) session.setAccessToken(token);
      return token !== null;
    } finally {
      if (running?.number === number) running = null;
    }
  };

  return () => {
    const number = session.number();
    if (running?.number !== number) running = { number, renewed: renew(number) };
    return running.renewed;
  };
}
