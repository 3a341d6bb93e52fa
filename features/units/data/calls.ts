/*
 * Gives the API client its types for the calls about units, their accounts and the start of the
 * residence. Each key is a method and a path template, the same template that the hooks pass to
 * `api`, as in "GET /units/{unit_id}/amounts/" for `useUnitAmounts`. Everything here is a type, so
 * nothing of it runs.
 */
import type { PagedList } from "@/core/api";
import type { Language } from "@/core/format";
import type { DueNotice } from "@/features/reminders/data/notices";
import type { UnitOffBody } from "@/features/residence/data/setupReasons";
import type { AccountLine, UnitAccount } from "./account";
import type { OwnAmountBody, UnitAmounts } from "./amounts";
import type { CorrectionBody, CorrectionPreview } from "./corrections";
import type { OpeningHistoryRow, OpeningSummary } from "./opening";
import type { ResidenceStart, StartedResidence } from "./start";
import type { StatementBody } from "./statement";
import type { NewUnitBody, UnitChanges } from "./unitDraft";
import type { BalanceSummary, UnitBalanceRow, UnitRow } from "./unitRows";
import type { SavedUnit, UnitOwnerLink, UnitRecord } from "./units";

/**
 * The imports above make this a module, so the block adds to the interfaces of `answers` instead
 * of declaring that module anew. A key must match its template letter for letter, placeholder
 * names included.
 */
declare module "@/core/api/answers" {
  // What a call sends, for the calls that change or make something.
  interface Bodies {
    "POST /units/": NewUnitBody;
    "PATCH /units/{unit_id}/": UnitChanges;
    "POST /units/{unit_id}/switch-off/": UnitOffBody;
    "POST /units/{unit_id}/attach/": { attached_to_id: string };
    "POST /units/{unit_id}/owners/": { owner_id: string; is_main_contact: boolean };
    "POST /units/{unit_id}/notices/": { language: Language };
    "POST /units/{unit_id}/account/corrections/": CorrectionBody;
    "POST /units/{unit_id}/amounts/": OwnAmountBody;
    "POST /units/{unit_id}/amounts/{change_id}/withdraw/": { reason: string };
    "POST /reports/unit-statements/": StatementBody;
  }
  // What a call gives back. The second type of a `PagedList`, as with `BalanceSummary`, is that of
  // the summary that comes with the rows.
  interface Answers {
    "GET /units/": PagedList<UnitRow>;
    "GET /unit-balances/": PagedList<UnitBalanceRow, BalanceSummary>;
    "GET /units/{unit_id}/": UnitRecord;
    "POST /units/": SavedUnit;
    "PATCH /units/{unit_id}/": SavedUnit;
    "GET /units/{unit_id}/owners/": PagedList<UnitOwnerLink>;
    "POST /units/{unit_id}/owners/": UnitOwnerLink;
    "GET /units/{unit_id}/account/": UnitAccount;
    "GET /units/{unit_id}/account/lines/": PagedList<AccountLine>;
    "GET /units/{unit_id}/opening-history/": PagedList<OpeningHistoryRow, OpeningSummary>;
    "POST /units/{unit_id}/notices/": DueNotice;
    "GET /units/{unit_id}/amounts/": UnitAmounts;
    "GET /units/{unit_id}/account/corrections/preview/": CorrectionPreview;
    "GET /residence/start/": ResidenceStart;
    "POST /residence/start/": StartedResidence;
  }
}
