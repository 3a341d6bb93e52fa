import { partialMatchKey, type Query, type QueryClient, useQueryClient } from "@tanstack/react-query";
import { type Family, type Key, keys } from "@/core/api/keys";
import { isLong, readInSight } from "./kits/list/pagesInSight";

/**
 * Marks everything stale that a write may have changed, and reads again what is in use. Resolves once records,
 * totals and short lists are there; a list that was scrolled far takes a call per page, so all but what is in sight of
 * it comes last and nobody waits for it.
 */
export type Refresh = (client: QueryClient) => Promise<void>;

type Match = (query: Query) => boolean;

/** A whole family, what lies under a longer key, or what a rule names. */
type Stale = Family | Key | Match;

const isUnder =
  (reads: readonly Stale[]): Match =>
  (query) =>
    reads.some((read) => {
      if (typeof read === "function") return read(query);
      return typeof read === "string" ? query.queryKey[0] === read : partialMatchKey(query.queryKey, read);
    });

/** A part of every assembly, such as its units. */
const ofAssemblies =
  (part: keyof typeof keys.assembly): Match =>
  ({ queryKey: [family, , name] }) =>
    family === "assembly" && name === part;

const staleWhere =
  (isStale: Match): Refresh =>
  async (client) => {
    const readAgain = (long: boolean) =>
      client.refetchQueries({
        type: "active",
        predicate: (query) => isStale(query) && isLong(query) === long,
      });
    await client.invalidateQueries({ predicate: isStale, refetchType: "none" });
    const long = client
      .getQueryCache()
      .findAll({ type: "active", predicate: (query) => isStale(query) && isLong(query) });
    // Where that fails, the whole list is read next, and tells it.
    const inSight = long.map((query) => readInSight(client, query).catch(() => undefined));
    await Promise.all([readAgain(false), ...inSight]);
    void readAgain(true);
  };

const stale = (...reads: readonly Stale[]): Refresh => staleWhere(isUnder(reads));

const group = (...families: readonly Family[]) => families;

/*
 * What each kind of write makes stale, in one place: a family forgotten here is how an owner who has paid
 * stays in the list of those who owe.
 */

/** What is done to a record adds a line to its own history and to the activity of the residence. */
const LOG = group("history", "activity");
const UNITS = group("units", "unit", "owners", "owner", "reminders", "dashboard", ...LOG);
const MONEY = group(...UNITS, "payments", "cash", "collections", "pot");
const PAYEES = group("payees", "payee", "workers", "worker", "contracts", "contract");
const REPAIRS = group("repairs", "repair", "equipment", "documents", "dashboard", ...LOG);
/** What was spent in a year; the plan of the next one shows it beside each category. */
const YEAR = [...group("pot", "budget"), ofAssemblies("plan")];
const SPENDING = [
  ...group("expenses", "expense", "small-cash", "collections", "categories", "expense-categories"),
  ...YEAR,
];

/** Money of the owners: payments, cheques, contributions, bank deposits, each recorded or taken back. */
export const refreshMoney = stale(...MONEY);
/** Expenses and withdrawals, recorded or cancelled; also an expense tied to a repair. */
export const refreshExpenses = stale(...SPENDING, ...PAYEES, ...REPAIRS);
/** Refunds, collections, suppliers, workers, categories: what reaches both sides of the books. */
export const refreshCorrections = stale(
  ...[...MONEY, ...SPENDING, ...PAYEES, ...REPAIRS],
  ...group("refunds", "payee-refunds", "people"),
  keys.reports.categories(),
);
/** A supplier added by name alone, in the middle of another form. */
export const refreshPayees = stale("payees", "activity");
/** What the pot held before the app kept it. */
export const refreshPot = stale(...YEAR, "dashboard", ...LOG);

