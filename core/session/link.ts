import type { SessionLink } from "@/core/api/renewal";
import { memory } from "./memory";

let number = 0;

/** Rises at every sign-in, switch, sign-out and expiry: what still runs for an older session is dropped. */
export const sessionNumber = () => number;

export function beginSession(): void {
  number += 1;
}

type Moves = Pick<SessionLink, "renew" | "end">;

let moves: Moves = { renew: async () => null, end: () => undefined };

/**
 * The session and the API client build on each other: the client calls the session through this link,
 * which the session fills when it loads.
 */
export const sessionLink: SessionLink = {
  getAccessToken: memory.getAccessToken,
  setAccessToken: memory.setAccessToken,
  number: sessionNumber,
  renew: () => moves.renew(),
  end: () => moves.end(),
};

export function connectSession(given: Moves): void {
  moves = given;
}
