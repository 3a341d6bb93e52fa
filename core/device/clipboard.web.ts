import type * as phone from "./clipboard";

export const copyText: typeof phone.copyText = async (text) => {
  try {
    // Only offered to pages served over https or from this machine.
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
};
