/*
 * Tests the pure functions behind the document screens: the draft of a new document, the changes
 * an edit sends, the moves on offer, the target of a row and the days left in the trash. No
 * component is rendered and no request is made. Two shared fixtures serve as starting points, and
 * the cases spread them into new objects, so no test alters what another one sees.
 */
import { wrongFields } from "@/shell/kits/form/draft";
import { archiveKey, rowTarget } from "./archive";
import {
  type DocumentDraft,
  documentBody,
  documentEditChanges,
  documentEditOf,
  documentIssues,
  emptyDocument,
  visibleOf,
  widensToAll,
} from "./documentDraft";
import { documentMoves } from "./documentMoves";
import type { ResidenceDocument } from "./documents";
import { daysLeft } from "./trash";

const A1 = { id: "unit-1", reference: "A1" };

/**
 * Stands at a building, has no unit and is visible to owners. The edit cases rely on this: leaving
 * the building must send a null for it.
 */
const FILED: ResidenceDocument = {
  id: "document-1",
  title: "Contrat",
  status: "FILED",
  removed_at: null,
  versions: [],
  category: "CONTRACT",
  unit: null,
  building: { id: "building-1", name: "Immeuble A" },
  document_date: "2026-01-05",
  description: "Ascenseur",
  visible_to_owners: true,
  filed_in_support_session: false,
  created_by: null,
  created_at: "2026-01-05T10:00:00Z",
};

test("a new document starts at the unit it was opened from", () => {
  // A given unit wins over the anchor passed with it.
  expect(emptyDocument({ unit: A1, anchor: "BUILDING" })).toMatchObject({ anchor: "UNIT", unit: A1 });
  expect(emptyDocument({ anchor: "BUILDING" }).anchor).toBe("BUILDING");
});

test("owners see what its category says, until somebody chose", () => {
  // The two defaults differ on purpose, so the results show which one was used: true for the
  // residence or a building, false for a unit.
  const rule = { code: "PLAN", default_visible_to_owners: true, default_visible_to_owners_on_unit: false };
  const draft = { ...emptyDocument(), category: "PLAN" as const };
  const shown = (change: Partial<DocumentDraft>) => visibleOf({ ...draft, ...change }, [rule]);
  expect(shown({})).toBe(true);
  expect(shown({ anchor: "BUILDING" })).toBe(true);
  expect(shown({ anchor: "UNIT" })).toBe(false);
  expect(shown({ anchor: "UNIT", visible: true })).toBe(true);
  expect(shown({ visible: false })).toBe(false);
  // No rule in the list matches this category, and without a rule the document stays hidden from
  // owners.
  expect(shown({ category: "OTHER" })).toBe(false);
});

test("what is missing is told in the order of the form, the file once", () => {
  // A title of two spaces counts as missing, just like an empty one.
  const draft = { ...emptyDocument({ anchor: "BUILDING" }), title: "  " };
  expect(wrongFields(documentIssues(draft, String, { ids: [], busy: true }))).toEqual([
    "file",
    "category",
    "title",
    "building",
  ]);
  // With title and category filled in, only the file and the place remain, and the missing place
  // is now the unit because the anchor names it.
  const unitless = { ...draft, anchor: "UNIT" as const, title: "Plan", category: "PLAN" as const };
  expect(wrongFields(documentIssues(unitless, String, { ids: [], busy: false }))).toEqual(["file", "unit"]);
});

test("only the place that was chosen last is sent", () => {
  // Building and unit are both filled in, so only the anchor can decide which of them goes into
  // the body. The title loses its outer spaces on the way.
  const draft = { ...emptyDocument(), title: " Plan ", building: "building-1", unit: A1 };
  const sent = { category: "OTHER", title: "Plan", file: "file-1", visible_to_owners: false };
  // The anchor is still that of an empty document here, and neither place is sent. toEqual ignores
  // keys that are undefined, so it does not tell them from absent ones.
  expect(documentBody(draft, "file-1", false)).toEqual(sent);
  expect(documentBody({ ...draft, anchor: "UNIT" }, "file-1", false)).toEqual({ ...sent, unit: "unit-1" });
  expect(documentBody({ ...draft, anchor: "BUILDING", date: "2026-01-05" }, "file-1", false)).toEqual({
    ...sent,
    building: "building-1",
    document_date: "2026-01-05",
  });
});

