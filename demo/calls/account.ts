/*
 * Works out the notices about the subscription and keeps track of which were read. Both routes go
 * through the same function, which derives the notices afresh from the vendor's books, the legal
 * terms and the billing details. Only the keys that were read are stored, per world, and they are
 * joined to the notices at the end.
 */
import type { AccountNotice, AccountNotices } from "@/features/vendor/data/notices";
import { isGranted } from "@/shell/permissions";
import { rightsOf } from "../accounts/rights";
import { type Call, on } from "../server/calls";
import { legalOf } from "../world/legal";
import { decimal } from "../world/money";
import { isBillingMissing, vendorBooksOf } from "../world/vendorAccount";
import { owedOf } from "../world/vendorBooks";
import { part } from "../world/world";

/** The keys of those that somebody has seen. */
const seenOf = part("seen account notices", () => new Set(["terms"]));

/** What the vendor has to say about the subscription, as long as it is true, to those who may see it. */
function answer({ world, session }: Call): AccountNotices {
  // Without the right the list is empty rather than refused. The route that marks as read builds
  // on this list, so it then stores nothing.
  if (!isGranted(rightsOf(session.account), "subscription.see")) return { results: [] };
  const { overdue, since } = owedOf(world, vendorBooksOf(world));
  const terms = legalOf(world).find(({ mustAccept, accepted }) => mustAccept && !accepted);
  // A notice whose condition does not hold leaves false or undefined in its place, and the flatMap
  // below drops it.
  const notices: (Omit<AccountNotice, "read"> | false | undefined)[] = [
    overdue > 0 && {
      key: "overdue",
      kind: "INVOICE_OVERDUE",
      severity: "WARNING",
      fields: { amount_overdue: decimal(overdue), oldest_due_date: since },
    },
    terms && {
      key: "terms",
      kind: "TERMS_TO_ACCEPT",
      severity: "INFO",
      fields: { version: terms.version, effective_date: terms.from },
    },
    isBillingMissing(world) && { key: "billing", kind: "BILLING_DETAILS_MISSING", severity: "WARNING" },
  ];
  const seen = seenOf(world);
  return {
    results: notices.flatMap((notice) => (notice ? [{ ...notice, read: seen.has(notice.key) }] : [])),
  };
}

on("GET", "/subscription/notices/", "self", answer);

on("POST", "/subscription/notices/read/", "self", (call) => {
  const told = answer(call).results.map(({ key }) => key);
  // Only keys among the notices told right now are stored: of "overdue" and "other", with just the
  // first being told, "overdue" alone is added.
  for (const key of call.body.texts("keys")) if (told.includes(key)) seenOf(call.world).add(key);
  return answer(call);
});
