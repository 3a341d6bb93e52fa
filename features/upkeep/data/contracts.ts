import { useQuery } from "@tanstack/react-query";
import { api, type Named } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay, IsoInstant } from "@/core/format";
import type { StoredFile } from "@/shell/files";
import { permitted } from "@/shell/kits/read";
import { useCan } from "@/shell/me";

/** The server works it out from the dates. */
export type ContractStatus = "ACTIVE" | "ENDING_SOON" | "UPCOMING" | "ENDED";

/** What an expected cost is for; in the order of the menus. */
export const AMOUNT_PERIODS = ["MONTHLY", "QUARTERLY", "YEARLY", "ONE_OFF"] as const;
export type AmountPeriod = (typeof AMOUNT_PERIODS)[number];

export const CONTRACT_FILES_MAX = 10;

export type ContractListItem = {
  id: string;
  title: string;
  payee: Named;
  status: ContractStatus;
  ended_early_on: IsoDay | null;
  /** The last day on which the supplier can be given notice. */
  last_day_to_act: IsoDay | null;
  /** Null for a contract without an end. */
  current_term_end: IsoDay | null;
};

/** One contract of a chain in which each renewed the one before. */
type ContractChainLink = {
  id: string;
  title: string;
  starts_on: IsoDay;
  ends_on: IsoDay | null;
  ended_early_on: IsoDay | null;
};

export type ContractFile = StoredFile & { added_at: IsoInstant };

/** What a supplier is bound to do for the residence. What it costs is recorded apart, as expenses. */
export type Contract = ContractListItem & {
  /** The supplier's own number. */
  reference: string;
  starts_on: IsoDay;
  /** The end of the first term. */
  ends_on: IsoDay | null;
  /** It goes on by itself at each end, unless notice was given. */
  auto_renews: boolean;
  renewal_term_months: number | null;
  notice_days: number | null;
  /** The day from which the staff are warned. */
  warning_from: IsoDay | null;
  end_reason: string;
  /** The contract that renewed this one. */
  next_contract_id: string | null;
  /** This contract is one of them. */
  chain: ContractChainLink[];
  expected_amount: DecimalString | null;
  amount_period: AmountPeriod | null;
  yearly_cost: DecimalString | null;
  /** Null for the whole residence. */
  building: Named | null;
  note: string;
  files: ContractFile[];
};

export type ContractListSummary = {
  active: number;
  ending_soon: number;
  upcoming: number;
  ended: number;
  yearly_cost: DecimalString;
  next_last_day_to_act: IsoDay | null;
};

/** The first contracts of a supplier, and how many there are. */
export function usePayeeContracts(payeeId: string) {
  const maySee = useCan()("payees.see");
  return permitted(
    useQuery({
      queryKey: keys.contracts.payee(payeeId),
      queryFn: () => api.get("/contracts/", { query: { payee_id: payeeId, page_size: 5 } }),
      enabled: !!payeeId && maySee,
    }),
  );
}

export const useContract = (id: string) =>
  useQuery({
    queryKey: keys.contract.of(id),
    queryFn: () => api.get("/contracts/{contract_id}/", { path: { contract_id: id } }),
    enabled: !!id,
  });
