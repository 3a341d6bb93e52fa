/*
 * Gives the calls for buildings and unit types their types, by merging entries into the `Bodies`
 * and `Answers` interfaces of the API module. Each key is a method and a path template. It has no
 * effect at run time.
 */
import type { Choices } from "@/core/api";
import type { AmountBody } from "@/features/units/data/amounts";
import type { BuildingFacts, BuildingRecord } from "./buildings";
import type { UnitTypeBody } from "./typeDraft";
import type {
  AmountChange,
  AmountPreview,
  UnitTypeAmounts,
  UnitTypeRecord,
  UnitTypeSummary,
} from "./unitTypes";

/**
 * This extends the module only because the file has imports of its own; without them it would
 * declare the module afresh.
 */
declare module "@/core/api/answers" {
  interface Bodies {
    "POST /unit-types/": UnitTypeBody;
    "PATCH /unit-types/{unit_type_id}/": UnitTypeBody;
    "POST /unit-types/{unit_type_id}/amounts/": AmountBody;
    "POST /unit-types/{unit_type_id}/amounts/{change_id}/withdraw/": { reason: string };
    "POST /buildings/": BuildingFacts;
    "PATCH /buildings/{building_id}/": BuildingFacts;
  }
  // Changes listed across types also carry their type's name and id, which those under one type
  // don't need.
  interface Answers {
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
  }
}
