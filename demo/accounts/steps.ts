/*
 * Leads a sign-in from the password to an open session. Each unfinished step stores a challenge
 * under a fresh token, and the client comes back with that token. nextStep looks at what the
 * challenge already holds and either asks for the next missing thing or starts the session. The
 * residence is settled before the code, because a residence can itself ask for one.
 */
import { randomUUID } from "node:crypto";
import type { SignInStep } from "@/core/session";
import { Refusal, signedOut } from "../server/refusal";
import { staffOf } from "../world/staff";
import { unitCount } from "../world/units";
import { now } from "../world/world";
import { type Account, ASSISTANCE, type Residence } from "./accounts";
import { startSession } from "./sessions";

/** A sign-in that is under way. */
interface Challenge {
  account: Account;
  /**
   * Null until a residence is settled.
   */
  residence: Residence | null;
  gaveCode: boolean;
}

const challenges = new Map<string, Challenge>();

const residenceChoice = ({ id, world, canEnter }: Residence) => ({
  syndic_id: id,
  name: world.recipe.name,
  city: world.recipe.city,
  active_units: unitCount(world),
  can_enter: canEnter,
});

export const residenceChoices = (account: Account) => account.residences.map(residenceChoice);

export const challengeAccount = (token: string) => challenges.get(token)?.account;

export function challengeOf(token: string): Challenge {
  const challenge = challenges.get(token);
  if (!challenge) throw signedOut();
  return challenge;
}

function ask(step: "CHOOSE_RESIDENCE" | "SECOND_STEP", challenge: Challenge): SignInStep {
  const token = randomUUID();
  challenges.set(token, challenge);
  // The residences are sent only when one has to be chosen. For the second step the field stays
  // undefined.
  return {
    step,
    challenge_token: token,
    residences: step === "CHOOSE_RESIDENCE" ? residenceChoices(challenge.account) : undefined,
    must_choose_password: false,
    can_add_residence: challenge.account.isAdmin && !challenge.account.isSupport,
  };
}

/** The next step of a sign-in: which residence, which code, or in. */
export function nextStep(challenge: Challenge): SignInStep {
  const { account, gaveCode } = challenge;
  // The length is tested too because some() is false on an empty list: an account with no
  // residences would otherwise be told that it is switched off, and never reach NO_RESIDENCE_LEFT.
  if (account.residences.length && !account.residences.some(({ canEnter }) => canEnter)) {
    throw new Refusal(403, "ACCOUNT_SWITCHED_OFF", {
      fr: "Ce compte est désactivé. Adressez-vous à l’administrateur de votre résidence.",
      ar: "هذا الحساب معطّل. اتصل بمدير السنديك.",
    });
  }
  if (!account.residences.length) {
    throw new Refusal(
      403,
      "NO_RESIDENCE_LEFT",
      { fr: "Ce compte n’ouvre plus aucune résidence.", ar: "هذا الحساب لم يعد يفتح أي إقامة." },
      { extra: { contact: ASSISTANCE } },
    );
  }
  // A single residence is taken without asking. An account with two, such as "arrivee", gets
  // CHOOSE_RESIDENCE first, then SECOND_STEP, then DONE with must_choose_password true.
  const only = account.residences.length === 1 ? account.residences[0] : undefined;
  const residence = challenge.residence ?? only;
  if (!residence) return ask("CHOOSE_RESIDENCE", challenge);
  // The new challenge carries the settled residence, so that the choice is not asked again once
  // the code is given.
  if ((account.secondStep || residence.asksCode) && !gaveCode) {
    return ask("SECOND_STEP", { ...challenge, residence });
  }
  // Support accounts match nobody on the staff, so for them no last sign-in is written.
  const staff = staffOf(residence.world).find(({ id }) => id === account.staffId);
  if (staff) staff.lastSignedInAt = now(residence.world);
  return {
    step: "DONE",
    ...startSession({ account, residence, gaveCode }),
    must_choose_password: account.mustChoosePassword,
    can_add_residence: account.isAdmin && !account.isSupport,
  };
}
