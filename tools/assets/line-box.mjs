/**
 * The app's lines are lower than the Arabic face asks for. By its own measures the letters would then stand so low
 * that "ي" loses its dots at the end of an element; by these they stand in the middle of the line.
 */
export function centreLetters(tables) {
  const [above, below] = [1100, -560];
  const lines = tables.get("hhea");
  const windows = tables.get("OS/2");
  for (const [table, at] of [
    [lines, 4],
    [windows, 68],
  ]) {
    table.writeInt16BE(above, at);
    table.writeInt16BE(below, at + 2);
  }
}
