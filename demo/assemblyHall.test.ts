import { client, type Json } from "./client";

const path = "/assemblies/assembly-2/";
const rows = ({ results }: Json) => results as Json[];

test("a marking counts what it changed, and a second one changes nothing", () => {
  const syndic = client();
  const line_ids = rows(syndic.read(`${path}units/?page_size=12`)).map(({ id }) => id);
  const mark = () =>
    syndic.call("POST", `${path}units/attendance/`, { body: { line_ids, attendance: "PRESENT" } }).body;
  expect(mark()).toEqual({ updated: 12 });
  expect(mark()).toEqual({ updated: 0 });
  expect(syndic.read(path).counts).toMatchObject({ present: 12, represented: 0 });
});

test("a proxy needs a name, which goes with it; a delivery is taken back whole", () => {
  const syndic = client();
  const line = `${path}units/${rows(syndic.read(`${path}units/`))[0]?.id}/`;
  const patch = (body: Json) => syndic.call("PATCH", line, { body }).status;
  expect(patch({ attendance: "REPRESENTED", represented_by: "" })).toBe(422);
  expect(patch({ attendance: "REPRESENTED", represented_by: "Salma" })).toBe(204);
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
  syndic.call("PATCH", `${path}decisions/${second?.id}/`, { body: { position: 1 } });
  expect(rows(syndic.read(`${path}decisions/`))).toMatchObject([
    { text: "Deux", position: 1 },
    { text: "Un", position: 2 },
  ]);
  const first = syndic.read(`${path}history/?page_size=2`);
  expect(rows(first)).toMatchObject([{ action_label: "Décision modifiée" }, { summary: "Deux" }]);
  expect(rows(syndic.read(`${path}history/?page_size=2&after=${first.next_cursor}`))[0]).toMatchObject({
    summary: "Un",
  });
});

test("whoever holds an invitation from before the assembly changed has still to be given the new one", () => {
  const syndic = client();
  const given = () => syndic.read(path).counts.given;
  const makeAnew = () => {
    const { job_id } = syndic.call("POST", `${path}invitations/`, { body: { language: "fr" } }).body;
    while (syndic.read(`/jobs/${job_id}/`).status !== "SUCCEEDED");
  };
  const before = given();
  expect(before).toBeGreaterThan(2);
  makeAnew();
  expect(given()).toBe(before);

  syndic.call("PATCH", path, { body: { place: "Cour" } });
  makeAnew();
  expect(given()).toBe(0);
  const [line] = rows(syndic.read(`${path}units/?given=false`)).filter(({ given_how }) => given_how);
  const delivery = { given_how: "BY_HAND", given_on: syndic.read("/pot/").as_of };
  syndic.call("PATCH", `${path}units/${line?.id}/`, { body: delivery });
  expect(given()).toBe(1);
});
