import { api, type NameOnly } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay, IsoInstant } from "@/core/format";
import { addDays } from "@/core/format/days";
import type { Words } from "@/core/messages";
import type { Issues } from "@/shell/kits/form/draft";
import { usePages } from "@/shell/kits/list/paged";
import { searched } from "./search";

/** The ways to remind an owner, in the order they are offered. */
export const REMINDER_METHODS = [
  "PHONE_CALL",
  "WHATSAPP",
  "PAPER_BY_HAND",
  "PAPER_BY_POST",
  "IN_PERSON",
  "OTHER",
] as const;
export type ReminderMethod = (typeof REMINDER_METHODS)[number];
export const isReminderMethod = (value: unknown): value is ReminderMethod =>
  REMINDER_METHODS.some((method) => method === value);

/** What somebody of the staff did: the app itself sends nothing to owners. */
export type ReminderRecord = {
  id: string;
  unit_id: string;
  unit: { reference: string };
  main_contact: NameOnly | null;
  method: string;
  given_on: IsoDay;
  note: string | null;
  /** "RECORDED" or "CANCELLED". */
  status: string;
  /** What the unit owed on that day. */
  debt_on_record: DecimalString;
  recorded_by: NameOnly | null;
  /** By the vendor's support. */
  recorded_in_support_session: boolean;
  cancelled_at: IsoInstant | null;
  /** Nobody of the staff: the vendor's support. */
  cancelled_by: NameOnly | null;
  cancellation_reason: string | null;
};

export type ReminderTotals = {
  count: number;
  unit_count: number;
  by_status: { all: number; recorded: number; cancelled: number };
  top_recorder: { name: string; count: number } | null;
};

export const REMINDER_STATUSES = ["all", "RECORDED", "CANCELLED"] as const;
export type ReminderStatus = (typeof REMINDER_STATUSES)[number];

/** For the list and for its export, which holds what the list shows. */
export const historyQuery = (status: ReminderStatus, search: string) => ({
  ordering: "-given_on",
  status: status === "all" ? undefined : status,
  search: searched(search),
});

export const useReminderHistory = (status: ReminderStatus, search: string) =>
  usePages(
    keys.reminders.history(status, search),
    (page) => api.get("/reminders/", { query: { ...page, ...historyQuery(status, search) } }),
    { staleTime: 0, keepSummary: true },
  );

const BACKDATE_DAYS = 366;

export const earliestGivenOn = (today: IsoDay): IsoDay => addDays(today, -BACKDATE_DAYS);

export const REMINDER_NOTE_MAX = 500;

export type ReminderDraft = { method: ReminderMethod; givenOn: IsoDay; note: string };

export const reminderProblems = (
  { method, givenOn, note }: ReminderDraft,
  t: Words<"syndics.reminders.record">,
): Issues<ReminderDraft> => ({
  givenOn: !givenOn && t("dayMissing"),
  note: method === "OTHER" && !note.trim() && t("noteMissing"),
});

export type ReminderBody = { given_on: IsoDay; method: ReminderMethod; note?: string };

export const reminderBody = ({ method, givenOn, note }: ReminderDraft): ReminderBody => ({
  given_on: givenOn,
  method,
  note: note.trim() || undefined,
});
