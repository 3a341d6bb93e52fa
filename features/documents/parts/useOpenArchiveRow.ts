import { useWorkRecords } from "@/shell/addresses";
import { useKeptFile } from "@/shell/files";
import { type ArchiveRow, rowTarget } from "../data/archive";
import { keptOf } from "../data/documents";

/** Opens the document, the record that holds the file, or the file itself. */
export function useOpenArchiveRow() {
  const { openDocument, openExpense } = useWorkRecords();
  const file = useKeptFile();
  return (row: ArchiveRow) => {
    const target = rowTarget(row);
    if (target === "document") return openDocument(row.id);
    if (target === "expense" && row.record) return openExpense(row.record.id);
    file.open(keptOf(row.file));
  };
}
