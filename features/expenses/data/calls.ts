import type { PagedList } from "@/core/api";
import type { Expense, ExpenseListItem, ExpenseTotals } from "./expenses";
import type { SmallCashMovement, SmallCashState, SmallCashWithdrawal } from "./smallCash";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /expenses/": PagedList<ExpenseListItem, ExpenseTotals>;
    "POST /expenses/": Expense;
    "GET /expenses/{expense_id}/": Expense;
    "POST /expenses/{expense_id}/record-again/": Expense;
    "POST /expenses/{expense_id}/cash-paper/": { id: string };

    "GET /small-cash/": SmallCashState;
    "GET /small-cash/movements/": PagedList<SmallCashMovement>;
    "POST /small-cash/withdrawals/": SmallCashWithdrawal;
    "GET /small-cash/withdrawals/{withdrawal_id}/": SmallCashWithdrawal;
  }
}
