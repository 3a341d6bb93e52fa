import type { Endpoint } from "@/core/api/endpoints";
import type { Words } from "../world/words";
import type { Category, KindName } from "./records";
import { ABOUT_KINDS } from "./records";

/** The calls that change something. */
export type Write = Extract<Endpoint, `${"POST" | "PUT" | "PATCH" | "DELETE"} ${string}`>;

/** What the log says of a call: to what kind of record it does something, and what that is. */
export interface Line {
  kind: KindName;
  label: Words;
  category: Category;
}

/** The lines of the calls that concern one kind of record. */
export function about<Call extends Endpoint>(
  kind: KindName,
  labels: Record<Call, readonly [fr: string, ar: string]>,
  category: Category = ABOUT_KINDS[kind].category,
): Record<Call, Line> {
  const lines = Object.entries<readonly [string, string]>(labels);
  return Object.fromEntries(
    lines.map(([call, [fr, ar]]) => [call, { kind, label: { fr, ar }, category }]),
  ) as Record<Call, Line>;
}

/** Calls that the log leaves out. */
export const untold = <Call extends Write>(...calls: Call[]): Record<Call, null> =>
  Object.fromEntries(calls.map((call) => [call, null])) as Record<Call, null>;
