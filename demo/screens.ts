/*
 * Lists the app's screens from the route files, each with one address at which it can be opened,
 * and fills such addresses with records that really exist. `builtScreens` reads the routes and
 * leaves names in braces where an id belongs. `withRecords` then replaces these one by one, asking
 * the given `read` for the list in which that kind is found and taking its first row. The tables
 * at the top tell both halves what can't be worked out from a path: where a kind is listed, which
 * field is its key, and what a form is opened with.
 */
import { readdirSync, readFileSync } from "node:fs";
import type { Href } from "expo-router";
import type { PathOf } from "@/core/api/client";
import type { ParamsOf, Reads } from "@/shell/addresses/reads";
import type { RecordTab } from "@/shell/addresses/tabs";

/**
 * The pathnames of the routes that take parameters.
 */
type Route = Extract<Href, { params: object }>["pathname"];
/**
 * Takes the kind out of a record's route: "/home/payment/[payment]" gives "payment". `RECORDS`
 * must have a key for each kind found this way, so a new record route without its list doesn't
 * compile.
 */
type KindIn<Path> = Path extends `/${RecordTab}/${infer Kind}/[${string}]` ? Kind : never;

/** The list in which a record of each kind is found: its first row is opened. */
const RECORDS: Record<string, PathOf<"GET">> & Record<KindIn<Route>, PathOf<"GET">> = {
  account: "/units/",
  "activity-entry": "/activity/",
  announcement: "/announcements/",
  "announcement-paper": "/announcements/",
  assembly: "/assemblies/",
  "assembly-attendance": "/assemblies/",
  "assembly-decisions": "/assemblies/",
  "assembly-history": "/assemblies/",
  "assembly-invitations": "/assemblies/",
  "assembly-paper": "/assemblies/{assembly_id}/papers/",
  "assembly-papers": "/assemblies/",
  "assembly-unit": "/assemblies/{assembly_id}/units/",
  building: "/buildings/",
  "building-history": "/buildings/",
  cheque: "/waiting-cheques/",
  collection: "/collections/",
  contract: "/contracts/",
  deposit: "/cash-deposits/",
  document: "/documents/",
  equipment: "/equipment/",
  expense: "/expenses/",
  "follow-up": "/units/",
  invoice: "/subscription/invoices/",
  mandate: "/board/members/",
  message: "/platform-announcements/",
  "notice-batch": "/notice-batches/",
  owner: "/owners/",
  payment: "/payments/",
  receipt: "/receipts/",
  "reminded-unit": "/reminders/",
  reminder: "/reminders/",
  repair: "/repairs/",
  request: "/tickets/",
  setting: "/settings/",
  staff: "/team/",
  supplier: "/payees/",
  "supplier-refund": "/payee-refunds/",
  "support-session": "/support-sessions/",
  unit: "/units/",
  "unit-import": "/unit-imports/",
  "unit-type": "/unit-types/",
  worker: "/workers/",
};

/** Records that go by something else than an id. */
const KEYS: Record<string, string> = { invoice: "number", "reminded-unit": "unit_id", setting: "key" };

/**
 * Keeps only the paths that read something; one whose entry in `Reads` is `never` is dropped.
 * `OPENED` must therefore name each path that takes parameters, with the parameters that it takes.
 */
type Opened = { [Path in keyof Reads as [Reads[Path]] extends [never] ? never : Path]: ParamsOf<Path> };

/**
 * Shared by the forms that are opened with a unit, alone or beside a tab.
 */
const unit = { unit: "{unit}" };

