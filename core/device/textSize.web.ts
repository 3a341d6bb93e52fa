import type * as phone from "./textSize";

declare global {
  /** A page is not told of such a setting; a journey sets what the phone would say. */
  var NELVO_TEXT_SIZE: number | undefined;
}

export const useTextSize: typeof phone.useTextSize = () => globalThis.NELVO_TEXT_SIZE ?? 1;
