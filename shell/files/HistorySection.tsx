import type { IsoInstant } from "@/core/format";
import { inLine, useMoment } from "@/core/messages";
import { Row, Section } from "@/ui";

/** One line of a record's history, worded by the server in the user's language. */
export type HistoryEntry = {
  id: string;
  action_label: string;
  summary: string;
  actor: { label: string };
  occurred_at: IsoInstant;
};

type Props = {
  title: string;
  /** Absent while they are read, or when they could not be. */
  entries: readonly HistoryEntry[] | undefined;
  footer?: string;
};

/** Who did what with a record, and when. Without entries there is nothing to show, not even the title. */
export function HistorySection({ title, entries, footer }: Props) {
  const moment = useMoment();
  if (!entries?.length) return null;
  return (
    <Section title={title} footer={footer}>
      {entries.map(({ id, action_label, actor, occurred_at }) => (
        <Row
          key={id}
          icon="history"
          title={action_label}
          subtitle={inLine(actor.label, moment.full(occurred_at))}
        />
      ))}
    </Section>
  );
}
