/*
 * What comes from outside, an answer, a link or a stored file, is looked at before it is believed.
 */

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

export const isText = (value: unknown): value is string => typeof value === "string";

/** A member of whatever it is, or nothing. */
export const member = (value: unknown, name: string): unknown => (isRecord(value) ? value[name] : undefined);

/** The trimmed text that stands there; empty for anything else. */
export const textAt = (value: unknown, name: string): string => {
  const found = member(value, name);
  return isText(found) ? found.trim() : "";
};
