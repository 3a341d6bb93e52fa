/*
 * What the browser twins did in place of the phone, for journeys to read at `NELVO_RECORD` as long as the page is open.
 * Anybody at this browser can read it: it never holds what was copied or shared, which may be a password.
 */
type Entry = { what: string } & Readonly<Record<string, unknown>>;

declare global {
  var NELVO_RECORD: Entry[] | undefined;
}

/** A browser driven by a program waits for ever at a dialog that only a person can answer. */
export const isDriven = (): boolean => navigator.webdriver;

export function record(what: string, details: Readonly<Record<string, unknown>> = {}): void {
  globalThis.NELVO_RECORD ??= [];
  globalThis.NELVO_RECORD.push({ ...details, what });
}
