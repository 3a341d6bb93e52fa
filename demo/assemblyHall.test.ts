/*
 * Plays three scenarios against one assembly of the demo, each on a client of its own: marking
 * attendance in bulk, changing one line step by step, and ordering decisions. Every scenario
 * writes through calls and then reads the result back. Within a scenario the order of the calls
 * matters, since later expectations rest on what earlier calls left behind.
 */
import { client, type Json } from "./client";

const path = "/assemblies/assembly-2/";
const rows = ({ results }: Json) => results as Json[];

test("a marking counts what it changed, and a second one changes nothing", () => {
  const syndic = client();
  const line_ids = rows(syndic.read(`${path}units/?page_size=12`)).map(({ id }) => id);
  const mark = () =>
    syndic.call("POST", `${path}units/attendance/`, { body: { line_ids, attendance: "PRESENT" } }).body;
  // The page of 12 lines gives 12 ids, and all of them change, so none of these may start out as
  // present in the demo's data.
  expect(mark()).toEqual({ updated: 12 });
  // The count is of lines that changed, not of lines sent: the same 12 ids now give 0.
  expect(mark()).toEqual({ updated: 0 });
  expect(syndic.read(path).counts).toMatchObject({ present: 12, represented: 0 });
});

test("a proxy needs a name, which goes with it; a delivery is taken back whole", () => {
  const syndic = client();
  const line = `${path}units/${rows(syndic.read(`${path}units/`))[0]?.id}/`;
  const patch = (body: Json) => syndic.call("PATCH", line, { body }).status;
  expect(patch({ attendance: "REPRESENTED", represented_by: "" })).toBe(422);
  expect(patch({ attendance: "REPRESENTED", represented_by: "Salma" })).toBe(204);
  // The name has to be cleared along with the proxy; the last read finds it null.
  expect(patch({ attendance: "PRESENT", represented_by: null })).toBe(204);
  expect(patch({ given_how: "POST", given_on: "2099-01-01" })).toBe(422);
  expect(patch({ given_how: null, given_on: null, given_note: "" })).toBe(204);
  expect(syndic.read(line)).toMatchObject({ attendance: "PRESENT", represented_by: null, given_how: null });
});

test("decisions keep their order, and the history tells what was done, the latest first", () => {
  const syndic = client();
  for (const text of ["Un", "Deux"])
    syndic.call("POST", `${path}decisions/`, { body: { text, result: "ACCEPTED", agenda_point_id: null } });
  const [, second] = rows(syndic.read(`${path}decisions/`));
  // Moving the second decision to position 1 pushes the other down to 2, so positions stay without
  // gaps or doubles.
  syndic.call("PATCH", `${path}decisions/${second?.id}/`, { body: { position: 1 } });
  expect(rows(syndic.read(`${path}decisions/`))).toMatchObject([
    { text: "Deux", position: 1 },
    { text: "Un", position: 2 },
  ]);
  const first = syndic.read(`${path}history/?page_size=2`);
  // Two additions and one move make three entries. The first page of two holds the move and the
  // adding of "Deux", which leaves the adding of "Un" to open the page after the cursor.
  expect(rows(first)).toMatchObject([{ action_label: "Décision modifiée" }, { summary: "Deux" }]);
  expect(rows(syndic.read(`${path}history/?page_size=2&after=${first.next_cursor}`))[0]).toMatchObject({
    summary: "Un",
  });
});
