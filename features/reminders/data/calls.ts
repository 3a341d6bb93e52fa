/*
 * Types the requests and answers of this feature for the shared API client by merging entries into
 * two of its interfaces. Each key is a method, a space and a path, with path parameters left in
 * braces. The types come from the data modules beside it, and since everything here is a type,
 * nothing runs.
 */
import type { Choices, PagedList } from "@/core/api";
import type { Language } from "@/core/format";
import type { ArrearsRow, ArrearsSummary, UnitArrears } from "./arrears";
import type { NoticeBatchBody, NoticeYearOffer } from "./batches";
import type { BulkBody, BulkOutcome } from "./bulk";
import type { LetterBatchBody } from "./letters";
import type { DueNotice, DueNoticeBatch } from "./notices";
import type { ReminderBody, ReminderRecord, ReminderTotals } from "./reminders";
import type { ReminderPolicy, RuleValues } from "./rule";
import type { TimelineCounts, TimelineEntry } from "./timeline";

/**
 * Merges with the module of this name instead of replacing it, so the specifier has to stay the
 * one that the interfaces are declared under.
 */
declare module "@/core/api/answers" {
  // What is sent; the key has to match method and path exactly.
  interface Bodies {
    "POST /units/{unit_id}/reminder-letter/": { language: Language };
    "POST /units/{unit_id}/reminders/": ReminderBody;
    "POST /units/{unit_id}/follow-up-notes/": { body: string };
    "POST /follow-up-notes/{note_id}/withdraw/": { reason: string };

    "POST /reminders/bulk/": BulkBody;
    "POST /reminders/{reminder_id}/cancel/": { reason: string };

    "PUT /reminder-policy/": RuleValues;
    "POST /reminder-letters/batch/": LetterBatchBody;
    "POST /notices/batch/": NoticeBatchBody;
  }
  // What comes back. Recording one reminder, cancelling it, adding or withdrawing a note and
  // changing the policy have a body above but no entry here.
  interface Answers {
    "GET /arrears/": PagedList<ArrearsRow, ArrearsSummary>;
    "GET /units/{unit_id}/arrears/": UnitArrears;
    "GET /units/{unit_id}/timeline/": PagedList<TimelineEntry, TimelineCounts>;
    "POST /units/{unit_id}/reminder-letter/": { file_id: string };

    "GET /reminders/": PagedList<ReminderRecord, ReminderTotals>;
    "POST /reminders/bulk/": BulkOutcome;

    "GET /reminder-policy/": ReminderPolicy;
    "POST /reminder-letters/batch/": { job_id: string };

    "GET /notices/": PagedList<DueNotice>;
    "GET /notice-batches/": Choices<DueNoticeBatch>;
    "GET /notice-batches/{batch_id}/": DueNoticeBatch;
    "GET /notice-batches/start-of-year-offer/": NoticeYearOffer;
    "POST /notices/batch/": { batch_id: string };
  }
}
