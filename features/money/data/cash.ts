import { create } from "zustand";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay } from "@/core/format";
import { add, compare } from "@/core/format/amounts";
import { onReset } from "@/core/session/resets";
import { type Chosen, makeChoice } from "@/shell/kits/list/choice";
import { usePages } from "@/shell/kits/list/paged";

/** Cash that came in and is not at the bank yet. */
export type CashItem = {
  /** The payment's id, or the contribution's. */
  id: string;
  kind: "PAYMENT" | "CONTRIBUTION";
  unit: { reference: string };
  /** Who handed it over; may be empty. */
  paid_by: string;
  /** May be empty. */
  main_contact_name: string;
  collection: { name: string } | null;
  receipt_number: string | null;
  receipt: { id: string } | null;
  received_on: IsoDay;
  days_waiting: number;
  /** It has waited longer than the residence allows. */
  is_late: boolean;
  amount: DecimalString;
};

/** A payment and a contribution may have the same id. */
export const cashKey = ({ kind, id }: CashItem) => `${kind}-${id}`;

export type CashSummary = {
  total: DecimalString;
  count: number;
  oldest_received_on: IsoDay | null;
  /** Some of it has waited for more than `late_days`. */
  is_late: boolean;
  late_days: number;
  bank: { bank_name: string } | null;
};

/** The cash in the till, oldest first. */
export const useUndepositedCash = () =>
  usePages(keys.cash.undeposited(), (page) =>
    api.get("/undeposited-cash/", { query: { ...page, ordering: "received_on" } }),
  );

/** What is ticked in the till. Once it went to the bank, its form lets go of it. */
export const cashChoice = makeChoice<CashItem>({ keyOf: cashKey, always: true });

type Choice = {
  items: readonly CashItem[];
  /** The till's total when all of it was chosen. */
  whole: DecimalString | null;
};

const NOTHING: Choice = { items: [], whole: null };

type CashSelection = Choice & {
  set: (items: readonly CashItem[], whole: DecimalString | null) => void;
  clear: () => void;
};

/** Cash on its way from the till to the form of its bank deposit. */
export const useCashSelection = create<CashSelection>((set) => ({
  ...NOTHING,
  set: (items, whole) => set({ items, whole }),
  clear: () => set(NOTHING),
}));
onReset(() => useCashSelection.getState().clear());

/**
 * The till's total, when these rows are all that it holds. A total that the rows don't add up to is one of another
 * moment.
 */
export const wholeOf = ({ rows, all }: Chosen<CashItem>, summary: CashSummary | undefined) =>
  all && summary && compare(add(...rows.map(({ amount }) => amount)), summary.total) === 0
    ? summary.total
    : null;

type Named = Pick<CashItem, "id" | "kind">;

const idsOf = (items: readonly Named[], kind: CashItem["kind"]) =>
  items.filter((item) => item.kind === kind).map(({ id }) => id);

/** Chosen cash as a deposit names it. */
export const depositIds = (items: readonly Named[]) => ({
  payment_ids: idsOf(items, "PAYMENT"),
  contribution_ids: idsOf(items, "CONTRIBUTION"),
});
