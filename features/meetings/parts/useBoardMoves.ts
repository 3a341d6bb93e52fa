/*
 * Builds the menus for the two kinds of record on the board, mandates and positions. Both hooks
 * work alike: `recordMoves` gets the row and supplies the common entries, `moves` gathers them,
 * and the right `board.change` decides at the end whether the list is handed out. Editing and
 * ending open another route, while deleting and switching send a request from here.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import type { BoardPosition } from "@/features/residence/data/board";
import { mandateEndHref, mandateFormHref, nameSheetHref } from "@/shell/addresses";
import { useAct } from "@/shell/kits/act";
import { type Move, moves } from "@/shell/kits/record/moves";
import { recordMoves } from "@/shell/kits/record/recordMoves";
import { useCan } from "@/shell/me";
import type { BoardMember } from "../data/board";

/** What can be done with a mandate. One that has ended can't end again. */
export function useMandateMoves(mandate: BoardMember): Move[] {
  const { id, name, is_current } = mandate;
  const t = useT("mobile.setup.board");
  const router = useRouter();
  // Made from the whole mandate, so the entries taken from `record` belong to this row.
  const record = recordMoves(useAct(), { row: mandate });
  const list = moves(
    record.edit(t("edit"), () => router.push(mandateFormHref(id))),
    is_current && {
      key: "end",
      label: t("end"),
      icon: "event",
      run: () => router.push(mandateEndHref(id)),
    },
    record.remove(t("delete"), {
      title: t("deleteTitle", { name }),
      body: t("deleteBody"),
      // Wrapped in a function, so building the menu sends nothing. The name for the notice is
      // taken from the mandate beforehand and doesn't depend on the record still being there.
      call: () => api.delete("/board/members/{member_id}/", { path: { member_id: id } }),
      done: t("deleted", { name }),
    }),
  );
  // Without the right the list is empty, whatever the mandate looks like. No return stands before
  // this line, so `useCan` runs on every render, as hooks must.
  return useCan()("board.change") ? list : [];
}

/** What can be done with a position. Switched off, it keeps its mandates and takes no new ones. */
export function usePositionMoves(position: BoardPosition): Move[] {
  const { id, name, is_active } = position;
  const t = useT("mobile.setup.board");
  const router = useRouter();
  const act = useAct();
  const record = recordMoves(act, { row: position });
  const path = { position_id: id };
  // Sends through `act` by itself, whereas `record.switchOn` further down is given a call and a
  // notice to use. The two entries therefore take different arguments.
  const switchOff = () =>
    void act.send({
      call: () => api.post("/board/positions/{position_id}/switch-off/", { path, body: {} }),
      done: t("switchedOff", { name }),
    });
  // `is_active` picks one of the two switches, so a position never offers both at once.
  const list = moves(
    record.edit(t("edit"), () => router.push(nameSheetHref("position-edit", id))),
    is_active
      ? record.switchOff(t("switchOff"), switchOff)
      : record.switchOn(t("switchOn"), {
          call: () => api.post("/board/positions/{position_id}/switch-on/", { path, body: {} }),
          done: t("switchedOn", { name }),
        }),
    record.remove(t("delete"), {
      title: t("deletePositionTitle", { name }),
      body: t("deletePositionBody"),
      call: () => api.delete("/board/positions/{position_id}/", { path }),
      done: t("deleted", { name }),
    }),
  );
  return useCan()("board.change") ? list : [];
}
