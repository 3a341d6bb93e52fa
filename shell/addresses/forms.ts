/*
 * Builds the addresses of the forms, pickers and sheets that open over the tabs, in two shapes.
 * One group goes through `formHref` and yields an object of pathname and params; the other goes
 * through `sheetHref` and yields a single string with an encoded query. Both drop empty values by
 * way of `keptParams`, so callers may hand over optional values as they are. Paths given to either
 * helper must be keys of `Reads`, while the bare path constants are plain strings.
 */
import { keptParams, sheetHref } from "./params";
import { fromParams, type PersonRef } from "./people";
import type { FormOf, Param, ParamsOf, Reads } from "./reads";
import { nelvoTab, type RecordTab } from "./tabs";

/** A form as its path and parameters. A new one needs no builder of its own: `sheetHref` leads there, too. */
const formHref = <Path extends keyof Reads>(pathname: Path, params: Record<string, Param>) => ({
  pathname,
  params: keptParams(params),
});

/** A payment of a unit, or the right one in place of a cancelled one. */
export const recordPaymentHref = (tab: RecordTab, options: { unit?: Param; replaces?: Param } = {}) =>
  formHref("/money/payment", { tab, ...options });

type WorkForm = "problem" | "expense" | "withdrawal" | "document";
/**
 * Leaves out `tab` because `workFormHref` takes it as an argument of its own; its params are
 * spread after the tab and would otherwise replace it.
 */
export type FormParams<Form extends WorkForm> = Omit<ParamsOf<`/forms/${Form}`>, "tab">;
/**
 * For "expense" from the home tab with `{ again: "e1", payee: "" }`, the params come out as `{
 * tab: "home", again: "e1" }`.
 */
export const workFormHref = <Form extends WorkForm>(form: Form, tab: RecordTab, params?: FormParams<Form>) =>
  formHref(`/forms/${form}`, { tab, ...params });

/**
 * The form's name picks the type of its parameters, so one form can't be handed the parameters of
 * another. No tab is added here.
 */
export const officeFormHref = <Form extends FormOf<"office">>(
  form: Form,
  params: ParamsOf<`/office/${Form}`> = {},
) => formHref(`/office/${form}`, params);

export const upkeepFormHref = <Form extends FormOf<"upkeep">>(
  form: Form,
  params: ParamsOf<`/upkeep/${Form}`> = {},
) => formHref(`/upkeep/${form}`, params);

/**
 * Takes the whole path instead of the form's short name, unlike the two builders above.
 */
export const correctionsHref = <Path extends `/corrections/${FormOf<"corrections">}`>(
  path: Path,
  params: ParamsOf<Path> = {},
) => formHref(path, params);

/** `employer`: a new employer of workers; `pick`: the form hands the payee back to a picker. */
export const supplierFormHref = ({
  id,
  employer,
  pick,
}: {
  id?: string;
  /**
   * A flag travels as the text "1". When it is false or absent, `employer && "1"` stays false or
   * undefined and the parameter is left out.
   */
  employer?: boolean;
  pick?: boolean;
} = {}) => correctionsHref("/corrections/supplier", { id, employer: employer && "1", pick: pick && "1" });
export const workerFormHref = (id?: string) => correctionsHref("/corrections/worker", { id });
/** Money that a supplier gave back for an expense. */
export const supplierRefundHref = (expense: string, payee?: string) =>
  correctionsHref("/corrections/supplier-refund", { expense, payee });
/**
 * This object and the three after it are built once, when the module loads, and shared by all
 * callers, so they must not be changed in place. Their tab is fixed, whichever tab the user comes
 * from.
 */
export const RECORD_SUPPLIER_REFUND = correctionsHref("/corrections/supplier-refund", { tab: "more" });
export const RECORD_REFUND = correctionsHref("/corrections/refund", { tab: "more" });
export const NEW_COLLECTION = correctionsHref("/corrections/collection", { tab: "more" });
export const REMINDER_LETTERS = correctionsHref("/corrections/letters", { tab: "reminders" });

export const PASSWORD_FORM = "/forms/password";
export const IDENTITY_FORM = "/forms/identity";
export const WELCOME = "/residence/welcome";
export const ASK_DELETION = "/residence/delete";

/** Pickers, each in the stack of the forms that open it. */
export const UNIT_PICK = "/setup/unit-pick";
export const PEOPLE_UNIT_PICK = "/people/unit-pick";
export const UPKEEP_PAYEE = "/upkeep/payee";
export const MONEY_UNIT_PICK = "/money/unit";
export const FORMS_UNIT_PICK = "/forms/unit";
export const FORMS_PAYEE = "/forms/payee";
export const FORMS_CATEGORY = "/forms/category";

