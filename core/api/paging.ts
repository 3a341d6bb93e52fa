export const PAGE_SIZE = 25;

/** The answer of a list that is read page by page; the first page is 1. */
export type PagedList<Row, Summary = unknown> = {
  results: Row[];
  count: number;
  page: number;
  total_pages: number;
  summary?: Summary;
};

/** A list that comes in one answer. */
export type Choices<Row, Summary = unknown> = { results: Row[]; summary?: Summary };

export function nextPage({ page, total_pages }: Pick<PagedList<unknown>, "page" | "total_pages">) {
  return page < total_pages ? page + 1 : undefined;
}
