/*
 * Checks that after a write the app's refresh functions mark as old whatever the write changed on
 * the server. For each row it reads all known addresses, makes the write, reads them again and
 * puts the changed ones into a query cache. The refresh under test must then invalidate each of
 * these queries. It may invalidate more; only what it misses fails the test.
 */
import { QueryClient } from "@tanstack/react-query";
import { keys } from "@/core/api/keys";
import {
  type Refresh,
  refreshAccess,
  refreshCorrections,
  refreshExpenses,
  refreshMoney,
  refreshPot,
  refreshRoles,
  refreshSetup,
} from "@/shell/refresh";
import { client, type Json } from "./client";
import { readsOf } from "./reads";

/**
 * All rows share this client, so their writes add up. The cancellations of payment-n1 and
 * expense-n1 stand after the rows that record a payment and expenses; keep that order.
 */
const syndic = client();
const { as_of: today, year } = syndic.read("/pot/");
const reads = readsOf(year);
/**
 * Answers are kept as text, so a change at any depth shows in a plain comparison.
 */
const everything = () =>
  new Map([...reads.keys()].map((address) => [address, JSON.stringify(syndic.read(address))]));
const reason = "Saisi par erreur";
const cash = { method: "CASH", amount: "701.00" };
const spent = { ...cash, category_id: "category-5", payee_id: "payee-3" };

test.each<[write: string, refresh: Refresh, body?: Json]>([
  ["POST /pot/opening/correct/", refreshPot, { amount: "85000.00", as_of: `${year}-01-01`, reason }],
  ["POST /pot/opening/correct/", refreshPot, { amount: "85000.00", as_of: `${year - 2}-01-01`, reason }],
  ["POST /payments/", refreshMoney, { ...cash, unit_id: "unit-3", received_on: today }],
  ["POST /payments/payment-n1/cancel/", refreshMoney, { reason }],
  ["POST /small-cash/withdrawals/", refreshExpenses, { amount: "2000.00", withdrawn_on: today }],
  ["POST /expenses/", refreshExpenses, { ...spent, paid_on: today }],
  ["POST /expenses/", refreshExpenses, { ...spent, amount: "9.00", paid_on: `${year - 1}-05-05` }],
  ["POST /expenses/expense-n1/cancel/", refreshExpenses, { reason }],
  ["PATCH /payees/payee-3/", refreshCorrections, { name: "Jardins d’Anfa" }],
  ["PATCH /units/unit-3/", refreshSetup, { reference: "Z3" }],
  ["PATCH /owners/owner-3/", refreshSetup, { name: "Zineb Alami", email: "zineb@nelvo.test" }],
  ["POST /units/unit-3/switch-off/", refreshSetup, { reason, from_year: year + 1 }],
  ["POST /owners/owner-3/access/", refreshAccess],
  ["POST /team/roles/", refreshRoles, { name: "Gardien", codes: ["units.see"] }],
])("what moves with %s is read again", async (write, refresh, body = {}) => {
  const before = everything();
  const [method = "", path = ""] = write.split(" ");
  const { status, body: answer } = syndic.call(method, path, { body });
  // On a refusal the failure shows the server's answer, which tells more than a status.
  expect(status < 300 ? "done" : answer).toBe("done");

  const moved = [...everything()].filter(([address, text]) => text !== before.get(address));
  const cache = new QueryClient();
  // The address itself serves as the cached data, so a query that was missed is named in the
  // failure. The fallback key only satisfies the type: the addresses come from reads.
  for (const [address] of moved) cache.setQueryData(reads.get(address) ?? keys.jobs.of(), address);
  await refresh(cache);
  const queries = cache.getQueryCache().getAll();
  // A write that moved nothing would leave no query to check, and the next expectation would pass
  // without proving anything.
  expect(queries).not.toHaveLength(0);
  expect(queries.filter(({ state }) => !state.isInvalidated).map(({ state }) => state.data)).toEqual([]);
  cache.clear();
});
