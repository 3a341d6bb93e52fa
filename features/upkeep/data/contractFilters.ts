import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { usePages } from "@/shell/kits/list/paged";
import type { ContractListSummary, ContractStatus } from "./contracts";

export const CONTRACT_VIEWS = ["all", "ENDING_SOON", "ACTIVE", "UPCOMING", "ENDED"] as const;
export type ContractView = (typeof CONTRACT_VIEWS)[number];

export type ContractFilters = {
  view: ContractView;
  search: string;
  /** A building's id; null for all. */
  building: string | null;
  /** Whether they renew by themselves; null for either. */
  renewal: "true" | "false" | null;
  /** A supplier's id; null for all. */
  payee: string | null;
};

/** What the list and its export ask for. */
export const contractsQuery = ({ view, search, building, renewal, payee }: ContractFilters) => ({
  status: view === "all" ? undefined : view,
  search: search || undefined,
  building_id: building || undefined,
  auto_renews: renewal || undefined,
  payee_id: payee || undefined,
});

/** Something other than the view narrows the list. */
export const isFiltered = ({ search, building, renewal, payee }: ContractFilters): boolean =>
  !!(search || building || renewal || payee);

/** The messages name the views in small letters. */
const WORDS = {
  all: "all",
  ENDING_SOON: "ending_soon",
  ACTIVE: "active",
  UPCOMING: "upcoming",
  ENDED: "ended",
} as const;

export const viewWord = (view: ContractView) => WORDS[view];

export function viewCount(view: ContractView, summary: ContractListSummary | undefined): number | null {
  if (!summary) return null;
  const { active, ending_soon, upcoming, ended } = summary;
  return view === "all" ? active + ending_soon + upcoming + ended : summary[WORDS[view]];
}

const TONES: Partial<Record<string, "success" | "warning" | "info">> = {
  ACTIVE: "success",
  ENDING_SOON: "warning",
  UPCOMING: "info",
};

export const statusTone = (status: ContractStatus) => TONES[status] ?? "neutral";

export const useContracts = (filters: ContractFilters) =>
  usePages(
    keys.contracts.list(filters),
    (page) => api.get("/contracts/", { query: { ...page, include: "summary", ...contractsQuery(filters) } }),
    { keepSummary: true },
  );
