/*
 * Lists the papers of the archive, narrowed by the category in the address and by the search. The
 * settled search and the checked category feed one archive read, which gives both the rows and the
 * counts per category. With neither filter in force the screen is a landing page: the shelves
 * stand above the latest papers, and pressing a category pushes an address that names it.
 */
import { useRouter } from "expo-router";
import { useT } from "@/core/messages";
import { DOCUMENTS_TRASH, placeHref, useParams, useWorkRecords } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { useSearch } from "@/shell/kits/list/search";
import { useCan } from "@/shell/me";
import { Row, Section } from "@/ui";
import { archiveKey, useArchive } from "../data/archive";
import { DOCUMENT_CATEGORIES, isDocumentCategory, useCategoryWord } from "../data/documents";
import { ArchiveListRow } from "../parts/ArchiveListRow";
import { useOpenArchiveRow } from "../parts/useOpenArchiveRow";

/** Every paper that the residence keeps, or those of one category. */
export function DocumentsScreen() {
  const { category: asked } = useParams("category");
  // A category that isn't known counts as none, so such an address shows the whole archive and the
  // general title.
  const category = isDocumentCategory(asked) ? asked : undefined;
  const t = useT("mobile.documents");
  const allWord = useT("syndics.nav")("documents");
  const categoryWord = useCategoryWord();
  const mayFile = useCan()("documents.create");
  const { fileDocument } = useWorkRecords();
  const open = useOpenArchiveRow();
  const search = useSearch();
  const archive = useArchive({ search: search.settled, category });
  // Judged by the same settled search that the archive is read with, so the shelves and the rows
  // change together and not at each letter typed.
  const isLanding = !category && !search.settled;
  // Wrapped so that whatever the button passes to its press handler doesn't reach fileDocument as
  // an argument.
  const file = () => fileDocument();
  return (
    <ListFrame
      title={category ? categoryWord(category) : allWord}
      list={archive}
      rows={archive.rows}
      rowsTitle={isLanding && archive.rows.length ? t("latest") : undefined}
      keyOf={archiveKey}
      renderRow={(row) => <ArchiveListRow row={row} onPress={() => open(row)} />}
      search={{ ...search, placeholder: t("search") }}
      head={isLanding && <Shelves counts={archive.summary?.by_category} />}
      noMatch={(query) => ({ icon: "search", title: t("none", { query }) })}
      ofBuildings
      firstUse={{
        icon: "document",
        title: t("empty"),
      }}
      fab={mayFile && { icon: "document", label: t("file"), onPress: file, testID: "file-document" }}
      testID="documents"
    />
  );
}

/** The way to the trash, and each category with the number of its papers. */
function Shelves({ counts }: { counts: Partial<Record<string, number>> | undefined }) {
  // The rows follow DOCUMENT_CATEGORIES, not the keys of the counts: a category without a count
  // shows 0, and a count under another code shows nowhere. While the counts are undefined the
  // trash row stands alone.
  const t = useT("mobile.documents");
  const trash = useT("syndics.documents.trash")("title");
  const categoryWord = useCategoryWord();
  const router = useRouter();
  return (
    <>
      <Section>
        <Row icon="trash" title={trash} onPress={() => router.push(DOCUMENTS_TRASH)} testID="open-trash" />
      </Section>
      {counts && (
        <Section title={t("categories")}>
          {DOCUMENT_CATEGORIES.map((code) => (
            <Row
              key={code}
              icon="folder"
              title={categoryWord(code)}
              value={String(counts[code] ?? 0)}
              onPress={() => router.push(placeHref("more", "documents", { category: code }))}
              testID={`category-${code}`}
            />
          ))}
        </Section>
      )}
    </>
  );
}
