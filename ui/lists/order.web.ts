import type * as phone from "./order";

/** Marks a row with its place in the list. */
export const placed: typeof phone.placed = (index) => ({ dataSet: { row: index } });

const placeOf = (row: Element) => Number(row.getAttribute("data-row"));
const places = new WeakMap<Element, number>();

const ownHeight = Object.getOwnPropertyDescriptor(Element.prototype, "clientHeight")?.get;
const heights = new WeakMap<Element, number>();

/**
 * Under another screen a browser gives no row a height, and the list would draw all that it has to fill its own. There
 * each stays as high as it was.
 */
const heldOpen = {
  clientHeight: {
    get(this: Element): number {
      const height = ownHeight?.call(this) || heights.get(this) || 0;
      heights.set(this, height);
      return height;
    },
  },
};

/**
 * A row that comes into sight is drawn in the place of one that has left, and there the Tab key and a screen reader
 * would meet it. Each stands where its position says, so that their order in the page is free.
 */
export const sortRows: typeof phone.sortRows = (list) => {
  const parent = list instanceof HTMLElement && list.querySelector("[data-row]")?.parentElement;
  if (!parent) return;
  const rows = [...parent.children].sort((one, other) => placeOf(one) - placeOf(other));
  const put = (mayMove: (row: Element) => boolean) =>
    rows.reduceRight<Element | null>((next, row) => {
      if (row.nextElementSibling !== next && mayMove(row)) parent.insertBefore(row, next);
      return row;
    }, null);
  // Moving those that have a new place is mostly enough, and leaves the others alone.
  put((row) => places.get(row) !== placeOf(row));
  put(() => true);
  for (const row of rows) {
    places.set(row, placeOf(row));
    if (!Object.hasOwn(row, "clientHeight")) Object.defineProperties(row, heldOpen);
  }
};
