/*
 * Builds the addresses of sheets, so that a caller hands over values and writes neither a path nor
 * a parameter name. Each builder gives its path and an object of parameters to `sheetHref`; those
 * names must match what `Reads` lists for the path, because the sheet reads them by name. Sheets
 * that need nothing but a record's id share the helper `sheetOf`.
 */
import { sheetHref } from "./params";

/**
 * A plain path is enough for these two: `Reads` gives them no parameters.
 */
export const OWNER_LOOKUP = "/owner-lookup";
export const ACTIVITY_FILTER = "/activity-filter";

/** `shown` says that a view or a search hides a part of the list, which the file holds all the same. */
export const unitsExportHref = (shown: "all" | "some") => sheetHref("/units-export", { shown });
export const filterHref = (list: string) => sheetHref("/units-filter", { list });
export const nameSheetHref = (kind: string, id?: string) => sheetHref("/setup-name", { kind, id });
/** `parent`: the unit type of an amount. */
export const setupReasonHref = (kind: string, id: string, parent?: string) =>
  sheetHref("/setup-reason", { kind, id, parent });
/** Gives an owner access to their own app, or a new password for it. */
export const ownerAccessHref = (owner: string, action: string) =>
  sheetHref("/owner-access", { owner, action });
export const preferenceHref = (key: string) => sheetHref("/preference", { key });

export const agendaPointHref = (assembly: string, point?: string) =>
  sheetHref("/agenda-point", { assembly, point });
/**
 * The ids travel as one text: ["a", "b"] becomes "a,b". An id must not hold a comma itself, or it
 * would read as two. An empty list gives an empty text, which `useParams` can't tell from a
 * missing parameter.
 */
export const deliveryHref = (assembly: string, lines: readonly string[]) =>
  sheetHref("/assembly-delivery", { assembly, lines: lines.join(",") });
export const addUnitHref = (assembly: string) => sheetHref("/assembly-unit", { assembly });
export const presenceHref = (assembly: string, line: string) =>
  sheetHref("/assembly-presence", { assembly, line });
export const decisionHref = (assembly: string, decision?: string) =>
  sheetHref("/assembly-decision", { assembly, decision });

/**
 * A path belongs here only while `id` is all that it reads, since `sheetOf` passes nothing else.
 */
type OfOneRecord =
  | "/announcement-withdraw"
  | "/contract-end"
  | "/contract-renew"
  | "/document-remove"
  | "/equipment-next"
  | "/equipment-off"
  | "/mandate-end"
  | "/staff-password"
  | "/staff-second-step";

/**
 * Takes the path first and the id later: `withdrawHref("7")` calls
 * `sheetHref("/announcement-withdraw", { id: "7" })`.
 */
const sheetOf = (path: OfOneRecord) => (id: string) => sheetHref(path, { id });

export const withdrawHref = sheetOf("/announcement-withdraw");
export const contractEndHref = sheetOf("/contract-end");
export const contractRenewHref = sheetOf("/contract-renew");
export const documentRemoveHref = sheetOf("/document-remove");
export const equipmentNextHref = sheetOf("/equipment-next");
export const equipmentOffHref = sheetOf("/equipment-off");
export const mandateEndHref = sheetOf("/mandate-end");
export const staffPasswordHref = sheetOf("/staff-password");
export const staffSecondStepHref = sheetOf("/staff-second-step");
