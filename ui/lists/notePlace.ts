/** After how many facts of which written line a note stands. */
export type NotePlace = { line: number; after: number };

type Drawn = { line: number; from: number; facts: readonly number[] };

const sum = (widths: readonly number[]) => widths.reduce((all, width) => all + width, 0);

/** What stands side by side once the facts of a written line have wrapped. */
function drawn(widths: readonly number[], line: number, room: number): Drawn[] {
  const rows: Drawn[] = [];
  let facts: number[] = [];
  widths.forEach((width, index) => {
    if (!facts.length || sum(facts) + width > room) {
      facts = [];
      rows.push({ line, from: index, facts });
    }
    facts.push(width);
  });
  return rows;
}

/**
 * Beside the first line that has room for the note; else a line gives it room by handing its last facts on to the
 * next. Null when only a line of its own, after all others, is left. All are widths, line by line.
 */
export function notePlace(
  written: readonly (readonly number[])[],
  note: number,
  room: number,
): NotePlace | null {
  const rows = written.flatMap((widths, line) => drawn(widths, line, room));
  const free = rows.find(({ facts }) => sum(facts) + note <= room);
  if (free) return { line: free.line, after: free.from + free.facts.length };
  for (const { line, from, facts } of rows)
    for (let kept = facts.length - 1; kept > 0; kept--)
      if (sum(facts.slice(0, kept)) + note <= room) return { line, after: from + kept };
  return null;
}
