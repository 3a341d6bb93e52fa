import type { AccountNotice, AccountNotices } from "@/features/vendor/data/notices";
import { on } from "../server/calls";
import { addDays } from "../world/days";
import { part, type World } from "../world/world";

/** What the vendor has to say about the residence's own subscription. */
const noticesOf = part("account notices", (world): AccountNotice[] =>
  world.recipe.started
    ? [
        {
          key: "overdue",
          kind: "INVOICE_OVERDUE",
          severity: "WARNING",
          read: false,
          fields: { amount_overdue: "540.00", oldest_due_date: addDays(world.madeOn, -18) },
        },
        {
          key: "terms",
          kind: "TERMS_TO_ACCEPT",
          severity: "INFO",
          read: true,
          fields: { version: "3", effective_date: addDays(world.madeOn, 30) },
        },
      ]
    : [],
);

const answer = (world: World): AccountNotices => ({ results: noticesOf(world) });

on("GET", "/subscription/notices/", "self", ({ world }) => answer(world));

on("POST", "/subscription/notices/read/", "self", ({ world, body }) => {
  const keys = body.texts("keys");
  for (const notice of noticesOf(world)) if (keys.includes(notice.key)) notice.read = true;
  return answer(world);
});
