/*
 * Shows what came out of an assembly in three sections: its current papers, the decisions taken
 * and the signed minutes. Each section reads its own data through `ReadSection`, so one that fails
 * or is slow doesn't hold up the others. Papers and minutes open as stored files, while decisions
 * are drawn by `DecisionRow` with the agenda at hand.
 */
import { inLine, useDate, useMoment, useT } from "@/core/messages";
import { useKeptFile } from "@/shell/files";
import { FailedRow, ReadSection } from "@/shell/kits/read";
import { AttachmentRow, Row, SkeletonRows } from "@/ui";
import { type Assembly, agendaOf } from "../data/assemblies";
import { useAssemblyDecisions } from "../data/decisions";
import { sortPapers, useAssemblyPapers } from "../data/papers";
import { useAssemblyMinutes } from "../data/scans";
import { DecisionRow } from "./DecisionRow";
import { usePaperLine } from "./usePaperLine";

type Props = { assembly: Assembly };

/** The papers that count, without the invitations of single units. */
export function CurrentPapers({ assembly: { id } }: Props) {
  const t = useT("mobile.assemblies");
  const words = useT("syndics.assemblies.papers");
  const line = usePaperLine();
  const { open } = useKeptFile();
  // Kept in a variable, unlike the reads of the other sections, because the rows below also need
  // its `isPartial`, `error` and `refetch`.
  const read = useAssemblyPapers(id);
  return (
    <ReadSection read={read} title={t("papers")} footer={words("note")}>
      {(papers) => {
        const shown = sortPapers(papers);
        // Nothing to show means "no papers" only when the read is complete; a partial one may
        // still bring some. In that case the rows below end with a retry if it failed, or with one
        // skeleton while none has arrived.
        if (!shown.length && !read.isPartial) return <Row title={t("noPapers")} />;
        return (
          <>
            {shown.map((paper) => {
              // Also becomes the name of the opened file, so the user sees the translated kind
              // with ".pdf" instead of the stored name.
              const name = words(`kind.${paper.kind}`);
              return (
                <AttachmentRow
                  key={paper.id}
                  name={name}
                  pdf
                  stateLabel={line(paper)}
                  onPress={() => open({ ...paper.file, file_name: `${name}.pdf` })}
                  testID={`paper-${paper.kind}`}
                />
              );
            })}
            {read.isPartial &&
              (read.error ? (
                <FailedRow error={read.error} onRetry={() => void read.refetch()} />
              ) : (
                !shown.length && <SkeletonRows count={1} />
              ))}
          </>
        );
      }}
    </ReadSection>
  );
}

export function DecisionsTaken({ assembly }: Props) {
  const t = useT("syndics.assemblies.decisions");
  const agenda = agendaOf(assembly);
  // The totals come from the assembly, not from the decisions read below, so the footer has its
  // figures before that list arrives. With a total of zero it explains the section instead.
  const { id, decision_count: total, accepted_count: accepted, refused_count: refused } = assembly;
  return (
    <ReadSection
      read={useAssemblyDecisions(id)}
      title={t("title")}
      footer={total ? t("figures", { total, accepted, refused }) : t("description")}
    >
      {(decisions) =>
        decisions.length ? (
          decisions.map((decision) => <DecisionRow key={decision.id} decision={decision} agenda={agenda} />)
        ) : (
          <Row title={t("empty")} />
        )
      }
    </ReadSection>
  );
}

export function SignedMinutes({ assembly: { id } }: Props) {
  const t = useT("syndics.assemblies.minutes");
  // Stands in for the name where `added_by` is null, which means that the vendor's support added
  // the scan.
  const support = useT("syndics.assemblies.scans")("support");
  const date = useDate();
  const moment = useMoment();
  const { open } = useKeptFile();
  // Unlike the papers above, a scan keeps its own file name and may be something other than a PDF,
  // so its type is checked for each row.
  return (
    <ReadSection read={useAssemblyMinutes(id)} title={t("title")} footer={t("owners")}>
      {(minutes) =>
        minutes.length ? (
          minutes.map(({ id, file, added_at, added_by }) => (
            <AttachmentRow
              key={id}
              name={file.file_name}
              pdf={file.content_type === "application/pdf"}
              stateLabel={inLine(date(moment.day(added_at), "long"), added_by?.name ?? support)}
              onPress={() => open(file)}
              testID={`minutes-${id}`}
            />
          ))
        ) : (
          <Row title={t("empty")} />
        )
      }
    </ReadSection>
  );
}
