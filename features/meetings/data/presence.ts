import type { QueryClient } from "@tanstack/react-query";
import type { PagedList } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { AssemblyCounts } from "./assemblies";
import { type AssemblyLine, ATTENDANCES, type Attendance, attendanceOf } from "./lines";

export type AttendanceBody = { attendance: Attendance; represented_by: string | null };

/** The name goes as soon as nobody stands in for the owner. */
export const attendanceBody = (attendance: Attendance, name: string): AttendanceBody => ({
  attendance,
  represented_by: attendance === "REPRESENTED" ? name.trim() : null,
});

const COUNTS = { PRESENT: "present", REPRESENTED: "represented", ABSENT: "absent" } as const;

/** The counts after some lines got another state. */
function recounted<Counts extends Partial<AssemblyCounts>>(
  counts: Counts,
  lines: readonly AssemblyLine[],
  now: Attendance,
): Counts {
  const shifted = ATTENDANCES.map((state) => {
    const name = COUNTS[state];
    const left = lines.filter((line) => attendanceOf(line) === state).length;
    return [name, Number(counts[name] ?? 0) - left + (state === now ? lines.length : 0)];
  });
  return { ...counts, ...Object.fromEntries(shifted) };
}

type LinePages = { pages: PagedList<AssemblyLine, AssemblyCounts>[]; pageParams: unknown[] };

/**
 * Puts what was just noted into the lists that are there: to read 300 lines again takes a while in a hall with a bad
 * line.
 */
export function showNoted(
  client: QueryClient,
  assembly: string,
  lines: readonly AssemblyLine[],
  noted: AttendanceBody,
): void {
  const ids = new Set(lines.map(({ id }) => id));
  client.setQueriesData<LinePages>(
    { queryKey: keys.assembly.lines(assembly) },
    (read) =>
      read && {
        ...read,
        pages: read.pages.map((page) => ({
          ...page,
          summary: page.summary && recounted(page.summary, lines, noted.attendance),
          results: page.results.map((line) => (ids.has(line.id) ? { ...line, ...noted } : line)),
        })),
      },
  );
}
