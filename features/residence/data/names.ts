import { partOf } from "@/shell/kits/list/recordInList";
import type { Read } from "@/shell/kits/read";
import { type BoardPosition, useBoardPositions } from "./board";

/** What the sheet of names makes or changes. */
const NAME_SHEET_KINDS = ["building-new", "building-edit", "position-new", "position-edit"] as const;
export type NameSheetKind = (typeof NAME_SHEET_KINDS)[number];

export const isNameKind = (value: unknown): value is NameSheetKind =>
  NAME_SHEET_KINDS.some((kind) => kind === value);

/** The floors of a building as typed: nothing said, a number, or undefined for what is neither. */
export function floorsOf(text: string): number | null | undefined {
  const typed = text.trim();
  if (!typed) return null;
  return /^[0-9]{1,3}$/.test(typed) ? Number(typed) : undefined;
}

/** One position of the board, in use or not. The server only gives them all. */
export const usePosition = (id: string): Read<BoardPosition> =>
  partOf(useBoardPositions(true), ({ results }) => results.find((each) => each.id === id));
