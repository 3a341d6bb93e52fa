import type { SessionLink } from "../api/renewal";
import { memory } from "./memory";
import { usePause } from "./pause";
import { sessionNumber } from "./resets";

let renew: () => Promise<string | null> = async () => null;
let ended: () => void = () => undefined;
let saveFailed: () => void = () => undefined;

/**
 * The session and the API client build on each other: the client calls the session through this link,
 * which the session fills when it loads.
 */
export const sessionLink: SessionLink = {
  getAccessToken: memory.getAccessToken,
  setAccessToken: memory.setAccessToken,
  number: sessionNumber,
  renew: () => renew(),
  end: () => ended(),
  settled: () => usePause.getState().pause?.over,
};

export const tellSaveFailed = () => saveFailed();

export function connectRenewal(run: () => Promise<string | null>): void {
  renew = run;
}

export function onSessionEnded(whenEnded: () => void, whenSaveFailed: () => void): void {
  ended = whenEnded;
  saveFailed = whenSaveFailed;
}
