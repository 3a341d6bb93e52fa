import { record } from "./record";
import type * as phone from "./share";

/** A browser keeps the file among its downloads. */
export const shareFile: typeof phone.shareFile = async ({ uri, name }, title, type) => {
  record("shared", { name, title, type });
  const link = document.createElement("a");
  link.href = uri;
  link.download = name;
  link.click();
};
