import type { Choices, PagedList } from "@/core/api";
import type { FileAddress } from "@/shell/files";
import type {
  Announcement,
  AnnouncementListSummary,
  AnnouncementPrint,
  AnnouncementRevision,
} from "./announcements";
import type { Assembly, AssemblyCounts } from "./assemblies";
import type { AssemblyDecision } from "./decisions";
import type { AssemblyLine } from "./lines";
import type { AssemblyPaper } from "./papers";
import type { AssemblyFile } from "./scans";
import type { YearPlan } from "./yearPlan";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /announcements/": PagedList<Announcement, AnnouncementListSummary>;
    "POST /announcements/": { id: string };
    "GET /announcements/{announcement_id}/": Announcement;
    "POST /announcements/{announcement_id}/duplicate/": { id: string };
    /** The file of a paper made now. */
    "POST /announcements/{announcement_id}/preview/": { id: string };
    "GET /announcements/{announcement_id}/prints/": Choices<AnnouncementPrint>;
    "GET /announcements/{announcement_id}/revisions/": Choices<AnnouncementRevision>;

    "GET /assemblies/": PagedList<Assembly>;
    "POST /assemblies/": Assembly;
    "GET /assemblies/{assembly_id}/": Assembly;
    "GET /assemblies/{assembly_id}/units/": PagedList<AssemblyLine, AssemblyCounts>;
    "GET /assemblies/{assembly_id}/units/{line_id}/": AssemblyLine;
    "POST /assemblies/{assembly_id}/units/delivery/": { updated: number };
    "POST /assemblies/{assembly_id}/units/attendance/": { updated: number };
    "POST /assemblies/{assembly_id}/delivery-list/": FileAddress;
    "GET /assemblies/{assembly_id}/decisions/": PagedList<AssemblyDecision>;
    "GET /assemblies/{assembly_id}/minutes/": PagedList<AssemblyFile>;
    "GET /assemblies/{assembly_id}/attendance-sheets/": PagedList<AssemblyFile>;
    "GET /assemblies/{assembly_id}/papers/": PagedList<AssemblyPaper>;
    "GET /assemblies/{assembly_id}/papers/{paper_id}/": AssemblyPaper;
    "GET /assemblies/{assembly_id}/year-plan/": YearPlan;
  }
}
