/*
 * What comes from outside, an answer, a link or a stored file, is looked at before it is believed.
 */

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

export const isText = (value: unknown): value is string => typeof value === "string";

/** A member of whatever it is, or nothing. */
export const member = (value: unknown, name: string): unknown => (isRecord(value) ? value[name] : undefined);

/** The trimmed text that stands there; empty for anything else. */
export const textAt = (value: unknown, name: string): string => {
  const found = member(value, name);
  return isText(found) ? found.trim() : "";
};

/** A record in which each of these is text. */
export const hasTexts = <Name extends string>(
  value: unknown,
  ...names: readonly Name[]
): value is Record<Name, string> => isRecord(value) && names.every((name) => isText(value[name]));

export const isRecords = (value: unknown): boolean => Array.isArray(value) && value.every(isRecord);

/**
 * For the `select` of a read that badges, banners and watchers take from on every screen: an answer that lacks what they
 * need is a failed read, and never breaks the screen around them.
 */
export const sound =
  <Answer>(holds: (answer: Answer) => boolean) =>
  (answer: Answer): Answer => {
    if (!holds(answer)) throw new Error("The answer lacks what is taken from it.");
    return answer;
  };

export const soundCount = sound(({ count }: { count: number }) => typeof count === "number");
