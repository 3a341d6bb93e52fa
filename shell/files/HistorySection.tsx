import { inLine, useMoment } from "@/core/messages";
import { Row, Section } from "@/ui";
import { FailedRow } from "../kits/read";
import { type HistoryEntry, type RecordKind, useRecordHistory } from "./history";

type Props = { record: RecordKind; id: string; title: string; footer?: string };

/** Who did what with a record, and when. Without entries there is nothing to show, not even the title. */
export function HistorySection({ record, id, title, footer }: Props) {
  const { data, error, refetch } = useRecordHistory(record, id);
  if (data ? !data.results.length : !error) return null;
  return (
    <Section title={title} footer={data && footer}>
      {data ? (
        data.results.map((entry) => <HistoryRow key={entry.id} entry={entry} />)
      ) : (
        <FailedRow error={error} onRetry={() => void refetch()} />
      )}
    </Section>
  );
}

/** `full` also tells what changed, where a history has a screen of its own. */
export function HistoryRow({ entry, full = false }: { entry: HistoryEntry; full?: boolean }) {
  const moment = useMoment();
  const { action_label, summary, actor, occurred_at } = entry;
  return (
    <Row
      icon="history"
      title={action_label}
      subtitle={inLine(full && summary, actor.label, moment.full(occurred_at))}
      wholeSubtitle={full}
    />
  );
}
