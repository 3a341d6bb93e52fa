import type { PagedList } from "@/core/api";
import type { Choices } from "@/features/units/data/buildings";
import type { DueNotice, DueNoticeBatch } from "@/features/units/data/notices";
import { on } from "../server/calls";
import { found, paged } from "../server/lists";
import { notFound } from "../server/refusal";
import { decimal } from "../world/money";
import { makeNotice, type Notice, noticesOf } from "../world/notices";
import { maySee, visibleUnit } from "../world/sight";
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

on("GET", "/notices/", "charges.see", (call): PagedList<DueNotice> => {
  const seen = noticesOf(call.world).filter(({ unit }) => maySee(call, unit));
  const notices = found(call.query, seen, {
    search: ({ unit }) => [unit.reference, ...unit.owners.map(({ name }) => name)].join(" "),
  });
  return paged(call.query, notices, dueNotice);
});

on("POST", "/units/{unit_id}/notices/", "charges.see", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  const language = call.body.text("language") === "ar" ? "ar" : "fr";
  return dueNotice(makeNotice(call.world, unit, language, call.session.account.name));
});

on(
  "GET",
  "/notice-batches/",
  "charges.see",
  ({ world }): Choices<DueNoticeBatch> => ({
    results: noticeBatches(world),
  }),
);

on("GET", "/notice-batches/{batch_id}/", "charges.see", ({ world, path }): DueNoticeBatch => {
  const batch = noticeBatches(world).find(({ id }) => id === path.batch_id);
  if (!batch) throw notFound();
  return batch;
});
