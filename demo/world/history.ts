import type { IsoInstant } from "./days";
import type { Centimes } from "./money";
import type { Unit } from "./unit";
import type { Words } from "./words";

/** A text, the same in both languages or not, or an amount of money. */
export type Told = string | Words | Centimes | null;

/** A field that was changed. What the log is not to repeat has no values. */
export type Change = { label: Words; before: Told; after: Told } | { label: Words; changed: true };

export interface Happening {
  id: string;
  /** The record that it happened to, as "units unit-3". */
  record: string;
  label: Words;
  summary: string;
  /** The units that the summary names, where it was done to several at once. */
  units?: readonly Unit[];
  actor: string;
  at: IsoInstant;
}

/** The same as a line of the residence's log. */
export interface Activity extends Happening {
  category: string;
  /** What kind of thing was done; the label may say more. */
  action: Words;
  /** What the record was called then. */
  name: Told;
  inSupportSession: boolean;
  changes: readonly Change[];
  /** Other records that came in with it: their histories begin here. */
  brought?: readonly string[];
}
