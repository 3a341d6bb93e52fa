/** What somebody else has put meanwhile where the user is at work. The field says it as it shows its own value. */
export type Theirs<Value> = { value: Value; words: (shown: string) => string };

/** What stands under a field: with somebody else's value, unless the field can't tell what that is. */
export function faultOf<Value>(
  error: string | undefined,
  theirs: Theirs<Value> | undefined,
  shownAs: (value: Value) => string | undefined,
): string | undefined {
  if (!error || !theirs) return error;
  const shown = shownAs(theirs.value);
  return shown === undefined ? error : theirs.words(shown || "—");
}
