/*
 * Lists removed documents and lets those with the right bring them back. The screen holds a single
 * write that the rows share, so a restore begun in one row marks the whole list as busy. Each row
 * works out its remaining days from its purge date and today, and offers the restore in two ways:
 * at once, or after a question.
 */
import { inLine, useDate, useMoment, useT } from "@/core/messages";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { useCan, useToday } from "@/shell/me";
import { Row, Section } from "@/ui";
import { type ArchiveRow, archiveKey } from "../data/archive";
import { useCategoryWord } from "../data/documents";
import { daysLeft, useTrash } from "../data/trash";
import { type DocumentWrite, restoreDocument, useDocumentWrite } from "../parts/useDocumentMoves";

/** Removed documents, for as long as they can be brought back. */
export function TrashScreen() {
  const t = useT("syndics.documents.trash");
  const search = useSearch();
  const trash = useTrash(search.settled);
  const write = useDocumentWrite();
  return (
    <ListFrame
      title={t("title")}
      busy={write.busy}
      list={trash}
      rows={trash.rows}
      keyOf={archiveKey}
      renderRow={(row) => <RemovedRow row={row} write={write} />}
      search={{ ...search, placeholder: t("search.placeholder") }}
      foot={<Section footer={`${t("description")} ${t("explain")}`} />}
      skeletons={4}
      noMatch={() => ({ icon: "search", title: t("noMatch") })}
      firstUse={{ icon: "trash", title: t("empty.title"), body: t("empty.description") }}
      testID="trash"
    />
  );
}

function RemovedRow({ row, write }: { row: ArchiveRow; write: DocumentWrite }) {
  const t = useT("syndics.documents.trash");
  const date = useDate();
  const moment = useMoment();
  const categoryWord = useCategoryWord();
  const mayRestore = useCan()("documents.delete");
  const { id, title, category, removed_at: at, removed_by: by, removal_reason: reason } = row;
  // Three cases follow: null shows no value, 0 shows in the destructive tone that the purge is
  // due, and 3, for one, shows the count of days in the secondary tone. Null must be tested apart,
  // as it is falsy like 0.
  const left = daysLeft(row.purge_after, useToday());
  const remover = by ? t("by", { name: by.name }) : t("bySupport");
  // Shared by both ways to restore, so that they make the same call and end with the same words.
  const restoring = { of: id, call: () => restoreDocument(id), done: t("restored", { title }) };
  // The row's action sends at once, whereas a press on the row goes through `ask` first. Without
  // the right to delete documents, the row gets neither.
  const restore = { name: "restore", label: t("restore"), run: () => void write.send(restoring) };
  const ask = () => write.ask({ ...restoring, title: t("restore"), body: title, submit: t("restore") });
  return (
    <Row
      icon="trash"
      title={title}
      subtitle={inLine(categoryWord(category), at && `${date(moment.day(at), "long")} ${remover}`, reason)}
      wholeSubtitle
      value={left === null ? undefined : left ? t("daysLeft", { count: left, n: left }) : t("purgeDue")}
      valueTone={left === 0 ? "destructive" : "secondary"}
      ltrValue={false}
      onPress={mayRestore ? ask : undefined}
      actions={mayRestore ? [restore] : undefined}
      testID={`removed-${id}`}
    />
  );
}
