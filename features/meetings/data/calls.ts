import type { PagedList } from "@/core/api";
import type { Assembly, AssemblyCounts } from "./assemblies";
import type { AssemblyDecision } from "./decisions";
import type { AssemblyLine } from "./lines";
import type { AssemblyPaper } from "./papers";
import type { AssemblyFile } from "./scans";
import type { YearPlan } from "./yearPlan";

declare module "@/core/api/answers" {
  interface Answers {
    "GET /assemblies/": PagedList<Assembly>;
    "POST /assemblies/": Assembly;
    "GET /assemblies/{assembly_id}/": Assembly;
    "GET /assemblies/{assembly_id}/units/": PagedList<AssemblyLine, AssemblyCounts>;
    "GET /assemblies/{assembly_id}/units/{line_id}/": AssemblyLine;
    "GET /assemblies/{assembly_id}/decisions/": PagedList<AssemblyDecision>;
    "GET /assemblies/{assembly_id}/minutes/": PagedList<AssemblyFile>;
    "GET /assemblies/{assembly_id}/attendance-sheets/": PagedList<AssemblyFile>;
    "GET /assemblies/{assembly_id}/papers/": PagedList<AssemblyPaper>;
    "GET /assemblies/{assembly_id}/papers/{paper_id}/": AssemblyPaper;
    "GET /assemblies/{assembly_id}/year-plan/": YearPlan;
  }
}
