import type { QueryClient } from "@tanstack/react-query";

/** Marks everything stale that a write may have changed; resolves once what is on screen was read again. */
export type Refresh = (client: QueryClient) => Promise<void>;

const families =
  (...names: string[]): Refresh =>
  async (client) => {
    await Promise.all(names.map((name) => client.invalidateQueries({ queryKey: [name] })));
  };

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
