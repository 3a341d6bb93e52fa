/*
 * Adds the answer types of the two support session reads to `Answers`, keyed by method and path.
 */
import type { PagedList } from "@/core/api";
import type { SupportSession } from "./supportSessions";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /support-sessions/": PagedList<SupportSession>;
    "GET /support-sessions/{session_id}/": SupportSession;
  }
}
