import { ApiError, api, isApiError, isUnanswered } from "@/core/api";
import { same } from "@/shell/kits/form/draft";
import { formWorks } from "@/shell/kits/form/howToSend";
import { type AnnouncementBody, type AnnouncementDraft, announcementChanges } from "./announcementDraft";

/** Only a draft can be published. */
export const NO_DRAFT = "ANNOUNCEMENT_INVALID_TRANSITION";

/** What became of the announcement, as its record says. */
export type Outcome = "savedDraft" | "corrected" | "publishedDone";

/**
 * Saves and publishes what one open form holds. Publishing takes two requests: when the second fails, the first is done,
 * and the next try goes on from there.
 */
export function announcementSaver(storedId: string | undefined) {
  let id = storedId;
  /** The last edit got no answer: the server holds the text from before it or the one after. */
  let doubt: { text: string; saved: AnnouncementDraft; body: AnnouncementBody } | null = null;
  /** A publication got no answer: it may have arrived. */
  let maybeOut = false;
  const workOf = formWorks();

  const keyed = <Answer>(
    name: "save" | "publish",
    work: object,
    send: (idempotencyKey: string) => Promise<Answer>,
  ) => workOf(name, work)(send, ({ code }) => code === NO_DRAFT);

  /** `saved` is what the server holds, as far as its answers told. */
  function changes(draft: AnnouncementDraft, saved: AnnouncementDraft): AnnouncementBody {
    // It was read again since, and holds something else.
    if (doubt && !same(doubt.saved, saved)) doubt = null;
    if (doubt?.text === JSON.stringify(draft)) return doubt.body;
    return announcementChanges(draft, id && !doubt ? saved : null);
  }

  /** Gives the announcement's id. */
  async function save(draft: AnnouncementDraft, saved: AnnouncementDraft): Promise<string> {
    const body = changes(draft, saved);
    if (!id) {
      const made = await keyed("save", body, (idempotencyKey) =>
        api.post("/announcements/", { body, idempotencyKey, needs: "id" }),
      );
      id = made.id;
      return id;
    }
    if (!Object.keys(body).length) return id;
    const path = { announcement_id: id };
    try {
      // The same text again, over another one, is new work.
      await keyed("save", { body, saved }, (idempotencyKey) =>
        api.patch("/announcements/{announcement_id}/", { path, body, idempotencyKey }),
      );
      doubt = null;
    } catch (error) {
      if (isUnanswered(error)) doubt = { text: JSON.stringify(draft), saved, body };
      throw error;
    }
    return id;
  }

  const isChanged = (draft: AnnouncementDraft, saved: AnnouncementDraft) =>
    Object.keys(changes(draft, saved)).length > 0;

  /**
   * Asked before a draft is kept. It may be out by now, through a colleague or a publication without an answer: then a
   * text that is only to be kept must not reach the owners.
   */
  async function keeping(draft: AnnouncementDraft, saved: AnnouncementDraft): Promise<Outcome> {
    if (!id || !(maybeOut || isChanged(draft, saved))) return "savedDraft";
    const { state } = await api.get("/announcements/{announcement_id}/", { path: { announcement_id: id } });
    if (state === "DRAFT") return "savedDraft";
    if (isChanged(draft, saved)) throw new ApiError({ status: 409, code: NO_DRAFT });
    return "publishedDone";
  }

  /** Asked before a correction: one that changes nothing only finds out that the publication had arrived. */
  const correcting = (draft: AnnouncementDraft, saved: AnnouncementDraft): Outcome =>
    maybeOut && !isChanged(draft, saved) ? "publishedDone" : "corrected";

  /** Publishes what the server holds now. */
  async function publish(draft: AnnouncementDraft): Promise<void> {
    const path = { announcement_id: id ?? "" };
    try {
      await keyed("publish", { path, draft }, (idempotencyKey) =>
        api.post("/announcements/{announcement_id}/publish/", { path, idempotencyKey }),
      );
    } catch (error) {
      // It did arrive, and what was saved since then has corrected it.
      if (maybeOut && isApiError(error) && error.code === NO_DRAFT) return;
      maybeOut ||= isUnanswered(error);
      throw error;
    }
  }

  return { save, keeping, correcting, publish };
}
