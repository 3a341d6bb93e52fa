/*
 * Lists and prepares due notices, for one unit at once or for many units as a batch. What a caller
 * gets is narrowed first to the notices, units, buildings and batches within their sight. A batch
 * is started with its chosen units and answered by id alone; later reads pass it through workOn,
 * and its result is what noticeBatch reports. The last handler tells whether to offer the run for
 * a new year.
 */
import type { DueNotice, DueNoticeBatch } from "@/features/reminders/data/notices";
import { on } from "../server/calls";
import { choice, language, oneOf, read, required } from "../server/fields";
import { found, itemIn, paged } from "../server/lists";
import { nameOnly } from "../server/named";
import { check, REQUIRED, Refusal } from "../server/refusal";
import { inSight, visibleBatches, visibleBuildings, visibleUnit, visibleUnits } from "../server/sight";
import { decimal } from "../world/money";
import {
  makeNotice,
  type Notice,
  type NoticeBatch,
  noticesOf,
  startBatch,
  workOn,
  yearNotices,
} from "../world/notices";
import { today } from "../world/world";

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
  const seen = inSight(call, noticesOf(call.world));
  const notices = found(call.query, seen, {
    // A notice is found by its unit's reference or by the name of any of the unit's owners.
    search: ({ unit }) => [unit.reference, ...unit.owners.map(({ name }) => name)],
  });
  return paged(call.query, notices, dueNotice);
});

on("POST", "/units/{unit_id}/notices/", "charges.see", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  const asked = { language: call.body.language("language"), producedBy: call.session.account.name };
  return dueNotice(makeNotice(call.world, unit, asked));
});

/**
 * Notices count only once the whole batch has succeeded: a batch of 12 units shows unit_count 12
 * and notice_count 0 until then, and 12 and 12 afterwards.
 */
const noticeBatch = ({ id, scope, building, asOf, units, status, file }: NoticeBatch): DueNoticeBatch => ({
  id,
  scope,
  building: nameOnly(building?.name),
  as_of: asOf,
  unit_count: units.length,
  notice_count: status === "SUCCEEDED" ? units.length : 0,
  failed_unit_count: 0,
  status,
  merged_file: file && { id: file.id },
});

on("POST", "/notices/batch/", "charges.see", (call) => {
  const { world, body, session } = call;
  // The building is taken out under its own name, which leaves scope and language in asked for
  // startBatch. It is compared with unit.building by identity below, so it has to be the very
  // object the units point to.
  const { building_id: building, ...asked } = read(body, {
    scope: required(choice(["ALL_ACTIVE", "BUILDING", "OWING"])),
    language,
    building_id: oneOf(visibleBuildings(call)),
  });
  const { scope } = asked;
  // A building is demanded for the BUILDING scope only.
  check({ building_id: scope === "BUILDING" && !building && REQUIRED });
  // Units out of use are left out in each scope. A negative balance means that the unit owes: of
  // balances -500, 0 and 200, OWING keeps just the first.
  const units = visibleUnits(call).filter(
    (unit) =>
      unit.isActive &&
      (scope !== "BUILDING" || unit.building === building) &&
      (scope !== "OWING" || unit.ledger.balance < 0),
  );
  // Refused before startBatch, so no batch without units comes into being.
  if (!units.length) {
    throw new Refusal(409, "NOTHING_TO_PRINT", {
      fr: "Aucun lot ne correspond : il n’y a pas d’avis à préparer.",
      ar: "لا وحدة مطابقة: لا إشعار للإعداد.",
    });
  }
  return { batch_id: startBatch(world, { ...asked, building, units, producedBy: session.account.name }).id };
});

on("GET", "/notice-batches/", "charges.see", (call) => ({
  results: visibleBatches(call).map((batch) => noticeBatch(workOn(call.world, batch))),
}));

on("GET", "/notice-batches/{batch_id}/", "charges.see", (call) =>
  noticeBatch(workOn(call.world, itemIn(visibleBatches(call), call.path.batch_id))),
);

/** In January, as long as a unit in use has no notice of the new year. */
on("GET", "/notice-batches/start-of-year-offer/", "charges.see", (call) => {
  const { year, isDue, missing } = yearNotices(call.world, visibleUnits(call));
  // Characters 5 and 6 of a date such as 2031-01-09 are its month, here 01.
  const isJanuary = today(call.world).slice(5, 7) === "01";
  return {
    offered: isJanuary && isDue && missing.length > 0,
    year,
  };
});
