/*
 * Reads the notices about the residence's account, picks out the unread ones, marks them as read
 * and turns each into a sentence. The server sends a kind with loose fields, and the wording is
 * put together here in the reader's language. An empty text means that there is nothing to show,
 * so callers have to check for it.
 */
import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { type DecimalString, formatDate, formatMoney, type Language } from "@/core/format";
import { isRecords, sound, textAt } from "@/core/guards";
import type { MessageKey, Translator } from "@/core/messages";

/** A notice about the residence's account with the vendor. */
export interface AccountNotice {
  /**
   * What `markNoticesRead` sends back to name the notice.
   */
  key: string;
  /**
   * Left as an open string: a kind that `noticeSentence` does not know gives an empty text instead
   * of an error.
   */
  kind: string;
  severity: "INFO" | "WARNING" | "CRITICAL";
  read: boolean;
  /** What the sentence of its kind needs. */
  fields?: Readonly<Record<string, unknown>> | null;
}

export interface AccountNotices {
  results: AccountNotice[];
}

export const useAccountNotices = () =>
  useQuery({
    queryKey: keys.subscription.notices(),
    queryFn: () => api.get("/subscription/notices/"),
    select: sound(({ results }) => isRecords(results)),
  });

/**
 * The default covers the time before the notices have loaded, when `data` is still undefined.
 */
export const unreadNotices = (notices: readonly AccountNotice[] = []) => notices.filter(({ read }) => !read);

export const useUnreadAccountNotices = () => unreadNotices(useAccountNotices().data?.results);

/** Answers all notices as they now stand. */
export const markNoticesRead = (keys: readonly string[]) =>
  api.post("/subscription/notices/read/", { body: { keys }, needs: "results" });

/** What a notice says, or nothing: a sentence with a gap in it would say something wrong. */
export function noticeSentence(
  { kind, fields }: AccountNotice,
  language: Language,
  t: Translator<MessageKey<"syndics.banners.account">>,
  billing?: (kind: string) => string,
): string {
  const text = (name: string) => textAt(fields, name);
  // Keeps the first ten characters, so "2026-03-02T09:00:00Z" is formatted as the day 2026-03-02.
  // An empty text is passed on as it is and never reaches `formatDate`.
  const day = (name: string) => text(name) && formatDate(text(name).slice(0, 10), language, "long");
  // One empty value drops the whole sentence: an overdue notice with an amount but no
  // `oldest_due_date` gives an empty text. The helpers for days and money must therefore leave
  // empty input empty.
  const whole = (key: "overdue" | "notRenewing" | "terms", values: Record<string, string>) =>
    Object.values(values).every(Boolean) ? t(key, values) : "";
  const money = (amount: DecimalString) => amount && formatMoney(amount, language);

  // Each kind reads its own field names, which have to match what the server puts into `fields`.
  switch (kind) {
    case "INVOICE_OVERDUE":
      return whole("overdue", { amount: money(text("amount_overdue")), since: day("oldest_due_date") });
    case "NOT_RENEWING":
      return whole("notRenewing", { date: day("ends_on") });
    case "TERMS_TO_ACCEPT":
      return whole("terms", { version: text("version"), date: day("effective_date") });
    // This sentence comes from the caller; without the optional `billing` function the notice says
    // nothing.
    case "BILLING_DETAILS_MISSING":
      return billing?.(kind) ?? "";
    default:
      return "";
  }
}
