/*
 * Shows one paper of an assembly with its facts and with buttons to share or print the file. The
 * address must carry the paper's id and its assembly, as the read needs both. A replaced paper
 * gets a warning at the top and NewerPaper at the bottom, which searches the assembly's papers for
 * the current one of the same kind and offers a way to it.
 */
import { useRouter } from "expo-router";
import { ApiError } from "@/core/api";
import { useDate, useMoment, useT } from "@/core/messages";
import { assemblyPaperHref, useParams, useRecordTab } from "@/shell/addresses";
import { PaperButtons, type PaperSource, usePaper } from "@/shell/files";
import { FailedRow } from "@/shell/kits/read";
import { RecordScreen } from "@/shell/kits/record";
import { Facts } from "@/shell/kits/record/facts";
import { Banner, PageTitle, Row } from "@/ui";
import { type AssemblyPaper, currentPaper, useAssemblyPapers, usePaperOf } from "../data/papers";

/** One paper of an assembly: what it shows, when it was made, and the ways to hand it on. */
export function AssemblyPaperScreen() {
  const { id, assembly } = useParams("id", "assembly");
  const t = useT("mobile.meetings");
  const kind = useT("syndics.assemblies.papers.kind");
  const read = usePaperOf(assembly, id);
  const { busy, share, print } = usePaper();
  // Takes share or print and returns a press handler bound to one paper, so both buttons hand on
  // the same source and title. void drops the promise, and progress reaches the buttons through
  // busy.
  const run = (act: typeof share, paper: AssemblyPaper) => () => void act(sourceOf(paper), kind(paper.kind));
  // usePaperOf is a hook and runs even without an assembly. Its result is then overlaid with the
  // 404 of UNKNOWN, so the screen has an error to tell instead of a read that can't succeed.
  return (
    <RecordScreen
      read={assembly ? read : { ...read, error: UNKNOWN }}
      title={(paper) => kind(paper.kind)}
      notFound={t("paperNotFound")}
      foot={(paper) => (
        <PaperButtons
          share={{ label: t("share"), run: run(share, paper) }}
          print={{ label: t("print"), run: run(print, paper) }}
          busy={busy}
          inLine
        />
      )}
      testID="assembly-paper"
    >
      {(paper) => <Paper assembly={assembly} paper={paper} />}
    </RecordScreen>
  );
}

/** A paper is only found through its assembly. */
const UNKNOWN = new ApiError({ status: 404, code: "NOT_FOUND" });

const sourceOf = ({ file }: AssemblyPaper): PaperSource => ({
  kind: "file",
  // The source takes a function that gives the id through a promise. Here the id is already known,
  // so it resolves without a request.
  fileId: async () => file.id,
  contentType: file.content_type,
});

type Props = { assembly: string; paper: AssemblyPaper };

function Paper({ assembly, paper }: Props) {
  const t = useT("syndics.assemblies.paper");
  const kind = useT("syndics.assemblies.papers.kind");
  const languages = useT("mobile.meetings");
  const date = useDate();
  const moment = useMoment();
  const { replaced, replaced_at: at, year_shown: year, produced_by: by } = paper;
  // The year is compared with null so that a missing one gives false and not the text "null". Any
  // language other than "ar" is labelled French.
  return (
    <>
      {replaced && (
        <Banner
          tone="warning"
          icon="history"
          message={t("replaced", { date: at ? date(moment.day(at), "long") : "" })}
        />
      )}
      <PageTitle title={kind(paper.kind)} line={paper.file.file_name} />
      <Facts
        list={[
          [t("asOf"), date(paper.as_of, "long")],
          [t("year"), year !== null && String(year)],
          [t("language"), languages(paper.language === "ar" ? "arabic" : "french")],
          [t("producedOn"), moment.full(paper.produced_at)],
          [t("by"), by?.name ?? t("support")],
        ]}
      />
      {replaced && <NewerPaper assembly={assembly} paper={paper} />}
    </>
  );
}

/** Leads to the paper that took the place of this one. */
function NewerPaper({ assembly, paper }: Props) {
  const t = useT("syndics.assemblies.paper");
  const router = useRouter();
  const tab = useRecordTab();
  const papers = useAssemblyPapers(assembly);
  // Until the papers are read the search runs over an empty list, so there is nothing newer to
  // find and no row appears.
  const newer = currentPaper(papers.data ?? [], paper.kind);
  // An error counts here only while there is no data. If an earlier read left papers behind, the
  // link is still offered from those.
  if (papers.error && !papers.data)
    return <FailedRow error={papers.error} onRetry={() => void papers.refetch()} />;
  // That of one unit doesn't tell whose it is: the newest may be somebody else's.
  if (!newer || paper.kind === "INVITATION") return null;
  // replace puts the current paper in this one's place in the navigation history, so going back
  // doesn't return to the outdated one.
  return (
    <Row
      icon="pdf"
      title={t("openCurrent")}
      onPress={() => router.replace(assemblyPaperHref(tab, assembly, newer.id))}
      testID="open-current"
    />
  );
}
