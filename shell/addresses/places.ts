import type { Href } from "expo-router";
import { sheetHref } from "./params";
import { nelvoTab, type PlaceTab, type RecordTab } from "./tabs";

/** Screens of the home and the more tab. */
export type PlaceName =
  | "notifications"
  | "news"
  | "requests"
  | "support-sessions"
  | "subscription"
  | "subscription-credit-notes"
  | "subscription-payments"
  | "subscription-statement"
  | "invoices"
  | "terms"
  | "data-archive"
  | "my-account"
  | "my-sessions"
  | "avatars"
  | "assemblies"
  | "announcements"
  | "notices"
  | "notice-batch"
  | "balances"
  | "pot"
  | "repairs"
  | "budget"
  | "residence-setup";

/** Screens of the more tab alone. */
export type MorePlaceName =
  | "owners"
  | "units"
  | "owner-changes"
  | "access-for-all"
  | "buildings"
  | "cash"
  | "deposits"
  | "contributions"
  | "refunds"
  | "expenses"
  | "expense-categories"
  | "small-cash"
  | "suppliers"
  | "supplier-refunds"
  | "workers"
  | "contracts"
  | "equipment"
  | "board"
  | "documents"
  | "documents-trash"
  | "team"
  | "settings"
  | "preferences"
  | "placeholder-logos"
  | "print-preview"
  | "reports"
  | "yearly-accounts"
  | "activity";

export function placeHref<Name extends PlaceName | MorePlaceName>(tab: "more", place: Name): `/more/${Name}`;
export function placeHref<Name extends PlaceName>(tab: RecordTab, place: Name): `/${PlaceTab}/${Name}`;
export function placeHref(tab: RecordTab, place: string): string {
  return `/${nelvoTab(tab)}/${place}`;
}
export const officePlaceHref = placeHref;

export const repairsHref = (tab: RecordTab): Href => placeHref(tab, "repairs");
export const potHref = (tab: RecordTab): Href => placeHref(tab, "pot");
export const noticesHref = (tab: RecordTab): Href => placeHref(tab, "notices");
/** The form of a new batch of notices, or one batch. */
export const noticeBatchHref = (tab: RecordTab, id?: string): Href => {
  const form = placeHref(tab, "notice-batch");
  return id ? `${form}/${id}` : form;
};

/** One message of the vendor's news. */
export const newsItemHref = (tab: RecordTab, id: string): Href => `/${nelvoTab(tab)}/message/${id}`;
export const assemblyHref = (tab: RecordTab, id: string): Href => `/${nelvoTab(tab)}/assembly/${id}`;
export const announcementHref = (tab: RecordTab, id: string): Href => `/${nelvoTab(tab)}/announcement/${id}`;
/** One support request. */
export const requestHref = (tab: RecordTab, id: string): Href => `/${nelvoTab(tab)}/request/${id}`;
export const supportSessionHref = (tab: RecordTab, id: string): Href =>
  `/${nelvoTab(tab)}/support-session/${id}`;
/** Invoice numbers may hold a slash. */
export const invoiceHref = (tab: RecordTab, number: string): Href =>
  `/${nelvoTab(tab)}/invoice/${encodeURIComponent(number)}`;

export const NEW_ANNOUNCEMENT = "/meetings/announcement?tab=home";
export const REMINDERS_HISTORY = "/reminders/history";
export const EXPENSES = "/more/expenses";
export const SMALL_CASH = "/more/small-cash";
export const SUPPLIERS = "/more/suppliers";
export const DOCUMENTS = "/more/documents";
export const DOCUMENTS_TRASH = "/more/documents-trash";
export const PRINT_PREVIEW = "/more/print-preview";
export const PREFERENCES = "/more/preferences";
export const YEARLY_ACCOUNTS = "/more/yearly-accounts";
export const OWNER_CHANGES = "/more/owner-changes";
export const ACCESS_FOR_ALL = "/more/access-for-all";
export const UNIT_IMPORTS = "/units/unit-imports";

export const unitTypeHref = (id: string): Href => `/more/unit-type/${id}`;
export const unitImportHref = (id: string): Href => `/units/unit-import/${id}`;
export const staffHref = (id: string): Href => `/more/staff/${id}`;
/** One entry of the activity log. */
export const entryHref = (id: string): Href => `/more/activity-entry/${id}`;
export const buildingHistoryHref = (id: string, name: string): Href =>
  sheetHref(`/more/building-history/${id}`, { name });
