/*
 * Adds team members, changes their contact details and access, resets their sign-in, ends their
 * sessions and switches them off or on. A member exists twice, as a staff row in the world and as
 * an account to sign in with, and the code here keeps the two in step. Calls that act on an
 * existing member start with memberFor, which settles whether the caller may, and stamp changedAt
 * at the end. Those that touch how somebody signs in also end their sessions.
 */
import { accountOf, accountOfStaff, addMember, moveAccount } from "../accounts/accounts";
import { deviceOf } from "../accounts/devices";
import { endSession, sessionsOf } from "../accounts/sessions";
import { type Call, on } from "../server/calls";
import { read, readChanges, readReason } from "../server/fields";
import { history } from "../server/history";
import { itemIn } from "../server/lists";
import { check, forbidden } from "../server/refusal";
import { CONTACT, staffRecord } from "../server/staff";
import { readAccess } from "../server/staffAccess";
import { temporaryPassword } from "../world/access";
import { type Person, type Staff, staffOf } from "../world/staff";
import { newId, now } from "../world/world";

type StaffCall = Call<"{staff_id}">;

const accountFor = ({ world }: Call, staff: Staff) => accountOfStaff(world, staff.id);

/** What is kept on file and what the member's own account goes by are one. */
function change(call: Call, staff: Staff, changes: Partial<Person>): void {
  // The account is moved to the new address before its fields are overwritten. A member without an
  // account has only the staff row updated.
  const account = accountFor(call, staff);
  if (account && changes.email) moveAccount(account, changes.email);
  for (const record of [staff, account]) if (record) Object.assign(record, changes);
}

/** Nobody acts on their own account here, nor on an administrator's without being one. */
function memberFor(call: StaffCall): Staff {
  const staff = itemIn(staffOf(call.world), call.path.staff_id);
  const { isSupport, isAdmin, staffId } = call.session.account;
  // Support is refused outright, and so is acting on oneself, even for an administrator.
  if (isSupport || staffId === staff.id || (staff.isAdmin && !isAdmin)) throw forbidden();
  return staff;
}

function signOut(call: Call, staff: Staff): number {
  const account = accountFor(call, staff);
  // No account means no sessions, so the count is 0.
  const sessions = account ? sessionsOf(account) : [];
  for (const session of sessions) endSession(session);
  return sessions.length;
}

function checkAddress(call: Call, email: string | undefined, staff?: Staff): void {
  if (!email) return;
  const isSame = (other: string) => other.toLowerCase() === email.toLowerCase();
  const account = accountOf(email);
  // The address must be free in two places: among this residence's staff and among all accounts.
  // The member being changed is left out of both, so they can keep their address; on creation
  // staff is undefined, and any account found counts as taken.
  const taken =
    staffOf(call.world).some((other) => other !== staff && isSame(other.email)) ||
    (account && account !== (staff && accountFor(call, staff)));
  // The format is judged first, so a malformed address gets that message even if it is also taken.
  check({
    email:
      (!/^\S+@\S+\.\S+$/.test(email) && {
        fr: "Cette adresse e-mail n’est pas valable.",
        ar: "عنوان البريد الإلكتروني غير صالح.",
      }) ||
      (taken && {
        fr: "Un autre compte se connecte déjà avec cette adresse.",
        ar: "حساب آخر يستعمل هذا العنوان.",
      }),
  });
}

on("POST", "/team/", "team.create", (call) => {
  const { body, session, world } = call;
  // There is no existing member to pass to memberFor, so support is refused here.
  if (session.account.isSupport) throw forbidden();
  const sent = read(body, CONTACT);
  checkAddress(call, sent.email);
  const { password, until } = temporaryPassword(world);
  const staff: Staff = {
    id: newId(world, "staff"),
    ...sent,
    avatarKey: null,
    ...readAccess(call),
    secondStep: false,
    isActive: true,
    lastSignedInAt: null,
    passwordChangedAt: null,
    waitingUntil: until,
    secondStepSince: null,
    changedAt: now(world),
  };
  // Contact, address and access have all been read by now, so a refused body adds neither a staff
  // row nor an account.
  staffOf(world).push(staff);
  addMember(session.residence, staff, world.clock, password);
  staff.changedAt = now(call.world);
  return {
    ...staffRecord(call, staff),
    temporary_password: password,
    temporary_password_expires_at: until,
  };
});

