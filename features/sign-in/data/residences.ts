import { useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";
import { keys } from "@/core/api/keys";
import { switchResidence, takeSignInStep } from "@/core/session";
import type { ResidenceBody } from "./residenceForm";
import { heldChallenge, rememberAddResidence } from "./steps";
import { useStep } from "./useStep";

/** The residences that the signed-in account may work for. */
export const useResidences = () =>
  useQuery({
    queryKey: keys.me.residences(),
    queryFn: ({ signal }) => api.get("/me/residences/", { signal }),
  });

/** Opens another residence of the account. Every screen of the present one closes by itself. */
export const useSwitchResidence = () => useStep((syndicId: string) => switchResidence(syndicId));

export async function addToAccount(body: ResidenceBody, idempotencyKey: string): Promise<Named> {
  const { syndic_id, name } = await api.post("/me/residences/", {
    body,
    idempotencyKey,
    needs: "syndic_id",
  });
  return { id: syndic_id, name };
}

/** Before the account has entered any residence. The choice goes on with the new one in it. */
export async function addAtSignIn(body: ResidenceBody, idempotencyKey: string): Promise<Named> {
  const challenge = heldChallenge();
  const answer = await api.post("/auth/add-residence/", {
    body: { ...body, ...challenge },
    idempotencyKey,
    needs: "step",
  });
  // Otherwise somebody else signs in by now.
  if (challenge.challenge_token === heldChallenge().challenge_token) {
    rememberAddResidence(answer);
    await takeSignInStep(answer);
  }
  return { id: answer.added_syndic_id ?? "", name: body.name };
}
