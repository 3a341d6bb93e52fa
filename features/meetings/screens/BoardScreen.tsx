/*
 * Lists the board in three views behind one segmented control: current mandates, past ones and
 * positions. All three reads run on each render, whichever view is open, and the view only picks
 * which result goes to ListFrame. The frame settings are shared, so both branches differ just in
 * their list, their rows and what the add button opens.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { keys } from "@/core/api/keys";
import { useT } from "@/core/messages";
import { useBoardPositions } from "@/features/residence/data/board";
import { mandateFormHref, nameSheetHref } from "@/shell/addresses";
import { ListFrame } from "@/shell/kits/list";
import { wholeList } from "@/shell/kits/list/paged";
import { useCan } from "@/shell/me";
import { useReadAgain } from "@/shell/refresh";
import { SegmentedControl } from "@/ui";
import { useBoardMembers } from "../data/board";
import { MandateRow, PositionRow } from "../parts/BoardRows";

type View = "current" | "past" | "positions";

/** Who sits on the residence's board, who did, and the positions that there are. It gives nobody a right. */
export function BoardScreen() {
  const t = useT("mobile.setup.board");
  const title = useT("syndics.nav")("board");
  const router = useRouter();
  const mayChange = useCan()("board.change");
  const [view, setView] = useState<View>("current");
  // Keyed by the same names as the views, so that mandates[view] finds its list once "positions"
  // is ruled out.
  const mandates = { current: useBoardMembers(true), past: useBoardMembers(false) };
  const positions = wholeList(useBoardPositions(true));
  const readAgain = useReadAgain(keys.board.of());
  // The summary of the current list carries both figures, so the label of the past view doesn't
  // wait for the past list. Until the summary is there, the labels go without a number.
  const counts = mandates.current.summary;
  const words = {
    current: counts ? t("currentCount", { count: counts.current }) : t("current"),
    past: counts ? t("pastCount", { count: counts.past }) : t("past"),
    positions: t("positions"),
  };
  const frame = {
    title,
    tools: (
      <SegmentedControl
        segments={VIEWS.map((key) => ({ key, label: words[key] }))}
        value={view}
        onChange={setView}
        testID="view"
      />
    ),
    firstUse: {
      icon: "people",
      title: t(`empty.${view}`),
      body: view === "current" ? t("emptyBody") : undefined,
    },
    onRefresh: () => void readAgain(),
    skeletons: 5,
    testID: "board",
  } as const;
  // Gives false to whoever may not change the board, so ListFrame gets no button. The test id is
  // the same for a seat and a position.
  const fab = (label: string, onPress: () => void) =>
    mayChange && ({ icon: "add", label, onPress, testID: "add-seat" } as const);
  // This branch comes after the hooks, whose order must not depend on the view. It also narrows
  // the type: below it, view can only be "current" or "past".
  if (view === "positions")
    return (
      <ListFrame
        {...frame}
        list={positions}
        rows={positions.rows}
        renderRow={(position) => <PositionRow position={position} />}
        fab={fab(t("addPositionShort"), () => router.push(nameSheetHref("position-new")))}
      />
    );
  return (
    <ListFrame
      {...frame}
      list={mandates[view]}
      rows={mandates[view].rows}
      renderRow={(mandate) => <MandateRow mandate={mandate} />}
      fab={fab(t("addShort"), () => router.push(mandateFormHref()))}
    />
  );
}

/**
 * It may stand below the component because it is read when the screen renders, by which time the
 * module has been evaluated.
 */
const VIEWS: readonly View[] = ["current", "past", "positions"];
