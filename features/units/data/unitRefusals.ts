import { ApiError, isApiError } from "@/core/api";

/** Refusals of a unit whose code alone tells which field they are about. */
const FIELD_OF = new Map([
  ["UNIT_REFERENCE_TAKEN", "reference"],
  ["UNIT_TYPE_INACTIVE", "unit_type_id"],
  ["UNIT_ATTACH_INVALID", "attached_to_id"],
  ["UNIT_NEEDS_MAIN_CONTACT", "owners"],
]);

/** Puts such a refusal under its field. */
export function placed(error: unknown): unknown {
  const field = isApiError(error) && FIELD_OF.get(error.code);
  if (!field || !error.message || error.errors[field]) return error;
  const { message, errors } = error;
  return new ApiError({ ...error, message, errors: { ...errors, [field]: [{ message }] } });
}

const ROW_FIELDS = ["year", "date", "amount", "note"] as const;
export type RowField = (typeof ROW_FIELDS)[number];

/** What the server calls a field of a row, by the place in which the row was sent. */
export const rowFieldName = (place: number, field: RowField) => `opening_history[${place}].${field}`;

/** Everything that it may refuse about the rows of an opening. */
export const historyNames = (count: number): string[] => [
  "opening_history",
  ...Array.from({ length: count }, (_, place) =>
    ROW_FIELDS.map((field) => rowFieldName(place, field)),
  ).flat(),
];
