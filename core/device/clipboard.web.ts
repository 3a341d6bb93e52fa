import type * as phone from "./clipboard";
import { record } from "./record";

export const copyText: typeof phone.copyText = async (text) => {
  record("copied", { text });
  // Only offered to pages served over https or from this machine.
  await navigator.clipboard?.writeText(text).catch(() => undefined);
  return true;
};