// Each row holds a name, the change to the draft and the body expected from it. "Contrat " trims
// to the title already stored, so nothing is sent, while an emptied field is sent as null to clear
// it.
test.each<[string, Partial<DocumentDraft>, object]>([
  ["nothing", { title: "Contrat " }, {}],
  ["a blank description", { description: " " }, { description: null }],
  ["no date any more", { date: "" }, { document_date: null }],
  ["a unit", { anchor: "UNIT", unit: A1 }, { building: null, unit: "unit-1" }],
  ["the whole residence", { anchor: "RESIDENCE" }, { building: null, unit: null }],
  ["a category", { category: "OTHER" }, { category: "OTHER" }],
])("an edit sends what it changed: %s", (_, change, body) => {
  const before = documentEditOf(FILED);
  expect(documentEditChanges(before, { ...before, ...change })).toEqual(body);
});

test("a category that only the server knows is not replaced by an edit of something else", () => {
  const before = documentEditOf({ ...FILED, category: "PERMIT" });
  // The draft shows the unknown category as OTHER. Changes are measured against this draft and not
  // against the record, so the category stays out of the body as long as nobody picks another.
  expect(before.category).toBe("OTHER");
  expect(documentEditChanges(before, { ...before, title: "Permis" })).toEqual({ title: "Permis" });
});

test("moving what owners see to the whole residence shows it to all of them", () => {
  const before = documentEditOf(FILED);
  const after = { ...before, anchor: "RESIDENCE" as const };
  expect(widensToAll(before, after, true)).toBe(true);
  expect(widensToAll(before, after, false)).toBe(false);
  // The document was at the whole residence before as well, so nothing widens even though owners
  // see it.
  expect(widensToAll(after, after, true)).toBe(false);
});

// The second argument answers each permission question and the third is a plain flag. With it set,
// the hide row goes and remove stays; without any permission both lists are empty.
test("a document offers what the user may do with it", () => {
  const all = () => true;
  expect(documentMoves(FILED, all, false)).toEqual({
    buttons: ["edit", "version"],
    rows: ["hide", "remove"],
  });
  expect(documentMoves(FILED, all, true).rows).toEqual(["remove"]);
  // A removed document offers only its restoring, even to a user who may do everything.
  expect(documentMoves({ ...FILED, status: "REMOVED" }, all, false)).toEqual({
    buttons: ["restore"],
    rows: [],
  });
  expect(documentMoves(FILED, () => false, false)).toEqual({ buttons: [], rows: [] });
});

test("a row opens its document, the expense that holds the file, or the file", () => {
  const row = {
    id: "1",
    source: "ARCHIVE",
    record: null,
    file: { id: "file-1", original_name: "a.pdf", content_type: "application/pdf" },
    title: "",
    category: "OTHER",
    unit: null,
    building: null,
    date: null,
    visible_to_owners: false,
  };
  // Makes a row that another record holds, with the same id "1" as the plain row, which the key
  // comparison at the end relies on.
  const held = (type: string) => ({ ...row, source: "OTHER", record: { type, id: "1" } });
  expect(rowTarget(row)).toBe("document");
  expect(rowTarget(held("expense"))).toBe("expense");
  expect(rowTarget(held("assembly"))).toBe("file");
  // No record holds this file, yet the source is not ARCHIVE, so the file itself opens.
  expect(rowTarget({ ...row, source: "ASSEMBLY" })).toBe("file");
  // The keys are "ARCHIVE 1" and "OTHER 1", distinct although the ids are equal.
  expect(archiveKey(row)).not.toBe(archiveKey(held("expense")));
});

// Covers a plain day, an instant with a time, today, a day gone by and no day at all.
test.each([
  ["2026-03-08", 7],
  ["2026-03-02T23:59:00Z", 1],
  ["2026-03-01", 0],
  ["2026-02-01", 0],
  [null, null],
])("a document of the trash is deleted on %s: %s days left", (day, left) => {
  // Counted from 1 March, 8 March gives 7, and 2 March at 23:59 gives 1 because whole days count.
  // A past day stops at 0 instead of going negative, and null stays null.
  expect(daysLeft(day, "2026-03-01")).toBe(left);
});
