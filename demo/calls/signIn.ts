/*
 * Takes a person from e-mail and password to an open session, and lets them renew, leave or switch
 * it and add residences. Sign-in is a chain: nextStep works out the answer after each step, and
 * challengeOf turns the token sent back into the state gathered so far, which the next call
 * spreads and amends. The calls under /me and the choice of a password work from the session of
 * somebody already signed in.
 */
import type { ResidenceBody } from "@/features/sign-in/data/residenceForm";
import { type Account, ASSISTANCE, accountOf, addResidence } from "../accounts/accounts";
import { changePassword, isOver, PASSWORD_MIN } from "../accounts/passwords";
import { CODE, takeRecoveryCode } from "../accounts/secondStep";
import { endSession, renewSession, sessionOfRefresh } from "../accounts/sessions";
import { recordSignIn } from "../accounts/signIns";
import { challengeOf, nextStep, residenceChoices } from "../accounts/steps";
import { on, onOpen } from "../server/calls";
import { read, required, text } from "../server/fields";
import type { Body } from "../server/input";
import { itemIn } from "../server/lists";
import { check, notFound, REQUIRED, Refusal, signedOut } from "../server/refusal";
import { personOf, staffOf } from "../world/staff";
import { now } from "../world/world";

onOpen("GET", "/auth/password-policy/", () => ({ min_length: PASSWORD_MIN }));

onOpen("GET", "/auth/assistance/", () => ASSISTANCE);

onOpen("POST", "/auth/sign-in/", ({ body, language }) => {
  // Only a phone gets its tokens in the answer.
  check({ client_kind: body.text("client_kind") !== "MOBILE" && REQUIRED });
  const account = accountOf(body.text("email"));
  const isRight = account?.password === body.exact("password");
  // Recorded before the refusal, so that failed tries are kept as well as good ones. An unknown
  // address has no account to record against, and gets the same refusal as a wrong password.
  if (account) recordSignIn(account, "PASSWORD", isRight);
  if (!account || !isRight) {
    throw new Refusal(400, "INVALID_CREDENTIALS", {
      fr: "L’adresse e-mail ou le mot de passe est incorrect.",
      ar: "البريد الإلكتروني أو كلمة المرور غير صحيحة.",
    });
  }
  // An expired password and a pending account are reported only after the password proved right,
  // so a wrong one does not reveal either state.
  if (isOver(account)) {
    throw new Refusal(403, "TEMPORARY_PASSWORD_EXPIRED", {
      fr: "Ce mot de passe temporaire a expiré. Demandez-en un nouveau à votre syndic.",
      ar: "انتهت صلاحية كلمة المرور المؤقتة. اطلب كلمة جديدة من السنديك.",
    });
  }
  if (account.pending) {
    throw new Refusal(
      403,
      "ACCOUNT_PENDING_APPROVAL",
      { fr: "Votre compte n’est pas encore ouvert.", ar: "حسابك لم يُفتح بعد." },
      { extra: { email_confirmed: true, contact: ASSISTANCE } },
    );
  }
  // Whoever never chose a language keeps the one they signed in with.
  account.language ??= language;
  // The chain starts with no residence chosen and no code given; the later calls fill in these
  // two.
  return nextStep({ account, residence: null, gaveCode: false });
});

onOpen("POST", "/auth/choose-residence/", ({ body }) => {
  const challenge = challengeOf(body.text("challenge_token"));
  const residence = itemIn(challenge.account.residences, body.text("syndic_id"));
  // A residence that the account holds but may not enter is answered as not found. teamWrites.ts
  // sets canEnter when a member is switched off or on.
  if (!residence.canEnter) throw notFound();
  // Spreading the challenge keeps gaveCode, so a code already given still counts after the choice.
  return nextStep({ ...challenge, residence });
});

onOpen("POST", "/auth/second-step/", ({ body }) => {
  const challenge = challengeOf(body.text("challenge_token"));
  const { account } = challenge;
  const byCode = body.has("code");
  // When the body has a code, it alone decides: a recovery code sent along is not looked at, and
  // so not taken.
  const right = byCode ? body.text("code") === CODE : takeRecoveryCode(account, body.text("recovery_code"));
  recordSignIn(account, byCode ? "SECOND_STEP" : "RECOVERY_CODE", right);
  if (!right) {
    throw new Refusal(400, "INVALID_CODE", {
      fr: "Ce code n’est pas le bon. Prenez le code affiché maintenant.",
      ar: "هذا الرمز غير صحيح. خذ الرمز المعروض الآن.",
    });
  }
  return nextStep({ ...challenge, gaveCode: true });
});

// The answer is the same whatever address is sent.
onOpen("POST", "/auth/password-reset/", () => undefined);

on("POST", "/auth/choose-password/", "self", ({ body, session, world }) => {
  changePassword(session.account, body.exact("new_password"));
  // The account and the staff row are separate records. Without a row in this world only the
  // account's password changes; with one, the row stops waiting for a first sign-in.
  const staff = staffOf(world).find(({ id }) => id === session.account.staffId);
  if (staff) Object.assign(staff, { waitingUntil: null, passwordChangedAt: now(world) });
});

onOpen("POST", "/auth/mobile/refresh/", ({ body }) => {
  const tokens = renewSession(body.text("refresh_token"));
  if (!tokens) throw signedOut();
  return tokens;
});

onOpen("POST", "/auth/mobile/sign-out/", ({ body }) => {
  const session = sessionOfRefresh(body.text("refresh_token"));
  if (session) endSession(session);
});

/**
 * Shared by the sign-in chain and the signed-in call, which differ only in where the account comes
 * from.
 */
function openResidence(account: Account, body: Body<keyof ResidenceBody>) {
  const {
    name,
    name_ar: nameAr,
    city,
  } = read(body, { name: required(text(150)), name_ar: text(150), city: required(text(80)) });
  const home = addResidence(account, { name, nameAr, city, units: 0, started: false });
  const [syndic] = staffOf(home.world);
  // The new residence's first staff row becomes the account's owner. The id is given last so that
  // it wins over the others, because staff rows are looked up by the account's staffId.
  if (syndic) Object.assign(syndic, personOf(account), { id: account.staffId });
  return home;
}

onOpen("POST", "/auth/add-residence/", ({ body }) => {
  const challenge = challengeOf(body.text("challenge_token"));
  const { id } = openResidence(challenge.account, body);
  // The residence is reset to null, so nextStep decides afresh with the new one among the
  // account's residences.
  return { ...nextStep({ ...challenge, residence: null }), added_syndic_id: id };
});

on("GET", "/me/residences/", "self", ({ session }) => ({
  results: residenceChoices(session.account).map((choice) => ({
    ...choice,
    is_current: choice.syndic_id === session.residence.id,
  })),
}));

on("POST", "/me/residences/", "self", ({ session, body }) => {
  const { id, world } = openResidence(session.account, body);
  return { syndic_id: id, name: world.recipe.name };
});

on("POST", "/me/residences/switch/", "self", ({ session, body }) => {
  const residence = itemIn(session.account.residences, body.text("syndic_id"));
  if (!residence.canEnter) throw notFound();
  // Ended only once the target is found and may be entered, so a refused switch leaves the present
  // session running.
  endSession(session);
  return nextStep({ ...session, residence });
});
