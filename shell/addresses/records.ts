import { withParams } from "./params";
import type { PlaceTab, RecordTab } from "./tabs";

type RecordKind =
  | "account"
  | "contract"
  | "document"
  | "equipment"
  | "follow-up"
  | "owner"
  | "payment"
  | "repair"
  | "supplier"
  | "unit";

/** Every tab holds these screens: a record opens in the tab that the user is in. */
const record = (kind: RecordKind) => (tab: RecordTab, id: string) => `/${tab}/${kind}/${id}` as const;

export const unitHref = record("unit");
/** The account of a unit, by the unit's id. */
export const accountHref = record("account");
/** The arrears follow-up of a unit, by the unit's id. */
export const followUpHref = record("follow-up");
export const ownerHref = record("owner");
export const paymentHref = record("payment");
export const repairHref = record("repair");
/** `repair`: the one that it is tied to, so that it is tied again when it is recorded anew. */
export const expenseHref = (tab: RecordTab, id: string, { repair }: { repair?: string } = {}) =>
  withParams(`/${tab}/expense/${id}`, { repair });
export const supplierHref = record("supplier");
export const documentHref = record("document");
export const contractHref = record("contract");
export const equipmentHref = record("equipment");
export const balancesHref = (tab: PlaceTab) => `/${tab}/balances` as const;

/** `recorded`: it was just made. */
export const receiptHref = (tab: RecordTab, id: string, { recorded }: { recorded?: boolean } = {}) =>
  withParams(`/${tab}/receipt/${id}`, { recorded: recorded && "1" });
