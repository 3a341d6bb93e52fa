/*
 * Lists the caller's own reports and opens one by its kind. The list is open to any account, so it
 * does its own sorting out by rights, while the routes for a single report each name the right
 * they need.
 */
import { isGranted, WHOLE_BOOKS } from "@/shell/permissions";
import { rightsOf } from "../accounts/rights";
import { on } from "../server/calls";
import { found, paged } from "../server/lists";
import { ownReports, reportIn, reportRecord } from "../server/reports";

/**
 * Which right lets a kind appear in the list. A kind left out here won't be listed for anyone.
 */
const SEEN_WITH = {
  PAYMENTS: "payments.see",
  UNIT_BALANCES: "charges.see",
  UNPAID_UNITS: "charges.see",
  UNIT_STATEMENT: "charges.see",
  EXPENSES: "expenses.see",
  YEARLY_ACCOUNTS: "expenses.see",
  OWNER_CONTACTS: "owners.see",
} as const;

on("GET", "/reports/", "self", (call) => {
  const { query, session } = call;
  const rights = rightsOf(session.account);
  const kinds = Object.entries(SEEN_WITH).flatMap(([kind, code]) => (isGranted(rights, code) ? [kind] : []));
  // Reports of a kind the caller may no longer see drop out, even though they are the caller's
  // own.
  const own = ownReports(call).filter(({ about }) => kinds.includes(about.kind));
  const asked = found(query, own, { filters: { kind: ({ about }) => about.kind } });
  return paged(query, asked, (report) => reportRecord(call, report));
});

// The kind is fixed by the path and passed along with the id, so `reportIn` knows which kind this
// right was asked for.
on("GET", "/reports/payments/{report_id}/", "payments.see", (call) =>
  reportIn(call, "PAYMENTS", call.path.report_id),
);
on("GET", "/reports/expenses/{report_id}/", "expenses.see", (call) =>
  reportIn(call, "EXPENSES", call.path.report_id),
);
on("GET", "/reports/unit-balances/{report_id}/", "charges.see", (call) =>
  reportIn(call, "UNIT_BALANCES", call.path.report_id),
);
on("GET", "/reports/unpaid-units/{report_id}/", "charges.see", (call) =>
  reportIn(call, "UNPAID_UNITS", call.path.report_id),
);
on("GET", "/reports/owner-contacts/{report_id}/", "owners.see", (call) =>
  reportIn(call, "OWNER_CONTACTS", call.path.report_id),
);
// Asks for `WHOLE_BOOKS` where the list goes by `expenses.see`, so changing one doesn't change the
// other.
on("GET", "/reports/yearly-accounts/{report_id}/", WHOLE_BOOKS, (call) =>
  reportIn(call, "YEARLY_ACCOUNTS", call.path.report_id),
);
on("GET", "/reports/unit-statements/{report_id}/", "charges.see", (call) =>
  reportIn(call, "UNIT_STATEMENT", call.path.report_id),
);
