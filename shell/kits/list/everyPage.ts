import type { PagedList } from "@/core/api";

const PAGE = 100;
/** So many are read at once. */
export const AT_ONCE = 4;

/** Every row of a list that is only of use as a whole. */
export async function everyPage<Row>(
  read: (page: { page: number; page_size: number }) => Promise<PagedList<Row>>,
): Promise<Row[]> {
  const first = await read({ page: 1, page_size: PAGE });
  const rows = [...first.results];
  for (let next = 2; next <= first.total_pages; next += AT_ONCE) {
    const length = Math.min(AT_ONCE, first.total_pages - next + 1);
    const pages = await Promise.all(
      Array.from({ length }, (_, index) => read({ page: next + index, page_size: PAGE })),
    );
    rows.push(...pages.flatMap(({ results }) => results));
  }
  return rows;
}
