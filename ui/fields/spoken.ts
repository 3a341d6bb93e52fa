/** How a field is read out: the phone hears what is wrong with it as part of its name. */
export const spoken = (name: string, error: string | undefined, _line: string) => ({
  accessibilityLabel: error ? `${name}, ${error}` : name,
});
