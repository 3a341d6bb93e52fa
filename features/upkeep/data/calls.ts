import type { PagedList } from "@/core/api";
import type { Repair, RepairListItem, RepairTotals } from "./repairs";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /repairs/": PagedList<RepairListItem, RepairTotals>;
    "GET /repairs/{repair_id}/": Repair;
    "POST /repairs/": Repair;
    "PATCH /repairs/{repair_id}/": Repair;
  }
}
