/*
 * Tests assemblies and the papers made for them, from the request for a paper to the text printed
 * on it. Papers are produced by jobs, so the tests go through make, which comes back only once the
 * job has succeeded; the papers can then be read at once.
 */
import { formatMoney } from "@/core/format";
import { client, type Json } from "./client";
import { readPaper } from "./papers/reading";

const rows = ({ results }: Json) => results as Json[];

/** Reads the job until its paper is there. */
function make(syndic: ReturnType<typeof client>, path: string, language = "fr") {
  const { body } = syndic.call("POST", path, { body: { language } });
  // Nothing is awaited here, so the job has to move on through the readings themselves or the
  // passing of time. The loop needs no body.
  while (syndic.read(`/jobs/${body.job_id}/`).status !== "SUCCEEDED");
}

test("an assembly is prepared with a line per unit, and what stands on its invitations outdates them", () => {
  const syndic = client();
  const sent = { title: "AG", date: "2099-01-10", time: "18:00", place: "Hall", year_shown: 2098 };
  const { id, counts } = syndic.call("POST", "/assemblies/", {
    body: { ...sent, agenda: ["Un", "Deux"] },
  }).body;
  const path = `/assemblies/${id}/`;
  // The large page is there to get all units at once, since the rows are counted and not the
  // answer's own total.
  expect(counts).toMatchObject({ count: rows(syndic.read(`${path}units/?page_size=200`)).length, given: 0 });

  make(syndic, `${path}invitations/`);
  expect(syndic.read(path)).toMatchObject({ invitations_outdated: false });
  const [first, second] = syndic.read(path).agenda as Json[];
  // The second point is given the first one's position, which must push the first down and make
  // the printed invitations outdated.
  const move = { body: { position: first?.position } };
  expect(syndic.call("PATCH", `${path}agenda-points/${second?.id}/`, move).status).toBe(204);
  expect(syndic.read(path)).toMatchObject({
    invitations_outdated: true,
    agenda: [{ text: "Deux" }, { text: "Un" }],
  });
  // Once invitations have been made, the assembly can't be deleted any more.
  expect(syndic.call("DELETE", path).status).toBe(409);
});

test("a paper made again replaces the one before, which is kept", () => {
  const syndic = client();
  const papers = "/assemblies/assembly-2/papers/";
  make(syndic, `${papers}money-in/`);
  make(syndic, `${papers}money-in/`, "ar");
  // The kind is the same for both languages, so the Arabic paper replaces the French one. The list
  // has the latest first.
  const made = rows(syndic.read(`${papers}?page_size=200`)).filter(({ kind }) => kind === "MONEY_IN");
  expect(made).toMatchObject([
    { replaced: false, language: "ar" },
    { replaced: true, language: "fr" },
  ]);
});

test("what is left of a year that still runs is told with its last day, and is the pot's own figure", () => {
  // The day is fixed because the paper must name it, and because the year has to be still running.
  const syndic = client("syndic", "2026-07-02T10:00:00Z");
  const { year, at_end: left } = syndic.read("/pot/");
  const sent = { title: "AG", date: "2099-01-10", time: "18:00", place: "Hall", year_shown: year };
  const { id } = syndic.call("POST", "/assemblies/", { body: sent }).body;
  make(syndic, `/assemblies/${id}/papers/what-is-left/`);
  const [{ file }] = syndic.read(`/assemblies/${id}/papers/`).results;
  const paper = readPaper(syndic.download(`/files/${file.id}/download/`));
  expect(paper).toContain("Année 2026, jusqu’au 2 juillet 2026");
  // Formatted amounts can hold no-break spaces, which would not match the plain ones in the text
  // read from the paper.
  expect(paper).toContain(`Reste ${formatMoney(left, "fr").replace(/\s/g, " ")}`);
});
