/*
 * Ties the address of each form, picker and sheet to the parameters that it may read, at compile
 * time only. `ParamsOf` looks a path up in `Reads` and has `Reading` turn the names found there
 * into an object type; `FormOf` sorts the same keys by their first segment, so that
 * `FormOf<"upkeep">` is "contract", "equipment", "payee" or "visit". A new address therefore
 * starts as a key of `Reads`, and both follow from it. There, `never` marks an address that reads
 * nothing, and `Seed` adds its three names to a union at once.
 */
import type { RecordTab } from "./tabs";

/** A form that starts from a person already known under another role. */
type Seed = "from_owner" | "from_staff" | "from_worker";

/** What each form, picker and sheet over the tabs reads from its address. */
export interface Reads {
  "/money/contribution": "tab" | "collection";
  "/money/deposit": never;
  "/money/payment": "tab" | "unit" | "replaces";
  "/money/unit": never;

  "/forms/category": never;
  "/forms/document": "tab" | "unit";
  "/forms/expense": "tab" | "again" | "collection" | "worker" | "repair" | "payee" | "method";
  "/forms/identity": never;
  "/forms/password": never;
  "/forms/payee": "workers";
  "/forms/problem": "tab" | "equipment";
  "/forms/request": "tab" | "follow_up_of";
  "/forms/second-step": "mode";
  "/forms/unit": never;
  "/forms/withdrawal": "tab";

  "/setup/amount": "type";
  "/setup/attach": "unit";
  "/setup/candidate": "link";
  "/setup/correction": "unit";
  "/setup/mandate": "id" | Seed;
  "/setup/own-amount": "unit";
  "/setup/owner": "tab" | "id" | "mode" | "unit" | Seed;
  "/setup/owner-pick": "tab" | "unit";
  "/setup/unit": "tab" | "id";
  "/setup/unit-pick": never;
  "/setup/unit-type": "id";

  "/corrections/category": never;
  "/corrections/collection": "tab";
  "/corrections/letters": "tab";
  "/corrections/payee": "workers";
  "/corrections/refund": "tab";
  "/corrections/supplier": "id" | "employer" | "pick";
  "/corrections/supplier-refund": "tab" | "expense" | "payee";
  "/corrections/unit": never;
  "/corrections/worker": "id" | Seed;

  "/meetings/announcement": "tab" | "id";
  "/meetings/assembly": "tab" | "id";
  "/meetings/year-plan": "id";

  "/office/access": "id";
  "/office/billing-details": never;
  "/office/document-edit": "id";
  "/office/document-version": "id";
  "/office/link-expense": "repair" | "building";
  "/office/pot-opening": never;
  "/office/repair-edit": "id";
  "/office/report": "kind";
  "/office/residence": never;
  "/office/residence-new": never;
  "/office/staff": Seed;
  "/office/staff-edit": "id";

  "/upkeep/contract": "tab" | "id" | "payee";
  "/upkeep/equipment": "tab" | "id";
  "/upkeep/payee": "workers";
  "/upkeep/visit": "equipment" | "visit";

  "/residence/delete": never;
  "/residence/welcome": never;

  "/people/existing": "adding";
  "/people/owner": "tab" | "id" | "mode" | "unit" | Seed;
  "/people/owner-unit": Seed;
  "/people/role": "id" | "codes";
  "/people/roles": "codes";
  "/people/unit-pick": never;

  "/activity-filter": never;
  "/agenda-point": "assembly" | "point";
  "/announcement-withdraw": "id";
  "/assembly-decision": "assembly" | "decision";
  "/assembly-delivery": "assembly" | "lines";
  "/assembly-presence": "assembly" | "line";
  "/assembly-unit": "assembly";
  "/cancel-payment": "tab" | "id";
  "/contract-end": "id";
  "/contract-renew": "id";
  "/corrections-date": "kind" | "id" | "collection";
  "/corrections-name": "kind" | "id" | "pick";
  "/document-remove": "id";
  "/equipment-next": "id";
  "/equipment-off": "id";
  "/follow-up-note": "unit";
  "/mandate-end": "id";
  "/mark-cashed": "tab" | "id";
  "/must-read": never;
  "/owner-access": "owner" | "action";
  "/owner-lookup": never;
  "/preference": "key";
  "/reason": "kind" | "id" | "collection";
  "/record-reminder": "unit" | "method" | "bulk";
  "/reminder-undo": "kind" | "id" | "unit";
  "/repair-complete": "id";
  "/repair-note": "id";
  "/residence-switch": never;
  "/setup-name": "kind" | "id";
  "/setup-reason": "kind" | "id" | "parent";
  "/staff-password": "id";
  "/staff-second-step": "id";
  "/unit-statement": "unit";
  "/units-export": "shown";
  "/units-filter": "list";
}

/**
 * Wide enough to take the outcome of a condition as it is: `flag && "1"` is `false` or undefined
 * when the flag is. The type doesn't survive the address, though: `useParams` hands back text, so
 * a reader has to compare with "1" and not with a number or a boolean.
 */
export type Param = string | number | boolean | null | undefined;

/**
 * The brackets keep the condition from being spread over the union. A bare `Name extends never`
 * would give `never` for an address without parameters, which no object fits; this way it gives an
 * object that may hold no key. A union stays together too: "/corrections/supplier-refund" becomes
 * one object with `tab`, `expense` and `payee`. Each key is optional, so the compiler doesn't
 * notice a parameter that was left out. Only `tab` is held to the known tabs.
 */
type Reading<Name extends string> = [Name] extends [never]
  ? Readonly<Record<string, never>>
  : { [Key in Name]?: Key extends "tab" ? RecordTab : Param };

/** The parameters of one of them. */
export type ParamsOf<Path extends keyof Reads> = Reading<Reads[Path]>;

/** The forms of one stack, by their own names. */
export type FormOf<Stack extends string> = keyof Reads extends infer Path
  ? Path extends `/${Stack}/${infer Form}`
    ? Form
    : never
  : never;
