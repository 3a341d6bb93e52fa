/** What somebody else has put meanwhile where the user is at work. The field says it as it shows its own value. */
export type Theirs<Value> = { value: Value; words: (shown: string) => string };

/** What stands under a field: with somebody else's value, where the field knows how to show it. */
export const faultOf = <Value>(
  error: string | undefined,
  theirs: Theirs<Value> | undefined,
  shownAs: (value: Value) => string | undefined,
): string | undefined => (error && theirs ? theirs.words(shownAs(theirs.value) || "—") : error);
