import { makeChoice } from "@/shell/kits/list/choice";
import type { ArrearsRow } from "./arrears";
import type { ReminderBody } from "./reminders";

/** The most units that one bulk reminder may carry. */
export const BULK_MAX_UNITS = 500;

/** Units chosen in the list for one reminder on all of them; the sheet that records it reads them too. */
export const bulkUnits = makeChoice<ArrearsRow>({ keyOf: ({ unit }) => unit.id, limit: BULK_MAX_UNITS });

export type ChosenUnit = { id: string; reference: string };

/** In the order in which they were chosen. */
export const chosenUnits = (): ChosenUnit[] =>
  [...bulkUnits.state.getState().chosen.values()].map(({ row: { unit } }) => unit);

export type BulkBody = ReminderBody & { unit_ids: string[]; skip_ineligible: boolean };

export const bulkBody = (
  units: readonly ChosenUnit[],
  reminder: ReminderBody,
  skipIneligible: boolean,
): BulkBody => ({ ...reminder, unit_ids: units.map(({ id }) => id), skip_ineligible: skipIneligible });

/** A unit that was left out of work on many, and why. */
export type SkippedUnit = { unit_id: string; reference: string; code: string };

export type BulkOutcome = { recorded: unknown[]; skipped: SkippedUnit[] };

/** Its words under `syndics.reminders.record`. */
export const skippedKey = (code: string) =>
  code === "UNIT_OWES_NOTHING"
    ? "refused.owesNothing"
    : code === "REMINDER_ALREADY_RECORDED"
      ? "refused.already"
      : "refused.notFound";