on("PATCH", "/team/{staff_id}/", "team.change", (call) => {
  const staff = memberFor(call);
  const changes = readChanges(call.body, CONTACT);
  checkAddress(call, changes.email, staff);
  change(call, staff, changes);
  // A new address ends the member's sessions. signOut still finds the account after the move,
  // because it looks it up by staff id and not by e-mail.
  if (changes.email) signOut(call, staff);
  staff.changedAt = now(call.world);
});

on("PUT", "/team/{staff_id}/access/", "team.change", (call) => {
  const staff = memberFor(call);
  // readAccess is given the present holder of the access, the account if there is one and the
  // staff row otherwise.
  change(call, staff, readAccess(call, accountFor(call, staff) ?? staff));
  staff.changedAt = now(call.world);
});

on("POST", "/team/{staff_id}/temporary-password/", "team.change", (call) => {
  const staff = memberFor(call);
  // A switched-off member must be switched on before getting a new password.
  if (!staff.isActive) throw forbidden();
  const { password, until } = temporaryPassword(call.world);
  signOut(call, staff);
  // A member who has no account yet gets one here. The assignment below then treats both cases
  // alike: the new password is set, and the member must choose their own.
  const account =
    accountFor(call, staff) ?? addMember(call.session.residence, staff, call.world.clock, password);
  Object.assign(account, { password, mustChoosePassword: true });
  // The deadline is kept on the staff row; choosing a password in signIn.ts sets it back to null.
  staff.waitingUntil = until;
  staff.changedAt = now(call.world);
  return { temporary_password: password, expires_at: until };
});

on("POST", "/team/{staff_id}/second-step/clear/", "team.change", (call) => {
  const staff = memberFor(call);
  readReason(call);
  // Going through change clears the second step on the account as well as on the staff row.
  change(call, staff, { secondStep: false });
  signOut(call, staff);
  staff.changedAt = now(call.world);
});

on("GET", "/team/{staff_id}/sessions/", "team.change", (call) => {
  // Looking does not go through memberFor, so a caller may list their own sessions, though ending
  // them by the call below is refused.
  const account = accountFor(call, itemIn(staffOf(call.world), call.path.staff_id));
  const sessions = account ? sessionsOf(account) : [];
  return {
    results: sessions.map((session) => ({
      id: session.id,
      device_label: deviceOf(session).label[call.language],
      last_used_at: session.usedAt,
      created_at: session.startedAt,
    })),
  };
});

on("POST", "/team/{staff_id}/sessions/end/", "team.change", (call) => {
  const staff = memberFor(call);
  const ended = signOut(call, staff);
  staff.changedAt = now(call.world);
  return { ended_count: ended };
});

function switchTo(call: StaffCall, isActive: boolean): void {
  const staff = memberFor(call);
  staff.isActive = isActive;
  // One account may hold several residences. Only the entry of this world is opened or shut, so
  // the member can still enter the others.
  for (const home of accountFor(call, staff)?.residences ?? [])
    if (home.world === call.world) home.canEnter = isActive;
  // Shutting the entry only stops later sign-ins, so the sessions already open are ended too.
  if (!isActive) signOut(call, staff);
  staff.changedAt = now(call.world);
}

on("POST", "/team/{staff_id}/switch-off/", "team.delete", (call) => switchTo(call, false));
on("POST", "/team/{staff_id}/switch-on/", "team.delete", (call) => switchTo(call, true));

on("GET", "/team/{record_id}/history/", "team.see", (call) => {
  const { id, passwordChangedAt, name } = itemIn(staffOf(call.world), call.path.record_id);
  const label = { fr: "Mot de passe choisi", ar: "اختيرت كلمة المرور" };
  // A password chosen before the world was made gets an entry of its own, handed over beside the
  // member's history. A member who never chose one has null here and adds nothing.
  return history(
    call,
    `team ${id}`,
    passwordChangedAt && passwordChangedAt < call.world.madeOn
      ? [{ label, actor: name, at: passwordChangedAt }]
      : [],
  );
});
