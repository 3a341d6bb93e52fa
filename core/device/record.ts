/*
 * What the browser twins did in place of the phone, for journeys to read at `NELVO_RECORD`.
 * It survives the page reload that stands for a restart of the app.
 */
type Entry = { what: string } & Readonly<Record<string, unknown>>;

declare global {
  var NELVO_RECORD: Entry[] | undefined;
}

/** A browser driven by a program waits for ever at a dialog that only a person can answer. */
export const isDriven = (): boolean => navigator.webdriver;

const KEY = "nelvo.record";

export function record(what: string, details: Readonly<Record<string, unknown>> = {}): void {
  globalThis.NELVO_RECORD ??= JSON.parse(sessionStorage.getItem(KEY) ?? "[]") as Entry[];
  globalThis.NELVO_RECORD.push({ ...details, what });
  sessionStorage.setItem(KEY, JSON.stringify(globalThis.NELVO_RECORD));
}
