import { inLine, useDate, useT } from "@/core/messages";
import { Row } from "@/ui";
import type { ArchiveRow } from "../data/archive";

export function ArchiveListRow({ row, onPress }: { row: ArchiveRow; onPress: () => void }) {
  const t = useT("mobile.documents");
  const categories = useT("syndics.documents.category");
  const date = useDate();
  const { category, unit, building, file, visible_to_owners } = row;
  const subtitle = inLine(
    categories.has(category) ? categories(category) : category,
    unit?.reference ?? building?.name,
    row.date && date(row.date, "long"),
  );
  return (
    <Row
      icon={file.content_type === "application/pdf" ? "document" : "image"}
      title={row.title}
      subtitle={subtitle}
      value={visible_to_owners ? t("owners") : undefined}
      valueTone="brand"
      ltrValue={false}
      onPress={onPress}
    />
  );
}
