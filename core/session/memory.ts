let accessToken: string | null = null;
let challenge: string | null = null;

/** What a session holds in memory only, never in storage. */
export const memory = {
  getAccessToken: () => accessToken,
  setAccessToken: (token: string | null) => {
    accessToken = token;
  },
  /** The token that the next step of an unfinished sign-in sends back. */
  getChallenge: () => challenge,
  setChallenge: (token: string | null) => {
    challenge = token;
  },
  clear: () => {
    accessToken = null;
    challenge = null;
  },
};
