import type { Href } from "expo-router";
import { keptParams, type Param, sheetHref } from "./params";
import { nelvoTab, type RecordTab } from "./tabs";

type Params<Key extends string> = { [Name in Key]?: Param };

/** A payment of a unit, or the right one in place of a cancelled one. */
export const recordPaymentHref = (tab: RecordTab, options: Params<"unit" | "replaces"> = {}) =>
  ({ pathname: "/money/payment", params: { tab, ...keptParams(options) } }) satisfies Href;

interface WorkForms {
  problem: "equipment";
  expense: "again" | "collection" | "worker" | "repair" | "payee" | "method";
  withdrawal: never;
  document: "unit" | "reference";
}

export type FormParams<Form extends keyof WorkForms> = Params<WorkForms[Form]>;

export function workFormHref<Form extends keyof WorkForms>(
  form: Form,
  tab: RecordTab,
  params: FormParams<Form> = {},
) {
  return { pathname: `/forms/${form}` as const, params: { tab, ...keptParams(params) } };
}

/** A form that starts from a person already known under another role. */
type PersonSeed = "from_owner" | "from_staff" | "from_worker";

interface OfficeForms {
  access: "id";
  "billing-details": never;
  "document-edit": "id";
  "document-version": "id";
  "link-expense": "repair" | "building";
  "pot-opening": never;
  "repair-edit": "id";
  report: "kind";
  residence: never;
  "residence-new": never;
  staff: PersonSeed;
  "staff-edit": "id";
}

export function officeFormHref<Form extends keyof OfficeForms>(
  form: Form,
  params: Params<OfficeForms[Form]> = {},
) {
  return { pathname: `/office/${form}` as const, params: keptParams(params) };
}

interface CorrectionForms {
  category: never;
  collection: "tab";
  letters: "tab";
  payee: "workers";
  refund: "tab";
  supplier: "id" | "employer" | "pick";
  "supplier-refund": "tab" | "expense" | "payee";
  unit: never;
  worker: "id" | PersonSeed;
}

type CorrectionPath = `/corrections/${keyof CorrectionForms}`;
type CorrectionParams<Path> = Path extends `/corrections/${infer Form extends keyof CorrectionForms}`
  ? Params<CorrectionForms[Form]>
  : never;

export function correctionsHref<Path extends CorrectionPath>(
  pathname: Path,
  params?: CorrectionParams<Path>,
) {
  return { pathname, params: keptParams(params ?? {}) };
}

/** `employer`: a new employer of workers; `pick`: the form hands the payee back to a picker. */
export const supplierFormHref = ({
  id,
  employer,
  pick,
}: {
  id?: string;
  employer?: boolean;
  pick?: boolean;
} = {}) => correctionsHref("/corrections/supplier", { id, employer: employer && "1", pick: pick && "1" });

export const PASSWORD_FORM = "/forms/password";
export const IDENTITY_FORM = "/forms/identity";
export const UNIT_PICK = "/setup/unit-pick";

/** Switching the account's second step on or off, or its recovery codes. */
export const secondStepHref = (mode: "on" | "codes" | "off"): Href => `/forms/second-step?mode=${mode}`;
export const newRequestHref = (tab: RecordTab, followUpOf?: string): Href =>
  sheetHref("/forms/request", { tab: nelvoTab(tab), follow_up_of: followUpOf });

export const unitFormHref = (tab: RecordTab, id?: string): Href => sheetHref("/setup/unit", { tab, id });
export const ownerFormHref = (
  tab: RecordTab,
  id?: string,
  { mode, unit }: Params<"mode" | "unit"> = {},
): Href => sheetHref("/setup/owner", { tab, id, mode, unit });
export const ownerPickHref = (tab: RecordTab, unit?: string): Href =>
  sheetHref("/setup/owner-pick", { tab, unit });
export const unitTypeFormHref = (id?: string): Href => sheetHref("/setup/unit-type", { id });
export const amountFormHref = (type: string): Href => sheetHref("/setup/amount", { type });
export const mandateFormHref = (id?: string): Href => sheetHref("/setup/mandate", { id });
export const ownAmountHref = (unit: string, reference: string): Href =>
  sheetHref("/setup/own-amount", { unit, reference });
export const attachHref = (unit: string): Href => sheetHref("/setup/attach", { unit });
export const correctionHref = (unit: string, reference: string): Href =>
  sheetHref("/setup/correction", { unit, reference });
