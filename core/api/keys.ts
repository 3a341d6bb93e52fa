/**
 * Builds the keys under which TanStack Query stores what the app reads and finds it again. Two
 * builders, one for families of lists and figures and one for records, turn names into functions
 * that return arrays, and `keys` is the table of what they make. The order within an array
 * matters, because a shorter key stands for those that begin with it: the family comes first, then
 * a part's name or a record's id, then the rest. Two helpers lengthen a key or cut it back to two
 * elements. The symbol below exists for the type checker alone; at run time a key is a plain
 * array.
 */
declare const isMade: unique symbol;

/** Made here alone, so that what reads something, reads it again or watches it can't mean another thing. */
export type Key<Kind extends string = string> = readonly [Kind, ...unknown[]] & { readonly [isMade]: true };

/**
 * Tells the library that its query keys are of this type. A handwritten array such as ["payments",
 * "list"] lacks the mark and doesn't compile where a key is expected, so a new kind of query needs
 * an entry in `keys` first.
 */
declare module "@tanstack/react-query" {
  interface Register {
    queryKey: Key;
  }
}

/**
 * The cast gives the mark to the type and changes nothing in the array. Parts are kept as they
 * come, so an argument passed as undefined still counts: `keys.payments.list(undefined)` has three
 * elements, `keys.payments.list()` has two.
 */
const key = <Kind extends string>(...parts: [Kind, ...unknown[]]) => parts as unknown as Key<Kind>;

/**
 * The arguments are unknown here, so the compiler doesn't notice when two callers pass them in
 * another order or shape. They would then read and refresh different entries.
 */
type Part = (...of: unknown[]) => Key;

/**
 * `Object.fromEntries` forgets which names went in. The cast brings them back, so that
 * `keys.cash.deposit` compiles and a misspelt part doesn't.
 */
const partsOf = <Name extends string>(names: readonly Name[], part: (name: Name) => Part) =>
  Object.fromEntries(names.map((name) => [name, part(name)])) as Record<Name, Part>;

/** Lists, figures and choices: `keys.payments.list(search)`. */
const kind = <Kind extends string, Name extends string>(family: Kind, ...names: Name[]) => ({
  // Without arguments this is the start of the whole family: `keys.dashboard.of()` gives
  // ["dashboard"], with which ["dashboard", "pot"] begins. Arguments land where the parts put
  // their name, so `of("pot")` would be the same key as `pot()`. A part named "of" would replace
  // this function, since the parts are spread in after it.
  of: (...of: unknown[]) => key(family, ...of),
  ...partsOf(
    names,
    (name) =>
      (...of) =>
        key(family, name, ...of),
  ),
});

/** A record, and what is read beside it: `keys.unit.of(id)`, `keys.unit.account(id)`. */
const record = <Kind extends string, Name extends string>(family: Kind, ...names: Name[]) => ({
  // The id stands before the part's name, so that ["unit", 7] from `of(7)` is the start of
  // ["unit", 7, "account"] from `account(7)`. With the name first, reading a record again would
  // miss what is read beside it. The id keeps its type: 7 and "7" make different keys.
  of: (id: unknown) => key(family, id),
  ...partsOf(
    names,
    (name) =>
      (id, ...of) =>
        key(family, id, name, ...of),
  ),
});

/** The answer of a query to one question among many. */
export const under = (start: Key, ...more: unknown[]): Key => [...start, ...more] as unknown as Key;

/** A list, whatever was searched for in it. */
export const anyOf = ([family, list]: Key): Key => key(family, list);

/**
 * The key of everything that the app reads. A shorter one means all that begins with it: a pull that reads
 * `keys.unit.of(id)` again reads its account, too, and `keys.payments.list()` is the list of every search.
 */
