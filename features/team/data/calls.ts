import type { PermissionCatalogue } from "./rights";
import type { SavedRole } from "./roles";
import type { CreatedMember, StaffMember, StaffSession, TeamList, TemporaryPassword } from "./staff";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /team/": TeamList;
    "POST /team/": CreatedMember;
    "GET /team/{staff_id}/": StaffMember;
    "GET /team/{staff_id}/sessions/": { results: StaffSession[] };
    "POST /team/{staff_id}/sessions/end/": { ended_count: number };
    "POST /team/{staff_id}/temporary-password/": TemporaryPassword;
    "GET /team/permission-catalogue/": PermissionCatalogue;
    "GET /team/roles/": { results: SavedRole[] };
    "POST /team/roles/": SavedRole;
    "PATCH /team/roles/{role_id}/": SavedRole;
  }
}
