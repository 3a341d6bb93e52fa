/*
 * Takes a document through its versions, the trash and back, then checks which papers an employee
 * gets to see. The first test keeps the document as it was filed and compares it after the return;
 * the second sets the employee's list against the full one.
 */
import { client, type Json } from "./client";

/** Any that this account had made. */
const file = (syndic: ReturnType<typeof client>) => syndic.read("/unit-imports/template/").id;

test("a document keeps its versions, goes to the trash and comes back as it was", () => {
  const syndic = client();
  const body = {
    title: "Contrat du jardin",
    category: "CONTRACT",
    file: file(syndic),
    building: "building-1",
  };
  const { id } = syndic.call("POST", "/documents/", { body }).body;
  // Without `sent`, no options are passed at all, which is how the restore goes out without a
  // body.
  const write = (what: string, sent?: Json) =>
    syndic.call("POST", `/documents/${id}/${what}/`, sent && { body: sent });
  expect(write("versions", { file: file(syndic), note: "Signé" }).body.version_number).toBe(2);
  const filed = syndic.read(`/documents/${id}/`);
  // The newest version comes first, and the one made with the document has an empty note.
  expect(filed.versions.map((version: Json) => version.note)).toEqual(["Signé", ""]);

  const found = (query = "") => syndic.read(`/documents/?search=jardin${query}`).results;
  const { summary } = syndic.read("/documents/");
  write("remove", { reason: "Doublon" });
  expect(found()).toEqual([]);
  expect(syndic.read("/documents/").summary.by_category.CONTRACT).toBe(summary.by_category.CONTRACT - 1);
  // The trash has to be asked for by status, since the plain search above no longer finds the
  // document.
  expect(found("&status=REMOVED")).toMatchObject([{ id, removal_reason: "Doublon" }]);
  expect(write("visibility", { visible_to_owners: true }).status).toBe(409);

  write("restore");
  expect(syndic.read(`/documents/${id}/`)).toEqual(filed);
  // Creation, second version, removal and return make four entries. The refused change of
  // visibility adds none.
  expect(syndic.read(`/documents/${id}/history/`).results).toHaveLength(4);
});

test("a clerk finds the papers of the own buildings only", () => {
  const clerk = client("employe");
  const { results, count } = clerk.read("/documents/?page_size=200");
  // A paper can belong to a unit and have no building of its own, so missing buildings are dropped
  // before the names are read.
  const buildings = new Set(
    results.flatMap(({ building }: Json) => building ?? []).map(({ name }: Json) => name),
  );
  expect([...buildings]).toEqual(["Immeuble A"]);
  expect(results.every(({ unit, building }: Json) => unit || building)).toBe(true);
  expect(count).toBeLessThan(client().read("/documents/").count);
});
