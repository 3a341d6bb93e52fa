import type { Query, QueryClient } from "@tanstack/react-query";

/**
 * Marks everything stale that a write may have changed, and reads again what is in use. Resolves once records,
 * totals and short lists are there; a list that was scrolled far takes a call per page, so it comes last and
 * nobody waits for it.
 */
export type Refresh = (client: QueryClient) => Promise<void>;

const families =
  (...names: string[]): Refresh =>
  async (client) => {
    const isStale = ({ queryKey: [name] }: Query) => names.some((family) => family === name);
    const readAgain = (long: boolean) =>
      client.refetchQueries({
        type: "active",
        predicate: (query) => isStale(query) && isLong(query) === long,
      });
    await client.invalidateQueries({ predicate: isStale, refetchType: "none" });
    await readAgain(false);
    void readAgain(true);
  };

function isLong({ state: { data } }: Query): boolean {
  const pages = data instanceof Object && "pages" in data ? data.pages : undefined;
  return Array.isArray(pages) && pages.length > 1;
}

const all =
  (...parts: Refresh[]): Refresh =>
  async (client) => {
    await Promise.all(parts.map((part) => part(client)));
  };

/*
 * What each kind of write makes stale, in one place: a family forgotten here is how an owner who has paid
 * stays in the list of those who owe.
 */
export const refreshMoney = families(
  "payments",
  "unit",
  "units",
  "dashboard",
  "cash",
  "collections",
  "owners",
  "owner",
);
/** Money received or taken back also moves the arrears and the common pot. */
export const refreshAfterMoney = all(refreshMoney, families("reminders", "pot"));
export const refreshExpenses = families(
  "expenses",
  "expense",
  "small-cash",
  "pot",
  "payees",
  "payee",
  "repairs",
  "repair",
  "dashboard",
);
/** What was spent, or is spent no more, also counts for the collection or the worker it was paid from or to. */
export const refreshAfterSpending = all(refreshExpenses, families("collections", "worker", "budget"));
export const refreshCorrections = all(
  refreshMoney,
  refreshExpenses,
  families("refunds", "payee-refunds", "categories", "workers", "worker", "reminders"),
);
export const refreshRepairs = families("repairs", "repair", "dashboard");
export const refreshSetup = families(
  "buildings",
  "unit-types",
  "unit-type",
  "units",
  "unit",
  "owners",
  "owner",
  "board",
  "changes",
  "notices",
  "dashboard",
);
export const refreshResidence = families("residence", "me");
/** The start charges every unit. */
export const refreshStarted = all(refreshResidence, families("units", "unit", "dashboard"));
