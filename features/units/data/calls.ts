import type { Choices, PagedList } from "@/core/api";
import type { Language } from "@/core/format";
import type { DueNotice } from "@/features/reminders/data/notices";
import type { OwnerAccessGrant, OwnerAccessPreview } from "./access";
import type { AccountLine, UnitAccount } from "./account";
import type { AmountBody, OwnAmountBody, UnitAmounts } from "./amounts";
import type { BoardPosition, PositionBody } from "./board";
import type { BuildingFacts, BuildingRecord } from "./buildings";
import type { CorrectionBody, CorrectionPreview } from "./corrections";
import type { UnitImport, UnitImportRow } from "./imports";
import type { OpeningHistoryRow, OpeningSummary } from "./opening";
import type { OwnerEmailChange, OwnerNameChange } from "./ownerChanges";
import type { NewOwnerBody, OwnerChanges, OwnerLookupBody } from "./ownerDraft";
import type { OwnerLookupRow, OwnerRecord, OwnerRow } from "./owners";
import type { PersonMatch, PersonRoles } from "./people";
import type { UnitOffBody } from "./setupReasons";
import type { ResidenceStart, StartedResidence } from "./start";
import type { StatementBody } from "./statement";
import type { UnitTypeBody } from "./typeDraft";
import type { NewUnitBody, UnitChanges } from "./unitDraft";
import type { BalanceSummary, UnitBalanceRow, UnitRow } from "./unitRows";
import type { SavedUnit, UnitOwnerLink, UnitRecord } from "./units";
import type {
  AmountChange,
  AmountPreview,
  UnitTypeAmounts,
  UnitTypeRecord,
  UnitTypeSummary,
} from "./unitTypes";

declare module "@/core/api/answers" {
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
    "POST /unit-imports/": { file_id: string };
    "POST /reports/unit-statements/": StatementBody;

    "POST /unit-types/": UnitTypeBody;
    "PATCH /unit-types/{unit_type_id}/": UnitTypeBody;
    "POST /unit-types/{unit_type_id}/amounts/": AmountBody;
    "POST /unit-types/{unit_type_id}/amounts/{change_id}/withdraw/": { reason: string };

    "POST /buildings/": BuildingFacts;
    "PATCH /buildings/{building_id}/": BuildingFacts;
    "POST /board/positions/": PositionBody;
    "PATCH /board/positions/{position_id}/": PositionBody;

    "POST /owners/": NewOwnerBody;
    "PATCH /owners/{owner_id}/": OwnerChanges;
    "POST /owners/lookup/": OwnerLookupBody;
    "POST /owners/{owner_id}/access/": { slip_language: Language };
    "POST /owners/{owner_id}/access/temporary-password/": { slip_language: Language };
    "POST /owners/{owner_id}/access/switch-on/": { slip_language: Language };
    "POST /owners/{owner_id}/access/switch-off/": { reason: string };
    "POST /owner-access-batches/": { language: Language };
    "POST /owner-email-changes/{change_id}/reject/": { reason: string };
    "POST /owner-name-changes/{change_id}/reject/": { reason: string };
  }
  interface Answers {
    "GET /units/": PagedList<UnitRow>;
    "GET /unit-balances/": PagedList<UnitBalanceRow, BalanceSummary>;
    "GET /units/{unit_id}/": UnitRecord;
    "POST /units/": SavedUnit;
    "PATCH /units/{unit_id}/": SavedUnit;
    "GET /units/{unit_id}/owners/": PagedList<UnitOwnerLink>;
    "GET /units/{unit_id}/account/": UnitAccount;
    "GET /units/{unit_id}/account/lines/": PagedList<AccountLine>;
    "GET /units/{unit_id}/opening-history/": PagedList<OpeningHistoryRow, OpeningSummary>;
    "POST /units/{unit_id}/notices/": DueNotice;
    "GET /unit-imports/": Choices<UnitImportRow>;
    "GET /unit-imports/template/": { id: string };
    "POST /unit-imports/": UnitImportRow;
    "GET /unit-imports/{unit_import_id}/": UnitImport;

    "GET /units/{unit_id}/amounts/": UnitAmounts;
    "GET /units/{unit_id}/account/corrections/preview/": CorrectionPreview;

    "GET /residence/start/": ResidenceStart;
    "POST /residence/start/": StartedResidence;

    "GET /unit-types/": Choices<UnitTypeRecord, UnitTypeSummary>;
    "GET /unit-types/{unit_type_id}/": UnitTypeRecord;
    "POST /unit-types/": UnitTypeRecord;
    "PATCH /unit-types/{unit_type_id}/": UnitTypeRecord;
    "GET /unit-types/{unit_type_id}/amounts/": UnitTypeAmounts;
    "GET /unit-types/{unit_type_id}/amounts/preview/": AmountPreview;
    "GET /unit-types/amount-changes/": Choices<
      AmountChange & { unit_type: { name: string }; unit_type_id: string }
    >;

    "GET /buildings/": Choices<BuildingRecord>;
    "GET /buildings/{building_id}/": BuildingFacts;

    "GET /owners/": PagedList<OwnerRow>;
    "GET /owners/{owner_id}/": OwnerRecord;
    "POST /owners/": OwnerRecord;
    "PATCH /owners/{owner_id}/": OwnerRecord;
    "POST /owners/lookup/": { results: OwnerLookupRow[] };
    "POST /units/{unit_id}/owners/": UnitOwnerLink;
    "POST /owners/{owner_id}/access/": OwnerAccessGrant;
    "POST /owners/{owner_id}/access/temporary-password/": OwnerAccessGrant;
    "POST /owners/{owner_id}/access/switch-on/": OwnerAccessGrant;
    "GET /owner-access-batches/preview/": OwnerAccessPreview;
    "POST /owner-access-batches/": { job_id: string };

    "GET /owner-email-changes/figures/": { pending_count: number };
    "GET /owner-email-changes/": PagedList<OwnerEmailChange>;
    "GET /owner-name-changes/": PagedList<OwnerNameChange>;

    "GET /people/": { people: PersonMatch[] };
    "GET /people/roles/": PersonRoles;

    "GET /board/positions/": Choices<BoardPosition>;
  }
}
