/*
 * Tells the signed-in person who they are, what they may do and how their residence is set up, and
 * lets them change their own details. A change is written to the account and then to the matching
 * row of the staff book, which holds the same details a second time. It answers with the same
 * record as the reading route, built after the change.
 */
import type { MeRecord } from "@/shell/me";
import { accountOf, moveAccount, SUPPORT_ID } from "../accounts/accounts";
import { endOthers } from "../accounts/devices";
import { photoOf } from "../accounts/photos";
import { rightsOf } from "../accounts/rights";
import { type Call, on } from "../server/calls";
import { readChanges } from "../server/fields";
import { unreadCount } from "../server/notifications";
import { check } from "../server/refusal";
import { CONTACT } from "../server/staff";
import { residenceOf } from "../world/residence";
import { settingsOf } from "../world/settings";
import { setupOf } from "../world/setup";
import { staffOf } from "../world/staff";
import { nameIn } from "../world/words";

function me(call: Call): MeRecord {
  const { session, world } = call;
  const { account, residence } = session;
  const { details, chargedUntil } = residenceOf(world);
  const settings = settingsOf(world);
  // The person's own language comes first, then the one the residence prints in. Both display
  // names below follow it.
  const language = account.language ?? settings["printing.language"];
  return {
    id: account.staffId,
    display_name: nameIn(language, account),
    name: account.name,
    name_ar: account.nameAr,
    email: account.email,
    phone: account.phone,
    second_phone: account.secondPhone,
    photo_url: photoOf(account),
    avatar_key: account.avatarKey,
    language,
    ...rightsOf(account),
    is_syndic_admin: account.isAdmin,
    is_support_session: account.isSupport,
    active_support_sessions: account.isSupport ? [{ id: SUPPORT_ID }] : [],
    unread_notification_count: unreadCount(call),
    second_step_on: account.secondStep,
    syndic: {
      id: residence.id,
      display_name: nameIn(language, { name: details.name, nameAr: details.name_ar }),
      timezone: "Africa/Casablanca",
      setup_complete: setupOf(world).complete,
      residence_started: chargedUntil !== null,
      simple_mode: settings["display.simple_mode"],
      default_language: settings["printing.language"],
    },
  };
}

on("GET", "/me/", "self", me);

on("PATCH", "/me/", "self", (call) => {
  const { account } = call.session;
  // The email is set apart because it can be refused and is changed through moveAccount; the other
  // fields are simply assigned further down.
  const { email, ...changes } = readChanges(call.body, CONTACT);
  // Upper and lower case count as the same, so sending the present address with other capitals is
  // no change and leaves other devices alone.
  if (email !== undefined && email.toLowerCase() !== account.email.toLowerCase()) {
    const isTaken = !!accountOf(email);
    // A badly formed address is reported before a taken one, so only one message shows. Nothing
    // has been assigned yet, so a refusal here also holds back a new name or phone number sent
    // along with it.
    check({
      email:
        (!/^\S+@\S+\.\S+$/.test(email) && {
          fr: "Cette adresse e-mail n’est pas valable.",
          ar: "هذا البريد الإلكتروني غير صالح.",
        }) ||
        (isTaken && { fr: "Cette adresse est déjà utilisée.", ar: "هذا العنوان مستعمل من قبل." }),
    });
    moveAccount(account, email);
    endOthers(call.session);
  }
  Object.assign(account, changes);
  // The staff's own book is searched by what it holds.
  const staff = staffOf(call.world).find(({ id }) => id === account.staffId);
  // The email is taken from the account, after any move, so that both books hold the same one. An
  // account without a row in the staff book is passed over.
  if (staff) Object.assign(staff, changes, { email: account.email });
  // Built last, so a newly chosen language already shapes the names in the answer.
  return me(call);
});
