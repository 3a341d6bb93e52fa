/*
 * Adds the team's calls to the same two interfaces that accountCalls.ts extends. Interfaces merge
 * across files, so a key given twice with different types does not compile.
 */
import type { ContactBody, NewMemberBody } from "./member";
import type { AccessBody, PermissionCatalogue } from "./rights";
import type { RoleBody, SavedRole } from "./roles";
import type { CreatedMember, StaffMember, StaffSession, TeamList, TemporaryPassword } from "./staff";

declare module "@/core/api/answers" {
  // The PATCH bodies are partial, which lets contactChanges send a single field; the PUT for
  // access takes a whole AccessBody.
  interface Bodies {
    "POST /team/": NewMemberBody;
    "PATCH /team/{staff_id}/": Partial<ContactBody>;
    "PUT /team/{staff_id}/access/": AccessBody;
    "POST /team/{staff_id}/second-step/clear/": { reason: string };
    "POST /team/roles/": RoleBody;
    "PATCH /team/roles/{role_id}/": Partial<RoleBody>;
  }
  // The two POST answers with a temporary password are the only ones that tell it.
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
