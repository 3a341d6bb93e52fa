/*
 * Opens links by clicking an anchor that is never added to the page, after noting the request with
 * record.
 */
import type * as phone from "./links";
import { isDriven, record } from "./record";

export const openLink: typeof phone.openLink = async (url) => {
  // What follows may be the key of an authenticator.
  record("link", { url: url.replace(/\?.*/s, "") });
  const isPage = /^https?:/i.test(url);
  // When isDriven says so, links other than web pages count as opened without a click.
  if (!isPage && isDriven()) return true;
  const link = document.createElement("a");
  link.href = url;
  link.rel = "noopener";
  if (isPage) link.target = "_blank";
  link.click();
  return true;
};

export const openAppSettings: typeof phone.openAppSettings = async () => {
  record("settings");
  return true;
};
