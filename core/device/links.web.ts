import type * as phone from "./links";
import { record } from "./record";

export const openLink: typeof phone.openLink = async (url) => {
  record("link", { url });
  const link = document.createElement("a");
  link.href = url;
  link.rel = "noopener";
  if (/^https?:/i.test(url)) link.target = "_blank";
  link.click();
  return true;
};

export const openAppSettings: typeof phone.openAppSettings = async () => {
  record("settings");
  return true;
};
