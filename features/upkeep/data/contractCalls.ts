import type { PagedList } from "@/core/api";
import type { Contract, ContractListItem, ContractListSummary } from "./contracts";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /contracts/": PagedList<ContractListItem, ContractListSummary>;
    "POST /contracts/": Contract;
    "GET /contracts/{contract_id}/": Contract;
    "POST /contracts/{contract_id}/renew/": Contract;
  }
}
