const PLACEHOLDER_LOGO_COUNT = 90;

/** The built-in logos as the server names them, in the order of the gallery: "l-01" to "l-90". */
export const PLACEHOLDER_LOGO_KEYS: readonly string[] = Array.from(
  { length: PLACEHOLDER_LOGO_COUNT },
  (_, index) => `l-${String(index + 1).padStart(2, "0")}`,
);
