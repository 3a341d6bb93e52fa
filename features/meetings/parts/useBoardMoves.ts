import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import type { BoardMember, BoardPosition } from "@/features/units/data/board";
import { mandateEndHref, mandateFormHref, nameSheetHref } from "@/shell/addresses";
import { useAct } from "@/shell/kits/act";
import { type Move, moves } from "@/shell/kits/moves";
import { useCan } from "@/shell/me";

/** What can be done with a mandate. One that has ended can't end again. */
export function useMandateMoves({ id, name, is_current }: BoardMember): Move[] {
  const t = useT("mobile.setup.board");
  const router = useRouter();
  const act = useAct();
  const remove = () =>
    act.ask({
      title: t("deleteTitle", { name }),
      body: t("deleteBody"),
      submit: t("delete"),
      destructive: true,
      call: () => api.delete("/board/members/{member_id}/", { path: { member_id: id } }),
      done: t("deleted", { name }),
    });
  const list = moves(
    { key: "edit", label: t("edit"), icon: "edit", run: () => router.push(mandateFormHref(id)) },
    is_current && {
      key: "end",
      label: t("end"),
      icon: "event",
      run: () => router.push(mandateEndHref(id)),
    },
    { key: "delete", label: t("delete"), icon: "trash", tone: "destructive", run: remove },
  );
  return useCan()("board.change") ? list : [];
}

/** What can be done with a position. Switched off, it keeps its mandates and takes no new ones. */
export function usePositionMoves({ id, name, is_active }: BoardPosition): Move[] {
  const t = useT("mobile.setup.board");
  const router = useRouter();
  const act = useAct();
  const path = { position_id: id };
  const switchOff = () =>
    void act.send({
      call: () => api.post("/board/positions/{position_id}/switch-off/", { path, body: {} }),
      done: t("switchedOff", { name }),
    });
  const switchOn = () =>
    void act.send({
      call: () => api.post("/board/positions/{position_id}/switch-on/", { path, body: {} }),
      done: t("switchedOn", { name }),
    });
  const remove = () =>
    act.ask({
      title: t("deletePositionTitle", { name }),
      body: t("deletePositionBody"),
      submit: t("delete"),
      destructive: true,
      call: () => api.delete("/board/positions/{position_id}/", { path }),
      done: t("deleted", { name }),
    });
  const list = moves(
    {
      key: "edit",
      label: t("edit"),
      icon: "edit",
      run: () => router.push(nameSheetHref("position-edit", id)),
    },
    is_active
      ? { key: "switchOff", label: t("switchOff"), icon: "block", run: switchOff }
      : { key: "switchOn", label: t("switchOn"), icon: "restore", run: switchOn },
    { key: "delete", label: t("delete"), icon: "trash", tone: "destructive", run: remove },
  );
  return useCan()("board.change") ? list : [];
}
