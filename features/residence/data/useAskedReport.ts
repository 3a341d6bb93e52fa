import { useState } from "react";
import { same } from "@/shell/kits/form/draft";
import { useFollowReport } from "./reportReads";
import type { ReportRecord } from "./reports";

/**
 * The report that a form has asked for. It goes as soon as a choice changes, so that nobody shares a file that answers
 * other choices; the server still finishes it, among the recent reports.
 */
export function useAskedReport(body: object) {
  const [asked, setAsked] = useState<{ report: ReportRecord; body: object } | null>(null);
  if (asked && !same(asked.body, body)) setAsked(null);
  return {
    followed: useFollowReport(asked?.report ?? null),
    hold: (report: ReportRecord, sent: object) => setAsked({ report, body: sent }),
    drop: () => setAsked(null),
  };
}
