/*
 * Gives the api's calls for repairs their types: the body that each listed address takes and the
 * answer it returns. It holds types only and does nothing at run time.
 */
import type { PagedList } from "@/core/api";
import type { ProblemBody } from "./problemDraft";
import type { RepairEditBody } from "./repairEdit";
import type { RepairedBody } from "./repaired";
import type { Repair, RepairListItem, RepairTotals } from "./repairs";

/**
 * The imports above make this a module, so the block merges into the existing interfaces instead
 * of declaring new ones.
 */
declare module "@/core/api/answers" {
  interface Bodies {
    "POST /repairs/": ProblemBody;
    "PATCH /repairs/{repair_id}/": RepairEditBody;
    "POST /repairs/{repair_id}/complete/": RepairedBody;
    "POST /repairs/{repair_id}/cancel/": { reason: string };
    "POST /repairs/{repair_id}/reopen/": { reason: string };
    "POST /repairs/{repair_id}/notes/": { body: string };
    "POST /repairs/{repair_id}/attachments/": { file_id: string };
    "POST /repairs/{repair_id}/expenses/": { expense_id: string };
  }
  // Complete, cancel and reopen have a body above but no answer listed here.
  interface Answers {
    "GET /repairs/": PagedList<RepairListItem, RepairTotals>;
    "GET /repairs/{repair_id}/": Repair;
    "POST /repairs/": Repair;
    "PATCH /repairs/{repair_id}/": Repair;
  }
}
