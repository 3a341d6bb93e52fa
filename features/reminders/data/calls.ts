import type { PagedList } from "@/core/api";
import type { ArrearsRow, ArrearsSummary, UnitArrears } from "./arrears";
import type { NoticeYearOffer } from "./batches";
import type { BulkOutcome } from "./bulk";
import type { ReminderRecord, ReminderTotals } from "./reminders";
import type { ReminderPolicy } from "./rule";
import type { TimelineCounts, TimelineEntry } from "./timeline";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /arrears/": PagedList<ArrearsRow, ArrearsSummary>;
    "GET /units/{unit_id}/arrears/": UnitArrears;
    "GET /units/{unit_id}/timeline/": PagedList<TimelineEntry, TimelineCounts>;
    "POST /units/{unit_id}/reminder-letter/": { file_id: string };

    "GET /reminders/": PagedList<ReminderRecord, ReminderTotals>;
    "POST /reminders/bulk/": BulkOutcome;

    "GET /reminder-policy/": ReminderPolicy;
    "POST /reminder-letters/batch/": { job_id: string };

    "GET /notice-batches/start-of-year-offer/": NoticeYearOffer;
    "POST /notices/batch/": { batch_id: string };
  }
}
