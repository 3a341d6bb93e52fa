const SEARCH_MIN = 2;

/** What the server is asked to look for: one letter would match nearly every unit. */
export const searched = (text: string): string | undefined =>
  text.trim().length >= SEARCH_MIN ? text.trim() : undefined;
