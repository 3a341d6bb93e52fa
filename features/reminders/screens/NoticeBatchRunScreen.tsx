/*
 * Shows one batch of notices and, once its merged file exists, a button to share or print it. The
 * batch is read by the id from the address and passed by RecordScreen to the banner, the facts and
 * the foot. The banner goes by batchState, while the button goes by the file itself.
 */
import { useDate, useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { type PaperSource, usePaper } from "@/shell/files";
import { RecordScreen } from "@/shell/kits/record";
import { Facts } from "@/shell/kits/record/facts";
import { moves, useMoveMenu } from "@/shell/kits/record/moves";
import { Banner, Button, Row } from "@/ui";
import { batchState, useBatchWords } from "../data/batchWords";
import { type DueNoticeBatch, useNoticeBatch } from "../data/notices";

/** One batch of notices, until its file is ready to print. */
export function NoticeBatchRunScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.setup.batch");
  const date = useDate();
  const words = useBatchWords();
  // Banner, facts and button all draw on this one read, so their figures belong together. The row
  // of failed units appears only above zero: 2 failed adds a row with 2, none adds no row.
  const work = useNoticeBatch(id);
  return (
    <RecordScreen
      read={work}
      title={t("runTitle")}
      notFound={t("notFound")}
      foot={({ merged_file, as_of }) => merged_file && <PrintButton fileId={merged_file.id} asOf={as_of} />}
      testID="notice-batch"
    >
      {(batch) => (
        <>
          <Progress batch={batch} />
          <Facts
            list={[
              [t("scope"), words.scope(batch)],
              [t("asOf"), date(batch.as_of)],
              [t("units"), String(batch.unit_count)],
              [t("made"), String(batch.notice_count)],
            ]}
          >
            {batch.failed_unit_count > 0 && (
              <Row
                title={t("failedUnits")}
                titleTone="secondary"
                value={String(batch.failed_unit_count)}
                valueTone="destructive"
              />
            )}
          </Facts>
        </>
      )}
    </RecordScreen>
  );
}

function Progress({ batch }: { batch: DueNoticeBatch }) {
  const t = useT("mobile.setup.batch");
  // Only two states are named below. Any other ends in the failure banner, so a new state that
  // isn't a failure needs a line of its own before it.
  const state = batchState(batch);
  if (state === "RUNNING") return <Banner icon="info" message={t("working")} />;
  if (state === "DONE") return <Banner icon="success" message={t("ready", { count: batch.notice_count })} />;
  return <Banner tone="destructive" icon="error" message={t("failed")} />;
}

function PrintButton({ fileId, asOf }: { fileId: string; asOf: string }) {
  const t = useT("mobile.setup.batch");
  const notices = useT("mobile.setup.notices");
  const openMenu = useMoveMenu();
  // Null when idle, which is why the button compares it with null to get the boolean it takes.
  const { busy, share, print } = usePaper();
  // Serves as the heading of the menu and as the title given with the file to share or print.
  const title = t("file", { date: asOf });
  // The id is known already, so nothing is fetched here; the async function only gives it the form
  // a paper source has.
  const source: PaperSource = { kind: "file", fileId: async () => fileId };
  // Both moves use the same source and title and differ only in the way out. Their promises are
  // dropped with void, since a move has nobody to wait for them.
  const ways = moves(
    { key: "share", label: notices("share"), icon: "share", run: () => void share(source, title) },
    { key: "print", label: notices("print"), icon: "print", run: () => void print(source, title) },
  );
  return (
    <Button
      icon="share"
      label={t("open")}
      busy={busy !== null}
      onPress={() => openMenu(title, ways)}
      testID="open-file"
    />
  );
}
