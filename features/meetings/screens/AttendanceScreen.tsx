/*
 * Shows who attended an assembly, with lines that can be filtered by status or by debt, searched,
 * and chosen to be marked together. The filter and the settled search text decide what
 * useAttendanceLines reads, and its result feeds the rows, the counts and the choice. ChoiceBar
 * passes the chosen rows to MarkButtons, which also gets choice.stop as its next step. The right
 * to see charges governs both the debt filter and what each row is told.
 */
import { useState } from "react";
import { View, type ViewStyle } from "react-native";
import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { useParams } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { ChoiceBar, ChooseAll, useChoice, useChoiceButton, useIsChoosing } from "@/shell/kits/list/choice";
import { useSearch } from "@/shell/kits/list/search";
import { CountedViews } from "@/shell/kits/list/views";
import { moves } from "@/shell/kits/record/moves";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { Chip, Joined, metrics, Section, spacing } from "@/ui";
import type { AssemblyCounts } from "../data/assemblies";
import { ATTENDANCES, type Attendance, attendanceChoice, countsOf, useAttendanceLines } from "../data/lines";
import { AttendancePapers } from "../parts/AttendancePapers";
import { AttendanceRow } from "../parts/AttendanceRow";
import { MarkButtons } from "../parts/MarkButtons";

type Shown = "all" | Attendance;

/**
 * Ties each view to the count shown on it, "PRESENT" to present for instance. satisfies makes the
 * compiler refuse a missing view or a name that AssemblyCounts lacks, while as const keeps the
 * exact names for the lookup.
 */
const COUNTS = {
  all: "count",
  PRESENT: "present",
  REPRESENTED: "represented",
  ABSENT: "absent",
} as const satisfies Record<Shown, keyof AssemblyCounts>;

/** Who came: kept at the door, line by line or many at once, with the signed sheet afterwards. */
export function AttendanceScreen() {
  const { id } = useParams("id");
  const t = useT("syndics.assemblies.attendance");
  const meetings = useT("mobile.meetings");
  const can = useCan();
  // The right must hold for all buildings; one limited to some of them doesn't bring up the debt
  // filter.
  const seesDebts = can({ code: "charges.see", allBuildings: true });
  const [view, setView] = useState<Shown>("all");
  // Kept apart from view and stronger than it. With view at ABSENT and owes on, the lines are read
  // for "owes"; switching owes off brings ABSENT back.
  const [owes, setOwes] = useState(false);
  const search = useSearch();
  const lines = useAttendanceLines(id, owes ? "owes" : view, search.settled);
  // attendanceChoice also supplies the frame's keyOf, so a row and its place in the choice are
  // known by the same key.
  const choice = useChoice(lines, attendanceChoice);
  const isChoosing = useIsChoosing(choice);
  const choose = useChoiceButton(choice, {
    start: meetings("choose"),
    stop: useT("mobile.actions")("cancel"),
  });
  const readAgain = useReadAgain(keys.assembly.of(id));
  const counts = countsOf(lines.summary);
  // Whoever looks for a line or chooses some needs the rows at hand.
  const isAtRows = isChoosing || !!search.text;
  // Picking a view also ends the debt filter, which would otherwise go on overriding the view just
  // picked.
  const showView = (next: Shown) => {
    setView(next);
    setOwes(false);
  };
  // MarkButtons gets at most choice.limit rows: with a limit of 50 and 60 chosen, the first 50 are
  // handed over. An empty result under a filter has its own text, apart from the one for an
  // assembly without any lines.
  return (
    <ListFrame
      title={t("title")}
      header={moves(can("assemblies.change") && choose)}
      list={lines}
      rows={lines.rows}
      rowsTitle={t("units")}
      keyOf={attendanceChoice.keyOf}
      renderRow={(line) => <AttendanceRow assembly={id} line={line} choice={choice} seesDebts={seesDebts} />}
      search={{ ...search, placeholder: t("search.placeholder") }}
      tools={
        <CountedViews
          words={meetings}
          views={VIEWS.map((key) => ({ key, label: t(`views.${key}`), count: counts[COUNTS[key]] }))}
          value={view}
          onChange={showView}
          extra={
            seesDebts && (
              <Chip label={t("views.owes")} selected={owes} onPress={() => setOwes(!owes)} testID="owes" />
            )
          }
        />
      }
      head={
        <>
          <Counts counts={lines.summary && counts} />
          {!isAtRows && <AttendancePapers assembly={id} />}
          <ChooseAll choice={choice} all={meetings("chooseAll")} none={meetings("chooseNone")} />
        </>
      }
      foot={<Section footer={t("description")} />}
      onRefresh={() => void readAgain()}
      explainFailure
      noMatch={() => ({ title: t("noMatch") })}
      noneInView={(owes || view !== "all") && { icon: "people", title: t("noMatch") }}
      firstUse={{ icon: "people", title: t("empty") }}
      bar={
        <ChoiceBar choice={choice}>
          {({ rows }) => <MarkButtons assembly={id} lines={rows.slice(0, choice.limit)} next={choice.stop} />}
        </ChoiceBar>
      }
      testID="attendance"
    />
  );
}

/**
 * "all" comes first, and the rest keep the order of ATTENDANCES. Each entry needs a views.* label
 * and a key in COUNTS.
 */
const VIEWS = ["all", ...ATTENDANCES] as const;

/** Until they are known their place is kept. */
function Counts({ counts }: { counts: Partial<AssemblyCounts> | undefined }) {
  const t = useT("mobile.meetings");
  // A figure that the summary lacks counts as 0. With no summary at all a single space is drawn
  // instead of zeros, so the headline keeps its line and nobody reads "0 present" before the
  // figures are in.
  const { present = 0, represented = 0, absent = 0 } = counts ?? {};
  return (
    <View style={HEADLINE}>
      <Joined
        variant="headline"
        tone="default"
        text={counts ? t("presenceCounts", { present, represented, absent }) : " "}
        testID="presence-counts"
      />
    </View>
  );
}

const HEADLINE: ViewStyle = { paddingHorizontal: metrics.screenMargin, paddingTop: spacing.xs };
