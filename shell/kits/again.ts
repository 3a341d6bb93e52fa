import { isGone } from "@/core/api";

/** Reads once more what a press rests on, and tells whether it still stands as it did. */
export type Again = () => Promise<boolean>;

/** Why a press has to wait that only goes by something, if it does: that has changed, or can't be read. */
export const whyNot = (about: Again): Promise<"news" | "unread" | undefined> =>
  inTime(about()).then(
    (isSame) => (isSame ? undefined : "news"),
    // Whoever may not see it goes by nothing.
    (error) => (isGone(error) ? undefined : "unread"),
  );

/** A read is tried twice: on a dead line that would hold a form longer than sending it does. */
const PATIENCE_MS = 30_000;

export function inTime<T>(work: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(reject, PATIENCE_MS);
  });
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
}
