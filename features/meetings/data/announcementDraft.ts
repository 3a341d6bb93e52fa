import type { IsoDay, Language } from "@/core/format";
import type { Announcement } from "./announcements";

export const ANNOUNCEMENT_TITLE_MAX = 150;
export const ANNOUNCEMENT_BODY_MAX = 3000;
export const ANNOUNCEMENT_MAX_DAYS = 365;
export const WITHDRAW_REASON_MAX = 500;

/** What the form holds, by the server's names. */
export type AnnouncementDraft = Pick<
  Announcement,
  "title_fr" | "body_fr" | "title_ar" | "body_ar" | "is_important"
> & {
  /** Empty for no end. */
  show_until: IsoDay;
};

export const EMPTY_ANNOUNCEMENT: AnnouncementDraft = {
  title_fr: "",
  body_fr: "",
  title_ar: "",
  body_ar: "",
  is_important: false,
  show_until: "",
};

export const draftOfAnnouncement = (announcement: Announcement): AnnouncementDraft => ({
  title_fr: announcement.title_fr,
  body_fr: announcement.body_fr,
  title_ar: announcement.title_ar,
  body_ar: announcement.body_ar,
  is_important: announcement.is_important,
  show_until: announcement.show_until ?? "",
});

const TEXTS = ["title_fr", "body_fr", "title_ar", "body_ar"] as const;

export type AnnouncementBody = Partial<Omit<AnnouncementDraft, "show_until">> & {
  show_until?: IsoDay | null;
};

/** What a save sends: all of a new announcement, of another one only what differs from what the server holds. */
export function announcementChanges(
  draft: AnnouncementDraft,
  saved: AnnouncementDraft | null,
): AnnouncementBody {
  const body: AnnouncementBody = {};
  for (const name of TEXTS) {
    const text = draft[name].trim();
    if (text !== saved?.[name].trim()) body[name] = text;
  }
  if (draft.is_important !== saved?.is_important) body.is_important = draft.is_important;
  if (draft.show_until !== saved?.show_until) body.show_until = draft.show_until || null;
  return body;
}

export type LanguageState = "empty" | "half" | "ready";

/** A language counts once it has both its title and its text. */
export function languageState(draft: AnnouncementDraft, language: Language): LanguageState {
  const written = [draft[`title_${language}`], draft[`body_${language}`]].filter((text) => text.trim());
  return written.length === 2 ? "ready" : written.length ? "half" : "empty";
}

export type PublishIssue = "half_fr" | "half_ar" | "nothing";

/** Owners read whole texts: one language at least, and none by half. */
export function publishIssues(draft: AnnouncementDraft): PublishIssue[] {
  const [fr, ar] = [languageState(draft, "fr"), languageState(draft, "ar")];
  const issues: PublishIssue[] = [];
  if (fr === "half") issues.push("half_fr");
  if (ar === "half") issues.push("half_ar");
  if (fr !== "ready" && ar !== "ready") issues.push("nothing");
  return issues;
}
