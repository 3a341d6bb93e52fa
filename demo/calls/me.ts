import type { MeRecord } from "@/shell/me";
import { SUPPORT_ID } from "../accounts/accounts";
import { rightsOf } from "../accounts/rights";
import { type Call, on } from "../server/calls";
import { notFound, REQUIRED, wrongFields } from "../server/refusal";
import { unreadCount } from "../world/notifications";
import { residenceOf } from "../world/residence";
import { setupOf } from "../world/setup";

function me({ session, world }: Call): MeRecord {
  const { account, residence } = session;
  const { name, nameAr, simpleMode, chargedUntil } = residenceOf(world);
  const language = account.language ?? "fr";
  return {
    id: account.staffId,
    display_name: (language === "ar" && account.nameAr) || account.name,
    name: account.name,
    name_ar: account.nameAr,
    email: account.email,
    phone: account.phone,
    second_phone: account.secondPhone,
    photo_url: null,
    avatar_key: account.avatarKey,
    language,
    ...rightsOf(account),
    is_syndic_admin: account.isAdmin,
    is_support_session: account.isSupport,
    active_support_sessions: account.isSupport ? [{ id: SUPPORT_ID }] : [],
    unread_notification_count: unreadCount(world),
    second_step_on: account.secondStep,
    syndic: {
      id: residence.id,
      display_name: (language === "ar" && nameAr) || name,
      timezone: "Africa/Casablanca",
      setup_complete: setupOf(world).complete,
      residence_started: chargedUntil !== null,
      simple_mode: simpleMode,
      default_language: "fr",
    },
  };
}

on("GET", "/me/", "self", me);

on("PATCH", "/me/", "self", (call) => {
  const { body, session } = call;
  const { account } = session;
  if (body.has("name") && !body.text("name")) throw wrongFields({ name: REQUIRED });
  const language = body.text("language");
  if (language === "fr" || language === "ar") account.language = language;
  if (body.has("name")) account.name = body.text("name");
  if (body.has("name_ar")) account.nameAr = body.text("name_ar");
  if (body.has("phone")) account.phone = body.text("phone") || null;
  if (body.has("second_phone")) account.secondPhone = body.text("second_phone") || null;
  return me(call);
});

on("PATCH", "/settings/{key}/", "residence.change", ({ path, body, world }) => {
  if (path.key !== "display.simple_mode") throw notFound();
  residenceOf(world).simpleMode = body.flag("value");
});
