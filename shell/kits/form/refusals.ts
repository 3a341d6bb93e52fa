import { type ApiError, type FieldErrors, isApiError } from "@/core/api";
import type { RefusedField } from "@/core/api/answers";
import { member } from "@/core/guards";
import { fieldsOf, same, written } from "./draft";

type NameIn<Draft> = keyof Draft & string;

export type FieldNames<Draft> = {
  /**
   * What the server calls a field, where that is not the draft's own name in its writing (`paidBy`: "paid_by").
   * A field may have several: `payee: ["payee_id", "worker_id"]`.
   */
  names?: { [Name in keyof Draft]?: RefusedField | readonly RefusedField[] };
  /**
   * Refusals that the form tells in its own way, by their code: under a field, in other words than the server's, or both,
   * `{ CASH_ALREADY_DEPOSITED: { field: "depositedOn", words: t("taken") } }`. The foot tells all others, as the server
   * words them. Words that take more than the code are for `explain`.
   */
  refusals?: Readonly<Record<string, { field?: NameIn<Draft>; words?: string }>>;
};

/** What a form holds, and what it sends of that. */
type Filled<Draft> = { draft: Draft; body: object };

/**
 * What the server refuses, told by the fields of the draft. It refused what was `sent`: a field that holds something else
 * by now is no longer told about.
 */
export function refusalsOf<Draft extends object>(
  error: unknown,
  { names, refusals }: FieldNames<Draft>,
  filled: Filled<Draft>,
  sent = filled,
) {
  const { draft } = filled;
  const serverNames = (field: NameIn<Draft>) => [names?.[field] ?? written(field, "_")].flat();
  const { field: about, words } = (isApiError(error) && refusals?.[error.code]) || {};
  const refused = isApiError(error) ? fieldErrors(error, words, about && serverNames(about)[0]) : {};
  const fields = [...new Set([...fieldsOf(draft), ...fieldsOf(names ?? {})])];
  const fieldOf = (name: string) => fields.find((field) => serverNames(field).includes(name));

  // One value of the body may be made of several fields, so that is asked first.
  const isMended = (name: string) => {
    const [before, after] = [valueIn(sent.body, name), valueIn(filled.body, name)];
    if (before !== undefined || after !== undefined) return !same(before, after);
    const field = fieldOf(name);
    return !!field && !same(sent.draft[field], draft[field]);
  };
  const refusedNames = Object.keys(refused);
  const standing = refusedNames.filter((name) => !isMended(name));
  return {
    fields,
    /** The app's own, in place of the server's. */
    words,
    /** All that was refused holds something else by now. */
    isMended: refusedNames.length > 0 && !standing.length,
    ofField: (field: NameIn<Draft>): string | undefined =>
      serverNames(field).flatMap((name) => (standing.includes(name) && refused[name]) || [])[0]?.message,
    all: standing.flatMap((name) =>
      (refused[name] ?? []).map(({ message }) => ({ field: fieldOf(name), message })),
    ),
  };
}

/** In a list the server names the place: `lines[2].amount`. */
const valueIn = (body: object, name: string): unknown =>
  name
    .split(/\W+/)
    .filter(Boolean)
    .reduce<unknown>((at, key) => (Array.isArray(at) ? at[Number(key)] : member(at, key)), body);

/** The sentence of some refusals is about one field, though the server doesn't say so. */
function fieldErrors({ message, errors }: ApiError, words?: string, name?: string): FieldErrors {
  if (!name) return errors;
  if (words) return { ...errors, [name]: [{ message: words }] };
  return message ? { [name]: [{ message }], ...errors } : errors;
}
