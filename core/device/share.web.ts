import { copyText } from "./clipboard";
import { isDriven, record } from "./record";
import type * as phone from "./share";

export const tellsWhatWasTaken: typeof phone.tellsWhatWasTaken = true;

/** A browser keeps the file among its downloads. */
export const shareFile: typeof phone.shareFile = async ({ uri, name }, title, type) => {
  record("shared", { name, title, type });
  const link = document.createElement("a");
  link.href = uri;
  link.download = name;
  link.click();
};

/** Many browsers on computers have nothing to share a text with: there it is copied. */
export const shareText: typeof phone.shareText = async (text) => {
  record("shared");
  if (isDriven()) return true;
  if (!("share" in navigator)) return copyText(text);
  await navigator.share({ text });
  return true;
};
