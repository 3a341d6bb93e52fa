/*
 * Answers the read calls on documents: the list, the categories, one document and its history. The
 * list joins filed documents, expense proofs and assembly minutes into one row shape, then sorts,
 * filters, counts and pages them together. What an account may see is settled before the rows are
 * built, and proofs and minutes each need a further right. Calls on one document go through the
 * same sight rule, so its record and its history open to the same accounts.
 */
import type { ArchiveRow } from "@/features/documents/data/archive";
import type { DocumentFile, ResidenceDocument } from "@/features/documents/data/documents";
import { isGranted, type PermissionCode } from "@/shell/permissions";
import { rightsOf } from "../accounts/rights";
import type { StoredFile } from "../papers/files";
import { type Call, on } from "../server/calls";
import { history } from "../server/history";
import { found, itemIn, paged } from "../server/lists";
import { named, nameOnly } from "../server/named";
import { inSight, maySee } from "../server/sight";
import { assembliesOf } from "../world/assemblies";
import type { Assembly } from "../world/assembly";
import { dayAt } from "../world/days";
import { documentsOf, type FiledDocument } from "../world/documents";
import { type Expense, expensesOf } from "../world/expenses";

const fileOf = ({ id, name, type }: StoredFile): DocumentFile => ({
  id,
  original_name: name,
  content_type: type,
});

/** The document that a path names, among those that the account may see. */
export const documentIn = (call: Call<"{document_id}">): FiledDocument =>
  itemIn(inSight(call, documentsOf(call.world)), call.path.document_id);

/**
 * The status follows from `removed` alone, so a removed document still gives its full record.
 * Every version is listed here, whereas a list row shows just the first. A null `by` stands for a
 * support session, on the filing as on each version.
 */
export const documentRecord = (document: FiledDocument): ResidenceDocument => {
  const { id, title, category, description, date, building, unit, filed, removed } = document;
  return {
    id,
    title,
    status: removed ? "REMOVED" : "FILED",
    removed_at: removed?.at ?? null,
    versions: document.versions.map((version) => ({
      id: version.id,
      version_number: version.number,
      note: version.note,
      file: fileOf(version.file),
      added_in_support_session: version.by === null,
      added_by: nameOnly(version.by),
      created_at: version.at,
    })),
    category,
    unit: unit && { id: unit.id, reference: unit.reference },
    building: building && named(building),
    document_date: date,
    description,
    visible_to_owners: document.shown,
    filed_in_support_session: filed.by === null,
    created_by: nameOnly(filed.by),
    created_at: filed.at,
  };
};

/**
 * The row sent out carries only the unit's reference, so the id travels beside it for the unit
 * filter and is taken off again when the page is built.
 */
type Listed = ArchiveRow & { unitId: string | undefined };

/**
 * Gives one row, for the version at the front of the list, or no row when there are no versions.
 * Without a date of its own the document takes the day it was filed, so it still has a place in
 * the date order. The removal fields are spread in only for a removed document; otherwise those
 * keys are absent, not null.
 */
function rowsOf(document: FiledDocument): Listed[] {
  const { id, title, category, unit, building, date, filed, shown, versions, removed } = document;
  return versions.slice(0, 1).map(({ file }) => ({
    id,
    source: "ARCHIVE",
    record: null,
    file: fileOf(file),
    title,
    category,
    unit: unit && { reference: unit.reference },
    building: nameOnly(building?.name),
    date: date ?? dayAt(Date.parse(filed.at)),
    visible_to_owners: shown,
    ...(removed && {
      removed_at: removed.at,
      removed_by: nameOnly(removed.by),
      removal_reason: removed.reason,
      purge_after: removed.purgeAfter,
    }),
    unitId: unit?.id,
  }));
}

/**
 * Drops only the last extension: "minutes.march.pdf" becomes "minutes.march", and a name without a
 * dot stays whole.
 */
const titleOf = ({ name }: StoredFile) => name.replace(/\.\w+$/, "");

/** Proofs stay with their expense, and are found among the papers too. */
const proofsOf = (expense: Expense): Listed[] =>
  expense.proofs.map(({ id, file }) => ({
    id,
    source: "EXPENSE",
    record: { type: "expense", id: expense.id },
    file: fileOf(file),
    title: titleOf(file),
    category: "INVOICE",
    unit: null,
    building: nameOnly(expense.building?.name),
    date: expense.paidOn,
    visible_to_owners: false,
    unitId: undefined,
  }));

