/*
 * Answers what staff read about announcements, and makes the papers for the board. The stored
 * announcement is turned into the app's record on each read, with its state, languages and counts
 * derived at that moment rather than stored. Previews and prints both go through the same paper,
 * but only a print is kept with the announcement.
 */
import type { Announcement as AnnouncementRecord } from "@/features/meetings/data/announcements";
import { boardPaper } from "../papers/announcements";
import { fileRecord, storeFile } from "../papers/files";
import { type Call, on } from "../server/calls";
import { flag, language, read } from "../server/fields";
import { found, itemIn, paged } from "../server/lists";
import { nameOnly } from "../server/named";
import { Refusal } from "../server/refusal";
import { accessOf } from "../world/access";
import { type Announcement, announcementsOf, isCurrent, isDraft } from "../world/announcements";
import { ownersOf } from "../world/units";
import { newId, now, type World } from "../world/world";

/**
 * Shared with the routes that write, so both look an announcement up in the same way.
 */
export const announcementIn = ({ world, path }: Call<"{announcement_id}">): Announcement =>
  itemIn(announcementsOf(world), path.announcement_id);

/**
 * The withdrawal is tested first, because a withdrawn announcement keeps its revisions and would
 * otherwise still count as published.
 */
const storedState = (announcement: Announcement) =>
  announcement.withdrawn ? "WITHDRAWN" : isDraft(announcement) ? "DRAFT" : "PUBLISHED";

/**
 * An owner without any access gives undefined here, not false, so only owners who have an access
 * that is not switched off are counted.
 */
const accountsIn = (world: World) =>
  ownersOf(world).filter((owner) => accessOf(world, owner)?.isOff === false).length;

function record(world: World, announcement: Announcement): AnnouncementRecord {
  const { revisions, withdrawn, title_fr, body_fr, title_ar, body_ar } = announcement;
  // Revisions are kept oldest first, so the first one is the publication. A draft has none, which
  // leaves the time and the author of publication null.
  const [published] = revisions;
  const accounts = accountsIn(world);
  // A language is listed as soon as its title or its text is there, so a half-written draft shows
  // it too. The number of views is capped at the number of accounts: 40 seen with 35 accounts left
  // is told as 35.
  return {
    id: announcement.id,
    state: storedState(announcement),
    is_current: isCurrent(world, announcement),
    is_important: announcement.isImportant,
    title_fr,
    body_fr,
    title_ar,
    body_ar,
    languages: [
      ...(title_fr || body_fr ? (["fr"] as const) : []),
      ...(title_ar || body_ar ? (["ar"] as const) : []),
    ],
    show_until: announcement.showUntil,
    published_at: published?.at ?? null,
    published_by: nameOnly(published?.by),
    created_by: { name: announcement.createdBy },
    withdrawn_by: nameOnly(withdrawn?.by),
    withdrawn_at: withdrawn?.at ?? null,
    withdrawn_reason: withdrawn?.reason ?? null,
    seen_count: Math.min(announcement.seen, accounts),
    owner_account_count: accounts,
    print_count: announcement.prints.length,
    revision_count: revisions.length,
  };
}

on("GET", "/announcements/", "announcements.see", ({ world, query }) => {
  const all = announcementsOf(world);
  const rows = found(query, all, {
    filters: { is_current: (each) => isCurrent(world, each), state: storedState },
    search: ({ title_fr, title_ar }) => [title_fr, title_ar],
  });
  // Counts over all announcements and not over the rows found, so the summary stays the same
  // whatever filter or search is used.
  const counted = (wanted: string) => all.filter((each) => storedState(each) === wanted).length;
  return {
    ...paged(query, rows, (each) => record(world, each)),
    summary: {
      current: all.filter((each) => isCurrent(world, each)).length,
      by_state: {
        DRAFT: counted("DRAFT"),
        PUBLISHED: counted("PUBLISHED"),
        WITHDRAWN: counted("WITHDRAWN"),
      },
      owner_account_count: accountsIn(world),
    },
  };
});

on("GET", "/announcements/{announcement_id}/", "announcements.see", (call) =>
  record(call.world, announcementIn(call)),
);

/** The newest first. */
on("GET", "/announcements/{announcement_id}/revisions/", "announcements.see", (call) =>
  paged(call.query, announcementIn(call).revisions.toReversed(), ({ id, number, at, by }) => ({
    id,
    number,
    created_at: at,
    made_by: { name: by },
  })),
);

// Prints are added at the end of their list, so reversing a copy puts the latest first without
// touching the stored order.
on("GET", "/announcements/{announcement_id}/prints/", "announcements.see", (call) =>
  paged(call.query, announcementIn(call).prints.toReversed(), (print) => ({
    id: print.id,
    language: print.language,
    revision_number: print.revision,
    created_at: print.at,
    printed_by: { name: print.by },
    file: fileRecord(print.file),
  })),
);

// Works in any state, since it marks the paper as a draft and adds nothing to the announcement's
// prints.
on("POST", "/announcements/{announcement_id}/preview/", "announcements.see", (call) => {
  const sent = read(call.body, { language });
  return storeFile(
    call.world,
    boardPaper(call.world, announcementIn(call), sent.language, { draft: true }),
    call.session.account.staffId,
  );
});

on("POST", "/announcements/{announcement_id}/prints/", "announcements.see", (call) => {
  const { world, session } = call;
  const announcement = announcementIn(call);
  // Drafts and withdrawn announcements are both refused, and this happens before the body is read
  // or a paper is made.
  if (storedState(announcement) !== "PUBLISHED") {
    throw new Refusal(409, "ANNOUNCEMENT_NOT_PUBLISHED", {
      fr: "Seule une annonce publiée s’imprime.",
      ar: "لا يُطبع إلا إعلان منشور.",
    });
  }
  const sent = read(call.body, { language, include_app_line: flag });
  // Keeps the number of revisions at the time of printing. A sheet printed after the second
  // revision stays at 2 when a third is made, which shows that it is out of date.
  announcement.prints.push({
    id: newId(world, "print"),
    language: sent.language,
    revision: announcement.revisions.length,
    at: now(world),
    by: session.account.name,
    file: storeFile(
      world,
      boardPaper(world, announcement, sent.language, { appLine: sent.include_app_line }),
    ),
  });
});
