import type { Words } from "@/core/messages";
import type { Issues } from "@/shell/kits/form/draft";
import type { TicketCategory } from "./tickets";

export const SUBJECT_MAX = 200;

/** A new request to the vendor's support, as it is being written. */
export type RequestDraft = {
  /** Null until one is chosen. */
  category: TicketCategory | null;
  subject: string;
  body: string;
  urgent: boolean;
};

export const EMPTY_REQUEST: RequestDraft = { category: null, subject: "", body: "", urgent: false };

/** What is still missing. */
export const requestIssues = (
  draft: RequestDraft,
  t: Words<"syndics.support.new">,
): Issues<RequestDraft> => ({
  category: !draft.category && t("request.categoryMissing"),
  subject: !draft.subject.trim() && t("request.subjectMissing"),
  body: !draft.body.trim() && t("request.bodyMissing"),
});

export type RequestBody = {
  category: TicketCategory;
  subject: string;
  body: string;
  urgent: boolean;
  attachment_ids: readonly string[];
  follow_up_of?: string;
};

/** `followed`: the closed request that this one goes on with. */
export const requestBody = (draft: RequestDraft, fileIds: readonly string[], followed = ""): RequestBody => ({
  category: draft.category ?? "OTHER",
  subject: draft.subject.trim(),
  body: draft.body.trim(),
  urgent: draft.urgent,
  attachment_ids: fileIds,
  follow_up_of: followed || undefined,
});
