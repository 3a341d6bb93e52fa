/*
 * Types the bodies and answers of the calls for deletion requests, news, notices and the count of
 * unread tickets, by extending the API client's interfaces.
 */
import type { PagedList } from "@/core/api";
import type { DeletionState } from "./deletion";
import type { NewsAttention, NewsMessage } from "./news";
import type { AccountNotices } from "./notices";

declare module "@/core/api/answers" {
  interface Bodies {
    "POST /residence/deletion-request/": { reason?: string };
    "POST /subscription/notices/read/": { keys: readonly string[] };
  }
  // Asking for a deletion, withdrawing it and reading it give the same `DeletionState`; likewise,
  // marking notices as read answers the whole `AccountNotices`, not just the keys that were sent.
  interface Answers {
    "GET /residence/deletion-request/": DeletionState;
    "POST /residence/deletion-request/": DeletionState;
    "DELETE /residence/deletion-request/": DeletionState;
    "GET /tickets/unread-count/": { count: number };
    "GET /platform-announcements/": PagedList<NewsMessage>;
    "GET /platform-announcements/{announcement_id}/": NewsMessage;
    "GET /platform-announcements/attention/": NewsAttention;
    "GET /subscription/notices/": AccountNotices;
    "POST /subscription/notices/read/": AccountNotices;
  }
}