/** With what each form and sheet is opened. A name in braces is a record of that kind. */
const OPENED: Opened = {
  "/money/contribution": { tab: "more", collection: "{collection}" },
  "/money/payment": { tab: "payments", unit: "{unit}" },
  "/forms/document": { tab: "more", ...unit },
  "/forms/expense": { tab: "more" },
  "/forms/payee": { workers: "1" },
  "/forms/problem": { tab: "more" },
  "/forms/request": { tab: "more" },
  "/forms/second-step": { mode: "on" },
  "/forms/withdrawal": { tab: "more" },
  "/setup/amount": { type: "{unit-type}" },
  "/setup/attach": { unit: "{unit}" },
  "/setup/candidate": {},
  "/setup/correction": unit,
  "/setup/mandate": { id: "{mandate}" },
  "/setup/own-amount": unit,
  "/setup/owner": { tab: "units", id: "{owner}" },
  "/setup/owner-pick": { tab: "units", unit: "{unit}" },
  "/setup/unit": { tab: "units", id: "{unit}" },
  "/setup/unit-type": { id: "{unit-type}" },
  "/corrections/collection": { tab: "more" },
  "/corrections/letters": { tab: "more" },
  "/corrections/payee": { workers: "1" },
  "/corrections/refund": { tab: "more" },
  "/corrections/supplier": { id: "{supplier}" },
  "/corrections/supplier-refund": { tab: "more", expense: "{expense}" },
  "/corrections/worker": { id: "{worker}" },
  "/meetings/announcement": { tab: "home" },
  "/meetings/assembly": { tab: "home" },
  "/meetings/year-plan": { id: "{assembly}" },
  "/office/access": { id: "{staff}" },
  "/office/document-edit": { id: "{document}" },
  "/office/document-version": { id: "{document}" },
  "/office/link-expense": { repair: "{repair}" },
  "/office/repair-edit": { id: "{repair}" },
  "/office/report": { kind: "PAYMENTS" },
  "/office/staff": {},
  "/office/staff-edit": { id: "{staff}" },
  "/upkeep/contract": { tab: "more", id: "{contract}" },
  "/upkeep/equipment": { tab: "more", id: "{equipment}" },
  "/upkeep/payee": {},
  "/upkeep/visit": { equipment: "{equipment}" },
  "/people/existing": { adding: "owner" },
  "/people/owner": { tab: "more" },
  "/people/owner-unit": { from_worker: "{worker}" },
  "/people/role": {},
  "/people/roles": {},
  "/agenda-point": { assembly: "{assembly}" },
  "/announcement-withdraw": { id: "{announcement}" },
  "/assembly-decision": { assembly: "{assembly}" },
  "/assembly-delivery": { assembly: "{assembly}", lines: "{assembly-unit}" },
  "/assembly-presence": { assembly: "{assembly}", line: "{assembly-unit}" },
  "/assembly-unit": { assembly: "{assembly}" },
  "/cancel-payment": { tab: "payments", id: "{payment}" },
  "/contract-end": { id: "{contract}" },
  "/contract-renew": { id: "{contract}" },
  "/corrections-date": { kind: "worker-end", id: "worker-1" },
  "/corrections-name": { kind: "category" },
  "/document-remove": { id: "{document}" },
  "/equipment-next": { id: "{equipment}" },
  "/equipment-off": { id: "{equipment}" },
  "/follow-up-note": unit,
  "/mandate-end": { id: "{mandate}" },
  "/mark-cashed": { tab: "payments", id: "{cheque}" },
  "/owner-access": { owner: "{owner}", action: "give" },
  "/preference": { key: "{setting}" },
  "/reason": { kind: "repair-cancel", id: "repair-1" },
  "/record-reminder": unit,
  "/reminder-undo": { kind: "reminder", id: "{reminder}", unit: "{reminded-unit}" },
  "/repair-complete": { id: "{repair}" },
  "/repair-note": { id: "{repair}" },
  "/setup-name": { kind: "building-edit", id: "{building}" },
  "/setup-reason": { kind: "unit-off", id: "{unit}" },
  "/staff-password": { id: "{staff}" },
  "/staff-second-step": { id: "{staff}" },
  "/unit-statement": unit,
  "/units-filter": { list: "units" },
  "/units-export": { shown: "some" },
};

/** Records that are only found through another one. */
const THROUGH: Record<string, string> = { "assembly-paper": "assembly" };

/**
 * There is one of these for each screen, even when several routes show it.
 */
export interface BuiltScreen {
  /** "money/PaymentScreen" */
  name: string;
  /** With a name in braces where a record's id belongs: "/home/payment/{payment}". */
  address: string;
  /**
   * True for routes under the "(auth)" folder.
   */
  beforeSignIn: boolean;
}

/**
 * Looks at own keys only, and narrows the path so that `OPENED` can be indexed with it.
 */
const isOpened = (path: string): path is keyof Opened => Object.hasOwn(OPENED, path);

