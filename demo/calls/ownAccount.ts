/*
 * Lets signed-in staff manage their own account: photo, avatar key, e-mail preferences, open
 * sessions and the list of sign-ins. The account and the device list are both reached through the
 * session of the call, so no handler takes an account id. Preferences are kept here beside the
 * account, while the other changes go to the account itself or through the accounts modules.
 */
import type { EmailPreference } from "@/features/team/data/account";
import type { Account } from "../accounts/accounts";
import { deviceOf, devicesOf, endOthers } from "../accounts/devices";
import { dropPhoto, keepPhoto } from "../accounts/photos";
import { endSession } from "../accounts/sessions";
import { signInsOf } from "../accounts/signIns";
import { on } from "../server/calls";
import { read, required, text, upload } from "../server/fields";
import { itemIn } from "../server/lists";
import { check } from "../server/refusal";

const PHOTOS = ["image/jpeg", "image/png", "image/webp"];
/**
 * This is 10,485,760 bytes. A file of exactly this size still passes, since only a larger one is
 * refused.
 */
const MOST_BYTES = 10 * 1024 * 1024;

on("PUT", "/me/photo/", "self", ({ session, world, body, hostName }) => {
  const { name, type, bytes } = read(body, { file: required(upload) }).file;
  // The type checked is the one given with the upload; the content isn't looked into. A refusal
  // comes before keepPhoto, so the earlier photo stays.
  check({
    file: (!PHOTOS.includes(type) || bytes.length > MOST_BYTES) && {
      fr: "Envoyez une image PNG, JPEG ou WebP de 10 Mo au plus.",
      ar: "أرسل صورة PNG أو JPEG أو WebP لا تتجاوز 10 ميغابايت.",
    },
  });
  keepPhoto(session.account, world, { name, type, bytes: () => bytes }, hostName);
});

on("DELETE", "/me/photo/", "self", ({ session }) => {
  dropPhoto(session.account);
});

on("PUT", "/me/avatar-key/", "self", ({ session, body }) => {
  session.account.avatarKey = read(body, { avatar_key: required(text(10)) }).avatar_key;
});

on("DELETE", "/me/avatar-key/", "self", ({ session }) => {
  session.account.avatarKey = null;
});

/**
 * Keyed by the account object itself, so entries go when the account is no longer held, and a new
 * object for the same person starts from the defaults.
 */
const preferences = new WeakMap<Account, EmailPreference[]>();

/** Which notifications also come by e-mail. What touches the access or the bill always does. */
function preferencesOf(account: Account): EmailPreference[] {
  // The first request builds the defaults: SECURITY and BILLING are on and fixed, SUPPORT and
  // OPERATIONS are on but optional, and ANNOUNCEMENTS is optional and off.
  const list =
    preferences.get(account) ??
    ["SECURITY", "BILLING", "SUPPORT", "OPERATIONS", "ANNOUNCEMENTS"].map((event_group) => ({
      event_group,
      has_optional_email: event_group !== "SECURITY" && event_group !== "BILLING",
      email_enabled: event_group !== "ANNOUNCEMENTS",
    }));
  // Storing the list matters because the PUT handler changes its entries in place; without it each
  // request would start from the defaults again.
  preferences.set(account, list);
  return list;
}

on("GET", "/notifications/preferences/", "self", ({ session }) => ({
  results: preferencesOf(session.account),
}));

on("PUT", "/notifications/preferences/", "self", ({ session, body }) => {
  const results = preferencesOf(session.account);
  for (const sent of body.items("preferences")) {
    const preference = results.find(({ event_group }) => event_group === sent.text("event_group"));
    // An unknown group or a fixed one is passed over without an error: switching off SECURITY
    // leaves it on, while SUPPORT does change. The full list in the answer shows what was taken.
    if (preference?.has_optional_email) preference.email_enabled = sent.flag("email_enabled");
  }
  return { results };
});

on("GET", "/auth/sessions/", "self", ({ session: own, language }) => ({
  results: devicesOf(own).map((session) => {
    const { kind, label, ip } = deviceOf(session);
    return {
      id: session.id,
      client_kind: kind,
      device_label: label[language],
      is_current: session === own,
      last_used_at: session.usedAt,
      ip_address: ip,
    };
  }),
}));

on("POST", "/auth/sessions/{session_id}/end/", "self", ({ session, path }) => {
  // The id is sought among the caller's own devices only, so a session of another account can't be
  // ended here.
  endSession(itemIn(devicesOf(session), path.session_id));
});

on("POST", "/auth/sessions/end-others/", "self", ({ session }) => endOthers(session));

// The device is taken out of each entry and only its label and address are passed on.
on("GET", "/auth/sign-ins/", "self", ({ session, language }) => ({
  results: signInsOf(session.account).map(({ device, ...entry }) => ({
    ...entry,
    device_label: device.label[language],
    ip_address: device.ip,
  })),
}));
