type Scalar = string | number | boolean;

/** Missing and null values are left out; a list gives its key once per element. */
export type Query = Readonly<Record<string, Scalar | readonly Scalar[] | null | undefined>>;

export type PathValues = Readonly<Record<string, string | number>>;

/** Dots between slashes, encoded or not, would lead out of their place in the address: a link may bring anything. */
const LEADS_AWAY = /(?:^|[/\\]|%2f|%5c)(?:\.|%2e){1,2}(?:$|[/\\]|%2f|%5c)/i;

export function fillPath(template: string, values: PathValues = {}): string {
  return template.replace(/\{(\w+)\}/g, (_hole, name: string) => {
    const value = values[name];
    if (value === undefined || value === null || LEADS_AWAY.test(String(value)))
      throw new TypeError(`Missing path value: ${name}`);
    return encodeURIComponent(value);
  });
}

export function queryString(query: Query = {}): string {
  const pairs = Object.entries(query).flatMap(([key, value]) => {
    const values = Array.isArray(value) ? value : [value];
    return values
      .filter((one) => one !== undefined && one !== null)
      .map((one) => `${encodeURIComponent(key)}=${encodeURIComponent(one)}`);
  });
  return pairs.length ? `?${pairs.join("&")}` : "";
}
