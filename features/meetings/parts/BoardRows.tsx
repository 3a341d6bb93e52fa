/*
 * Draws the rows for the board: a person's seat and a position that can be held. Each row gets its
 * list of moves from its own hook in useBoardMoves and hands it to MoveRow, so what can be done
 * with a seat or a position is decided there and not here.
 */
import { inLine, useDate, useT } from "@/core/messages";
import type { BoardPosition } from "@/features/residence/data/board";
import { MoveRow } from "@/shell/kits/record/moves";
import { Avatar } from "@/ui";
import type { BoardMember } from "../data/board";
import { useMandateMoves, usePositionMoves } from "./useBoardMoves";

/** Somebody's seat on the board, now or in the past. */
export function MandateRow({ mandate }: { mandate: BoardMember }) {
  const t = useT("mobile.setup.board");
  const date = useDate();
  const list = useMandateMoves(mandate);
  const { id, name, avatar_key, position, started_on: from, ended_on: to, owner } = mandate;
  // An end date decides the wording: with one the row gives both dates, without one only the
  // start. A mandate with an owner is labelled as an owner's, any other as staff.
  return (
    <MoveRow
      leading={<Avatar name={name} avatarKey={avatar_key} size={40} />}
      title={name}
      subtitle={inLine(
        position.name,
        to ? t("between", { from: date(from), to: date(to) }) : t("since", { date: date(from) }),
        t(owner ? "owner" : "staff"),
      )}
      list={list}
      menuTitle={name}
      testID={`mandate-${id}`}
    />
  );
}

export function PositionRow({ position }: { position: BoardPosition }) {
  const t = useT("mobile.setup.board");
  const list = usePositionMoves(position);
  const { id, name, current_members: count, is_active } = position;
  // A position that is switched off stays in the list and says so after its number of members.
  return (
    <MoveRow
      icon="people"
      title={name}
      subtitle={inLine(t("members", { count }), !is_active && t("switchedOffLabel"))}
      list={list}
      menuTitle={name}
      testID={`position-${id}`}
    />
  );
}
