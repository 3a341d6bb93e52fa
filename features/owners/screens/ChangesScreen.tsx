/*
 * Lists the changes owners ask for, one kind at a time, with the waiting ones above the decided
 * ones. The chosen kind drives both reads and the moves, so a tab switches them together. A
 * waiting row opens a menu to confirm at once or to reject on a page that asks for the reason;
 * decided rows only inform.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { dayIn } from "@/core/format";
import { inList, onLines, useDate, useT } from "@/core/messages";
import { setupReasonHref } from "@/shell/addresses";
import { useAct } from "@/shell/kits/act";
import { ListFrame } from "@/shell/kits/list";
import { wholeList } from "@/shell/kits/list/paged";
import { PartlyLoaded } from "@/shell/kits/read";
import { type Move, moves, useMoveMenu } from "@/shell/kits/record/moves";
import { useCan, useZone } from "@/shell/me";
import { Row, SegmentedControl } from "@/ui";
import {
  confirmChange,
  type OwnerChangeKind,
  type OwnerChangeRow,
  useDecidedChanges,
  usePendingChangesOf,
  usePendingCounts,
} from "../data/ownerChanges";

/**
 * The order here is the order of the tabs. The satisfies check rejects an unknown kind, but does
 * not notice one that is left out.
 */
const KINDS = ["email", "name"] as const satisfies readonly OwnerChangeKind[];

/** What owners ask to have changed in their records, and what became of it. */
export function ChangesScreen() {
  const t = useT("mobile.setup.changes");
  const [kind, setKind] = useState<OwnerChangeKind>("email");
  const counts = usePendingCounts();
  const pending = usePendingChangesOf(kind);
  const decided = useDecidedChanges(kind);
  const movesOf = useChangeMoves(kind);
  // The state of the whole list follows the pending read alone; the decided rows are an addition
  // to it.
  const list = wholeList(pending);
  const refresh = () => void Promise.all([pending.refetch(), decided.refetch()]);
  // A section without rows is dropped together with its title: with 0 pending and 3 decided, only
  // the decided one is left.
  const sections = [
    { key: "pending", title: t("pending"), data: pending.data?.results ?? [] },
    // They wait for those above them: rows that move under a finger open the wrong one.
    { key: "decided", title: t("decided"), data: (pending.isLoading ? [] : decided.data?.results) ?? [] },
  ].filter(({ data }) => data.length > 0);
  return (
    <ListFrame
      title={t("title")}
      list={list}
      sections={sections}
      renderRow={(change) => <ChangeRow change={change} list={movesOf(change)} />}
      tools={
        <SegmentedControl
          look="tabs"
          value={kind}
          onChange={setKind}
          segments={KINDS.map((key) => ({ key, label: t("count", { label: t(key), count: counts[key] }) }))}
          testID="kind"
        />
      }
      head={
        // Rows that were decided are no reason to think that none waits.
        list.state === "failed" &&
        sections.length > 0 && <PartlyLoaded error={pending.error} onRetry={refresh} />
      }
      firstUse={{ icon: "success", title: t("empty"), body: t("emptyBody") }}
      skeletons={4}
      onRefresh={refresh}
      testID="changes"
    />
  );
}

function ChangeRow({ change, list }: { change: OwnerChangeRow; list: readonly Move[] }) {
  const t = useT("mobile.setup.changes");
  const date = useDate();
  const zone = useZone();
  const openMenu = useMoveMenu();
  const { id, owner, units, before, after, status, requested_at, decided_at, rejection_reason } = change;
  const on = (instant: string) => ({ date: date(dayIn(instant, zone)) });
  // An empty old value shows as a dash, so a first name of Nadia reads as from — to Nadia. A
  // waiting change gives the day it was requested, a decided one the day of the decision if it is
  // known. Any status besides PENDING and CONFIRMED is worded as rejected.
  const lines = onLines(
    t("fromTo", { from: before || "—", to: after }),
    status === "PENDING" && t("requestedOn", on(requested_at)),
    status !== "PENDING" &&
      decided_at &&
      t(status === "CONFIRMED" ? "status.CONFIRMED" : "status.REJECTED", on(decided_at)),
    rejection_reason,
  );
  // Without moves the row gets no press handler, so it never opens an empty menu.
  return (
    <Row
      title={owner.name}
      subtitle={lines}
      wholeSubtitle
      value={inList(...units)}
      ltrValue={false}
      onPress={list.length ? () => openMenu(owner.name, list) : undefined}
      testID={`change-${id}`}
    />
  );
}

/**
 * Returns a plain function, so that the moves can be built for each row while the hooks run once
 * for the screen.
 */
function useChangeMoves(kind: OwnerChangeKind) {
  const t = useT("mobile.setup.changes");
  const router = useRouter();
  const act = useAct();
  const mayChange = useCan()("owners.change");
  return ({ id, status, owner: { name } }: OwnerChangeRow): Move[] => {
    // An empty list is what makes a row unpressable, for users without the right and for changes
    // already decided.
    if (!mayChange || status !== "PENDING") return [];
    const confirm = () =>
      act.send({
        of: id,
        call: () => confirmChange(kind, id),
        done: t("confirmed", { name }),
      });
    return moves(
      { key: "confirm", label: t("confirm"), icon: "check", run: () => void confirm() },
      {
        key: "reject",
        label: t("reject"),
        icon: "close",
        tone: "destructive",
        // The kind becomes part of the address, giving email-reject or name-reject, so a new kind
        // needs a reason page under its own name.
        run: () => router.push(setupReasonHref(`${kind}-reject`, id)),
      },
    );
  };
}