/** So do the signed minutes, which the owners read in their own app. */
const minutesOf = ({ id, date, minutes }: Assembly): Listed[] =>
  minutes.map((scan) => ({
    id: scan.id,
    source: "ASSEMBLY",
    record: { type: "assembly", id },
    file: fileOf(scan.file),
    title: titleOf(scan.file),
    category: "MINUTES",
    unit: null,
    building: null,
    date,
    visible_to_owners: true,
    unitId: undefined,
  }));

/**
 * The result is positive when the other row is later, which puts later dates first. The sort is
 * stable, so rows of one day keep the order they were joined in: documents, proofs, minutes.
 */
const newestFirst = (one: Listed, other: Listed) => Date.parse(other.date ?? "") - Date.parse(one.date ?? "");

on("GET", "/documents/", "documents.see", (call) => {
  const { world, query } = call;
  const [unit, category] = [query.text("unit"), query.text("category")];
  const isTrash = query.text("status") === "REMOVED";
  // Either the trash or the filed documents, never both: any status other than REMOVED gives the
  // filed ones.
  const documents = inSight(call, documentsOf(world)).filter(({ removed }) => !!removed === isTrash);
  // The trash holds documents only, so proofs and minutes are left out of it whatever the
  // account's rights.
  const mayRead = (right: PermissionCode) => !isTrash && isGranted(rightsOf(call.session.account), right);
  const proofs = mayRead("expenses.see") ? inSight(call, expensesOf(world)).flatMap(proofsOf) : [];
  // Minutes have no building, so the account must also be able to see what belongs to the whole
  // residence.
  const minutes =
    mayRead("assemblies.see") && maySee(call, { building: null })
      ? assembliesOf(world).flatMap(minutesOf)
      : [];
  const all = [...documents.flatMap(rowsOf), ...proofs, ...minutes].sort(newestFirst);
  // Proofs and minutes have no unit id, so asking for a unit leaves only that unit's documents.
  const asked = found(
    query,
    all.filter(({ unitId }) => !unit || unitId === unit),
    {
      search: ({ title, unit: its, building }) => [title, its?.reference, building?.name],
      orders: { purge_after: ({ purge_after: day }) => day ?? null },
    },
  );
  // Counted before the category filter, so the summary keeps its other categories while one is
  // chosen. With 3 INVOICE and 2 RULES rows, asking for RULES pages 2 rows but still counts both
  // categories.
  const counted = Map.groupBy(asked, (row) => row.category);
  return {
    ...paged(
      query,
      asked.filter((row) => !category || row.category === category),
      ({ unitId: _unitId, ...row }): ArchiveRow => row,
    ),
    summary: { by_category: Object.fromEntries([...counted].map(([code, { length }]) => [code, length])) },
  };
});

/** Shown to owners from the start: of the residence or a building, and of a unit. */
const SHOWN = { RULES: [true, true], MINUTES: [true, false], PLAN: [true, false], LETTER: [false, true] };
const HIDDEN = ["CONTRACT", "INSURANCE", "INVOICE", "OTHER"];

// Each pair holds the default for the residence or a building, then the default for a unit. LETTER
// gives false and true; a hidden code brings an empty pair, so both fall back to false.
on("GET", "/documents/categories/", "documents.see", () => ({
  results: [...Object.entries(SHOWN), ...HIDDEN.map((code) => [code, []] as const)].map(
    ([code, [ofAll = false, ofUnit = false]]) => ({
      code,
      default_visible_to_owners: ofAll,
      default_visible_to_owners_on_unit: ofUnit,
    }),
  ),
}));

on("GET", "/documents/{document_id}/", "documents.see", (call) => documentRecord(documentIn(call)));

// The path calls the id `record_id`, so it is handed on as `document_id` for the usual lookup,
// which must succeed before any history is given. The filing is passed along as an entry built
// from the document itself.
on("GET", "/documents/{record_id}/history/", "documents.see", (call) => {
  const { record_id: id } = call.path;
  const { filed } = documentIn({ ...call, path: { document_id: id } });
  const label = { fr: "Document ajouté", ar: "أُضيفت الوثيقة" };
  return history(call, `documents ${id}`, [{ label, actor: filed.by ?? "Assistance Nelvo", at: filed.at }]);
});
