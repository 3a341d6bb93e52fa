import type { Asked, Write, Writing } from "../act";
import { againOf, type Read } from "../read";
import type { Move } from "./moves";

/**
 * A question whose button says what the move does, unless it has words of its own; or what runs in its place: a sheet
 * that wants a reason, say.
 */
type Start<Answer> = (Omit<Asked<Answer>, "submit" | "of" | "restsOn"> & { submit?: string }) | (() => void);

type Options = {
  /** The record's id, where one screen shows several. */
  of?: string;
  /** The record as it is shown. It is read again before a question names it. */
  read?: Read<unknown>;
  /** The same for one that only its list shows. */
  row?: { id: string };
};

/**
 * The moves that records share: each has its look and its way to ask.
 *
 *     const record = recordMoves(useAct(), { read: useOwner(id) });
 *     return moves(mayChange && record.edit(t("edit"), open), mayDelete && record.remove(t("delete"), { title, call }));
 */
export function recordMoves({ ask, send }: Writing, { of, read, row }: Options = {}) {
  const start =
    <Answer>(first: Start<Answer>, standard: { submit: string; destructive?: boolean }) =>
    () =>
      typeof first === "function"
        ? first()
        : ask({ ...standard, ...first, of, restsOn: read ? againOf(read) : row });
  return {
    edit: (label: string, run: () => void): Move => ({ key: "edit", icon: "edit", label, run }),
    /** It keeps its past and takes nothing new. */
    switchOff: <Answer>(label: string, first: Start<Answer>): Move => ({
      key: "off",
      icon: "block",
      label,
      run: start(first, { submit: label }),
    }),
    switchOn: <Answer>(label: string, write: Write<Answer>): Move => ({
      key: "on",
      icon: "restore",
      label,
      run: () => void send({ ...write, of }),
    }),
    remove: <Answer>(label: string, first: Start<Answer>): Move => ({
      key: "delete",
      icon: "trash",
      tone: "destructive",
      label,
      run: start(first, { submit: label, destructive: true }),
    }),
  };
}
