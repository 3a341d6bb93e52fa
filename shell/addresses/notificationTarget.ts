/*
 * Turns the web link of a notification into an address in the app. The link loses its query,
 * fragment and trailing slashes and is then tried against the patterns of `TARGETS` in order; the
 * first match builds the address from the current tab and the captured id.
 */
import type { Href } from "expo-router";
import * as places from "./places";
import { contractHref, equipmentHref, paymentHref, repairHref, unitHref } from "./records";
import type { RecordTab } from "./tabs";

/**
 * `id` is an empty string when the pattern captures nothing; `link` is the untouched link, for a
 * target that needs its query.
 */
type Target = (tab: RecordTab, id: string, link: string) => Href;

/**
 * At least three characters, the first a letter or digit. Only the first captured group is used,
 * so other groups in a pattern are written as non-capturing.
 */
const ID = "([0-9A-Za-z][0-9A-Za-z-]{2,})";
/** What invoices go by; it may hold slashes, written as they are or encoded. */
const NUMBER = "([0-9A-Za-z].{2,})";
const otherThan = (word: string) => `(?!${word}$)${ID}`;

/** The pages of the web application that the phone has too, by the path of their link. */
const TARGETS: readonly (readonly [path: string, target: Target])[] = [
  ["/notifications", (tab) => places.placeHref(tab, "notifications")],
  [`/support/sessions/${ID}`, places.supportSessionHref],
  ["/support/sessions", (tab) => places.placeHref(tab, "support-sessions")],
  ["/subscription/data-archive", (tab) => places.placeHref(tab, "data-archive")],
  ["/settings(?:/residence)?", () => places.placeHref("more", "settings")],
  ["/owners/email-changes", () => places.OWNER_CHANGES],
  ["/owners/access-for-all", () => places.ACCESS_FOR_ALL],
  ["/support", (tab) => places.placeHref(tab, "requests")],
  [`/support/${ID}`, places.requestHref],
  ["/subscription", (tab) => places.placeHref(tab, "subscription")],
  ["/subscription/invoices", (tab) => places.placeHref(tab, "invoices")],
  [`/subscription/invoices/${NUMBER}`, (tab, number) => places.invoiceHref(tab, decoded(number))],
  ["/account/sessions", (tab) => places.placeHref(tab, "my-sessions")],
  ["/account(?:/security)?", (tab) => places.placeHref(tab, "my-account")],
  ["/news", (tab) => places.placeHref(tab, "news")],
  [`/news/${ID}`, places.newsItemHref],
  ["/assemblies/([0-9A-Za-z-]{3,})(?:/[a-z-]+)?", places.assemblyHref],
  [`/announcements/${otherThan("new")}`, places.announcementHref],
  [`/suppliers/contracts/${ID}`, contractHref],
  ["/suppliers/contracts", () => places.placeHref("more", "contracts")],
  [`/equipment/${otherThan("new")}`, equipmentHref],
  ["/equipment", () => places.placeHref("more", "equipment")],
  ["/pot/budget", (tab, _id, link) => budgetHref(tab, link)],
  [`/repairs/${ID}`, repairHref],
  [`/payments/${ID}`, paymentHref],
  [`/units/${otherThan("import")}`, unitHref],
];

/**
 * Undoes the link's encoding so that `invoiceHref` doesn't encode twice: `2026%2F12` becomes
 * `2026/12` and is encoded once again there. A malformed sequence makes `decodeURIComponent`
 * throw, and the text is then used as it came.
 */
function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

function budgetHref(tab: RecordTab, link: string): Href {
  // Four digits must be followed by `&`, `#` or the end, so `year=20261` gives undefined and the
  // address carries no year.
  const year = /[?&]year=(\d{4})(?:[&#]|$)/.exec(link)?.[1];
  return places.budgetHref(tab, year);
}

/** The screen that a notification's web link names, or nothing when only the web application has it. */
export function notificationTarget(link: unknown, tab: RecordTab): Href | undefined {
  if (typeof link !== "string") return undefined;
  // The query goes first, since slashes before it are at the end only once it is cut off.
  const path = link.replace(/[?#].*$/s, "").replace(/\/+$/, "");
  for (const [pattern, target] of TARGETS) {
    // The anchors make the pattern cover the whole path, so a full web address or an extra segment
    // finds no match.
    const match = new RegExp(`^${pattern}$`).exec(path);
    if (match) return target(tab, match[1] ?? "", link);
  }
  return undefined;
}
