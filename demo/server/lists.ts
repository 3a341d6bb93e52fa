import type { PagedList } from "@/core/api";
import type { CursorList } from "@/shell/kits/list/paged";
import type { Query } from "./input";
import { alreadyCancelled, notFound } from "./refusal";
import { folded, type Searched, searcher } from "./search";

type Sortable = string | number | null;
type Orders<Item> = Record<string, (item: Item) => Sortable>;
type Filters<Item> = Record<string, (item: Item) => string | boolean | null | undefined>;

interface ListRules<Item> {
  search?: (item: Item) => Searched;
  /** What an item is to each filter of the query, by its name there. A query may name several values, with commas. */
  filters?: Filters<Item>;
  /** Orders that the client may ask for, by their name. */
  orders?: Orders<Item>;
}

/** Puts names in their order by plain comparison: "A2" before "A10", "Ébène" beside "ebene". */
const sortKey = (text: string) => folded(text).replace(/\d+/g, (digits) => digits.padStart(8, "0"));

/** The order that most lists may be asked for. */
export const byName = { name: ({ name }: { name: string }) => sortKey(name) };

function compare(one: Sortable, other: Sortable): number {
  if (one === other) return 0;
  if (one === null || other === null) return one === null ? -1 : 1;
  return one < other ? -1 : 1;
}

function filtered<Item>(query: Query, items: readonly Item[], filters: Filters<Item>): Item[] {
  const asked = Object.entries(filters).flatMap(([name, told]) => {
    const values = query.text(name).split(",").filter(Boolean);
    return values.length ? [(item: Item) => values.includes(String(told(item) ?? ""))] : [];
  });
  return items.filter((item) => asked.every((fits) => fits(item)));
}

/** Narrows, searches and orders as the query asks: what is called just so comes first. Items that tie keep their order. */
export function found<Item>(query: Query, items: readonly Item[], rules: ListRules<Item>): Item[] {
  const { search, filters = {}, orders = {} } = rules;
  const text = search && query.text("search");
  const answers = text ? searcher(text) : null;
  const rows = filtered(query, items, filters).flatMap((item) => {
    const answer = answers && search ? answers(search(item)) : "found";
    return answer ? [{ item, place: answer === "called" ? 0 : 1 }] : [];
  });
  const asked = query.text("ordering").split(",").filter(Boolean);
  const steps = asked.flatMap((name) => {
    const value = orders[name.replace(/^-/, "")];
    return value ? [{ value, sign: name.startsWith("-") ? -1 : 1 }] : [];
  });
  const keyed = rows.map(({ item, place }) => ({ item, place, keys: steps.map((step) => step.value(item)) }));
  keyed.sort((one, other) => {
    if (one.place !== other.place) return one.place - other.place;
    for (const [index, step] of steps.entries()) {
      const order = compare(one.keys[index] ?? null, other.keys[index] ?? null);
      if (order) return order * step.sign;
    }
    return 0;
  });
  return keyed.map(({ item }) => item);
}

/** The item that a path names. */
export function itemIn<Item extends { id: string }>(items: readonly Item[], id: string): Item {
  const item = items.find((each) => each.id === id);
  if (!item) throw notFound();
  return item;
}

/** Records that are never erased: they are cancelled with a reason, once, and stay to be seen. */
export function cancellable<Item extends { id: string; cancelReason: string | null }>(
  items: readonly Item[],
  id: string,
): Item {
  const item = itemIn(items, id);
  if (item.cancelReason !== null) throw alreadyCancelled();
  return item;
}

/** Cuts the page that the query asks for; only its rows are written out. */
export function paged<Item, Row>(
  query: Query,
  items: readonly Item[],
  row: (item: Item) => Row,
): PagedList<Row> {
  const size = Math.min(query.count("page_size", 25), 200);
  const page = query.count("page", 1);
  return {
    results: items.slice((page - 1) * size, page * size).map(row),
    count: items.length,
    page,
    total_pages: Math.max(1, Math.ceil(items.length / size)),
  };
}

/** The same for lists that are read on from where the last page ended. */
export function cursorPaged<Item extends { id: string }, Row>(
  query: Query,
  items: readonly Item[],
  row: (item: Item) => Row,
): CursorList<Row> {
  const size = Math.min(query.count("page_size", 25), 200);
  const after = query.text("after");
  const start = after ? items.findIndex(({ id }) => id === after) + 1 : 0;
  const page = items.slice(start, start + size);
  const more = start + size < items.length;
  return { results: page.map(row), next_cursor: more ? (page.at(-1)?.id ?? null) : null };
}
