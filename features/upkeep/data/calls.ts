import type { Repair } from "./repairs";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /repairs/{repair_id}/": Repair;
  }
}
