/*
 * Shows one document with its facts, the moves open to the user, its versions and its history.
 * `DocumentScreen` owns the read and the write; `DocumentRecord` receives both once the document
 * is there and spreads them over the sections. Moves come from `useDocumentMoves`, while opening a
 * file goes through a single `useKeptFile`, shared by the main button and the version rows. A
 * removed document keeps this screen, with a banner and fewer moves.
 */
import { keys } from "@/core/api/keys";
import { inLine, useDate, useMoment, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { HistorySection, useKeptFile } from "@/shell/files";
import { RecordHead, RecordScreen, WrittenSection } from "@/shell/kits/record";
import { Facts } from "@/shell/kits/record/facts";
import { MoveButtons, MoveRows, moves } from "@/shell/kits/record/moves";
import { useReadAgain } from "@/shell/refresh";
import { Banner, Row, Section } from "@/ui";
import {
  fileIcon,
  isRemoved,
  keptOf,
  type ResidenceDocument,
  useCategoryWord,
  useDocument,
} from "../data/documents";
import { type DocumentWrite, useDocumentMoves, useDocumentWrite } from "../parts/useDocumentMoves";

/** One paper of the library, with all its versions. */
export function DocumentScreen() {
  const { id } = useParams("id");
  const notFound = useT("mobile.document")("notFound");
  // Made here and not in the record, since the screen needs `busy` while the moves below do the
  // writing.
  const write = useDocumentWrite();
  // Refreshing covers the history as well, which is stored under a key of its own.
  return (
    <RecordScreen
      read={useDocument(id)}
      title={({ title }) => title}
      notFound={notFound}
      busy={write.busy}
      onRefresh={useReadAgain(keys.documents.one(id), keys.history.of("documents", id))}
      testID="document"
    >
      {(document) => <DocumentRecord document={document} write={write} />}
    </RecordScreen>
  );
}

type Props = { document: ResidenceDocument };

function DocumentRecord({ document, write }: Props & { write: DocumentWrite }) {
  const t = useT("mobile.document");
  const history = useT("syndics.documents.detail")("history");
  const kept = useKeptFile();
  // Reads under the same key as the screen, so both share one cache entry. The moves need the read
  // itself, not just its data, to look again before showing the paper to owners.
  const { buttons, rows } = useDocumentMoves(write, useDocument(document.id))(document);
  const { id, description, versions } = document;
  // The current version comes first. Without versions there is no file, and both the line under
  // the title and the open button fall away.
  const file = versions[0]?.file;
  // Not part of `documentMoves`, because it depends on a file and not on rights: it stays
  // available for a removed document.
  const open = file && {
    key: "open",
    icon: "share" as const,
    label: t("open"),
    run: () => kept.open(keptOf(file)),
  };
  return (
    <>
      <Removed document={document} />
      <RecordHead title={document.title} line={file?.original_name} />
      <MoveButtons list={moves(open, ...buttons)} />
      <WrittenSection title={t("description")} text={description} />
      <DocumentFacts document={document} />
      {rows.length > 0 && (
        <Section>
          <MoveRows list={rows} />
        </Section>
      )}
      <Versions document={document} open={kept.open} />
      <HistorySection record="documents" id={id} title={history} />
    </>
  );
}

function Removed({ document }: Props) {
  const t = useT("mobile.document");
  const date = useDate();
  const moment = useMoment();
  const { removed_at: at } = document;
  if (!isRemoved(document)) return null;
  // A removed document without a date still gets its banner, with an empty day in the text.
  const day = at ? date(moment.day(at), "long") : "";
  return <Banner tone="warning" icon="trash" message={t("removed", { date: day })} />;
}

function DocumentFacts({ document }: Props) {
  const t = useT("mobile.document");
  const categoryWord = useCategoryWord();
  const date = useDate();
  // Turns an instant such as `created_at` into a day before it is put in words; `document_date` is
  // a day already and skips this step.
  const moment = useMoment();
  const {
    unit,
    building,
    document_date: day,
    filed_in_support_session: bySupport,
    created_by: by,
  } = document;
  // The narrowest place wins: unit, then building, then the whole residence. A removed document
  // reads as staff only even if `visible_to_owners` is still true. Filing in a support session
  // shows the support wording instead of the person's name, and a dash stands for an unknown
  // filer.
  return (
    <Facts
      title={t("facts")}
      footer={t("factsFooter")}
      list={[
        [t("category"), categoryWord(document.category)],
        [t("for"), unit ? t("unit", { reference: unit.reference }) : (building?.name ?? t("wholeResidence"))],
        [t("date"), day && date(day, "long")],
        [t("owners"), t(document.visible_to_owners && !isRemoved(document) ? "shown" : "staffOnly")],
        [t("filedBy"), bySupport ? t("support") : (by?.name ?? "—")],
        [t("filedOn"), date(moment.day(document.created_at), "long")],
      ]}
    />
  );
}

/**
 * `open` is handed down from the record, so the rows do not set up a file opener of their own.
 */
type VersionsProps = Props & { open: ReturnType<typeof useKeptFile>["open"] };

/** The newest first; each can still be opened. */
function Versions({ document: { versions }, open }: VersionsProps) {
  const t = useT("mobile.document");
  const date = useDate();
  const moment = useMoment();
  if (!versions.length) return null;
  // The current mark rests on position alone: index 0 gets it, whatever its `version_number`. The
  // list must therefore stay in the order it arrived.
  return (
    <Section title={t("versions")}>
      {versions.map(({ id, version_number: number, note, file, ...version }, index) => (
        <Row
          key={id}
          icon={fileIcon(file)}
          title={t("version", { number })}
          subtitle={inLine(
            index === 0 && t("current"),
            note,
            version.added_in_support_session ? t("support") : version.added_by?.name,
            date(moment.day(version.created_at), "long"),
          )}
          wholeSubtitle
          onPress={() => open(keptOf(file))}
          testID={`version-${number}`}
        />
      ))}
    </Section>
  );
}
