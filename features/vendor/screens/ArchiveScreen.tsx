/*
 * Shows the archives as a list and lets an administrator ask for another or share one that is
 * ready. The rows come from one read, and whether any of them is still in the making is worked out
 * from those rows, so the server's answer and not a local flag locks the ask button. That same
 * value keeps the repeated reads from looking like a pull. Asking goes through a write that is
 * handed refreshArchives, so a new archive reaches the screen by way of the list, not by being put
 * into it here.
 */
import { useIsFocused } from "expo-router";
import { View } from "react-native";
import { api } from "@/core/api";
import { inLine, numbered, useMoment, useT } from "@/core/messages";
import { useMadeFile } from "@/shell/files";
import { useWrite } from "@/shell/kits/act";
import { ListFrame } from "@/shell/kits/list";
import { wholeList } from "@/shell/kits/list/paged";
import { useMe } from "@/shell/me";
import { refreshArchives } from "@/shell/refresh";
import { Button, metrics, Row, Section, showMenu, spacing, Text, type TextTone } from "@/ui";
import { type DataExport, preparing, sizeParts, useArchives } from "../data/archives";

/** All data of the residence to take away, for its administrator. */
export function ArchiveScreen() {
  const t = useT("syndics.subscription.archive");
  const office = useT("mobile.office");
  // Compared with true, so a record that is still loading or has failed counts as no
  // administrator: no ask button, and no row that can be pressed.
  const isAdmin = useMe().data?.is_syndic_admin === true;
  // The read is told whether this screen is in front, which changes as the user moves away and
  // comes back.
  const archives = useArchives(useIsFocused());
  const list = wholeList(archives);
  const isMaking = preparing(list.rows);
  // This busy belongs to sharing and shows on the frame. The one inside Ask belongs to the write
  // and shows on its button.
  const { busy, share } = useMadeFile();
  // Gives back a function and not a request, so opening the menu downloads nothing. The request
  // starts when the function handed to share is called.
  const read = (id: string) => () =>
    api.get("/data-exports/{export_id}/download/", { path: { export_id: id } });
  const download = (id: string) =>
    showMenu(
      t("download"),
      [{ label: office("share"), run: () => void share({ kind: "address", read: read(id) }) }],
      office("cancel"),
    );
  return (
    <ListFrame
      title={t("title")}
      busy={busy !== null}
      // While an archive is made the list is read every few seconds: that is no pull.
      list={{ ...list, refreshing: list.refreshing && !isMaking }}
      top={
        <View style={TOP}>
          <Text tone="secondary">{t("description")}</Text>
          {isAdmin && <Ask isMaking={isMaking} isRead={archives.data !== undefined} />}
        </View>
      }
      rows={list.rows}
      renderRow={(archive) => (
        <ArchiveRow
          archive={archive}
          onPress={isAdmin && archive.status === "READY" ? () => download(archive.id) : undefined}
        />
      )}
      firstUse={{ icon: "folder", title: t("empty.title"), body: t("empty.description") }}
      explainFailure
      skeletons={3}
      foot={<Points />}
      testID="archive"
    />
  );
}

/** One archive is made at a time, and never for the vendor's support in the residence's place. */
function Ask({ isMaking, isRead }: { isMaking: boolean; isRead: boolean }) {
  const t = useT("syndics.subscription.archive");
  // Ask is rendered once the same record has named an administrator, so the record is already
  // there to answer this as well.
  const inSupport = useMe().data?.is_support_session === true;
  const { busy, send } = useWrite(refreshArchives, useT("mobile.office"));
  // Nobody waits for the promise here. The button follows busy while the write runs, and isMaking
  // takes over once the list shows the new archive.
  const ask = () => void send({ call: () => api.post("/data-exports/"), done: t("preparing") });
  return (
    <>
      <Button
        icon="download"
        label={t(isMaking ? "preparing" : "ask")}
        busy={busy}
        disabled={inSupport || isMaking || !isRead}
        onPress={ask}
        testID="archive-ask"
      />
      {inSupport && (
        <Text variant="footnote" tone="secondary">
          {t("notInSupport")}
        </Text>
      )}
    </>
  );
}

/**
 * Statuses that are not named here fall back to the secondary tone in ArchiveRow.
 */
const TONES: Partial<Record<DataExport["status"], TextTone>> = { READY: "success", FAILED: "destructive" };

function ArchiveRow({ archive, onPress }: { archive: DataExport; onPress?: () => void }) {
  const t = useT("syndics.subscription.archive");
  const statusWord = useT("enums.exportStatus");
  const moment = useMoment();
  const { id, status, created_at, requested_by, size_bytes, expires_at } = archive;
  // Null is tested by itself because 0 is a size too: 0 goes through sizeParts and is shown, while
  // null leaves the size out of the subtitle.
  const size = size_bytes === null ? null : sizeParts(size_bytes);
  // The expiry is told while it still lies ahead in status: a READY archive with a date shows it,
  // an EXPIRED one leaves it to the status word, and one without a date shows none.
  return (
    <Row
      icon="folder"
      title={numbered(t("column.created"), moment.full(created_at))}
      subtitle={inLine(
        numbered(t("column.by"), requested_by.kind === "NELVO" ? t("nelvo") : requested_by.name),
        size && t(`size.${size.unit}`, { n: size.n }),
        status !== "EXPIRED" && expires_at && numbered(t("column.expires"), moment.full(expires_at)),
      )}
      wholeSubtitle
      value={statusWord(status)}
      valueTone={TONES[status] ?? "secondary"}
      ltrValue={false}
      onPress={onPress}
      testID={`archive-${id}`}
    />
  );
}

function Points() {
  const t = useT("syndics.subscription.archive.points");
  return (
    <Section title={t("yours.title")} footer={t("yours.text")}>
      <Row icon="shield" title={t("admin.title")} subtitle={t("admin.text")} wholeSubtitle />
      <Row icon="calendar" title={t("delay.title")} subtitle={t("delay.text")} wholeSubtitle />
    </Section>
  );
}

const TOP = { gap: spacing.md, marginHorizontal: metrics.screenMargin, marginTop: spacing.md };
