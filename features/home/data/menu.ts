/*
 * Lists what the More tab offers, by group, and a shorter list for simple mode. Each entry ties a
 * title key to a permission rule, an icon and an address. The full menu passes through a check by
 * the compiler: a place must either have an entry there or be named among those that other screens
 * lead to. The simple menu isn't checked.
 */
import type { Href } from "expo-router";
import { type MorePlaceName, type PlaceName, placeHref } from "@/shell/addresses";
import { type PermissionRule, WHOLE_BOOKS } from "@/shell/permissions";
import type { IconName } from "@/ui";

/**
 * One of these rights is enough to be offered the reports.
 */
const ANY_REPORT = { any: ["payments.see", "expenses.see", "charges.see", "owners.see"] } as const;

type Place = PlaceName | MorePlaceName;

/** Places that the menu leaves to other screens. */
type LedToElsewhere =
  | "access-for-all"
  | "avatars"
  | "data-archive"
  | "deposits"
  | "documents-trash"
  | "expense-categories"
  | "invoices"
  | "my-account"
  | "my-sessions"
  | "notice-batch"
  | "notices"
  | "owner-changes"
  | "placeholder-logos"
  | "preferences"
  | "print-preview"
  | "residence-setup"
  | "subscription-credit-notes"
  | "subscription-payments"
  | "subscription-statement"
  | "supplier-refunds"
  | "support-sessions"
  | "terms"
  | "units"
  | "yearly-accounts";

/**
 * The type parameters keep key and place as literals; widened to string or Place, they would leave
 * the check below nothing to compare. Without an address of its own, an entry opens its place in
 * the More tab. Unit types pass one, since they share the buildings place and differ only by
 * segment.
 */
const entry = <Key extends string, Name extends Place>(
  key: Key,
  rule: PermissionRule,
  icon: IconName,
  place: Name,
  href: Href = placeHref("more", place),
) => ({ key, rule, icon, place, href });

type Menu = Record<string, readonly { place: Place }[]>;
/**
 * The places left once those led to elsewhere and those in the menu are taken away. Remove the
 * budget entry and "budget" remains, so whole asks for a nothingLeadsTo property that the menu
 * lacks, and the error names the place.
 */
type Forgotten<M extends Menu> = Exclude<Place, LedToElsewhere | M[keyof M][number]["place"]>;

/** Doesn't compile as long as nothing leads to a place. */
const whole = <M extends Menu>(
  menu: M & ([Forgotten<M>] extends [never] ? unknown : { nothingLeadsTo: Forgotten<M> }),
): M => menu;

/** The places of the More tab, by group. An entry's key names its title. */
export const MENU = whole({
  groupResidence: [
    entry(
      "unit_types",
      "units.see",
      "tag",
      "buildings",
      placeHref("more", "buildings", { segment: "types" }),
    ),
    entry("buildings", "units.see", "domain", "buildings"),
    entry("owners", "owners.see", "owners", "owners"),
    entry("board", "board.see", "people", "board"),
    entry("team", "team.see", "badge", "team"),
    entry("workers", "payees.see", "worker", "workers"),
    entry("settings", "self", "settings", "settings"),
  ],
  groupMoneyIn: [
    entry("unit_accounts", "charges.see", "units", "balances"),
    entry("cash", "payments.see", "cash", "cash"),
    entry("contributions", "contributions.see", "contribution", "contributions"),
    entry("refunds", "payments.see", "refund", "refunds"),
  ],
  groupMoneyOut: [
    entry("expenses", "expenses.see", "expense", "expenses"),
    entry("suppliers", "payees.see", "construction", "suppliers"),
    entry("contracts", "payees.see", "contract", "contracts"),
    entry("pot", WHOLE_BOOKS, "pot", "pot"),
    entry("budget", WHOLE_BOOKS, "chart", "budget"),
    entry("small_cash", WHOLE_BOOKS, "wallet", "small-cash"),
  ],
  groupLife: [
    entry("repairs", "repairs.see", "repair", "repairs"),
    entry("assemblies", "assemblies.see", "event", "assemblies"),
    entry("announcements", "announcements.see", "megaphone", "announcements"),
    entry("equipment", "equipment.see", "equipment", "equipment"),
  ],
  groupPapers: [
    entry("documents", "documents.see", "document", "documents"),
    entry("reports", ANY_REPORT, "table", "reports"),
  ],
  groupAdmin: [entry("activity", "activity.see", "timeline", "activity")],
  groupNelvo: [
    entry("notifications", "self", "bell", "notifications"),
    entry("news", "self", "news", "news"),
    entry("support", "self", "chat", "requests"),
    entry("subscription", "subscription.see", "receipt", "subscription"),
  ],
});

/** What simple mode leaves of them. */
export const SIMPLE_MENU = [
  entry("expenses", "expenses.see", "expense", "expenses"),
  entry("announcements", "announcements.see", "megaphone", "announcements"),
  entry("units", "units.see", "units", "units"),
  entry("owners", "owners.see", "owners", "owners"),
  entry("settings", "self", "settings", "settings"),
];

type MenuGroup = keyof typeof MENU;
/**
 * Object.keys is typed as plain strings, hence the cast. The groups come in the order written
 * above.
 */
export const MENU_GROUPS = Object.keys(MENU) as MenuGroup[];
export type MenuEntry = (typeof MENU)[MenuGroup][number] | (typeof SIMPLE_MENU)[number];
