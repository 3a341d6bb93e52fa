import type { RefusedField } from "@/core/api/answers";
/** Refusals of a unit whose code alone tells which field they are about. */
export const UNIT_REFUSALS = {
  UNIT_REFERENCE_TAKEN: { field: "reference" },
  UNIT_TYPE_INACTIVE: { field: "unitTypeId" },
  UNIT_ATTACH_INVALID: { field: "apartment" },
  UNIT_NEEDS_MAIN_CONTACT: { field: "owners" },
} as const;

const ROW_FIELDS = ["year", "date", "amount", "note"] as const;
export type RowField = (typeof ROW_FIELDS)[number];

/** What the server calls a field of a row, by the place in which the row was sent. */
export const rowFieldName = (place: number, field: RowField) => `opening_history[${place}].${field}` as const;

/** Everything that it may refuse about the rows of an opening. */
export const historyNames = (count: number): RefusedField[] => [
  "opening_history",
  ...Array.from({ length: count }, (_, place) =>
    ROW_FIELDS.map((field) => rowFieldName(place, field)),
  ).flat(),
];
