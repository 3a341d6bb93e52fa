/*
 * Tells the typed API client what the equipment endpoints take and give, by merging entries into
 * two interfaces of `@/core/api/answers`. Entries are keyed by method and path template, the same
 * templates that calls such as `useEquipment` pass. Only types are declared, so nothing here runs.
 */
import type { Named, PagedList } from "@/core/api";
import type { Equipment, EquipmentListItem, EquipmentSummary } from "./equipment";
import type { EquipmentBody } from "./equipmentDraft";
import type { VisitBody, VisitCorrection } from "./visitDraft";
import type { NextServiceProposal, ServiceVisit } from "./visits";

declare module "@/core/api/answers" {
  interface Bodies {
    "POST /equipment/": EquipmentBody;
    "PATCH /equipment/{equipment_id}/": Partial<EquipmentBody>;
    "POST /equipment/{equipment_id}/deactivate/": { reason: string };
    "POST /equipment/{equipment_id}/services/": VisitBody;
    "PATCH /equipment/{equipment_id}/services/{service_id}/": Partial<VisitCorrection>;
  }
  interface Answers {
    "GET /equipment/": PagedList<EquipmentListItem, EquipmentSummary>;
    "POST /equipment/": Named;
    "GET /equipment/{equipment_id}/": Equipment;
    "GET /equipment/{equipment_id}/services/": PagedList<ServiceVisit>;
    "GET /equipment/{equipment_id}/next-service-proposal/": NextServiceProposal;
  }
}
