/*
 * Tells the type checker what the calls for expenses and the small cash send and return. Each key
 * joins a method and a path template, and the entries merge into the shared interfaces of the API
 * module. It holds types alone and does nothing at run time.
 */
import type { PagedList } from "@/core/api";
import type { Language } from "@/core/format";
import type { ExpenseAgainBody, ExpenseBody } from "./expenseDraft";
import type { Expense, ExpenseListItem, ExpenseTotals } from "./expenses";
import type { SmallCashMovement, SmallCashState, SmallCashWithdrawal } from "./smallCash";
import type { WithdrawalBody } from "./withdrawalDraft";

declare module "@/core/api/answers" {
  interface Bodies {
    "POST /expenses/": ExpenseBody;
    "POST /expenses/{expense_id}/record-again/": ExpenseAgainBody;
    "POST /expenses/{expense_id}/attachments/": { file_id: string };
    "POST /expenses/{expense_id}/cash-paper/": { language: Language };
    "POST /expenses/{expense_id}/cancel/": { reason: string };

    "POST /small-cash/withdrawals/": WithdrawalBody;
    "POST /small-cash/withdrawals/{withdrawal_id}/cancel/": { reason: string };
  }
  // Adding a paper and the two cancellations are typed by their bodies alone and have no entry
  // here.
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
