import type { PagedList } from "@/core/api";
import type { Equipment, EquipmentListItem, EquipmentSummary } from "./equipment";
import type { NextServiceProposal, ServiceVisit } from "./visits";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /equipment/": PagedList<EquipmentListItem, EquipmentSummary>;
    "POST /equipment/": { id: string; name: string };
    "GET /equipment/{equipment_id}/": Equipment;
    "GET /equipment/{equipment_id}/services/": PagedList<ServiceVisit>;
    "GET /equipment/{equipment_id}/next-service-proposal/": NextServiceProposal;
  }
}
