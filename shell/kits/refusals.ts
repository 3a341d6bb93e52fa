import { type ApiError, type FieldErrors, isApiError } from "@/core/api";
import { fieldsOf, written } from "./draft";

type NameIn<Draft> = keyof Draft & string;

export type FieldNames<Draft> = {
  /**
   * What the server calls a field, where that is not the draft's own name in its writing (`paidBy`: "paid_by").
   * A field may have several: `payee: ["payee_id", "worker_id"]`.
   */
  names?: { [Name in keyof Draft]?: string | readonly string[] };
  /** Refusals whose own sentence is about one field, by their code: `{ UNIT_REFERENCE_TAKEN: "reference" }`. */
  codes?: Readonly<Record<string, NameIn<Draft>>>;
};

/** What the server refuses, told by the fields of the draft. */
export function refusalsOf<Draft extends object>(
  error: unknown,
  draft: Draft,
  { names, codes }: FieldNames<Draft>,
) {
  const serverNames = (field: NameIn<Draft>) => [names?.[field] ?? written(field, "_")].flat();
  const refused = isApiError(error) ? fieldErrors(error, (code) => codes?.[code], serverNames) : {};
  const fields = [...new Set([...fieldsOf(draft), ...fieldsOf(names ?? {})])];
  return {
    fields,
    ofField: (field: NameIn<Draft>): string | undefined =>
      serverNames(field).flatMap((name) => refused[name] ?? [])[0]?.message,
    all: Object.entries(refused).flatMap(([name, list]) => {
      const field = fields.find((each) => serverNames(each).includes(name));
      return list.map(({ message }) => ({ field, message }));
    }),
  };
}

/** The sentence of some refusals is about one field, though the server doesn't say so. */
function fieldErrors<Name extends string>(
  { code, message, errors }: ApiError,
  fieldOf: (code: string) => Name | undefined,
  serverNames: (field: Name) => readonly string[],
): FieldErrors {
  const field = fieldOf(code);
  const [name = ""] = field && message ? serverNames(field) : [];
  return name ? { [name]: [{ message }], ...errors } : errors;
}
