/*
 * Answers the read calls on equipment: the list with its maintenance summary, one machine, its
 * visits and a proposal for the next one. Reads start from the machines in the account's sight.
 * The maintenance state is not stored: it is worked out from the next service day and the world's
 * current day, so list, counts and record agree. The lookup, the full record and the visit order
 * are exported for other calls to share.
 */
import type { EquipmentListItem, Equipment as EquipmentRecord } from "@/features/upkeep/data/equipment";
import type { MaintenanceState } from "@/features/upkeep/data/equipmentKinds";
import { type Call, on } from "../server/calls";
import { byName, found, itemIn, paged } from "../server/lists";
import { named } from "../server/named";
import { inSight } from "../server/sight";
import { daysBetween, type IsoDay } from "../world/days";
import { type Equipment, equipmentOf, isLatest, nextAfter } from "../world/equipment";
import { repairsOf } from "../world/repairs";
import { today } from "../world/world";
import { isOpen } from "./repairs";

const SOON_DAYS = 30;

const equipmentIn = (call: Call): Equipment[] => inSight(call, equipmentOf(call.world));

export const machineIn = (call: Call<"{equipment_id}">): Equipment =>
  itemIn(equipmentIn(call), call.path.equipment_id);

/**
 * Days are counted from `day` to the next service. On 1 March, a service due that day (0) or on 31
 * March (30) is DUE_SOON, one due on 1 April (31) is OK, and one due the day before (-1) is
 * OVERDUE.
 */
function stateOn(day: IsoDay, { nextOn }: Equipment): MaintenanceState {
  if (!nextOn) return "UNSCHEDULED";
  const left = daysBetween(day, nextOn);
  if (left < 0) return "OVERDUE";
  return left <= SOON_DAYS ? "DUE_SOON" : "OK";
}

/**
 * `days_until_next` goes below zero once the service is overdue, and is null when none is planned.
 */
function row({ world }: Call, machine: Equipment): EquipmentListItem {
  const day = today(world);
  return {
    id: machine.id,
    name: machine.name,
    kind: machine.kind,
    building: machine.building && named(machine.building),
    is_active: !machine.switchedOff,
    maintenance_state: stateOn(day, machine),
    next_service_on: machine.nextOn,
    days_until_next: machine.nextOn ? daysBetween(day, machine.nextOn) : null,
  };
}

/**
 * Sorts a copy, so the machine's own visits keep their order. ISO days compare correctly as plain
 * text.
 */
export const latestFirst = ({ visits }: Equipment) =>
  visits.toSorted((one, other) => (one.servicedOn < other.servicedOn ? 1 : -1));

/**
 * The last service day, the visit count and the open repairs are worked out on each call, so no
 * stored total has to follow when a visit or repair changes.
 */
export const machineRecord = (call: Call, machine: Equipment): EquipmentRecord => ({
  ...row(call, machine),
  location: machine.location,
  brand: machine.brand,
  model: machine.model,
  serial_number: machine.serialNumber,
  installed_on: machine.installedOn,
  maintained_by: machine.maintainer && named(machine.maintainer),
  last_serviced_on: latestFirst(machine)[0]?.servicedOn ?? null,
  service_interval_months: machine.intervalMonths,
  deactivated_at: machine.switchedOff?.at ?? null,
  deactivation_reason: machine.switchedOff?.reason ?? null,
  note: machine.note,
  service_count: machine.visits.length,
  open_repair_count: repairsOf(call.world).filter(
    (repair) => repair.equipment?.id === machine.id && isOpen(repair),
  ).length,
});

/** Those in service unless others are asked for, the next visit first. */
function asked(call: Call): Equipment[] {
  const { query } = call;
  const [kind, building, active] = [query.text("kind"), query.text("building"), query.text("is_active")];
  // Building "none" picks the machines that have no building. For `is_active`, "all" keeps both
  // kinds, "false" keeps those switched off, and anything else, or nothing, keeps those in
  // service.
  const wanted = equipmentIn(call).filter(
    (machine) =>
      (!kind || machine.kind === kind) &&
      (!building || (machine.building?.id ?? "none") === building) &&
      (active === "all" || !machine.switchedOff === (active !== "false")),
  );
  // "9" sorts after any ISO day of this era, so machines with no next service come last.
  const byNext = wanted.toSorted((one, other) => ((one.nextOn ?? "9") < (other.nextOn ?? "9") ? -1 : 1));
  return found(query, byNext, {
    orders: byName,
    search: ({ name, location, brand, serialNumber }) => [name, location, brand, serialNumber],
  });
}

on("GET", "/equipment/", "equipment.see", (call) => {
  const known = asked(call);
  const day = today(call.world);
  const state = call.query.text("maintenance_state");
  // Switched-off machines stay out of the summary even when the query lists them: with `is_active`
  // at "false" there are rows, but every count is 0.
  const inService = known.filter(({ switchedOff }) => !switchedOff);
  const count = (wanted: MaintenanceState) =>
    inService.filter((machine) => stateOn(day, machine) === wanted).length;
  // The counts come from the list before this filter, so choosing one state leaves the figures of
  // the others in place. A chosen state also limits the rows to machines in service.
  const rows = state ? inService.filter((machine) => stateOn(day, machine) === state) : known;
  return {
    ...paged(call.query, rows, (machine) => row(call, machine)),
    summary: {
      active: inService.length,
      count_by_state: {
        OVERDUE: count("OVERDUE"),
        DUE_SOON: count("DUE_SOON"),
        OK: count("OK"),
        UNSCHEDULED: count("UNSCHEDULED"),
      },
    },
  };
});

on("GET", "/equipment/{equipment_id}/", "equipment.see", (call) => machineRecord(call, machineIn(call)));

on("GET", "/equipment/{equipment_id}/services/", "equipment.see", (call) =>
  paged(call.query, latestFirst(machineIn(call)), (visit) => ({
    id: visit.id,
    serviced_on: visit.servicedOn,
    performed_by: visit.performer && named(visit.performer),
    performed_by_name: visit.technician,
    note: visit.note,
    recorded_by: { name: visit.recordedBy },
    in_support_session: visit.inSupportSession,
  })),
);

// Changes nothing. It uses the same two rules as recording a visit, so what is proposed for a day
// matches what would be stored if no other day were sent.
on("GET", "/equipment/{equipment_id}/next-service-proposal/", "equipment.see", (call) => {
  const machine = machineIn(call);
  const day = call.query.text("serviced_on");
  return { next_service_on: nextAfter(machine, day), is_latest: isLatest(machine, day) };
});
