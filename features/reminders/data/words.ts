/*
 * Turns the server's codes about reminders into icons and translated words. The hook gathers its
 * translators and the date format once and returns plain functions, which rows may call freely in
 * loops or after early returns. `last` builds on `method`, so both name a way of reminding alike.
 */
import { useDate, useT } from "@/core/messages";
import type { IconName } from "@/ui";
import type { LastReminder, OldestUnpaid } from "./arrears";
import { isReminderMethod, type ReminderMethod } from "./reminders";

/**
 * Being a full `Record`, it fails to compile when a new method has no icon.
 */
const METHOD_ICONS: Record<ReminderMethod, IconName> = {
  PHONE_CALL: "call",
  WHATSAPP: "whatsapp",
  PAPER_BY_HAND: "document",
  PAPER_BY_POST: "mail",
  IN_PERSON: "people",
  OTHER: "more",
};

/**
 * Takes anything, and falls back to the general icon for what is no known method.
 */
export const methodIcon = (method: unknown): IconName =>
  isReminderMethod(method) ? METHOD_ICONS[method] : "reminders";

/** Codes of the server in words; one that the app doesn't know is shown as it is. */
export function useReminderWords() {
  const t = useT("syndics.reminders");
  const list = useT("mobile.reminders");
  const date = useDate();
  // The guard narrows the code, so that the key built from it is a known one.
  const method = (code: string) => (isReminderMethod(code) ? t(`method.${code}`) : code);
  return {
    method,
    status: (code: string) => (code === "RECORDED" || code === "CANCELLED" ? t(`status.${code}`) : code),
    oldest: (oldest: OldestUnpaid | null) => {
      if (!oldest) return null;
      if (oldest.kind === "STARTING_VALUE") return t("oldest.starting");
      if (oldest.kind === "FEE") return t("oldest.fee");
      return oldest.year === null ? null : t("oldest.year", { year: String(oldest.year) });
    },
    /** `days`: how many have passed since the last reminder. */
    reason: (reason: string | null, days?: number) => {
      if (reason === "NOT_REMINDED_THIS_YEAR") return list("reasonNotThisYear");
      if (reason !== "INTERVAL_ELAPSED") return null;
      // Compared with undefined, since 0 days is a real count.
      return days === undefined ? list("reasonInterval") : list("reasonIntervalDays", { days });
    },
    last: (last: LastReminder | null) =>
      last ? list("last", { date: date(last.given_on), way: method(last.method) }) : list("never"),
  };
}
