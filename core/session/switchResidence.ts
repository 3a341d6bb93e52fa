import { ApiError, api, isApiError, isUnanswered, UNEXPECTED } from "../api";
import { worksByName } from "../api/submission";
import { memory } from "./memory";
import { closeSession, expire, type SignInStep, takeSignInStep } from "./moves";
import { beginPause, endPause } from "./pause";
import { renewSession } from "./renew";
import { markSession, onReset } from "./resets";

/** By residence. Pressed again after a lost answer, it asks for that answer: the server may have done the work. */
const works = worksByName();
onReset(works.forget);

/** An access token that has run out is renewed on the way; a session that is over ends. */
async function post(syndic_id: string, idempotencyKey: string): Promise<SignInStep> {
  const send = async () => {
    const body = { syndic_id };
    const answer = await api.post("/me/residences/switch/", { body, idempotencyKey, needs: "step" });
    // It opened, but who comes in without a token? The rest of the answer was lost.
    if (answer.step === "DONE" && !answer.access_token) throw new ApiError({ status: 200, code: UNEXPECTED });
    return answer;
  };
  const isSameSession = markSession();
  try {
    return await send();
  } catch (error) {
    if (!isApiError(error) || error.status !== 401 || !isSameSession()) throw error;
    const token = await renewSession();
    if (!isSameSession()) throw error;
    if (token === null) {
      await expire();
      throw error;
    }
    memory.setAccessToken(token);
    return await send();
  }
}

/** A lost answer is asked for once more: without it nobody knows which residence the session is in. */
function ask(syndic_id: string): Promise<SignInStep> {
  const attempt = works.of(syndic_id);
  const send = () => attempt((idempotencyKey) => post(syndic_id, idempotencyKey));
  return send().catch((error) => {
    if (!isUnanswered(error)) throw error;
    return send();
  });
}

/**
 * Opens another residence of the account; rejects with the server's refusal, which changes nothing. Until the outcome
 * nothing else goes out: what is asked meanwhile belongs to the old residence if that stays, and else to nobody.
 */
export async function switchResidence(syndic_id: string): Promise<void> {
  const isSameSession = markSession();
  beginPause();
  let answer: SignInStep;
  try {
    answer = await ask(syndic_id);
  } catch (error) {
    if (isSameSession()) endPause();
    throw error;
  }
  // The user has signed out meanwhile.
  if (!isSameSession()) return;
  if (answer.step === "DONE") await takeSignInStep(answer);
  else await closeSession({ pending: "SECOND_STEP" }, answer.challenge_token);
}
