/*
 * Shows one repair from top to bottom: a banner if something is pressing, its head, the moves, the
 * facts, files, costs, notes and history. RepairRecord holds the write object and the uploads and
 * passes them down, so the moves and the sections work on the same ones. The moves come in three
 * lists: two are joined into the buttons near the top, and the third forms a section at the end.
 * What a person may do is asked where it is offered, as with opening the machine or adding a note.
 */
import { useRouter } from "expo-router";
import { View } from "react-native";
import { keys } from "@/core/api/keys";
import { inLine, onLines, useDate, useMoment, useT } from "@/core/messages";
import { equipmentHref, useParams, useWorkRecords } from "@/shell/addresses";
import { HistorySection } from "@/shell/files";
import { RecordHead, RecordScreen, WrittenSection } from "@/shell/kits/record";
import { Facts } from "@/shell/kits/record/facts";
import { MoveButtons, MoveRows } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Banner, Joined, metrics, Row, Section, spacing, Text } from "@/ui";
import { isOpen, type Repair, type RepairNote, repairerName, useRepair } from "../data/repairs";
import { RepairCost } from "../parts/RepairCost";
import { RepairFiles, useRepairFiles } from "../parts/RepairFiles";
import { useRepairMoves } from "../parts/useRepairMoves";
import { useRepairWrite } from "../parts/useRepairWrite";

/** One problem: where it stands, what is known of it, and what can be done now. */
export function RepairScreen() {
  const { id } = useParams("id");
  const t = useT("mobile.repair");
  // Refreshing names two keys because the history is stored apart from the repair. With the first
  // alone, the section at the bottom would keep its old entries.
  return (
    <RecordScreen
      read={useRepair(id)}
      title={({ title }) => title}
      notFound={t("notFound")}
      onRefresh={useReadAgain(keys.repair.of(id), keys.history.of("repairs", id))}
      testID="repair"
    >
      {(repair) => <RepairRecord repair={repair} />}
    </RecordScreen>
  );
}

type Props = { repair: Repair };

function RepairRecord({ repair }: Props) {
  const t = useT("mobile.repair");
  const write = useRepairWrite();
  // Held here and not in the files section, since the moves need the same uploads as the section
  // that shows them.
  const uploads = useRepairFiles(repair.id);
  const { next, head, rest } = useRepairMoves(repair, write, uploads);
  const { id, description } = repair;
  // The moves in next come first in the joined list, and primary is set only if there are some.
  // Without that check, a move from head would be the one marked as primary.
  return (
    <>
      <State repair={repair} />
      <Head repair={repair} />
      <MoveButtons list={[...next, ...head]} primary={next.length > 0} busy={write.busy} />
      <WrittenSection title={t("description")} text={description} />
      <Known repair={repair} />
      <RepairFiles repair={repair} write={write} uploads={uploads} />
      <RepairCost repair={repair} write={write} />
      <Notes repair={repair} />
      <HistorySection record="repairs" id={id} title={t("history")} />
      {rest.length > 0 && (
        <Section title={t("actions")}>
          <MoveRows list={rest} busy={write.busy} />
        </Section>
      )}
    </>
  );
}

/** What matters before anything else. */
function State({ repair }: Props) {
  const t = useT("mobile.repair");
  const statusWord = useT("syndics.repairs.status");
  const date = useDate();
  const moment = useMoment();
  const { status, is_urgent, cancelled_at: at, cancellation_reason: reason } = repair;
  // Cancelled comes before urgency, so a cancelled repair never shows the urgent banner. If the
  // time of cancelling is missing, the plain status word takes the place of the dated sentence,
  // and the line with the reason appears only if one was given.
  if (status === "CANCELLED") {
    const message = onLines(
      at ? t("cancelledOn", { date: date(moment.day(at), "long") }) : statusWord(status),
      reason && t("reason", { reason }),
    );
    return <Banner tone="destructive" icon="cancel" message={message} />;
  }
  // Urgency counts only while the repair is open: an urgent one that is no longer open yields
  // false, which React renders as nothing.
  return is_urgent && isOpen(repair) && <Banner tone="warning" icon="urgent" message={t("urgentBanner")} />;
}

function Head({ repair: { status, title, building, location } }: Props) {
  const t = useT("mobile.repair");
  const statusWord = useT("syndics.repairs.status");
  return (
    <RecordHead
      state={
        <Text variant="subhead" tone="secondary" testID="repair-state">
          {t("state", { state: statusWord(status) })}
        </Text>
      }
      title={title}
      line={inLine(building?.name ?? t("wholeResidence"), location)}
    />
  );
}

function Known({ repair }: Props) {
  const t = useT("mobile.repair");
  const equipmentWord = useT("syndics.repairs.detail.details")("equipment");
  const date = useDate();
  const router = useRouter();
  const seesEquipment = useCan()("equipment.see");
  const { tab } = useWorkRecords();
  const { number, reported_on, repaired_on, repairer, equipment, created_by } = repair;
  // The action exists only if the repair has a machine and the person may see machines. Otherwise
  // the fact still shows the machine's name, if any, but has nothing to open.
  const openEquipment =
    equipment && seesEquipment ? () => router.push(equipmentHref(tab, equipment.id)) : undefined;
  // Each entry is a label, a value and, for the machine, an action. Work done in a support session
  // is shown as support even if a creator is recorded, and a repair with neither shows a dash.
  return (
    <Facts
      title={t("facts")}
      list={[
        [t("number"), String(number)],
        [t("reportedOn"), date(reported_on, "long")],
        [t("repairedOn"), repaired_on && date(repaired_on, "long")],
        [t("repairer"), repairerName(repairer)],
        [equipmentWord, equipment?.name, openEquipment],
        [t("createdBy"), repair.in_support_session ? t("support") : (created_by?.name ?? "—")],
      ]}
    />
  );
}

function Notes({ repair: { id, notes } }: Props) {
  const t = useT("mobile.repair");
  const mayChange = useCan()("repairs.change");
  const { repairNote } = useWorkRecords();
  // Newest first. The list is copied because sort works in place and would otherwise reorder the
  // array inside the repair that was read. Comparing the times as text is right only while they
  // all share one format that sorts by time.
  const latest = [...notes].sort((one, other) => other.created_at.localeCompare(one.created_at));
  return (
    <Section title={t("notes")}>
      {mayChange && <Row icon="note" title={t("addNote")} onPress={() => repairNote(id)} testID="add-note" />}
      {latest.map((note) => (
        <Note key={note.id} note={note} />
      ))}
      {!notes.length && <Row title={t("noNotes")} titleTone="secondary" />}
    </Section>
  );
}

/** To its end, however long it is: nothing else opens it. */
function Note({ note }: { note: RepairNote }) {
  const t = useT("mobile.repair");
  const date = useDate();
  const moment = useMoment();
  // Support takes precedence over the author here as well, so a note written in a support session
  // doesn't show the author's name. A note without an author just leaves that piece out of the
  // line.
  const { body, kind, in_support_session: bySupport, author, created_at } = note;
  return (
    <View style={NOTE} testID="note">
      <Text selectable>{body}</Text>
      <Joined
        text={inLine(
          kind === "STATUS" && t("statusChange"),
          bySupport ? t("support") : author?.name,
          date(moment.day(created_at), "long"),
        )}
      />
    </View>
  );
}

/**
 * Declared below the component that uses it, which works because it is read only when a note
 * renders, after the whole module has been loaded.
 */
const NOTE = { gap: 2, paddingHorizontal: metrics.screenMargin, paddingVertical: spacing.sm };
