import type { PagedList } from "@/core/api";
import type { PickedCategory } from "@/shell/kits/picks";
import type { ExpenseListItem } from "./expenses";
import type { PayeeRow, WorkerRow } from "./payeePicks";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /expenses/": PagedList<ExpenseListItem>;
    "GET /payees/": PagedList<PayeeRow>;
    "POST /payees/": PayeeRow;
    "GET /payees/choices/": PagedList<PayeeRow>;
    "GET /workers/": PagedList<WorkerRow>;
    "GET /expense-categories/": PagedList<PickedCategory>;
  }
}
