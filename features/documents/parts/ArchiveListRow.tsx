/*
 * Turns one `ArchiveRow` into a list row, with the owners' mark as its value; what a press does is
 * left to the caller.
 */
import { inLine, useDate, useT } from "@/core/messages";
import { Row } from "@/ui";
import type { ArchiveRow } from "../data/archive";
import { fileIcon, useCategoryWord } from "../data/documents";

export function ArchiveListRow({ row, onPress }: { row: ArchiveRow; onPress: () => void }) {
  const t = useT("mobile.documents");
  const categoryWord = useCategoryWord();
  const date = useDate();
  const { category, unit, building, file, visible_to_owners } = row;
  // The unit's reference comes before the building's name: with both present the building is not
  // mentioned. The date joins when the row has one.
  const subtitle = inLine(
    categoryWord(category),
    unit?.reference ?? building?.name,
    row.date && date(row.date, "long"),
  );
  return (
    <Row
      icon={fileIcon(file)}
      title={row.title}
      subtitle={subtitle}
      value={visible_to_owners ? t("owners") : undefined}
      valueTone="brand"
      ltrValue={false}
      onPress={onPress}
      testID={`document-${row.id}`}
    />
  );
}
