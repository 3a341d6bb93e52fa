type RowSection<Row> = { key: string; title: string; data: Row[] };

/** Rows in the order they came, cut into sections where the title changes: a month, a day, a building. */
export function sectionsOf<Row>(rows: readonly Row[], titleOf: (row: Row) => string): RowSection<Row>[] {
  const sections: RowSection<Row>[] = [];
  for (const row of rows) {
    const title = titleOf(row);
    const last = sections.at(-1);
    if (last?.title === title) last.data.push(row);
    // A title may come back further down.
    else sections.push({ key: `${sections.length}-${title}`, title, data: [row] });
  }
  return sections;
}
