export type Param = string | number | boolean | null | undefined;

/** Empty, false and missing values are left out. */
export function keptParams(params: Record<string, Param>): Record<string, string> {
  return Object.fromEntries(
    Object.entries(params).flatMap(([key, value]) => (value ? [[key, String(value)]] : [])),
  );
}

/** The address of a sheet, with its parameters as a query. */
export function sheetHref<Path extends string>(
  path: Path,
  params: Record<string, Param> = {},
): Path | `${Path}?${string}` {
  const query = Object.entries(keptParams(params))
    .map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
    .join("&");
  return query ? `${path}?${query}` : path;
}
