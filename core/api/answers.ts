import type { Endpoint } from "./endpoints";

/**
 * What the server answers, call by call. Each feature adds its own in `data/calls.ts`:
 *
 *     declare module "@/core/api/answers" {
 *       interface Answers {
 *         "GET /owners/": PagedList<OwnerRow>;
 *       }
 *     }
 *
 * The app's reads and the demonstration server both go by it, so an answer of another shape does not compile.
 */
export interface Answers {
  "GET /auth/password-policy/": { min_length?: number | null };
}

/** Fails to compile as soon as a declared call is none of the server's. */
type Known<Call extends Endpoint> = Call;

/** `unknown` as long as nobody has declared it. */
export type AnswerOf<Call> = Call extends Known<keyof Answers> ? Answers[Call] : unknown;
