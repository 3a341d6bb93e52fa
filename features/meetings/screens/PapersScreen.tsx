/*
 * Lists an assembly's papers in three sections: a row for each entry of `PAPERS`, then the current
 * invitations and attendance list, then the older papers. Two reads feed it: the one for the
 * current papers decides whether the list is loading, ready or failed, while the other brings the
 * older rows and their paging. The language and the state of producing are held by the screen and
 * handed to the money rows, so those rows share them.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { keys } from "@/core/api/keys";
import { inLine, useLanguage, useT } from "@/core/messages";
import { assemblyPaperHref, useParams, useRecordTab } from "@/shell/addresses";
import { PaperLanguage } from "@/shell/kits/form/language";
import { ListFrame } from "@/shell/kits/list";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Row, Section } from "@/ui";
import {
  type AssemblyPaper,
  currentPaper,
  type MoneyPaper,
  PAPERS,
  useAssemblyPapers,
  useOlderPapers,
} from "../data/papers";
import { MoneyPaperRow } from "../parts/MoneyPaperRow";
import { usePaperLine } from "../parts/usePaperLine";
import { useProducing } from "../parts/useProducing";

/**
 * Each half names the other's key as undefined, so both can be taken out of an entry at once and a
 * test of `money` tells TypeScript which of the two it has.
 */
type Entry = { money: MoneyPaper; made?: undefined } | { money?: undefined; made: AssemblyPaper };

/** The papers of an assembly: those about money, which are made here, and all others that are kept. */
export function PapersScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.assemblies.papers");
  const title = useT("syndics.assemblies.frame.tabs")("papers");
  const can = useCan();
  // The app's language is only the starting value: a choice made here stays with this screen and
  // changes nothing elsewhere.
  const [language, setLanguage] = useState(useLanguage());
  const producing = useProducing(id, MONEY);
  const read = useAssemblyPapers(id);
  // Its rows and paging are spread into the list, but state and error are then set with the first
  // read in view. When the first read failed, or the older papers failed otherwise than on a
  // further page, `loadMore` reads again instead of asking for the next page.
  const older = useOlderPapers(id);
  const readAgain = useReadAgain(keys.assembly.papers(id));
  const papers = read.data ?? [];
  // One paper is enough, but for that paper both rights must hold. Without any, the language
  // picker is left out.
  const mayProduce = PAPERS.some(
    ({ needs }) => can({ code: "assemblies.create", allBuildings: true }) && can(needs),
  );
  // A kind with no current paper gives an empty list, which `flatMap` drops, so the section has a
  // row only for what exists.
  const others = (["INVITATIONS", "ATTENDANCE_LIST"] as const).flatMap(
    (kind) => currentPaper(papers, kind) ?? [],
  );
  // These rows come from `PAPERS`, not from the answer, so a paper that was never made has its row
  // too. They wait for the answer, as without it each would look as if it had no current paper.
  const money = read.data ? PAPERS.map((paper) => ({ money: paper })) : [];
  return (
    <ListFrame<Entry>
      title={title}
      list={{
        ...older,
        state: read.data ? "ready" : read.error ? "failed" : "loading",
        error: read.error ?? older.error,
        moreFailed: (!!read.data || older.rows.length > 0) && !!(read.error ?? older.error),
        loadMore: read.error || (older.error && !older.moreFailed) ? () => void readAgain() : older.loadMore,
      }}
      sections={[
        { key: "money", title, data: money },
        { key: "others", title: t("others"), data: others.map((made) => ({ made })) },
        { key: "older", title: t("older", { n: older.count }), data: older.rows.map((made) => ({ made })) },
      ]}
      keyOf={keyOf}
      renderRow={({ money, made }) =>
        money ? (
          <MoneyPaperRow
            assembly={id}
            paper={money}
            current={currentPaper(papers, money.kind)}
            isPartial={read.isPartial}
            producing={producing}
            language={language}
          />
        ) : (
          <MadePaperRow assembly={id} paper={made} />
        )
      }
      tools={mayProduce && <PaperLanguage value={language} onChange={setLanguage} />}
      foot={read.data && <Section footer={t("note")} />}
      firstUse={{ title: t("notYet") }}
      skeletons={5}
      onRefresh={() => void readAgain()}
      testID="assembly-papers"
    />
  );
}

const MONEY = PAPERS.map(({ path }) => path);
/**
 * A money row may have no made paper and so no id. Its kind serves instead, and stays the same
 * when a newer paper takes the place of the current one.
 */
const keyOf = ({ money, made }: Entry) => (money ? money.kind : made.id);

/**
 * Serves both the current and the older papers; `replaced` changes only the icon.
 */
function MadePaperRow({ assembly, paper }: { assembly: string; paper: AssemblyPaper }) {
  const t = useT("syndics.assemblies.papers.kind");
  const line = usePaperLine();
  const router = useRouter();
  const tab = useRecordTab();
  return (
    <Row
      icon={paper.replaced ? "history" : "pdf"}
      title={t(paper.kind)}
      // That of one unit is told from the others by its file.
      subtitle={inLine(paper.kind === "INVITATION" && paper.file.file_name, line(paper))}
      wholeSubtitle
      onPress={() => router.push(assemblyPaperHref(tab, assembly, paper.id))}
      testID={`made-${paper.kind}`}
    />
  );
}
