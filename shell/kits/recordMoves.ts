import type { Asked, Write, Writing } from "./act";
import type { Move } from "./moves";

/** A question whose button says what the move does, unless it has words of its own. */
type Question<Answer> = Omit<Asked<Answer>, "submit" | "of"> & { submit?: string };

/**
 * The moves that records share: each has its look and its way to ask. `of` is the record's id, where one screen shows
 * several.
 *
 *     const record = recordMoves(useAct(), id);
 *     return moves(mayChange && record.edit(t("edit"), open), mayDelete && record.remove(t("delete"), { title, call }));
 */
export function recordMoves({ ask, send }: Writing, of?: string) {
  return {
    edit: (label: string, run: () => void): Move => ({ key: "edit", icon: "edit", label, run }),
    /** It keeps its past and takes nothing new. */
    switchOff: <Answer>(label: string, question: Question<Answer>): Move => ({
      key: "off",
      icon: "block",
      label,
      run: () => ask({ submit: label, ...question, of }),
    }),
    switchOn: <Answer>(label: string, write: Write<Answer>): Move => ({
      key: "on",
      icon: "restore",
      label,
      run: () => void send({ ...write, of }),
    }),
    remove: <Answer>(label: string, question: Question<Answer>): Move => ({
      key: "delete",
      icon: "trash",
      tone: "destructive",
      label,
      run: () => ask({ submit: label, destructive: true, ...question, of }),
    }),
  };
}
