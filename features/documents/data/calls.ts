import type { PagedList } from "@/core/api";
import type { ArchiveRow } from "./archive";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /documents/": PagedList<ArchiveRow, { by_category: Partial<Record<string, number>> }>;
  }
}
