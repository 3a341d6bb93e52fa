import type { Endpoint } from "./endpoints";

/**
 * What the server answers, call by call, and what it is sent. Each feature adds its own in `data/calls.ts`:
 *
 *     declare module "@/core/api/answers" {
 *       interface Answers {
 *         "GET /owners/": PagedList<OwnerRow>;
 *       }
 *       interface Bodies {
 *         "PATCH /owners/{owner_id}/": Partial<OwnerBody>;
 *       }
 *     }
 *
 * The app and the demonstration server both go by it: an answer of another shape does not compile, nor does a write
 * without its body, or with a field that the server doesn't know.
 */
export interface Answers {
  "GET /auth/password-policy/": { min_length?: number | null };
}

/** What goes out with a write. One that isn't here has no fields. */
export interface Bodies {
  "POST /auth/sign-in/": { email: string; password: string; client_kind: "MOBILE" };
}

/** Fails to compile as soon as a declared call is none of the server's. */
type Known<Call extends Endpoint> = Call;

/** `unknown` as long as nobody has declared it. */
export type AnswerOf<Call> = Call extends Known<keyof Answers> ? Answers[Call] : unknown;

export type BodyOf<Call> = Call extends Known<keyof Bodies> ? Bodies[Call] : object;

/** The fields of a file that is sent have no types. */
type NameIn<Body> = Body extends FormData ? string : Body extends unknown ? keyof Body : never;

/** The names that the server knows in a body; none as long as nobody has declared it. */
export type FieldName<Call> = Call extends keyof Bodies ? NameIn<Bodies[Call]> & string : never;

/** The names of what would be sent, and never read. */
export type Unread<Call, Given> = Exclude<NameIn<Given>, FieldName<Call>>;

type Field<Body> = Body extends FormData ? never : Body extends object ? keyof Body & string : never;
type BodyField = { [Call in keyof Bodies]: Field<Bodies[Call]> }[keyof Bodies];

/** What the server calls a field that it refuses: one of a body, a place in a list, or what several fields tell together. */
export type RefusedField = BodyField | `${BodyField}${"." | "["}${string}` | "repaired_by";
