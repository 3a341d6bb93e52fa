/*
 * Checks the plain functions behind the announcement screens: what a save sends, what holds back a
 * publication, and which state, title and counts are shown. Each case passes data in and compares
 * the result, without a request.
 */
import {
  type AnnouncementDraft,
  announcementChanges,
  EMPTY_ANNOUNCEMENT,
  publishIssues,
} from "./announcementDraft";
import { stateOf, titleOf, viewCounts } from "./announcements";

const draft = (texts: Partial<AnnouncementDraft>): AnnouncementDraft => ({ ...EMPTY_ANNOUNCEMENT, ...texts });

test("a new announcement is sent whole, a saved one by what was changed in it", () => {
  // Against null every field counts as changed, so empty texts and false are sent too, and an
  // empty end becomes null.
  expect(announcementChanges(EMPTY_ANNOUNCEMENT, null)).toEqual({ ...EMPTY_ANNOUNCEMENT, show_until: null });
  const saved = draft({ title_fr: "Eau coupée", show_until: "2026-05-04" });
  const spaced = { ...saved, title_fr: " Eau coupée " };
  expect(announcementChanges(spaced, saved)).toEqual({});
  // What was just sent as it was typed is saved too: what follows is no correction.
  expect(announcementChanges(spaced, spaced)).toEqual({});
  // The text is trimmed before it is sent, and a cleared end goes as null, because leaving it out
  // would mean unchanged.
  expect(announcementChanges({ ...saved, show_until: "", body_fr: "Mardi. " }, saved)).toEqual({
    body_fr: "Mardi.",
    show_until: null,
  });
});

// "nothing" is added when neither language is ready. The third row lacks it because French is
// complete, and the fourth shows that blanks don't count as text.
test.each([
  [{}, ["nothing"]],
  [{ title_fr: "Eau" }, ["half_fr", "nothing"]],
  [{ title_fr: "Eau", body_fr: "Mardi", body_ar: "الثلاثاء" }, ["half_ar"]],
  [{ title_fr: "Eau", body_fr: "  " }, ["half_fr", "nothing"]],
  [{ title_ar: "الماء", body_ar: "الثلاثاء" }, []],
])("%j is kept from publication by %j", (texts, issues) => {
  expect(publishIssues(draft(texts))).toEqual(issues);
});

test("the server says whether a published announcement is still shown", () => {
  expect(stateOf({ state: "PUBLISHED", is_current: true })).toBe("CURRENT");
  expect(stateOf({ state: "PUBLISHED", is_current: false })).toBe("ENDED");
  // A withdrawal wins over is_current, which is read for published ones alone.
  expect(stateOf({ state: "WITHDRAWN", is_current: true })).toBe("WITHDRAWN");
});

test("a title missing in one language is taken from the other", () => {
  expect(titleOf({ title_fr: "", title_ar: "الماء" }, "fr")).toBe("الماء");
  expect(titleOf({ title_fr: "Eau", title_ar: "الماء" }, "ar")).toBe("الماء");
});

test("views are counted as far as the server has counted", () => {
  const by_state = { DRAFT: "2", PUBLISHED: 5, WITHDRAWN: 1 };
  const summary = { current: 3, owner_account_count: 9 };
  // Ended is 5 published - 3 current = 2, and all is 2 + 5 + 1 = 8. The "2" must become a number
  // first, or + would join it as text.
  expect(viewCounts({ ...summary, by_state })).toEqual({ current: 3, ended: 2, draft: 2, all: 8 });
  expect(viewCounts(summary)).toEqual({ current: 3 });
  expect(viewCounts(undefined)).toEqual({});
});