/** Units, owners, buildings, types and their amounts, openings, imports and the board: money is listed by their names. */
export const refreshSetup = stale(
  ...MONEY,
  ...group("buildings", "unit-types", "unit-type", "unit-import", "board", "people", "changes"),
  ...group("notices", "refunds", "documents", "subscription"),
  ...[ofAssemblies("lines"), ofAssemblies("line")],
  keys.reports.unitTypes(),
  keys.residence.start(),
  keys.residence.setup(),
  keys.me.residences(),
);
/** A building's name stands on records of every kind, from repairs to contracts. */
export const refreshBuildings = staleWhere(() => true);
/** A workbook of units was sent; nothing of it is in the books yet. */
export const refreshImports = stale("unit-import");
/** The owners' own access to the app: an announcement counts those who can read it there. */
export const refreshAccess = stale(
  ...group("owners", "owner", "people", "announcements", "announcement", ...LOG),
);

/** A reminder, a note, or the rule that says who is due for one. */
export const refreshReminders = stale("reminders", "dashboard", ...LOG);
/** A paper that tells owners what is due. */
export const refreshNotices = stale("notices", "unit", "reminders", "dashboard", ...LOG);

/** What one repair lets go of, such as an expense that was tied to it, another can have. */
export const refreshRepairs = stale(...REPAIRS, keys.expenses.unlinked());
export const refreshContracts = stale("contracts", "contract", "payees", "payee", "documents", ...LOG);
export const refreshEquipment = stale("equipment", "repairs", "repair", ...LOG);

/** The budget shows the plan that an assembly was given. */
const isAssembly = isUnder(group("assemblies", "assembly", "documents", "dashboard", "budget", ...LOG));
export const refreshAssembly = staleWhere(isAssembly);
/** All but its papers, which stay as they were. */
export const refreshAssemblyLines = staleWhere(
  (query) => isAssembly(query) && !ofAssemblies("papers")(query),
);
export const refreshAnnouncements = stale("announcements", "announcement", ...LOG);
export const refreshDocuments = stale("documents", ...LOG);

const TEAM = [
  ...group("team", "me", "people", ...LOG),
  keys.payments.receivers(),
  keys.board.candidates(),
] as const;
export const refreshTeam = stale(...TEAM);
export const refreshRoles = stale(keys.team.roles(), ...LOG);
/** What the user changes about their own account: colleagues see it in the team, and wherever it names them. */
export const refreshAccount = stale("account", ...TEAM);
/** Devices that the user signs out from afar, or by a new password. */
export const refreshSessions = stale(keys.account.sessions(), ...LOG);
/** The residences that the account may enter. */
export const refreshResidences = stale(keys.me.residences());

/** The residence's profile, logo and settings. The till names its bank. */
export const refreshResidence = stale("residence", "me", "cash", ...LOG);
/** A choice of the residence, such as how early it is warned: what the server works out by it changes too. */
export const refreshPreferences = stale(
  ...group("residence", "me", "contracts", "contract", "budget", "dashboard", ...LOG),
);
/** What is left to do before the residence runs by itself. */
export const refreshSetupState = stale(keys.residence.setup(), keys.residence.start(), "me");
/** The start of the first year charges every unit. */
export const refreshStarted = stale("residence", "me", ...MONEY);
export const refreshDeletion = stale(keys.residence.deletion(), ...LOG);
export const refreshReports = stale(keys.reports.recent());

/** The account with the vendor: billing details, terms, archives. */
export const refreshBilling = stale("subscription", ...LOG);
export const refreshArchives = stale(keys.subscription.archives(), ...LOG);
export const refreshNews = stale("news");
export const refreshTickets = stale("tickets", "ticket", "notifications", ...LOG);
export const refreshNotifications = stale("notifications");

/** Back on line: what is on screen is read again. No read that has just begun starts over. */
export const refreshShown: Refresh = (client) =>
  client.invalidateQueries({ type: "active" }, { cancelRefetch: false });

/** Reads again what a screen shows, at a pull or a retry: `useReadAgain(keys.unit.of(id), keys.history.of("units", id))`. */
export function useReadAgain(...keys: readonly Key[]): () => Promise<void> {
  const client = useQueryClient();
  return () => client.refetchQueries({ type: "active", predicate: isUnder(keys) });
}
