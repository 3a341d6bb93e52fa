import { useMutation, useQuery } from "@tanstack/react-query";
import { create } from "zustand";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { usePreferences } from "@/core/boot";
import { inSession, memory, type SignInStep, takeSignInStep, useSession } from "@/core/session";
import { useTurnedAway } from "./refusals";
import { useStep } from "./useStep";

/** Whether the account that signs in may add a residence, as the last answer said. */
export const useCanAddResidence = create<{ allowed: boolean; set: (allowed: boolean) => void }>((set) => ({
  allowed: false,
  set: (allowed) => set({ allowed }),
}));

export const rememberAddResidence = (answer: SignInStep): void =>
  useCanAddResidence.getState().set(answer.can_add_residence === true);

/** The token that binds a step to the one before it; without one the server refuses. */
export type Challenge = { challenge_token: string };

export const heldChallenge = (): Challenge => ({ challenge_token: memory.getChallenge() ?? "" });

const session = () => useSession.getState();

/*
 * Every step sends one request and hands its answer to the session. The session says what comes next, and the
 * layout opens it.
 */
export const useSignIn = () =>
  useStep(async (credentials: { email: string; password: string }) => {
    // A new attempt leaves the steps of an earlier one behind: they may be another user's.
    memory.setChallenge(null);
    session().set({ pending: null, residences: [] });
    useTurnedAway.setState({ told: undefined });
    const answer = await api
      .post("/auth/sign-in/", { body: { ...credentials, client_kind: "MOBILE" }, needs: "step" })
      .catch((error) => {
        // The newer news takes its place.
        session().set({ expiredNotice: false });
        throw error;
      });
    await usePreferences.getState().change({ lastEmail: credentials.email });
    rememberAddResidence(answer);
    await takeSignInStep(answer);
  });

export const useChooseResidence = () =>
  useStep(async (syndic_id: string, once) =>
    takeSignInStep(
      await once({ ...heldChallenge(), syndic_id }, (request) =>
        api.post("/auth/choose-residence/", { ...request, needs: "step" }),
      ),
    ),
  );

export type CodeEntry = { code: string } | { recovery_code: string };

export const useSecondStep = () =>
  useStep(async (entry: CodeEntry, once) =>
    takeSignInStep(
      await once({ ...heldChallenge(), ...entry }, (request) =>
        api.post("/auth/second-step/", { ...request, needs: "step" }),
      ),
    ),
  );

const MIN_LENGTH = 10;

/** How long a password must be. */
export function usePasswordMinimum(): number {
  const { data } = useQuery({
    queryKey: keys.passwordPolicy.of(),
    queryFn: ({ signal }) => api.get("/auth/password-policy/", { signal }),
  });
  return data?.min_length || MIN_LENGTH;
}

export const useChoosePassword = () =>
  useStep(async (new_password: string, once) => {
    await once({ new_password }, (request) => inSession(() => api.post("/auth/choose-password/", request)));
    session().set({ mustChoosePassword: false });
  });

export const useResetPassword = () =>
  useMutation({
    mutationFn: (email: string) => api.post("/auth/password-reset/", { body: { email } }),
  });
