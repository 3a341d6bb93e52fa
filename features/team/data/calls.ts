import type { StaffMember, TeamList } from "./staff";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /team/": TeamList;
    "GET /team/{staff_id}/": StaffMember;
  }
}
