/*
 * Covers two steps in a residence's life: its start, when the active units are charged for the
 * year, and the request to have it deleted. The start can be looked at first through a GET that
 * changes nothing, and the POST then makes the same selection of units. A deletion request is kept
 * as a single record that is either pending or settled, and its three routes answer with the same
 * state.
 */
import type { DeletionRequest, DeletionState } from "@/features/vendor/data/deletion";
import { type Call, on } from "../server/calls";
import { read, text } from "../server/fields";
import { remember } from "../server/history";
import { Refusal } from "../server/refusal";
import { adminOnly } from "../server/staffAccess";
import { thisYear } from "../world/buildings";
import { decimal, sum } from "../world/money";
import { start } from "../world/newUnits";
import { residenceOf } from "../world/residence";
import { setupOf } from "../world/setup";
import { amountFor } from "../world/unit";
import { unitsOf } from "../world/units";
import { now, part } from "../world/world";

on("GET", "/residence/setup/", "self", ({ world }) => {
  // `withoutAmount` is taken out because it holds whole units; the start preview lists them by id
  // and reference instead.
  const { withoutAmount: _, ...state } = setupOf(world);
  return state;
});

on("GET", "/residence/start/", { code: "charges.see", allBuildings: true }, ({ world }) => {
  const year = thisYear(world);
  // Inactive units are neither counted nor summed. An active one without an amount adds 0 to the
  // total, so the total is complete only once `units_without_amount` is empty.
  const units = unitsOf(world).filter(({ isActive }) => isActive);
  return {
    year,
    units_count: units.length,
    total_for_year: decimal(sum(units, (unit) => amountFor(unit, year) ?? 0)),
    units_without_amount: setupOf(world).withoutAmount.map(({ id, reference }) => ({ id, reference })),
  };
});

on("POST", "/residence/start/", { code: "charges.record", allBuildings: true }, (call) => {
  const { world } = call;
  const residence = residenceOf(world);
  const units = unitsOf(world).filter(({ isActive }) => isActive);
  // A null `chargedUntil` means that nothing has been charged yet. This is tested first, so a
  // residence that has started hears that and not that it isn't ready.
  if (residence.chargedUntil !== null) {
    throw new Refusal(409, "RESIDENCE_ALREADY_STARTED", {
      fr: "La résidence a déjà démarré.",
      ar: "انطلقت الإقامة من قبل.",
    });
  }
  // Having no active unit at all is refused in the same way as a missing amount. Both tests come
  // before `start`, so a refusal charges nobody.
  if (!units.length || setupOf(world).withoutAmount.length) {
    throw new Refusal(409, "RESIDENCE_NOT_READY", {
      fr: "Chaque lot doit avoir son montant avant le démarrage.",
      ar: "يجب أن يكون لكل وحدة مبلغها قبل الانطلاق.",
    });
  }
  const year = thisYear(world);
  start(world, year);
  remember(call, { amount: sum(units, (unit) => amountFor(unit, year) ?? 0) });
  return { year, units_charged: units.length };
});

/**
 * Holds one request, null until the first is made. A later request takes the place of the earlier
 * one, so no list of past requests is kept here.
 */
const deletion = part("deletion", () => ({ request: null as DeletionRequest | null }));

const deletionState = ({ world }: Call): DeletionState => {
  const { request } = deletion(world);
  // With no request at all the status is undefined, which differs from PENDING, so a first request
  // is allowed. After a withdrawal it is allowed again.
  return { can_request: request?.status !== "PENDING", request };
};

on("GET", "/residence/deletion-request/", "self", deletionState);

on("POST", "/residence/deletion-request/", "self", (call) => {
  adminOnly(call);
  const { world, session, body } = call;
  const { reason } = read(body, { reason: text(1000) });
  if (deletion(world).request?.status === "PENDING") {
    throw new Refusal(409, "DELETION_ALREADY_REQUESTED", {
      fr: "La suppression est déjà demandée.",
      ar: "طُلب الحذف من قبل.",
    });
  }
  // Reached when there is no request or the last one is settled, so a pending one isn't
  // overwritten.
  deletion(world).request = {
    status: "PENDING",
    requested_at: now(world),
    requested_by_name: session.account.name,
    reason,
    decided_at: null,
    decision_note: null,
  };
  return deletionState(call);
});

on("DELETE", "/residence/deletion-request/", "self", (call) => {
  adminOnly(call);
  const { request } = deletion(call.world);
  // Withdrawing keeps the record and marks it as decided. If nothing is pending, nothing changes
  // and the call still answers with the state, so repeating it does no harm.
  if (request?.status === "PENDING") {
    request.status = "WITHDRAWN";
    request.decided_at = now(call.world);
  }
  return deletionState(call);
});
