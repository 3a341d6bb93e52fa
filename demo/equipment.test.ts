/*
 * Records maintenance visits on machines and switches one off, reading back the next due date, the
 * state and the counts. Each test picks an overdue machine and works with the day that the API
 * gives, so that the dates follow its clock.
 */
import { addDays, addMonths } from "@/core/format/days";
import { client } from "./client";

test("only the latest visit moves the next one, and what was sent goes before what is proposed", () => {
  const syndic = client();
  const lift = syndic.read("/equipment/?search=Ascenseur A").results[0];
  expect(lift.maintenance_state).toBe("OVERDUE");
  const path = `/equipment/${lift.id}/`;
  const { as_of: today } = syndic.read("/small-cash/");
  // A visit is of today unless `body` says otherwise, since the later spread wins.
  const visit = (body: Record<string, unknown>) =>
    syndic.call("POST", `${path}services/`, { body: { serviced_on: today, ...body } }).status;
  const next = () => syndic.read(path).next_service_on;

  expect(visit({})).toBe(204);
  expect(next()).toBe(addMonths(today, 12));
  // A visit of thirty days ago is accepted late, but today's is still the latest, so the next date
  // stays twelve months from today.
  expect(visit({ serviced_on: addDays(today, -30) })).toBe(204);
  expect(next()).toBe(addMonths(today, 12));
  // A `null` that is sent differs from a field left out: it clears the next date instead of
  // letting twelve months be proposed.
  expect(visit({ next_service_on: null })).toBe(204);
  expect(syndic.read(path)).toMatchObject({ maintenance_state: "UNSCHEDULED", last_serviced_on: today });
  // A visit can't lie in the future, not even by one day.
  expect(visit({ serviced_on: addDays(today, 1) })).toBe(422);
});

test("what is switched off leaves the counts, and what has a history is not deleted", () => {
  const syndic = client();
  const active = () => syndic.read("/equipment/").summary.active;
  const before = active();
  const [machine] = syndic.read("/equipment/?maintenance_state=OVERDUE").results;
  const path = `/equipment/${machine.id}/`;
  expect(syndic.call("DELETE", path).status).toBe(409);
  syndic.call("POST", `${path}deactivate/`, { body: { reason: "Remplacé" } });
  expect(active()).toBe(before - 1);
  // A machine that is switched off takes no further visits.
  expect(syndic.call("POST", `${path}services/`, { body: {} }).status).toBe(409);
  const off = syndic.read("/equipment/?is_active=false").results;
  expect(off.map(({ id }: { id: string }) => id)).toContain(machine.id);
});
