import { dialledPhone } from "../format";
import { CHAT_HOST } from "../settings";
import { showDialog } from "./dialogs";
import { openLink } from "./links";

export const telUrl = (phone: string): string => `tel:${dialledPhone(phone)}`;
export const smsUrl = (phone: string): string => `sms:${dialledPhone(phone)}`;
export const whatsappUrl = (phone: string): string =>
  `https://${CHAT_HOST}/${dialledPhone(phone).replace(/\+/g, "")}`;
export const mailUrl = (address: string): string => `mailto:${address.trim()}`;

/** Opens a link in the app that knows it; a phone without one says so. */
export async function openContact(link: string, texts: { title: string; ok: string }): Promise<void> {
  if (!(await openLink(link))) showDialog({ title: texts.title, buttons: [{ label: texts.ok }] });
}
