import { api } from "../api";
import { clearPapers, PAPER_MAX_AGE_MS } from "../files/papers";
import { onSessionEnded } from "./link";
import { memory } from "./memory";
import { passwordDue } from "./passwordDue";
import { endPause } from "./pause";
import { queryClient } from "./queryClient";
import { renewSession, vault } from "./renew";
import { beginSession, markSession, runResets } from "./resets";
import { closeScreens, openScreens } from "./screens";
import { type ResidenceChoice, useSession } from "./store";
import { VaultError } from "./vault";

/** The answer of every sign-in step, and of a change of residence. */
export type SignInStep = {
  step: "DONE" | "CHOOSE_RESIDENCE" | "SECOND_STEP";
  access_token?: string;
  refresh_token?: string;
  /** What the next step must send back. */
  challenge_token?: string;
  residences?: ResidenceChoice[];
  must_choose_password?: boolean;
  can_add_residence?: boolean;
  added_syndic_id?: string;
};

const set: ReturnType<typeof useSession.getState>["set"] = (partial) => useSession.getState().set(partial);

/** Drops what is held for the present user and residence, and everything that was read. */
async function forget(): Promise<void> {
  memory.clear();
  void queryClient.cancelQueries();
  queryClient.clear();
  runResets();
  await clearPapers();
}

/** Takes up the session that the phone has kept. Never rejects. */
export async function startSession(): Promise<void> {
  void clearPapers(PAPER_MAX_AGE_MS);
  const isSameSession = markSession();
  try {
    const renewal = renewSession();
    // Read while the server is asked.
    const isPasswordDue = passwordDue.read();
    const token = await renewal;
    const mustChoosePassword = token !== null && (await isPasswordDue);
    if (!isSameSession()) return;
    memory.setAccessToken(token);
    set({ status: token === null ? "signedOut" : "signedIn", mustChoosePassword });
  } catch (error) {
    if (isSameSession()) set({ status: error instanceof VaultError ? "signedOut" : "unreachable" });
  }
}

export async function takeSignInStep(answer: SignInStep): Promise<void> {
  const { step, access_token, refresh_token, challenge_token, residences } = answer;
  if (step !== "DONE" || !access_token) {
    memory.setChallenge(challenge_token ?? null);
    set({
      pending: step === "CHOOSE_RESIDENCE" ? "CHOOSE_RESIDENCE" : "SECOND_STEP",
      ...(residences && { residences }),
    });
    return;
  }

  beginSession();
  const isSameSession = markSession();
  // A call that an open screen still makes for the last session must not renew the new one.
  memory.clear();
  const mustChoosePassword = answer.must_choose_password === true;
  // Before there is a session to take up again: the app may restart at any moment.
  await passwordDue.keep(mustChoosePassword);
  if (!isSameSession()) return;
  const saved = refresh_token ? await vault.write(refresh_token) : await vault.clear().then(() => false);
  await clearPapers();
  if (!isSameSession()) return;

  const open = () => {
    // What the screens asked for meanwhile still belonged to the old session.
    runResets();
    memory.setAccessToken(access_token);
    // What stands around the screens reads on, such as the account's own record.
    queryClient.removeQueries({ type: "inactive" });
    void queryClient.resetQueries();
    set({
      status: "signedIn",
      pending: null,
      residences: [],
      expiredNotice: false,
      mustChoosePassword,
      saveFailed: !saved,
    });
    openScreens();
    endPause();
  };
  if (useSession.getState().status === "signedIn") closeScreens(open);
  else open();
}

type Fields = Parameters<typeof set>[0];

/** Clears the phone of the session and leads to the sign-in, or to the step that is due there. */
export async function closeSession(fields: Fields, challenge: string | null = null): Promise<void> {
  beginSession();
  await Promise.all([vault.clear(), forget()]);
  // What failed for want of the session has been told meanwhile.
  runResets();
  memory.setChallenge(challenge);
  set({ status: "signedOut", pending: null, mustChoosePassword: false, ...fields });
  endPause();
}

/** Clears the phone at once; the server is told without waiting for it. Never rejects. */
export async function signOut(): Promise<void> {
  beginSession();
  const refresh_token = await vault.read();
  if (refresh_token)
    void api.post("/auth/mobile/sign-out/", { body: { refresh_token } }).catch(() => undefined);
  await closeSession({ residences: [] });
}

export const expire = (): Promise<void> => closeSession({ expiredNotice: true });

onSessionEnded(
  () => void expire(),
  () => set({ saveFailed: true }),
);