export const keys = {
  account: kind("account", "passwordPolicy", "preferences", "sessions", "signIns"),
  activity: kind("activity", "actions", "list", "one", "targetTypes"),
  announcement: record("announcement", "prints", "revisions"),
  announcements: kind("announcements", "list"),
  assemblies: kind("assemblies", "past", "upcoming"),
  assembly: record(
    "assembly",
    "decisions",
    "history",
    "line",
    "lines",
    "minutes",
    "paper",
    "papers",
    "plan",
    "sheets",
  ),
  assistance: kind("assistance"),
  biometricKind: kind("biometric-kind"),
  board: kind("board", "candidates", "member", "members", "positions"),
  budget: kind("budget", "monthly", "year", "years"),
  buildings: kind("buildings", "choices", "counted", "one"),
  cash: kind("cash", "deposit", "deposits", "undeposited"),
  categories: kind("categories", "count", "list", "names"),
  changes: kind("changes", "email", "name"),
  city: kind("city"),
  collections: kind(
    "collections",
    "account",
    "accounts",
    "contributions",
    "expenses",
    "list",
    "one",
    "preview",
  ),
  contract: record("contract"),
  contracts: kind("contracts", "list", "payee"),
  dashboard: kind("dashboard", "nextAssembly", "owed", "payments", "pot", "reminders", "repairs"),
  documents: kind("documents", "categories", "list", "one", "trash"),
  equipment: kind("equipment", "choices", "list", "one", "proposal", "visits"),
  expense: record("expense"),
  expenseCategories: kind("expense-categories", "plan"),
  expenses: kind("expenses", "categories", "list", "month", "unlinked"),
  history: kind("history"),
  jobs: kind("jobs"),
  me: kind("me", "residences"),
  news: kind("news", "attention", "list", "one"),
  notices: kind("notices", "batch", "batches", "list", "offer"),
  notifications: kind("notifications", "list", "unreadCount"),
  owner: record("owner"),
  owners: kind("owners", "accessPreview", "found", "holders", "list", "lookup", "picker"),
  passwordPolicy: kind("password-policy"),
  payee: record("payee", "payments"),
  payeeRefunds: kind("payee-refunds", "list", "one"),
  payees: kind("payees", "list", "picker", "spending"),
  payments: kind(
    "payments",
    "cancellation",
    "figures",
    "list",
    "one",
    "preview",
    "receipt",
    "receipts",
    "receivers",
    "waiting",
  ),
  people: kind("people", "roles", "search", "seed"),
  pot: kind("pot", "opening"),
  refunds: kind("refunds", "list", "preview"),
  reminders: kind("reminders", "arrears", "history", "policy", "timeline", "unit"),
  repair: record("repair"),
  repairs: kind("repairs", "counts", "equipment", "list", "summary"),
  reports: kind("reports", "categories", "one", "recent", "unitTypes"),
  residence: kind("residence", "deletion", "profile", "settings", "setup", "start"),
  smallCash: kind("small-cash", "movements", "state"),
  subscription: kind(
    "subscription",
    "archives",
    "billingDetails",
    "creditNotes",
    "invoice",
    "invoices",
    "legal",
    "notices",
    "payments",
    "statement",
    "subProcessors",
    "summary",
  ),
  supportSessions: kind("support-sessions", "list", "one"),
  team: kind("team", "catalogue", "list", "one", "roles"),
  ticket: record("ticket"),
  tickets: kind("tickets", "list", "unread", "unreadCount"),
  unit: record(
    "unit",
    "account",
    "amounts",
    "cheques",
    "correctionPreview",
    "fixable",
    "lines",
    "openingHistory",
    "owners",
    "payments",
  ),
  unitImport: kind("unit-import", "list"),
  unitType: record("unit-type", "amounts", "preview"),
  unitTypes: kind("unit-types", "amountChanges", "choices", "list"),
  units: kind("units", "assemblyAdd", "list", "reach"),
  worker: record("worker", "payments"),
  workers: kind("workers", "employers", "jobs", "list", "names", "picker"),
};

/** The first element of a key: the kind of what it is read by. */
export type Family = ReturnType<(typeof keys)[keyof typeof keys]["of"]>[0];
