/*
 * Handles everything that changes an announcement: adding, editing, deleting, publishing,
 * withdrawing and duplicating. Each route first turns support away, then checks the state of the
 * announcement, and only then changes it. Drafts may be incomplete and can be deleted; from
 * publication on, the texts must be whole and each edit is recorded as a revision. No state is
 * stored as such: it follows from the revisions and the withdrawal.
 */
import type { AnnouncementBody } from "@/features/meetings/data/announcementDraft";
import { type Call, on } from "../server/calls";
import { day, type FieldsOf, flag, readChanges, readReason, sentAs, text } from "../server/fields";
import { NEW, remember } from "../server/history";
import { check, forbidden, REQUIRED, Refusal } from "../server/refusal";
import { type Announcement, announcementsOf, isDraft, revise, type Written } from "../world/announcements";
import { addDays } from "../world/days";
import { newId, now, today } from "../world/world";
import { announcementIn } from "./announcements";

const OUT_OF_RANGE = {
  fr: "Choisissez un jour dans l’année qui vient.",
  ar: "اختر يومًا خلال السنة المقبلة.",
};

/** Support writes nothing to the owners in the syndic's name. */
function refuseSupport({ session }: Call) {
  if (session.account.isSupport) throw forbidden();
}

/**
 * The keys are those of the stored announcement. Two of them are sent under another name, which
 * sentAs gives.
 */
const WRITTEN = {
  title_fr: text(150),
  body_fr: text(3000),
  title_ar: text(150),
  body_ar: text(3000),
  isImportant: sentAs("is_important", flag),
  showUntil: sentAs("show_until", day),
} satisfies FieldsOf<Written>;

function readWritten(call: Call<string, keyof AnnouncementBody>): Partial<Written> {
  const written = readChanges(call.body, WRITTEN);
  const { showUntil } = written;
  const now = today(call.world);
  // An absent or null day passes. Otherwise today and the 365th day from now are both still
  // allowed: on 2026-01-10, that is up to 2027-01-10.
  check({ show_until: showUntil && (showUntil < now || showUntil > addDays(now, 365)) && OUT_OF_RANGE });
  return written;
}

function add(call: Call, written: Partial<Written>): { id: string } {
  // The order matters: what was written replaces the defaults above it, while the id, the author
  // and the empty history below it cannot be replaced by what was sent.
  const announcement: Announcement = {
    title_fr: "",
    body_fr: "",
    title_ar: "",
    body_ar: "",
    isImportant: false,
    showUntil: null,
    ...written,
    id: newId(call.world, "announcement"),
    createdBy: call.session.account.name,
    revisions: [],
    prints: [],
    withdrawn: null,
    seen: 0,
  };
  // New announcements go to the front, so the stored list runs from newest to oldest.
  announcementsOf(call.world).unshift(announcement);
  return { id: announcement.id };
}

/** Owners read whole texts: a title and its text go together, in one language at least. */
function checkWhole({ title_fr, body_fr, title_ar, body_ar }: Announcement): void {
  // With nothing written at all, only the French title is reported, not all four fields. A French
  // title without its text reports the French text, and a complete Arabic pair alone is enough.
  const none = !title_fr && !title_ar && !body_fr && !body_ar;
  check({
    title_fr: (none || (!title_fr && !!body_fr)) && REQUIRED,
    body_fr: !!title_fr && !body_fr && REQUIRED,
    title_ar: !title_ar && !!body_ar && REQUIRED,
    body_ar: !!title_ar && !body_ar && REQUIRED,
  });
}

const notEditable = () =>
  new Refusal(409, "ANNOUNCEMENT_NOT_EDITABLE", {
    fr: "Cette annonce ne peut plus être modifiée.",
    ar: "لم يعد ممكنًا تعديل هذا الإعلان.",
  });

const wrongStep = () =>
  new Refusal(409, "ANNOUNCEMENT_INVALID_TRANSITION", {
    fr: "Cette annonce n’est plus dans cet état.",
    ar: "لم يعد هذا الإعلان في هذه الحالة.",
  });

on("POST", "/announcements/", "announcements.create", (call) => {
  refuseSupport(call);
  return add(call, readWritten(call));
});

on("PATCH", "/announcements/{announcement_id}/", "announcements.change", (call) => {
  refuseSupport(call);
  const announcement = announcementIn(call);
  if (announcement.withdrawn) throw notEditable();
  // Merged into a copy, so that a refusal by the check below leaves the stored announcement as it
  // was.
  const changed = { ...announcement, ...readWritten(call) };
  // A draft is saved as it is, whole or not. Once published, owners may be reading it, so the
  // result must be whole and the edit counts as a revision.
  if (!isDraft(announcement)) {
    checkWhole(changed);
    revise(call.world, announcement, call.session.account.name);
  }
  Object.assign(announcement, changed);
});

on("DELETE", "/announcements/{announcement_id}/", "announcements.delete", (call) => {
  refuseSupport(call);
  const announcement = announcementIn(call);
  if (!isDraft(announcement)) throw notEditable();
  const all = announcementsOf(call.world);
  // Removes it from the world's own list in place; a filtered copy would leave the stored list
  // unchanged.
  all.splice(all.indexOf(announcement), 1);
});

on("POST", "/announcements/{announcement_id}/publish/", "announcements.create", (call) => {
  refuseSupport(call);
  const announcement = announcementIn(call);
  if (!isDraft(announcement)) throw wrongStep();
  checkWhole(announcement);
  // This first revision is what makes it published: its time and author are later told as those of
  // the publication.
  revise(call.world, announcement, call.session.account.name);
});

on("POST", "/announcements/{announcement_id}/withdraw/", "announcements.change", (call) => {
  refuseSupport(call);
  const announcement = announcementIn(call);
  // Only a published announcement can be withdrawn, and only once. The state is checked before the
  // reason is read, so a wrong state is reported first.
  if (isDraft(announcement) || announcement.withdrawn) throw wrongStep();
  const reason = readReason(call);
  announcement.withdrawn = { at: now(call.world), by: call.session.account.name, reason };
});

on("POST", "/announcements/{announcement_id}/duplicate/", "announcements.create", (call) => {
  refuseSupport(call);
  // Only the texts and the importance are carried over. The last day to show it, the revisions,
  // the prints and a withdrawal are not, so the copy starts as a fresh draft.
  const { title_fr, body_fr, title_ar, body_ar, isImportant } = announcementIn(call);
  remember(call, { id: NEW });
  return add(call, { title_fr, body_fr, title_ar, body_ar, isImportant });
});
