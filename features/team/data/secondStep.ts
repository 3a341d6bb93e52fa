import { api } from "@/core/api";
import type { BodyOf } from "@/core/api/answers";
import { memory } from "@/core/session";
import { onceInSession } from "./account";

/** What links an authenticator to the account: told for one set-up, and held by the open form alone. */
export interface AuthenticatorSetup {
  secret: string;
  /** Opens an authenticator on this phone with the key in it. */
  otpauth_uri: string;
}

export const SETUP_EXPIRED = "SECOND_STEP_SETUP_EXPIRED";

type Sent<Step extends string> = { body: BodyOf<`POST /auth/second-step/${Step}/`>; idempotencyKey: string };

export const startSetup = (sent: Sent<"setup">): Promise<AuthenticatorSetup> =>
  onceInSession(() => api.post("/auth/second-step/setup/", { ...sent, needs: "secret" }));

/** Turns the second step on; gives the recovery codes. */
export async function confirmSetup(sent: Sent<"confirm">): Promise<string[]> {
  const answer = await onceInSession(() =>
    api.post("/auth/second-step/confirm/", { ...sent, needs: "recovery_codes" }),
  );
  // The session goes on as one that has passed the second step.
  if (answer.access_token) memory.setAccessToken(answer.access_token);
  return answer.recovery_codes;
}

export const renewCodes = async (sent: Sent<"recovery-codes">): Promise<string[]> =>
  (
    await onceInSession(() =>
      api.post("/auth/second-step/recovery-codes/", { ...sent, needs: "recovery_codes" }),
    )
  ).recovery_codes;

export const turnOff = (sent: Sent<"disable">) =>
  onceInSession(() => api.post("/auth/second-step/disable/", sent));
