/*
 * Adds the contract addresses to the api's typed bodies and answers, without any code at run time.
 */
import type { PagedList } from "@/core/api";
import type { IsoDay } from "@/core/format";
import type { ContractBody } from "./contractDraft";
import type { RenewalBody } from "./contractRenewal";
import type { Contract, ContractListItem, ContractListSummary } from "./contracts";

/**
 * Interfaces merge by key, so an address declared a second time elsewhere has to have the same
 * type or the compiler refuses it.
 */
declare module "@/core/api/answers" {
  interface Bodies {
    "POST /contracts/": ContractBody;
    /** What has changed, or that it doesn't end early after all. */
    "PATCH /contracts/{contract_id}/": Partial<ContractBody> | { ended_early_on: null };
    "POST /contracts/{contract_id}/end-early/": { ended_on: IsoDay; reason: string };
    "POST /contracts/{contract_id}/files/": { file_id: string };
    "POST /contracts/{contract_id}/renew/": RenewalBody;
  }
  // Renewing answers with a Contract, while ending early and adding a file have none listed.
  interface Answers {
    "GET /contracts/": PagedList<ContractListItem, ContractListSummary>;
    "POST /contracts/": Contract;
    "GET /contracts/{contract_id}/": Contract;
    "POST /contracts/{contract_id}/renew/": Contract;
  }
}
