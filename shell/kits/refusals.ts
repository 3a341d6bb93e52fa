import { type ApiError, type FieldErrors, isApiError } from "@/core/api";
import { fieldsOf, written } from "./draft";

type NameIn<Draft> = keyof Draft & string;

export type FieldNames<Draft> = {
  /**
   * What the server calls a field, where that is not the draft's own name in its writing (`paidBy`: "paid_by").
   * A field may have several: `payee: ["payee_id", "worker_id"]`.
   */
  names?: { [Name in keyof Draft]?: string | readonly string[] };
  /**
   * Refusals that the form tells in its own way, by their code: under a field, in other words than the server's, or both,
   * `{ CASH_ALREADY_DEPOSITED: { field: "depositedOn", words: t("taken") } }`. The foot tells all others, as the server
   * words them. Words that take more than the code are for `explain`.
   */
  refusals?: Readonly<Record<string, { field?: NameIn<Draft>; words?: string }>>;
};

/** What the server refuses, told by the fields of the draft. */
export function refusalsOf<Draft extends object>(
  error: unknown,
  draft: Draft,
  { names, refusals }: FieldNames<Draft>,
) {
  const serverNames = (field: NameIn<Draft>) => [names?.[field] ?? written(field, "_")].flat();
  const { field: about, words } = (isApiError(error) && refusals?.[error.code]) || {};
  const refused = isApiError(error) ? fieldErrors(error, words, about && serverNames(about)[0]) : {};
  const fields = [...new Set([...fieldsOf(draft), ...fieldsOf(names ?? {})])];
  return {
    fields,
    /** The app's own, in place of the server's. */
    words,
    ofField: (field: NameIn<Draft>): string | undefined =>
      serverNames(field).flatMap((name) => refused[name] ?? [])[0]?.message,
    all: Object.entries(refused).flatMap(([name, list]) => {
      const field = fields.find((each) => serverNames(each).includes(name));
      return list.map(({ message }) => ({ field, message }));
    }),
  };
}

/** The sentence of some refusals is about one field, though the server doesn't say so. */
function fieldErrors({ message, errors }: ApiError, words?: string, name?: string): FieldErrors {
  if (!name) return errors;
  if (words) return { ...errors, [name]: [{ message: words }] };
  return message ? { [name]: [{ message }], ...errors } : errors;
}
