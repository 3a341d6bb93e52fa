import type * as phone from "./clipboard";
import { isDriven, record } from "./record";

export const copyText: typeof phone.copyText = async (text) => {
  record("copied", { text });
  if (isDriven()) return true;
  try {
    // Only offered to pages served over https or from this machine.
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
};
