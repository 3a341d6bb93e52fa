import type * as phone from "./copies";

/** In the browser they lie in the page's memory. */
export const copies: typeof phone.copies = {
  fetch: async (uri) => uri,
  remove: async (uri) => URL.revokeObjectURL(uri),
  clear: async () => undefined,
};
