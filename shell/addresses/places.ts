/*
 * Builds the addresses of screens and records that live inside the tabs. Screens shared by the
 * home and the more tab go through `nelvoTab`, so a caller in any tab passes its own and gets one
 * that holds the screen: `my-account` from units leads to `/more/my-account`. Screens of a single
 * tab have builders without a tab, or constants. Queries are added by `withParams`, which leaves
 * out empty values.
 */
import { withParams } from "./params";
import type { Param } from "./reads";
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

/** What some of them read from their address. */
interface PlaceReads {
  /**
   * A place that reads parameters must be listed here before `placeHref` accepts any for it.
   */
  budget: "year";
  buildings: "segment";
  contracts: "payee" | "name";
  documents: "category";
}
/**
 * For "contracts" this gives optional `payee` and `name`. A place that is not listed gets never,
 * so handing it parameters doesn't compile.
 */
type PlaceParams<Name> = Name extends keyof PlaceReads ? { [Key in PlaceReads[Name]]?: Param } : never;

/**
 * Only the literal tab "more" accepts the names of both lists, because the second list has no
 * screens elsewhere.
 */
export function placeHref<Name extends PlaceName | MorePlaceName>(
  tab: "more",
  place: Name,
  params?: PlaceParams<Name>,
): `/more/${Name}`;
/**
 * From any other tab just the shared places are allowed, and the result is under home or more.
 */
export function placeHref<Name extends PlaceName>(
  tab: RecordTab,
  place: Name,
  params?: PlaceParams<Name>,
): `/${PlaceTab}/${Name}`;
/**
 * Callers see the two overloads above, not this looser signature. From units, the budget with year
 * 2026 becomes `/more/budget?year=2026`.
 */
export function placeHref(tab: RecordTab, place: string, params?: Record<string, Param>): string {
  return withParams(`/${nelvoTab(tab)}/${place}`, params);
}

export const repairsHref = (tab: RecordTab) => placeHref(tab, "repairs");
export const potHref = (tab: RecordTab) => placeHref(tab, "pot");
export const noticesHref = (tab: RecordTab) => placeHref(tab, "notices");
/**
 * The year may be text, as it is when taken from a notification's link; undefined leaves the query
 * out.
 */
export const budgetHref = (tab: RecordTab, year?: number | string) => placeHref(tab, "budget", { year });
/** What is left to do before the residence starts. */
export const setupHref = (tab: RecordTab) => placeHref(tab, "residence-setup");
/** All contracts, or those of one supplier. */
export const contractsHref = (payee?: string, name?: string) =>
  placeHref("more", "contracts", { payee, name });

type PlaceRecordKind =
  | "announcement"
  | "announcement-paper"
  | "assembly"
  | "invoice"
  | "message"
  | "notice-batch"
  | "request"
  | "support-session";

/** Records that the home and the more tab alone hold. An invoice's number may hold a slash. */
const placeRecord = (kind: PlaceRecordKind) => (tab: RecordTab, id: string) =>
  `/${nelvoTab(tab)}/${kind}/${encodeURIComponent(id)}` as const;

/**
 * `placeRecord` fixes the kind and returns a function of tab and id, so `assemblyHref("units",
 * "a1")` gives `/more/assembly/a1`.
 */
export const assemblyHref = placeRecord("assembly");
export const announcementHref = placeRecord("announcement");
/** The paper of an announcement, for the notice board. */
export const boardPaperHref = placeRecord("announcement-paper");
/** One message of the vendor's news. */
export const newsItemHref = placeRecord("message");
/** One support request. */
export const requestHref = placeRecord("request");
export const supportSessionHref = placeRecord("support-session");
/**
 * Expects the number in its decoded form: `2026/12` becomes `/home/invoice/2026%2F12`, while a
 * number already encoded would have its percent sign encoded again.
 */
export const invoiceHref = placeRecord("invoice");
/** The form of a new batch of notices, or one batch. */
export const noticeBatchHref = (tab: RecordTab, id?: string) =>
  id ? placeRecord("notice-batch")(tab, id) : placeHref(tab, "notice-batch");

type AssemblyPlace =
  | "assembly-attendance"
  | "assembly-decisions"
  | "assembly-history"
  | "assembly-invitations"
  | "assembly-papers";

/**
 * The assembly's id goes into the path as it stands, so it must hold no slash or question mark.
 */
export const assemblyPlaceHref = (tab: RecordTab, place: AssemblyPlace, assembly: string) =>
  `/${nelvoTab(tab)}/${place}/${assembly}` as const;
/**
 * The paper is the record in the path and its assembly goes into the query, as in
 * `/home/assembly-paper/p1?assembly=a1`.
 */
export const assemblyPaperHref = (tab: RecordTab, assembly: string, paper: string) =>
  withParams(`/${nelvoTab(tab)}/assembly-paper/${paper}`, { assembly });

/**
 * These addresses belong to one tab and stay the same wherever the caller is.
 */
export const REMINDERS_HISTORY = "/reminders/history";
export const REMINDER_RULE = "/reminders/rule";
export const UNIT_IMPORTS = "/units/unit-imports";
export const unitImportHref = (id: string) => `/units/unit-import/${id}` as const;

export const SETTINGS = "/more/settings";
export const EXPENSE_CATEGORIES = "/more/expense-categories";
export const SUPPLIER_REFUNDS = "/more/supplier-refunds";
export const DOCUMENTS_TRASH = "/more/documents-trash";
export const PRINT_PREVIEW = "/more/print-preview";
export const PREFERENCES = "/more/preferences";
export const YEARLY_ACCOUNTS = "/more/yearly-accounts";
export const OWNER_CHANGES = "/more/owner-changes";
export const ACCESS_FOR_ALL = "/more/access-for-all";

type MoreRecordKind =
  "activity-entry" | "collection" | "deposit" | "staff" | "supplier-refund" | "unit-type" | "worker";

/**
 * Works like `placeRecord` but with the tab fixed, so the returned function needs the id alone:
 * `staffHref("s1")` gives `/more/staff/s1`. A new kind must be added to the type above first.
 */
const moreRecord = (kind: MoreRecordKind) => (id: string) => `/more/${kind}/${id}` as const;

export const unitTypeHref = moreRecord("unit-type");
export const staffHref = moreRecord("staff");
export const workerHref = moreRecord("worker");
export const collectionHref = moreRecord("collection");
export const depositHref = moreRecord("deposit");
export const supplierRefundRecordHref = moreRecord("supplier-refund");
/** One entry of the activity log. */
export const entryHref = moreRecord("activity-entry");
/**
 * The name is encoded into the query; without one the address ends at the id.
 */
export const buildingHistoryHref = (id: string, name?: string) =>
  withParams(`/more/building-history/${id}`, { name });
