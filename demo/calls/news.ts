/*
 * Serves the signed-in staff member's platform announcements and records what they do with them.
 * The handlers work on the News objects that newsOf gives for the session's staffId, so an id is
 * looked up among those alone. The POST handlers write times straight onto these objects, and the
 * GET handlers read them back through message.
 */
import type { NewsMessage } from "@/features/vendor/data/news";
import { type Call, on } from "../server/calls";
import { found, itemIn, paged } from "../server/lists";
import { type News, newsOf } from "../world/news";
import { now } from "../world/world";

const message = (news: News): NewsMessage => ({
  id: news.id,
  type: news.type,
  severity: news.severity,
  title_fr: news.title.fr,
  title_ar: news.title.ar,
  body_fr: news.body.fr,
  body_ar: news.body.ar,
  published_at: news.publishedAt,
  read_at: news.readAt,
  requires_acknowledgement: news.mustConfirm,
  acknowledged_at: news.confirmedAt,
  display: news.display,
  is_dismissible: news.dismissible,
  dismissed_at: news.dismissedAt,
  expires_at: news.expiresAt,
  corrects: news.corrects && { title_fr: news.corrects.fr, title_ar: news.corrects.ar },
});

const own = ({ world, session }: Call): News[] => newsOf(world, session.account.staffId);

const newsIn = (call: Call<"{announcement_id}">): News => itemIn(own(call), call.path.announcement_id);

on("GET", "/platform-announcements/", "self", (call) => {
  const { query } = call;
  // The filter compares a yes or no, so the reading time is turned into a boolean first.
  const rows = found(query, own(call), { filters: { is_read: ({ readAt }) => !!readAt } });
  return paged(query, rows, message);
});

on("GET", "/platform-announcements/attention/", "self", (call) => {
  const time = now(call.world);
  // An announcement without an end stays. One whose end equals the current time is already gone,
  // because the comparison is strict.
  const shown = own(call).filter(({ expiresAt }) => !expiresAt || expiresAt > time);
  // Only the first unconfirmed one is given. Once it is acknowledged, the next request finds the
  // one after it.
  const modal = shown.find(({ mustConfirm, confirmedAt }) => mustConfirm && !confirmedAt);
  return {
    modal: modal ? message(modal) : null,
    banners: shown.filter(({ display, dismissedAt }) => display === "BANNER" && !dismissedAt).map(message),
  };
});

on("GET", "/platform-announcements/{announcement_id}/", "self", (call) => message(newsIn(call)));

on("POST", "/platform-announcements/{announcement_id}/read/", "self", (call) => {
  // The first time is kept: reading again changes nothing.
  newsIn(call).readAt ??= now(call.world);
});

on("POST", "/platform-announcements/{announcement_id}/acknowledge/", "self", (call) => {
  const news = newsIn(call);
  news.confirmedAt ??= now(call.world);
  // Acknowledging counts as reading. An earlier reading time stays; otherwise both marks carry the
  // same time.
  news.readAt ??= news.confirmedAt;
});

on("POST", "/platform-announcements/{announcement_id}/dismiss/", "self", (call) => {
  newsIn(call).dismissedAt ??= now(call.world);
});
