/*
 * Lists what was done about one unit, with a switch for the kind of entry. The chosen kind is held
 * in Timeline and given to useTimeline, which answers with the rows, the counts for the switch and
 * the state of paging; Kinds merely reports a choice back up. The first load has its own skeleton,
 * failure and empty text, while loading further rows is shown below the rows already there.
 */
import { useState } from "react";
import { useT } from "@/core/messages";
import { FailedRow, ReadFailed } from "@/shell/kits/read";
import { Row, Section, SegmentedControl, SkeletonRows, StateView } from "@/ui";
import { TIMELINE_KINDS, type TimelineCounts, type TimelineKind, useTimeline } from "../data/timeline";
import { TimelineItem } from "./TimelineItem";

/** All that was done to have the unit pay, or one kind of it. */
export function Timeline({ unitId }: { unitId: string }) {
  const t = useT("mobile.followUp");
  const [kind, setKind] = useState<TimelineKind>("all");
  // Rows are drawn whenever there are some, whatever the state is, and the empty text needs both
  // "ready" and no rows, so it can't appear during a load. The row for more is held back while a
  // further page loads or after it failed; the failure row then calls the same loadMore.
  const timeline = useTimeline(unitId, kind);
  return (
    <>
      <Kinds counts={timeline.summary} value={kind} onChange={setKind} />
      {timeline.state === "loading" && <SkeletonRows count={3} />}
      {timeline.state === "failed" && (
        <ReadFailed error={timeline.error} onRetry={() => void timeline.refresh()} />
      )}
      {timeline.state === "ready" && !timeline.rows.length && (
        <StateView icon="history" title={t("lineEmpty")} body={t("lineEmptyBody")} />
      )}
      {timeline.rows.length > 0 && (
        <Section title={t("line")}>
          {timeline.rows.map((entry, index) => (
            <TimelineItem
              // A letter has no id of its own.
              key={`${entry.kind}-${entry.reminder?.id ?? entry.note?.id ?? index}`}
              entry={entry}
              unitId={unitId}
            />
          ))}
          {timeline.loadingMore && <SkeletonRows count={1} />}
          {timeline.moreFailed && <FailedRow error={timeline.error} onRetry={timeline.loadMore} />}
          {timeline.hasMore && !timeline.loadingMore && !timeline.moreFailed && (
            <Row icon="dropdown" title={t("more")} onPress={timeline.loadMore} testID="timeline-more" />
          )}
        </Section>
      )}
    </>
  );
}

/**
 * Ties each kind to the name of its count in the summary, so PAPER reads papers. The literal types
 * let the compiler check these names against TimelineCounts.
 */
const COUNTS = { all: "all", REMINDER: "reminders", PAPER: "papers", NOTE: "notes" } as const;

type KindsProps = {
  counts: TimelineCounts | undefined;
  value: TimelineKind;
  onChange: (kind: TimelineKind) => void;
};

/**
 * Everything but the counts goes straight to the control, so value and onChange must keep the
 * names SegmentedControl expects.
 */
function Kinds({ counts, ...control }: KindsProps) {
  const t = useT("mobile.followUp");
  const segments = TIMELINE_KINDS.map((key) => {
    // Compared with undefined below, not tested for truth, so a count of 0 is still shown. Only a
    // count that isn't there falls back to the bare name.
    const count = counts?.[COUNTS[key]];
    return { key, label: count === undefined ? t(`kindsBare.${key}`) : t(`kinds.${key}`, { count }) };
  });
  return <SegmentedControl {...control} segments={segments} testID="kind" />;
}
