/** Amounts are whole centimes: exact as long as a residence holds less than ninety thousand billion dirhams. */
export type Centimes = number;

export function decimal(centimes: Centimes): string {
  const digits = String(Math.abs(centimes)).padStart(3, "0");
  return `${centimes < 0 ? "-" : ""}${digits.slice(0, -2)}.${digits.slice(-2)}`;
}

/** As a number, for the cells of a workbook. */
export const dirhams = (centimes: Centimes): number => Number(decimal(centimes));

/** Null where there is no amount. */
export const decimalOrNull = (centimes: Centimes | null | undefined): string | null =>
  centimes == null ? null : decimal(centimes);

/** Reads an amount as the client sends it; anything else is no amount. */
export function centimesOf(text: string): Centimes | null {
  const parts = /^(-?)(\d{1,12})(?:\.(\d{1,2}))?$/.exec(text);
  if (!parts) return null;
  const [, sign, whole, part = ""] = parts;
  const size = Number(`${whole}${part.padEnd(2, "0")}`);
  return sign && size ? -size : size;
}

export const sum = <Item>(items: Iterable<Item>, amount: (item: Item) => Centimes): Centimes => {
  let total = 0;
  for (const item of items) total += amount(item);
  return total;
};
