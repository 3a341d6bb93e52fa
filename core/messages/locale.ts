import type { Language } from "../format";

let language: Language = "ar";

/** The language in which the server is asked to answer. */
export const locale = {
  get: (): Language => language,
  set: (next: Language): void => {
    language = next;
  },
};