export const DEPOSIT_FORM = "/money/deposit";
export const RESIDENCE_SWITCH = "/residence-switch";
export const MUST_READ = "/must-read";

/** Switching the account's second step on or off, or its recovery codes. */
export const secondStepHref = (mode: "on" | "codes" | "off") => sheetHref("/forms/second-step", { mode });
/**
 * The tab is first turned into one that has request screens: from payments the address is
 * `/forms/request?tab=more`. Without `followUpOf` its parameter is left out.
 */
export const newRequestHref = (tab: RecordTab, followUpOf?: string) =>
  sheetHref("/forms/request", { tab: nelvoTab(tab), follow_up_of: followUpOf });

export const unitFormHref = (tab: RecordTab, id?: string) => sheetHref("/setup/unit", { tab, id });
/**
 * The id comes before the options, so a caller that has only a unit or a mode passes undefined in
 * its place.
 */
export const ownerFormHref = (
  tab: RecordTab,
  id?: string,
  { mode, unit }: { mode?: Param; unit?: Param } = {},
) => sheetHref("/setup/owner", { tab, id, mode, unit });
export const ownerPickHref = (tab: RecordTab, unit?: string) => sheetHref("/setup/owner-pick", { tab, unit });
export const unitTypeFormHref = (id?: string) => sheetHref("/setup/unit-type", { id });
export const amountFormHref = (type: string) => sheetHref("/setup/amount", { type });
export const ownAmountHref = (unit: string) => sheetHref("/setup/own-amount", { unit });
export const attachHref = (unit: string) => sheetHref("/setup/attach", { unit });
export const correctionHref = (unit: string) => sheetHref("/setup/correction", { unit });
export const mandateFormHref = (id?: string) => sheetHref("/setup/mandate", { id });
/** Who may hold a seat on the board: owners, staff, or both. */
export const boardPersonHref = (link?: "OWNER" | "STAFF") => sheetHref("/setup/candidate", { link });

/**
 * Assemblies and announcements live in the home and the more tab alone, so the tab is mapped
 * before it is handed to their forms.
 */
export const assemblyFormHref = (tab: RecordTab, id?: string) =>
  sheetHref("/meetings/assembly", { tab: nelvoTab(tab), id });
export const announcementFormHref = (tab: RecordTab, id?: string) =>
  sheetHref("/meetings/announcement", { tab: nelvoTab(tab), id });
export const NEW_ANNOUNCEMENT = announcementFormHref("home");
/**
 * The assembly's id travels under the plain name `id`.
 */
export const yearPlanHref = (assembly: string) => sheetHref("/meetings/year-plan", { id: assembly });

/**
 * Copies the codes before sorting, because `sort` works in place and the caller's list is
 * readonly. The same rights chosen in another order thus give the same address.
 */
const sorted = (codes: readonly string[]) => [...codes].sort().join(",");
/**
 * The comma between codes is encoded, as in `/people/roles?codes=owners.see%2Cunits.see`.
 */
export const rolesHref = (codes: readonly string[]) => sheetHref("/people/roles", { codes: sorted(codes) });
export const roleFormHref = ({ codes = [], id }: { codes?: readonly string[]; id?: string } = {}) =>
  sheetHref("/people/role", { codes: sorted(codes), id });

/** The people already known, for a new role of one of them. */
export const existingPersonHref = (adding: PersonRef["kind"]) => sheetHref("/people/existing", { adding });
/**
 * The person's kind decides the parameter's name: a worker "w1" gives
 * `/people/owner-unit?from_worker=w1`.
 */
export const ownerOfUnitHref = (person: PersonRef) => sheetHref("/people/owner-unit", fromParams(person));
/**
 * `fromParams` adds a single key that begins with `from_`, so it can't overwrite `mode` or `unit`.
 */
export const ownerOfUnitFormHref = (unit: string, person: PersonRef) =>
  sheetHref("/people/owner", { mode: "unit", unit, ...fromParams(person) });
export const newStaffFromHref = (person: PersonRef) => officeFormHref("staff", fromParams(person));
/**
 * Opens the same form as `workerFormHref`, with the person to start from in place of a worker's
 * id.
 */
export const newWorkerFromHref = (person: PersonRef) =>
  correctionsHref("/corrections/worker", fromParams(person));
export const newMandateFromHref = (person: PersonRef) => sheetHref("/setup/mandate", fromParams(person));
