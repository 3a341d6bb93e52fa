/*
 * Gives the types of the request bodies and answers for announcements, assemblies and the board.
 * It holds declarations alone and imports nothing but types, so it does nothing at run time.
 * Entries are keyed by method and path template, and the template must be written exactly as in
 * the calls, placeholders included: the saver's patch uses "/announcements/{announcement_id}/".
 * The types come from the modules that build the bodies or read the answers, so a field changed
 * there changes the contract here too.
 */
import type { Choices, PagedList } from "@/core/api";
import type { IsoDay, Language } from "@/core/format";
import type { FileAddress } from "@/shell/files";
import type { AnnouncementBody } from "./announcementDraft";
import type {
  Announcement,
  AnnouncementListSummary,
  AnnouncementPrint,
  AnnouncementRevision,
} from "./announcements";
import type { Assembly, AssemblyCounts } from "./assemblies";
import type { AssemblyFactsBody, NewAssemblyBody } from "./assemblyDraft";
import type { BoardMember } from "./board";
import type { AssemblyDecision, DecisionBody } from "./decisions";
import type { CLEARED_DELIVERY, DeliveryBody } from "./delivery";
import type { AssemblyLine } from "./lines";
import type { BoardCandidate, MandateBody } from "./mandates";
import type { AssemblyPaper } from "./papers";
import type { AttendanceBody } from "./presence";
import type { AssemblyFile } from "./scans";
import type { PlanBody, YearPlan } from "./yearPlan";

/**
 * The imports above make this file a module, so the block adds to the existing module instead of
 * declaring a new one. Its interfaces merge with those already there; a key repeated with a
 * different type is a compile error.
 */
declare module "@/core/api/answers" {
  // Creating and changing an announcement share a type in which every field is optional, so it is
  // announcementChanges, not the type, that makes a new one complete. The assembly has two types
  // instead: whole facts to create it, and a partial of them to match what factsPatch gives.
  interface Bodies {
    "POST /announcements/": AnnouncementBody;
    "PATCH /announcements/{announcement_id}/": AnnouncementBody;
    "POST /announcements/{announcement_id}/withdraw/": { reason: string };
    "POST /announcements/{announcement_id}/preview/": { language: Language };
    "POST /announcements/{announcement_id}/prints/": { language: Language; include_app_line: boolean };

    "POST /assemblies/": NewAssemblyBody;
    "PATCH /assemblies/{assembly_id}/": Partial<AssemblyFactsBody>;
    "POST /assemblies/{assembly_id}/agenda-points/": { text: string };
    "PATCH /assemblies/{assembly_id}/agenda-points/{point_id}/": { text: string } | { position: number };
    "POST /assemblies/{assembly_id}/decisions/": DecisionBody;
    "PATCH /assemblies/{assembly_id}/decisions/{decision_id}/": DecisionBody | { position: number };
    "PUT /assemblies/{assembly_id}/year-plan/": PlanBody;

    "POST /assemblies/{assembly_id}/units/": { unit_id: string };
    "PATCH /assemblies/{assembly_id}/units/{line_id}/":
      | DeliveryBody
      | typeof CLEARED_DELIVERY
      | AttendanceBody;
    "POST /assemblies/{assembly_id}/units/delivery/": DeliveryBody & { line_ids: readonly string[] };
    "POST /assemblies/{assembly_id}/units/attendance/": {
      /**
       * This list is mutable, unlike the readonly line_ids of the delivery request above, so a
       * readonly selection has to be copied before it fits.
       */
      line_ids: string[];
      /**
       * Represented units have no value here, though AssemblyCounts counts them apart.
       */
      attendance: "PRESENT" | "ABSENT";
    };
    "POST /assemblies/{assembly_id}/units/{line_id}/proxy-scans/": { file_id: string };
    "POST /assemblies/{assembly_id}/attendance-sheets/": { file_id: string };
    "POST /assemblies/{assembly_id}/minutes/": { file_id: string };

    "POST /assemblies/{assembly_id}/papers/money-in/": { language: Language };
    "POST /assemblies/{assembly_id}/papers/money-out/": { language: Language };
    "POST /assemblies/{assembly_id}/papers/what-is-left/": { language: Language };
    "POST /assemblies/{assembly_id}/papers/who-has-not-paid/": { language: Language };
    "POST /assemblies/{assembly_id}/papers/year-plan/": { language: Language };
    "POST /assemblies/{assembly_id}/invitations/": { language: Language };
    "POST /assemblies/{assembly_id}/attendance-list/": { language: Language };
    "POST /assemblies/{assembly_id}/delivery-list/": { language: Language };

    "POST /board/members/": MandateBody;
    "PATCH /board/members/{member_id}/": MandateBody;
    "POST /board/members/{member_id}/end/": { ended_on: IsoDay };
  }
  // Creating an announcement answers with its id alone, which the saver keeps for its later
  // requests, while creating an assembly gives the full record. The second type of a PagedList is
  // its summary, such as the counts that viewCounts reads.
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

    "GET /board/members/": PagedList<BoardMember, { current: number; past: number }>;
    "GET /board/members/{member_id}/": BoardMember;
    "POST /board/members/": BoardMember;
    "PATCH /board/members/{member_id}/": BoardMember;
    "GET /board/candidates/owners/": Choices<BoardCandidate>;
    "GET /board/candidates/staff/": Choices<BoardCandidate>;
  }
}
