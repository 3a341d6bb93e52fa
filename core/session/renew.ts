import { api, isApiError } from "../api";
import { oncePerSession } from "../api/renewal";
import { submissionKeys } from "../api/submission";
import { API_HOST } from "../settings";
import { connectRenewal, tellSaveFailed } from "./link";
import { sessionNumber } from "./resets";
import { secureVault, type Vault } from "./vault";

export const vault = secureVault("syndics", API_HOST);

export type Tokens = { access_token: string; refresh_token: string };

/**
 * Makes the function that trades the stored refresh token for a new access token; null when there is none to trade
 * or the server refuses it. Every renewal spends the refresh token, so there is never more than one at a time.
 */
function createRenewer(
  store: Pick<Vault, "mustRead" | "write" | "clear">,
  refresh: (token: string) => Promise<Tokens | null>,
  onSaveFailed: () => void = () => undefined,
): () => Promise<string | null> {
  return oncePerSession(sessionNumber, async (isOver) => {
    const stored = await store.mustRead();
    if (!stored || isOver()) return null;
    const tokens = await refresh(stored);
    // The vault already belongs to the next session.
    if (isOver()) return null;
    if (!tokens) {
      await store.clear();
      return null;
    }
    if (!(await store.write(tokens.refresh_token))) onSaveFailed();
    return tokens.access_token;
  });
}

/** The answer that a bad line lost can be asked for again; a new key would find the token spent and end the session. */
const keyOf = submissionKeys();

async function refresh(refresh_token: string): Promise<Tokens | null> {
  const body = { refresh_token };
  try {
    return await api.post("/auth/mobile/refresh/", {
      body,
      idempotencyKey: keyOf(body),
      needs: "access_token",
    });
  } catch (error) {
    if (isApiError(error) && error.status === 401) return null;
    throw error;
  }
}

export const renewSession = createRenewer(vault, refresh, tellSaveFailed);

connectRenewal(renewSession);

/**
 * For the few calls about a sign-in that are made within a session. The client renews nothing for them when the access
 * token has run out; any other call does, or ends a session that is over.
 */
export async function inSession<Answer>(call: () => Promise<Answer>): Promise<Answer> {
  try {
    return await call();
  } catch (error) {
    if (!isApiError(error) || error.status !== 401) throw error;
    await api.get("/me/");
    return call();
  }
}
