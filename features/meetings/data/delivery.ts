import type { IsoDay } from "@/core/format";
import { makeChoice } from "@/shell/kits/choice";
import { type AssemblyLine, BULK_MAX_LINES, type GivenHow } from "./lines";

/** Lines chosen for one delivery; the sheet that notes it lets go of them. */
export const linesToGive = makeChoice<AssemblyLine>({ keyOf: ({ id }) => id, limit: BULK_MAX_LINES });

export type DeliveryDraft = { how: GivenHow; on: IsoDay; note: string };

/** What is known of a line's delivery; of a new one, that it is made today. */
export const deliveryOf = (line: AssemblyLine | null, today: IsoDay): DeliveryDraft => ({
  how: line?.given_how ?? "BY_HAND",
  on: line?.given_on ?? today,
  note: line?.given_note ?? "",
});

/** A note that was emptied is sent empty, or the server would keep it; several lines keep those they have. */
export const deliveryBody = ({ how, on, note }: DeliveryDraft, noteBefore: string) => ({
  given_how: how,
  given_on: on,
  ...((note.trim() || noteBefore) && { given_note: note.trim() }),
});

export const CLEARED_DELIVERY = { given_how: null, given_on: null, given_note: "" };
