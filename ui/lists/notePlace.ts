const sum = (widths: readonly number[]) => widths.reduce((all, width) => all + width, 0);

/**
 * Beside which written line a note stands: the first that leaves it room, whole. Beside a part of one it would be read
 * with that. Below zero when only a line of its own is left. All are widths, fact by fact.
 */
export const notePlace = (written: readonly (readonly number[])[], note: number, room: number): number =>
  written.findIndex((facts) => sum(facts) + note <= room);
