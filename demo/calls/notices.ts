import type { DueNotice, DueNoticeBatch } from "@/features/units/data/notices";
import { on } from "../server/calls";
import { found, itemIn, paged } from "../server/lists";
import { inSight, visibleUnit } from "../server/sight";
import { decimal } from "../world/money";
import { makeNotice, type Notice, noticesOf } from "../world/notices";
import { part } from "../world/world";

/** Batches of notices: none was asked for yet. */
export const noticeBatches = part("notice batches", (): DueNoticeBatch[] => []);

const dueNotice = ({ id, unit, asOf, language, producedBy, balance, file }: Notice): DueNotice => ({
  id,
  unit_reference: unit.reference,
  as_of: asOf,
  language,
  produced_by: { name: producedBy },
  balance: decimal(balance),
  file: { id: file.id },
});

on("GET", "/notices/", "charges.see", (call) => {
  const seen = inSight(call, noticesOf(call.world), ({ unit }) => unit);
  const notices = found(call.query, seen, {
    search: ({ unit }) => [unit.reference, ...unit.owners.map(({ name }) => name)].join(" "),
  });
  return paged(call.query, notices, dueNotice);
});

on("POST", "/units/{unit_id}/notices/", "charges.see", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  const language = call.body.language();
  return dueNotice(makeNotice(call.world, unit, language, call.session.account.name));
});

on("GET", "/notice-batches/", "charges.see", ({ world }) => ({
  results: noticeBatches(world),
}));

on("GET", "/notice-batches/{batch_id}/", "charges.see", ({ world, path }) =>
  itemIn(noticeBatches(world), path.batch_id),
);
