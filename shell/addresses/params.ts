import type { Param, ParamsOf, Reads } from "./reads";

/** Empty, false and missing values are left out. */
export function keptParams(params: Record<string, Param>): Record<string, string> {
  return Object.fromEntries(
    Object.entries(params).flatMap(([key, value]) => (value ? [[key, String(value)]] : [])),
  );
}

/** An address with its parameters as a query. */
export function withParams<Path extends string>(
  path: Path,
  params: Record<string, Param> = {},
): Path | `${Path}?${string}` {
  const query = Object.entries(keptParams(params))
    .map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
    .join("&");
  return query ? `${path}?${query}` : path;
}

/** A form, a picker or a sheet over the tabs. */
export const sheetHref = <Path extends keyof Reads>(path: Path, params: ParamsOf<Path> = {}) =>
  withParams(path, params);
