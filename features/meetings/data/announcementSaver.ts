import { api, isApiError, isUnanswered } from "@/core/api";
import { submissionKeys } from "@/core/api/submission";
import { type AnnouncementBody, type AnnouncementDraft, announcementChanges } from "./announcementDraft";

/** Only a draft can be published. */
export const NO_DRAFT = "ANNOUNCEMENT_INVALID_TRANSITION";

/**
 * Saves and publishes what one open form holds. Publishing takes two requests: when the second fails, the first is done,
 * and the next try goes on from there.
 */
export function announcementSaver(storedId: string | undefined) {
  let id = storedId;
  /** The last edit got no answer: the server holds the text from before it or the one after. */
  let doubt: { text: string; body: AnnouncementBody } | null = null;
  /** The last publication got no answer: it may have arrived. */
  let maybeOut = false;
  const saveKey = submissionKeys();
  const publishKey = submissionKeys();

  /** Gives the announcement's id. `saved` is what the server holds, as far as its answers told. */
  async function save(draft: AnnouncementDraft, saved: AnnouncementDraft): Promise<string> {
    const text = JSON.stringify(draft);
    const body = doubt?.text === text ? doubt.body : announcementChanges(draft, id && !doubt ? saved : null);
    const idempotencyKey = saveKey(body);
    if (!id) {
      ({ id } = await api.post("/announcements/", { body, idempotencyKey, needs: "id" }));
      return id;
    }
    if (!Object.keys(body).length) return id;
    try {
      const path = { announcement_id: id };
      await api.patch("/announcements/{announcement_id}/", { path, body, idempotencyKey });
      doubt = null;
    } catch (error) {
      if (isUnanswered(error)) doubt = { text, body };
      throw error;
    }
    return id;
  }

  /** Publishes what the server holds now. */
  async function publish(draft: AnnouncementDraft): Promise<void> {
    const path = { announcement_id: id ?? "" };
    const idempotencyKey = publishKey({ path, draft });
    try {
      await api.post("/announcements/{announcement_id}/publish/", { path, idempotencyKey });
    } catch (error) {
      // It did arrive, and what was saved since then has corrected it.
      if (maybeOut && isApiError(error) && error.code === NO_DRAFT) return;
      maybeOut ||= isUnanswered(error);
      throw error;
    }
  }

  return { save, publish };
}
