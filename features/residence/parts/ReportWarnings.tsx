import { Row, Section } from "@/ui";
import type { ReportRecord } from "../data/reports";

/** What the server remarks on the figures of a report. */
export const ReportWarnings = ({ report }: { report: ReportRecord | null }) =>
  !!report?.warnings.length && (
    <Section>
      {report.warnings.map((warning) => (
        <Row key={warning} icon="warning" title={warning} wholeSubtitle />
      ))}
    </Section>
  );
