import type { Href } from "expo-router";
import { type Param, sheetHref } from "./params";

export const UNITS_EXPORT = "/units-export";
export const OWNER_LOOKUP = "/owner-lookup";
export const ACTIVITY_FILTER = "/activity-filter";

export const filterHref = (list: string): Href => sheetHref("/units-filter", { list });
export const nameSheetHref = (kind: string, id?: string): Href => sheetHref("/setup-name", { kind, id });
export const setupReasonHref = (
  kind: string,
  id: string,
  { label, parent }: { label?: Param; parent?: Param } = {},
): Href => sheetHref("/setup-reason", { kind, id, label, parent });
export const mandateEndHref = (id: string): Href => sheetHref("/mandate-end", { id });
export const staffPasswordHref = (id: string): Href => sheetHref("/staff-password", { id });
export const staffSecondStepHref = (id: string): Href => sheetHref("/staff-second-step", { id });
export const preferenceHref = (key: string): Href => sheetHref("/preference", { key });
export const documentRemoveHref = (id: string): Href => sheetHref("/document-remove", { id });
