/*
 * Reads the paged list of units from one of two addresses, depending on whether the user may see
 * the accounts, and gives both the same row shape. Each page is fetched with the search, order and
 * filters that its address takes, and its rows are flattened before the list gets them. A separate
 * step groups the rows by building for display.
 */
import { api, type Named, type PagedList } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";
import { sectionsOf } from "@/shell/kits/list/sections";
import { useCan } from "@/shell/me";
import { filterQuery, NO_FILTERS, type UnitFilters } from "./filters";

/** A unit as the lists show it, whichever address it came from. */
export interface UnitListItem {
  id: string;
  reference: string;
  building: string | null;
  type: string;
  floor: string;
  isActive: boolean;
  contactId: string | null;
  contactName: string | null;
  contactPhone: string | null;
  balance: DecimalString | null;
  yearAmount: DecimalString | null;
}

interface ListedUnit {
  id: string;
  reference: string;
  is_active: boolean;
  building: Named | null;
  unit_type: Named;
  floor: string;
}

/**
 * Extends either kind of row with its main contact and money. Each value may be null, and so may
 * the whole amount of the year.
 */
interface Standing {
  main_contact_id: string | null;
  main_contact_name: string | null;
  main_contact_phone: string | null;
  balance: DecimalString | null;
  amount_this_year: { amount: DecimalString | null } | null;
}

/** A row of `/units/`, for those who don't see the accounts. */
export type UnitRow = ListedUnit & Standing;
/** A row of `/unit-balances/`. */
export type UnitBalanceRow = Standing & { unit: ListedUnit };

export interface BalanceSummary {
  total_owed: DecimalString;
  units_owing: number;
  by_state: { all: number; owes: number; zero: number };
}

const listItem = (unit: ListedUnit, standing: Standing): UnitListItem => ({
  id: unit.id,
  reference: unit.reference,
  building: unit.building?.name ?? null,
  type: unit.unit_type.name,
  floor: unit.floor,
  isActive: unit.is_active,
  contactId: standing.main_contact_id,
  contactName: standing.main_contact_name,
  contactPhone: standing.main_contact_phone,
  balance: standing.balance,
  yearAmount: standing.amount_this_year?.amount ?? null,
});

/**
 * A row of `/units/` is flat and serves as both halves; a balance row keeps its unit one level
 * down.
 */
export const fromUnit = (row: UnitRow): UnitListItem => listItem(row, row);
export const fromBalance = (row: UnitBalanceRow): UnitListItem => listItem(row.unit, row);

export type UnitView = "all" | "owes" | "zero";

/**
 * "all" adds no state, so one that came from the filters stays in force.
 */
const VIEW_STATES: Record<UnitView, { state?: string }> = {
  all: {},
  owes: { state: "OWES" },
  zero: { state: "ZERO" },
};

interface Wanted {
  search: string;
  view: UnitView;
  order: "reference" | "balance";
  filters?: UnitFilters;
  /** Leaves out rows that the server can't leave out. */
  keep?: (unit: UnitListItem) => boolean;
}

type UnitPage = PagedList<UnitListItem, BalanceSummary>;

export function useUnitRows({ search, view, order, filters = NO_FILTERS, keep }: Wanted) {
  const seesAccounts = useCan()("charges.see");
  // The permission is part of the key, so pages from the two addresses are not kept under the same
  // one.
  return usePages(
    keys.units.list(seesAccounts, search, view, order, filters),
    async (page): Promise<UnitPage> => {
      // An empty search is passed as undefined, not as an empty text.
      const asked = { ...page, search: search || undefined };
      if (!seesAccounts) {
        // `view` and `order` have no effect here: this query takes a fixed ordering and no state.
        const query = { ...asked, ordering: "building,reference", ...filterQuery(filters, "units") };
        // The summary is taken off, since a page promises one with balances.
        const { summary: _, ...answer } = await api.get("/units/", { query });
        return { ...answer, results: answer.results.map(fromUnit) };
      }
      // The view is what the user just chose: it wins over a filter set earlier.
      const query = {
        ...asked,
        ordering: order,
        ...filterQuery(filters, "unit-balances"),
        ...VIEW_STATES[view],
      };
      const answer = await api.get("/unit-balances/", { query });
      return { ...answer, results: answer.results.map(fromBalance) };
    },
    { keep, keepSummary: true },
  );
}

/**
 * Sections go by the building's name, not its id, so two buildings with the same name share a
 * value. Units without a building fall under `noBuilding`.
 */
export const groupByBuilding = (rows: readonly UnitListItem[], noBuilding: string) =>
  sectionsOf(rows, ({ building }) => building ?? noBuilding);
