/*
 * Carries out the changes to equipment: adding, editing, switching off and on, deleting, and
 * keeping the visits. Each call finds its machine through the sight rule of the read calls, and
 * the changes are made on the world's own objects, so later reads see them at once. Two field
 * tables, one for machines and one for visits, serve both creation and editing. Recording a visit
 * may also move the machine's next service day.
 */
import { type Call, on } from "../server/calls";
import {
  choice,
  day,
  type FieldsOf,
  oneOf,
  pastDay,
  place,
  read,
  readChanges,
  readReason,
  required,
  sentAs,
  text,
  wholeNumber,
} from "../server/fields";
import { itemIn } from "../server/lists";
import { check, Refusal } from "../server/refusal";
import {
  type Equipment,
  equipmentOf,
  isLatest,
  type Machine,
  nextAfter,
  type Visit,
} from "../world/equipment";
import { payeesOf } from "../world/payees";
import { repairsOf } from "../world/repairs";
import type { Words } from "../world/words";
import { newId, now, today } from "../world/world";
import { machineIn, machineRecord } from "./equipment";

const BEFORE_INSTALLED: Words = {
  fr: "Ce jour est avant l’installation.",
  ar: "هذا اليوم قبل التركيب.",
};

/**
 * Keys are the names used in the world, and `sentAs` gives the name in the body where the two
 * differ. The table is built for each call because the payees, the places and the latest allowed
 * day depend on it.
 */
const factsOf = (call: Call) =>
  ({
    name: required(text(120)),
    kind: required(choice(["LIFT", "WATER_PUMP", "GATE", "GENERATOR", "OTHER"])),
    building: sentAs("building_id", place(call)),
    location: text(200),
    brand: text(80),
    model: text(80),
    serialNumber: sentAs("serial_number", text(80)),
    installedOn: sentAs("installed_on", pastDay(today(call.world))),
    maintainer: sentAs("maintained_by_payee_id", oneOf(payeesOf(call.world))),
    intervalMonths: sentAs("service_interval_months", wholeNumber(1, 60)),
    nextOn: sentAs("next_service_on", day),
    note: text(2000),
  }) satisfies FieldsOf<Machine>;

// The body is read before the machine joins the list, so a refused body adds nothing.
on("POST", "/equipment/", "equipment.create", (call) => {
  const machine: Equipment = {
    ...read(call.body, factsOf(call)),
    id: newId(call.world, "equipment"),
    switchedOff: null,
    visits: [],
  };
  equipmentOf(call.world).push(machine);
  return machineRecord(call, machine);
});

on("PATCH", "/equipment/{equipment_id}/", "equipment.change", (call) => {
  Object.assign(machineIn(call), readChanges(call.body, factsOf(call)));
});

on("POST", "/equipment/{equipment_id}/deactivate/", "equipment.change", (call) => {
  const machine = machineIn(call);
  // Without this, a second call would overwrite the day and reason of the first.
  inService(machine);
  machine.switchedOff = { at: now(call.world), reason: readReason(call) };
});

// Does no harm to a machine already in service. The earlier day and reason are not kept on the
// machine.
on("POST", "/equipment/{equipment_id}/reactivate/", "equipment.change", (call) => {
  const machine = machineIn(call);
  machine.switchedOff = null;
});

// Only a machine with no visits and no repairs can go, since deleting it would take its history
// away or leave a repair pointing at nothing.
on("DELETE", "/equipment/{equipment_id}/", "equipment.delete", (call) => {
  const machine = machineIn(call);
  if (machine.visits.length || repairsOf(call.world).some(({ equipment }) => equipment?.id === machine.id)) {
    throw new Refusal(409, "EQUIPMENT_IN_USE", {
      fr: "Cet équipement a un historique : retirez-le du service.",
      ar: "لهذا التجهيز سجل: أخرجوه من الخدمة.",
    });
  }
  // Removed in place because this array is the world's own list. `indexOf` goes by identity, so it
  // needs the listed object itself, not a copy.
  const all = equipmentOf(call.world);
  all.splice(all.indexOf(machine), 1);
});

function inService({ switchedOff }: Equipment): void {
  if (!switchedOff) return;
  throw new Refusal(409, "EQUIPMENT_INACTIVE", {
    fr: "Cet équipement est retiré du service.",
    ar: "هذا التجهيز خارج الخدمة.",
  });
}

/**
 * Leaves out who recorded the visit and whether support did: those come from the session, not from
 * the body.
 */
const visitOf = (call: Call) =>
  ({
    servicedOn: sentAs("serviced_on", required(pastDay(today(call.world)))),
    performer: sentAs("performed_by_payee_id", oneOf(payeesOf(call.world))),
    technician: sentAs("performed_by_name", text(120)),
    note: text(2000),
  }) satisfies FieldsOf<Omit<Visit, "id" | "recordedBy" | "inSupportSession">>;

on("POST", "/equipment/{equipment_id}/services/", "equipment.change", (call) => {
  const { world, body, session } = call;
  const machine = machineIn(call);
  inService(machine);
  // The next service day arrives with the visit but belongs to the machine, so it is split off
  // here.
  const { next_service_on: nextOn, ...visit } = read(body, { ...visitOf(call), next_service_on: day });
  const { servicedOn } = visit;
  // Without an installation day the comparison is with "", and no text sorts before that, so any
  // day passes. A visit on the installation day itself is accepted.
  check({ serviced_on: servicedOn < (machine.installedOn ?? "") && BEFORE_INSTALLED });
  // An earlier visit that is noted late changes nothing of what comes.
  if (isLatest(machine, servicedOn)) {
    const next = nextAfter(machine, servicedOn) ?? machine.nextOn;
    // A day sent in the body wins, and an empty one clears the plan. Otherwise the computed day is
    // used, and if there is none the current plan stays.
    machine.nextOn = body.has("next_service_on") ? nextOn : next;
  }
  machine.visits.unshift({
    ...visit,
    id: newId(world, "visit"),
    recordedBy: session.account.name,
    inSupportSession: session.account.isSupport,
  });
});

/**
 * Searches only the visits of the machine in the path, so a visit id from another machine is not
 * found.
 */
const visitIn = (call: Call<"{equipment_id}/{service_id}">): Visit =>
  itemIn(machineIn(call).visits, call.path.service_id);

on("PATCH", "/equipment/{equipment_id}/services/{service_id}/", "equipment.change", (call) => {
  Object.assign(visitIn(call), readChanges(call.body, visitOf(call)));
});

on("DELETE", "/equipment/{equipment_id}/services/{service_id}/", "equipment.delete", (call) => {
  const machine = machineIn(call);
  const gone = visitIn(call);
  machine.visits = machine.visits.filter((visit) => visit !== gone);
});
