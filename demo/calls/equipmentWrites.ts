import { type Call, on } from "../server/calls";
import {
  choice,
  day,
  oneOf,
  pastDay,
  place,
  read,
  readChanges,
  readReason,
  required,
  text,
  wholeNumber,
} from "../server/fields";
import { itemIn } from "../server/lists";
import { check, REQUIRED, Refusal } from "../server/refusal";
import { maySee } from "../server/sight";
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

const fieldsOf = (call: Call) => ({
  name: required(text(120)),
  kind: required(choice(["LIFT", "WATER_PUMP", "GATE", "GENERATOR", "OTHER"])),
  building_id: place(call),
  location: text(200),
  maintained_by_payee_id: oneOf(payeesOf(call.world)),
  brand: text(80),
  model: text(80),
  serial_number: text(80),
  installed_on: pastDay(today(call.world)),
  service_interval_months: wholeNumber(1, 60),
  next_service_on: day,
  note: text(2000),
});

on("POST", "/equipment/", "equipment.create", (call) => {
  const sent = read(call.body, fieldsOf(call));
  const machine: Equipment = {
    id: newId(call.world, "equipment"),
    name: sent.name,
    kind: sent.kind,
    building: sent.building_id,
    location: sent.location,
    brand: sent.brand,
    model: sent.model,
    serialNumber: sent.serial_number,
    installedOn: sent.installed_on,
    maintainer: sent.maintained_by_payee_id,
    intervalMonths: sent.service_interval_months,
    nextOn: sent.next_service_on,
    note: sent.note,
    switchedOff: null,
    visits: [],
  };
  equipmentOf(call.world).push(machine);
  return machineRecord(call, machine);
});

/** What the client calls each thing that is known of a machine. */
const SENT = {
  name: "name",
  kind: "kind",
  building: "building_id",
  location: "location",
  brand: "brand",
  model: "model",
  serialNumber: "serial_number",
  installedOn: "installed_on",
  maintainer: "maintained_by_payee_id",
  intervalMonths: "service_interval_months",
  nextOn: "next_service_on",
  note: "note",
} as const satisfies Record<keyof Machine, string>;

on("PATCH", "/equipment/{equipment_id}/", "equipment.change", (call) => {
  const machine = machineIn(call);
  const sent = readChanges(call.body, fieldsOf(call));
  check({ building_id: sent.building_id === null && !maySee(call, { building: null }) && REQUIRED });
  for (const [name, field] of Object.entries(SENT)) {
    if (sent[field] !== undefined) Object.assign(machine, { [name]: sent[field] });
  }
});

on("POST", "/equipment/{equipment_id}/deactivate/", "equipment.change", (call) => {
  const machine = machineIn(call);
  inService(machine);
  machine.switchedOff = { at: now(call.world), reason: readReason(call) };
});

on("POST", "/equipment/{equipment_id}/reactivate/", "equipment.change", (call) => {
  const machine = machineIn(call);
  machine.switchedOff = null;
});

on("DELETE", "/equipment/{equipment_id}/", "equipment.delete", (call) => {
  const machine = machineIn(call);
  if (machine.visits.length || repairsOf(call.world).some(({ equipment }) => equipment?.id === machine.id)) {
    throw new Refusal(409, "EQUIPMENT_IN_USE", {
      fr: "Cet équipement a un historique : retirez-le du service.",
      ar: "لهذا التجهيز سجل: أخرجوه من الخدمة.",
    });
  }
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

const visitFields = (call: Call) => ({
  serviced_on: required(pastDay(today(call.world))),
  performed_by_payee_id: oneOf(payeesOf(call.world)),
  performed_by_name: text(120),
  note: text(2000),
});

on("POST", "/equipment/{equipment_id}/services/", "equipment.change", (call) => {
  const { world, body, session } = call;
  const machine = machineIn(call);
  inService(machine);
  const sent = read(body, { ...visitFields(call), next_service_on: day });
  const servicedOn = sent.serviced_on;
  check({ serviced_on: servicedOn < (machine.installedOn ?? "") && BEFORE_INSTALLED });
  // An earlier visit that is noted late changes nothing of what comes.
  if (isLatest(machine, servicedOn)) {
    const next = nextAfter(machine, servicedOn) ?? machine.nextOn;
    machine.nextOn = body.has("next_service_on") ? sent.next_service_on : next;
  }
  machine.visits.unshift({
    id: newId(world, "visit"),
    servicedOn,
    performer: sent.performed_by_payee_id,
    technician: sent.performed_by_name,
    note: sent.note,
    recordedBy: session.account.name,
    inSupportSession: session.account.isSupport,
  });
});

const visitIn = (call: Call<"{equipment_id}/{service_id}">): Visit =>
  itemIn(machineIn(call).visits, call.path.service_id);

on("PATCH", "/equipment/{equipment_id}/services/{service_id}/", "equipment.change", (call) => {
  const visit = visitIn(call);
  const sent = readChanges(call.body, visitFields(call));
  const { performed_by_payee_id: performer = visit.performer } = sent;
  Object.assign(visit, {
    servicedOn: sent.serviced_on ?? visit.servicedOn,
    performer,
    technician: sent.performed_by_name ?? visit.technician,
    note: sent.note ?? visit.note,
  });
});

on("DELETE", "/equipment/{equipment_id}/services/{service_id}/", "equipment.delete", (call) => {
  const machine = machineIn(call);
  const gone = visitIn(call);
  machine.visits = machine.visits.filter((visit) => visit !== gone);
});
