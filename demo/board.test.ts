/*
 * Follows one board seat from its creation to its end, with an owner, a staff member and a
 * position taken from the demo's own lists. The steps build on each other: the seat must exist
 * before it can be ended, and the position must have been held before its deletion is refused.
 */
import { client } from "./client";

test("a seat for an owner who is on the staff asks whether both are one person; a position once held stays", () => {
  const syndic = client();
  const [owner] = syndic.read("/board/candidates/owners/").results;
  const [staff] = syndic.read("/board/candidates/staff/").results;
  const [position] = syndic.read("/board/positions/").results;
  const body = { owner_id: owner.id, staff_id: staff.id, position_id: position.id, started_on: "2026-01-10" };
  const add = (more = {}) => syndic.call("POST", "/board/members/", { body: { ...body, ...more } });
  // Without the confirmation the same body is answered with a conflict; adding
  // same_person_confirmed lets it through.
  expect(add().status).toBe(409);
  const { id } = add({ same_person_confirmed: true }).body;
  expect(syndic.read("/board/members/?current=true").results).toContainEqual(
    expect.objectContaining({ id, owner: { id: owner.id, name: owner.name }, is_current: true }),
  );
  expect(syndic.read("/board/candidates/owners/").results[0].seated).toBe(true);
  const end = (ended_on: string) => syndic.call("POST", `/board/members/${id}/end/`, { body: { ended_on } });
  // One day before the start of 2026-01-10 is refused, and the seat stays open for the next call
  // to end it.
  expect(end("2026-01-09").body.errors).toHaveProperty("ended_on");
  end("2026-01-12");
  expect(syndic.read(`/board/members/${id}/`)).toMatchObject({ is_current: false, ended_on: "2026-01-12" });
  // The seat has already ended here, yet having been held is enough to keep the position from
  // being deleted.
  expect(syndic.call("DELETE", `/board/positions/${position.id}/`).status).toBe(409);
});
