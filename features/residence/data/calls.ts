/*
 * Tells the typed API client what this feature's calls send and receive. It holds types alone and
 * leaves nothing at run time: both interfaces merge into those of the answers module, with the
 * method and the path template together as the key. A call such as the budget query's GET of
 * "/budget/{year}/" is thus tied to Budget, while the shapes themselves stay in the data modules
 * that own them.
 */
import type { Choices, PagedList } from "@/core/api";
import type { FileAddress } from "@/shell/files";
import type { CursorList } from "@/shell/kits/list/paged";
import type {
  ActivityAction,
  ActivityEntry,
  ActivityExportBody,
  ActivityExportJob,
  ActivityTargetType,
} from "./activity";
import type { BoardPosition, PositionBody } from "./board";
import type { Budget, BudgetMonths, BudgetYears } from "./budget";
import type { ProfileChanges, ResidenceProfile } from "./profile";
import type { ReportBodies } from "./reportChoices";
import type { ReportRecord } from "./reports";
import type { Setting, SettingValue } from "./settings";
import type { SetupState } from "./setup";

/**
 * The imports above make this file a module, so the block adds to the existing one; without them
 * it would declare a separate ambient module.
 */
declare module "@/core/api/answers" {
  // A position's PATCH takes the same body as its POST, so both names are sent even when one
  // changed.
  interface Bodies {
    "POST /board/positions/": PositionBody;
    "PATCH /board/positions/{position_id}/": PositionBody;
    "PATCH /residence/": ProfileChanges;
    "PUT /residence/logo/": FormData;
    "PUT /residence/placeholder-logo/": { placeholder_logo: string };
    "PATCH /settings/{key}/": { value: SettingValue };
    "POST /activity/export/": ActivityExportBody;
    "POST /reports/payments/": ReportBodies["PAYMENTS"];
    "POST /reports/unit-balances/": ReportBodies["UNIT_BALANCES"];
    "POST /reports/unpaid-units/": ReportBodies["UNPAID_UNITS"];
    "POST /reports/expenses/": ReportBodies["EXPENSES"];
    "POST /reports/owner-contacts/": ReportBodies["OWNER_CONTACTS"];
    "POST /reports/yearly-accounts/": ReportBodies["YEARLY_ACCOUNTS"];
  }
  // Creating a report answers with the same record type as reading it by id. An activity export
  // differs: its POST gives only a job_id, which fills the path of the GET that returns the job.
  interface Answers {
    "GET /board/positions/": Choices<BoardPosition>;
    "GET /activity/": CursorList<ActivityEntry>;
    "GET /activity/actions/": { results: readonly ActivityAction[] };
    "POST /activity/export/": { job_id: string };
    "GET /activity/exports/{job_id}/": ActivityExportJob;
    "GET /activity/target-types/": { results: readonly ActivityTargetType[] };
    "GET /activity/{entry_id}/": ActivityEntry;
    "GET /budget/years/": BudgetYears;
    "GET /budget/{year}/": Budget;
    "GET /budget/{year}/monthly/": BudgetMonths;
    "GET /residence/": ResidenceProfile;
    "GET /residence/print-preview/": FileAddress;
    "GET /residence/setup/": SetupState;
    "GET /reports/": PagedList<ReportRecord>;
    "POST /reports/payments/": ReportRecord;
    "GET /reports/payments/{report_id}/": ReportRecord;
    "POST /reports/unit-balances/": ReportRecord;
    "GET /reports/unit-balances/{report_id}/": ReportRecord;
    "POST /reports/unpaid-units/": ReportRecord;
    "GET /reports/unpaid-units/{report_id}/": ReportRecord;
    "POST /reports/unit-statements/": ReportRecord;
    "GET /reports/unit-statements/{report_id}/": ReportRecord;
    "POST /reports/expenses/": ReportRecord;
    "GET /reports/expenses/{report_id}/": ReportRecord;
    "POST /reports/yearly-accounts/": ReportRecord;
    "GET /reports/yearly-accounts/{report_id}/": ReportRecord;
    "POST /reports/owner-contacts/": ReportRecord;
    "GET /reports/owner-contacts/{report_id}/": ReportRecord;
    "GET /settings/": { results: readonly Setting[] };
    "GET /settings/{key}/": Setting;
  }
}
