/*
 * Checks what staff with narrow rights get to see, beside the syndic whose books they share.
 * Colleagues are made from the syndic's own client with a list of rights, and sometimes of
 * buildings, and the same call is then sent by several of them. Records and files out of reach
 * answer 404, as if they didn't exist.
 */
import { client, colleague, type Json } from "./client";

const titles = (rows: { title: string }[]) => rows.map(({ title }) => title);

test("staff are notified of what they may see, and nobody reads in a colleague's place", () => {
  const syndic = client();
  const guard = colleague(syndic, ["units.see"]);
  // The same right in two different buildings, so only the building can explain what one is told
  // and the other isn't.
  const [here, there] = ["building-1", "building-2"].map((building) =>
    colleague(syndic, ["repairs.see"], { building_ids: [building] }),
  );
  const lift = "Ascenseur bloqué entre deux étages";
  const told = (member?: typeof guard) => titles(member?.read("/notifications/").results);
  expect([told(guard), told(here), told(there)]).toEqual([[], [], [lift]]);
  expect(syndic.read("/subscription/notices/").results.length).toBeGreaterThan(0);
  expect(there?.read("/subscription/notices/").results).toEqual([]);

  // Counted before the colleague reads everything, and compared afterwards: the syndic's own count
  // must not move.
  const { count } = syndic.read("/notifications/unread-count/");
  expect(there?.read("/me/").unread_notification_count).toBe(1);
  there?.call("POST", "/notifications/read-all/");
  expect(there?.read("/notifications/unread-count/").count).toBe(0);
  expect(syndic.read("/notifications/unread-count/").count).toBe(count);
});

test("a file opens for whoever may read the record that keeps it", () => {
  const syndic = client();
  const address = (id: string) => `/files/${id}/download/`;
  const expenses: Json[] = syndic.read("/expenses/?building=building-1").results;
  const proofOf = ({ id }: Json): string => syndic.read(`/expenses/${id}/`).attachments[0].file.id;
  // An expense not paid in cash is preferred, as its attachment is read next; failing that, the
  // last of the list.
  const here = proofOf(expenses.find(({ method }) => method !== "CASH") ?? expenses.at(-1) ?? {});
  const ofAll = proofOf(syndic.read("/expenses/?search=assurance").results[0]);
  const opens = (member: typeof syndic) => [here, ofAll].map((id) => member.call("GET", address(id)).status);
  expect(opens(syndic)).toEqual([200, 200]);
  // The right to see expenses isn't enough for the second file, which belongs to an expense
  // outside this colleague's reach.
  expect(opens(colleague(syndic, ["expenses.see"]))).toEqual([200, 404]);
  expect(opens(colleague(syndic, ["units.see"]))).toEqual([404, 404]);
});

test("what was made for one member of the staff is no other's", () => {
  const syndic = client();
  const { job_id: id } = syndic.read("/units/export/?format=pdf");
  // The guard may see units, so the refusals below come from the job being the syndic's and not
  // from a missing right.
  const guard = colleague(syndic, ["units.see"]);
  expect(guard.call("GET", `/jobs/${id}/`).status).toBe(404);
  syndic.read(`/jobs/${id}/`);
  const { file_id: file } = syndic.read(`/jobs/${id}/`).result;
  expect(guard.call("GET", `/files/${file}/download/`).status).toBe(404);
  const body = { title: "Plan", category: "PLAN", file };
  const clerk = colleague(syndic, ["documents.create"]);
  // Naming the file's id in a new document is no way round: the clerk is refused on that field.
  expect(clerk.call("POST", "/documents/", { body }).body.errors).toHaveProperty("file");
});
