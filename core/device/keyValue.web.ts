/*
 * Keeps settings in localStorage; async turns whatever it throws into a rejected promise.
 */
import type * as phone from "./keyValue";

export const keyValue: typeof phone.keyValue = {
  read: async (key) => localStorage.getItem(key),
  write: async (key, value) => localStorage.setItem(key, value),
  remove: async (key) => localStorage.removeItem(key),
};
