/*
 * Handles the signed-in person's password and second sign-in step. Changes to either ask for the
 * current password first, except confirming a setup, which relies on the password given when the
 * setup began. Setup and confirm are tied together by setups, which holds the start time per
 * account. Where a staff record exists for the account, password changes and confirmed setups are
 * dated there as well.
 */
import type { Account } from "../accounts/accounts";
import { endOthers } from "../accounts/devices";
import { changePassword, checkPassword, judge } from "../accounts/passwords";
import { CODE, newKey, newRecoveryCodes, takeRecoveryCode } from "../accounts/secondStep";
import { renewAccess } from "../accounts/sessions";
import { type Call, on } from "../server/calls";
import { check, Refusal } from "../server/refusal";
import { staffOf } from "../world/staff";
import { now } from "../world/world";

/** Keeps what the staff's records tell of an account in step with it. */
const staffOfOwn = ({ session, world }: Call) =>
  staffOf(world).find(({ id }) => id === session.account.staffId);

on("POST", "/auth/password-policy/check/", "self", ({ session, body }) => ({
  rules: judge(session.account, body.exact("password")),
}));

on("POST", "/auth/change-password/", "self", (call) => {
  const { session, body, world } = call;
  // The current password is checked before the new one is set, and other sessions are ended last,
  // so a refused attempt leaves them running.
  checkPassword(session.account, "current_password", body.exact("current_password"));
  changePassword(session.account, body.exact("new_password"));
  const staff = staffOfOwn(call);
  if (staff) staff.passwordChangedAt = now(world);
  endOthers(session);
});

const WRONG_CODE = {
  fr: "Ce code n’est pas le bon. Prenez le code affiché maintenant.",
  ar: "هذا الرمز غير صحيح. خذ الرمز المعروض الآن.",
};

/** Since when an authenticator waits for its first code. */
const setups = new WeakMap<Account, number>();
/**
 * Ten minutes, in milliseconds: 600,000.
 */
const SETUP_MS = 10 * 60_000;

on("POST", "/auth/second-step/setup/", "self", ({ session: { account }, body }) => {
  checkPassword(account, "password", body.exact("password"));
  const secret = newKey();
  // The account's clock offset is added here and again on confirming, so moving that clock also
  // ages the setup: 11 minutes more offset makes it expire. Starting again replaces the earlier
  // time.
  setups.set(account, Date.now() + account.clock.offset);
  // Encoding keeps the colon and the @ of the address from being read as parts of the URI.
  const label = encodeURIComponent(`Nelvo:${account.email}`);
  return { secret, otpauth_uri: `otpauth://totp/${label}?secret=${secret}&issuer=Nelvo` };
});

on("POST", "/auth/second-step/confirm/", "self", (call) => {
  const { session, body, world } = call;
  const { account } = session;
  const since = setups.get(account);
  // Covers a setup never begun as well as one too old. At exactly ten minutes the code is still
  // taken.
  if (since === undefined || Date.now() + account.clock.offset - since > SETUP_MS)
    throw new Refusal(409, "SECOND_STEP_SETUP_EXPIRED", {
      fr: "La configuration a expiré. Recommencez.",
      ar: "انتهت صلاحية الإعداد. ابدأ من جديد.",
    });
  check({ code: body.text("code") !== CODE && WRONG_CODE });
  // Reached only with the right code, so a wrong one leaves the setup waiting for another try.
  // Once deleted, a second confirm is refused with 409.
  setups.delete(account);
  account.secondStep = true;
  session.gaveCode = true;
  const staff = staffOfOwn(call);
  if (staff) staff.secondStepSince = now(world);
  return { access_token: renewAccess(session), recovery_codes: newRecoveryCodes(account) };
});

on("POST", "/auth/second-step/disable/", "self", ({ session: { account }, body }) => {
  checkPassword(account, "password", body.exact("password"));
  // The presence of recovery_code decides which proof counts; when it is sent, code isn't looked
  // at. Either way a failed check stops before the second step is turned off.
  if (body.has("recovery_code"))
    check({
      recovery_code: !takeRecoveryCode(account, body.text("recovery_code")) && {
        fr: "Ce code de secours n’est pas le bon, ou a déjà servi.",
        ar: "رمز الاسترداد هذا غير صحيح أو سبق استعماله.",
      },
    });
  else check({ code: body.text("code") !== CODE && WRONG_CODE });
  account.secondStep = false;
});

on("POST", "/auth/second-step/recovery-codes/", "self", ({ session: { account }, body }) => {
  checkPassword(account, "password", body.exact("password"));
  check({ code: body.text("code") !== CODE && WRONG_CODE });
  return { recovery_codes: newRecoveryCodes(account) };
});
