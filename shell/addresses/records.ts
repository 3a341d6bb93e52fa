import type { Href } from "expo-router";
import type { DecimalString } from "@/core/format";
import { sheetHref } from "./params";
import type { PlaceTab, RecordTab } from "./tabs";

export const unitHref = (tab: RecordTab, id: string): Href => `/${tab}/unit/${id}`;
/** The account of a unit. */
export const accountHref = (tab: RecordTab, unitId: string): Href => `/${tab}/account/${unitId}`;
export const ownerHref = (tab: RecordTab, id: string): Href => `/${tab}/owner/${id}`;
/** The arrears follow-up of a unit. */
export const followUpHref = (tab: RecordTab, unitId: string): Href => `/${tab}/follow-up/${unitId}`;
export const paymentHref = (tab: RecordTab, id: string): Href => `/${tab}/payment/${id}`;
export const repairHref = (tab: RecordTab, id: string): Href => `/${tab}/repair/${id}`;
export const expenseHref = (tab: RecordTab, id: string): Href => `/${tab}/expense/${id}`;
export const supplierHref = (tab: RecordTab, id: string): Href => `/${tab}/supplier/${id}`;
export const documentHref = (tab: RecordTab, id: string): Href => `/${tab}/document/${id}`;
export const contractHref = (tab: RecordTab, id: string): Href => `/${tab}/contract/${id}`;
export const equipmentHref = (tab: RecordTab, id: string): Href => `/${tab}/equipment/${id}`;
export const balancesHref = (tab: PlaceTab): Href => `/${tab}/balances`;

/** `recorded`: it was just made; `before`: what the unit's balance was before the payment. */
export function receiptHref(
  tab: RecordTab,
  id: string,
  { recorded, before }: { recorded?: boolean; before?: DecimalString | null } = {},
): Href {
  return sheetHref(`/${tab}/receipt/${id}`, { recorded: recorded && "1", before });
}