function addressOf(route: string): string {
  // "(tabs)/home/payment/[payment].tsx" becomes "/home/payment/{payment}". The name in braces is
  // that of the folder and not of the hole, so "repair/[id]" gives "repair/{repair}". The ending
  // has to go first, since the last pattern only matches at the end of the path.
  const path = `/${route.replace(/\((auth|tabs)\)\//, "")}`
    .replace(/(\/?index)?\.tsx$/, "")
    .replace(/([^/]+)\/\[\w+\]$/, "$1/{$1}");
  // For a path that ends in {assembly-paper} this gives "assembly", and the address gets
  // "?assembly={assembly}". A path without braces looks up an empty name and finds nothing.
  const holder = THROUGH[/\{(.+)\}/.exec(path)?.[1] ?? ""];
  // What `OPENED` says comes first; the holder only serves paths that aren't in it.
  const params = Object.entries(isOpened(path) ? OPENED[path] : holder ? { [holder]: `{${holder}}` } : {});
  // Values are joined as they stand, because encoding them would hide the braces from
  // `withRecords`.
  return params.length ? `${path}?${params.map(([name, value]) => `${name}=${value}`).join("&")}` : path;
}

/**
 * Matches at the very start of a route file. From `export { PaymentScreen as default } from
 * "@/features/money/PaymentScreen"` it takes "PaymentScreen" and "money".
 */
const SCREEN = /^export \{ (\w+) as default.* \} from "@\/(?:features\/)?([\w-]+)\//;

/** Every screen, each at one of its addresses. Route files name their screen, and nothing else. */
export function builtScreens(): BuiltScreen[] {
  const screens = new Map<string, BuiltScreen>();
  // Sorted, because the first route of a screen gives its address: the choice must not hang on the
  // order in which the folder is read.
  for (const route of readdirSync("routes", { recursive: true, encoding: "utf8" }).sort()) {
    // Layouts, the page for unknown addresses and the index at the root are left out before the
    // check below, which would throw on a route that names no screen.
    if (!route.endsWith(".tsx") || /_layout|^\+not-found|^index/.test(route)) continue;
    const [, screen, home] = SCREEN.exec(readFileSync(`routes/${route}`, "utf8")) ?? [];
    if (!screen) throw new Error(`routes/${route} names no screen.`);
    const name = `${home}/${screen}`;
    // A screen that is reached from several tabs keeps the address found first.
    if (screens.has(name)) continue;
    screens.set(name, { name, address: addressOf(route), beforeSignIn: route.startsWith("(auth)") });
  }
  return [...screens.values()];
}

/** The first row of the first list in an answer. */
function firstRow(answer: unknown): object | undefined {
  // `typeof null` is "object" too, so null is ruled out by itself.
  if (typeof answer !== "object" || answer === null) return undefined;
  // An empty list gives undefined, and the search goes on in the next property of the object
  // around it.
  if (Array.isArray(answer)) return typeof answer[0] === "object" ? answer[0] : undefined;
  // Goes down in the order of the properties: `{ count: 3, results: [{ id: "a" }] }` passes over
  // the number and gives the row with the id "a".
  return Object.values(answer).map(firstRow).find(Boolean);
}

/** Puts records of the residence where an address, or the path of a call, has names in braces. */
export async function withRecords(text: string, read: (path: string) => Promise<unknown>): Promise<string> {
  // The first name in braces, without an ending "_id": both {assembly} and {assembly_id} give
  // "assembly".
  const kind = /\{([\w-]+?)(?:_id)?\}/.exec(text)?.[1];
  // Where the recursion ends: no braces are left.
  if (!kind) return text;
  const list = RECORDS[kind];
  if (!list) throw new Error(`Say in demo/screens.ts where a record of the kind "${kind}" is found.`);
  // The list's own path may have names in braces. For an assembly's papers,
  // "/assemblies/{assembly_id}/papers/" is first filled with the first assembly, and only then
  // read.
  const row = firstRow(await read(await withRecords(list, read)));
  // The key is "id" unless `KEYS` names another field, such as an invoice's number.
  const id = new Map(Object.entries(row ?? {})).get(KEYS[kind] ?? "id");
  if (!id) throw new Error(`The demonstration residence has none of the kind "${kind}": ${list} is empty.`);
  // Replaces only the first name, the one that was just looked up, and starts again for the rest.
  // An address with {assembly} and {assembly-unit} gets a unit of that same assembly, as both
  // start from the first row of the assemblies. Encoding keeps a slash or an ampersand in a key
  // from changing the address.
  return withRecords(text.replace(/\{[\w-]+\}/, encodeURIComponent(id)), read);
}
