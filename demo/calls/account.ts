import type { AccountNotice, AccountNotices } from "@/features/vendor/data/notices";
import { on } from "../server/calls";
import { legalOf } from "../world/legal";
import { decimal } from "../world/money";
import { isBillingMissing, vendorBooksOf } from "../world/vendorAccount";
import { owedOf } from "../world/vendorBooks";
import { part, type World } from "../world/world";

/** The keys of those that somebody has seen. */
const seenOf = part("seen account notices", () => new Set(["terms"]));

/** What the vendor has to say about the residence's own subscription, as long as it is true. */
function answer(world: World): AccountNotices {
  const { overdue, since } = owedOf(world, vendorBooksOf(world));
  const terms = legalOf(world).find(({ mustAccept, accepted }) => mustAccept && !accepted);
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

on("GET", "/subscription/notices/", "self", ({ world }) => answer(world));

on("POST", "/subscription/notices/read/", "self", ({ world, body }) => {
  for (const key of body.texts("keys")) seenOf(world).add(key);
  return answer(world);
});
