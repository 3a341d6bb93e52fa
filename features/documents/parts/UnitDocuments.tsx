/*
 * Shows a short list of a unit's documents inside a section, followed by a row for filing another
 * when the user may create documents. `useArchive` supplies the rows, the total and the load
 * state; a press goes through `useOpenArchiveRow`. Loading, empty and failed states are rows too,
 * so the section keeps its title and filing row in all of them.
 */
import { useT } from "@/core/messages";
import { useWorkRecords } from "@/shell/addresses";
import { FailedRow } from "@/shell/kits/read";
import { useCan } from "@/shell/me";
import { Row, Section } from "@/ui";
import { archiveKey, useArchive } from "../data/archive";
import { ArchiveListRow } from "./ArchiveListRow";
import { useOpenArchiveRow } from "./useOpenArchiveRow";

/**
 * Page size asked of the archive. With 12 papers, 5 are listed and the footer gives the count of
 * 12.
 */
const UNIT_DOCUMENTS = 5;

/** The latest documents of a unit, and the way to file one for it. */
export function UnitDocuments({ unitId }: { unitId: string }) {
  const t = useT("mobile.documents");
  const can = useCan();
  const open = useOpenArchiveRow();
  const { fileDocument } = useWorkRecords();
  const { rows, count, state, error, refresh } = useArchive({ unit: unitId, size: UNIT_DOCUMENTS });
  return (
    <Section title={t("unitTitle")} footer={count > rows.length ? t("unitMore", { count }) : undefined}>
      {rows.map((row) => (
        <ArchiveListRow key={archiveKey(row)} row={row} onPress={() => open(row)} />
      ))}
      {state === "loading" && <Row icon="document" title={t("loading")} />}
      {state === "ready" && !rows.length && <Row icon="document" title={t("unitNone")} />}
      {state === "failed" && <FailedRow error={error} onRetry={() => void refresh()} />}
      {can("documents.create") && (
        <Row
          icon="add"
          title={t("fileForUnit")}
          onPress={() => fileDocument({ unit: unitId })}
          testID="file-document"
        />
      )}
    </Section>
  );
}
