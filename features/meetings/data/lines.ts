import { type QueryClient, useQuery } from "@tanstack/react-query";
import { api, isGone } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { DecimalString, IsoDay, IsoInstant, Language } from "@/core/format";
import type { Choice } from "@/shell/kits/list/choice";
import { everyPage } from "@/shell/kits/list/everyPage";
import { usePages } from "@/shell/kits/list/paged";
import type { AssemblyCounts } from "./assemblies";
import type { AssemblyFile } from "./scans";

/** The most lines that one delivery or one marking may name. */
const BULK_MAX_LINES = 500;
export const NOTE_MAX = 200;
export const PROXY_NAME_MAX = 200;
const LINES_PAGE_SIZE = 50;

export const GIVEN_HOWS = ["BY_HAND", "POST", "REGISTERED_LETTER", "OTHER"] as const;
export type GivenHow = (typeof GIVEN_HOWS)[number];

export const ATTENDANCES = ["PRESENT", "REPRESENTED", "ABSENT"] as const;
export type Attendance = (typeof ATTENDANCES)[number];

/** Nothing recorded counts as absent. */
export const attendanceOf = ({ attendance }: Pick<AssemblyLine, "attendance">): Attendance =>
  attendance || "ABSENT";

/** What an assembly keeps of one unit. */
export type AssemblyLine = {
  id: string;
  unit: { reference: string };
  owner_name: string;
  /** How its invitation was handed over; null as long as it was not. */
  given_how: GivenHow | null;
  given_on: IsoDay | null;
  given_note: string;
  invitation: { paper_id: string; produced_at: IsoInstant; language: Language } | null;
  /** Nothing recorded counts as absent. */
  attendance?: Attendance | "" | null;
  /** Who came for the unit. */
  represented_by: string | null;
  proxy_scan_count: number;
  /** Told when the line is read by itself. */
  proxy_scans?: AssemblyFile[];
  /** As printed on the latest attendance list. */
  debt_shown: DecimalString | null;
};

/** How lines are chosen, for `useChoice`. What was noted of one is only changed by whoever chose that line. */
const lineChoice = { keyOf: ({ id }: AssemblyLine) => id, limit: BULK_MAX_LINES };
export const invitationChoice = {
  ...lineChoice,
  inAll: (line: AssemblyLine) => !line.given_how,
};
export const attendanceChoice = {
  ...lineChoice,
  inAll: (line: AssemblyLine) => attendanceOf(line) === "ABSENT",
};

export const INVITATION_VIEWS = ["all", "notGiven", "given"] as const;
export type InvitationView = (typeof INVITATION_VIEWS)[number];
export type AttendanceView = "all" | "owes" | Attendance;

type LineFilter = { given?: "true" | "false"; owes?: "true"; attendance?: Attendance };

const invitationsQuery = (view: InvitationView): LineFilter =>
  view === "all" ? {} : { given: view === "given" ? "true" : "false" };

function attendanceQuery(view: AttendanceView): LineFilter {
  if (view === "all") return {};
  return view === "owes" ? { owes: "true" } : { attendance: view };
}

const useLines = (id: string, filter: LineFilter, search: string) =>
  usePages(
    keys.assembly.lines(id, filter, search),
    ({ page }) =>
      api.get("/assemblies/{assembly_id}/units/", {
        path: { assembly_id: id },
        query: {
          page,
          page_size: LINES_PAGE_SIZE,
          include: "summary",
          ...filter,
          search: search || undefined,
        },
      }),
    { enabled: !!id, keepSummary: true },
  );

export const useInvitationLines = (id: string, view: InvitationView, search: string) =>
  useLines(id, invitationsQuery(view), search);

export const useAttendanceLines = (id: string, view: AttendanceView, search: string) =>
  useLines(id, attendanceQuery(view), search);

/** One line, for the sheets that note something of it. */
export const useLine = (id: string, lineId: string) =>
  useQuery({
    queryKey: keys.assembly.line(id, lineId),
    queryFn: () => readLine(id, lineId),
    enabled: !!id && !!lineId,
    // At the door others are at work too: each time it opens, a sheet shows what they have noted.
    staleTime: 0,
  });

const readLine = (id: string, lineId: string) =>
  api.get("/assemblies/{assembly_id}/units/{line_id}/", { path: { assembly_id: id, line_id: lineId } });

const FEW = 10;

/** Some lines as they are now, without those that are gone. Few are read one by one: all may be a hundred pages. */
export async function readLines(
  id: string,
  lineIds: readonly string[],
  filter: LineFilter = {},
): Promise<AssemblyLine[]> {
  if (lineIds.length > FEW) {
    const path = { assembly_id: id };
    const all = await everyPage((page) =>
      api.get("/assemblies/{assembly_id}/units/", { path, query: { ...page, ...filter } }),
    );
    return all.filter((line) => lineIds.includes(line.id));
  }
  const lines = lineIds.map((lineId) =>
    readLine(id, lineId).catch((error) => {
      if (isGone(error)) return [];
      throw error;
    }),
  );
  return (await Promise.all(lines)).flat();
}

/** Several lines, as they were when they were chosen; by their address alone, as they are. */
export const useLinesOf = (id: string, lineIds: readonly string[]) =>
  useQuery({
    queryKey: keys.assembly.line(id, lineIds),
    queryFn: () => readLines(id, lineIds),
    enabled: !!id && lineIds.length > 0,
    staleTime: "static",
  });

/** Hands the chosen lines on (`useLinesOf`). What the list has shown of them since they were ticked may have gone unnoticed. */
export function handOver(
  client: QueryClient,
  id: string,
  lineIds: readonly string[],
  { state }: Choice<AssemblyLine>,
): void {
  const { chosen } = state.getState();
  const lines = lineIds.flatMap((lineId) => chosen.get(lineId)?.row ?? []);
  client.setQueryData<AssemblyLine[]>(keys.assembly.line(id, lineIds), lines);
}

/** Units that can be added to an assembly, as their reference is typed. */
export const useUnitSearch = (text: string) =>
  useQuery({
    queryKey: keys.units.assemblyAdd(text),
    queryFn: () => api.get("/units/", { query: { search: text, page_size: 10 } }),
    enabled: !!text.trim(),
  });

/** What the list's summary counts; a count that it lacks is absent. */
export function countsOf(summary: object | undefined): Partial<AssemblyCounts> {
  const counted = Object.entries(summary ?? {}).map(([name, value]) => [name, Number(value ?? Number.NaN)]);
  return Object.fromEntries(counted.filter(([, value]) => Number.isFinite(value)));
}

/** The ids that an address names, joined by commas. */
export const idsOfParam = (text: string): string[] =>
  text
    .split(",")
    .map((id) => id.trim())
    .filter(Boolean);
