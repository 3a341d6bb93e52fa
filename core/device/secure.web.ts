import type * as phone from "./secure";

/** A browser has no encrypted storage: it only ever shows the demonstration residence, whose tokens are worth nothing. */
export const secure: typeof phone.secure = {
  read: async (key) => localStorage.getItem(key),
  write: async (key, value) => localStorage.setItem(key, value),
  remove: async (key) => localStorage.removeItem(key),
};
