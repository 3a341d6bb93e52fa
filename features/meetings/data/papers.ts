import { useInfiniteQuery, useQuery } from "@tanstack/react-query";
import { useIsFocused } from "expo-router";
import { useEffect } from "react";
import { api, type PagedList } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoDay, IsoInstant, Language } from "@/core/format";
import { making, type StoredFile, waitForJob } from "@/shell/files";
import { usePages } from "@/shell/kits/list/paged";
import { pageOf } from "@/shell/kits/list/pagesInSight";
import type { PermissionCode } from "@/shell/permissions";
import { type Assembly, useAssembly } from "./assemblies";

/** The money papers, in the order in which an assembly is shown them, and the right that each asks for. */
export const PAPERS = [
  { kind: "MONEY_IN", path: "money-in", needs: "expenses.see" },
  { kind: "MONEY_OUT", path: "money-out", needs: "expenses.see" },
  { kind: "WHAT_IS_LEFT", path: "what-is-left", needs: "expenses.see" },
  { kind: "WHO_HAS_NOT_PAID", path: "who-has-not-paid", needs: "charges.see" },
  { kind: "YEAR_PLAN", path: "year-plan", needs: "expenses.see" },
] as const satisfies readonly { kind: string; path: string; needs: PermissionCode }[];

export type MoneyPaper = (typeof PAPERS)[number];

/** Where each paper is asked for. */
const PLACES = {
  "money-in": "/assemblies/{assembly_id}/papers/money-in/",
  "money-out": "/assemblies/{assembly_id}/papers/money-out/",
  "what-is-left": "/assemblies/{assembly_id}/papers/what-is-left/",
  "who-has-not-paid": "/assemblies/{assembly_id}/papers/who-has-not-paid/",
  "year-plan": "/assemblies/{assembly_id}/papers/year-plan/",
  invitations: "/assemblies/{assembly_id}/invitations/",
  "attendance-list": "/assemblies/{assembly_id}/attendance-list/",
} as const;
export type PaperPath = keyof typeof PLACES;

/** "INVITATIONS" is the file of all to print, "INVITATION" that of one unit. */
export type PaperKind = MoneyPaper["kind"] | "INVITATIONS" | "ATTENDANCE_LIST" | "INVITATION";

const PAPER_ORDER: readonly PaperKind[] = [
  ...PAPERS.map(({ kind }) => kind),
  "INVITATIONS",
  "ATTENDANCE_LIST",
];

/** Once made it never changes: making it again replaces it, and the old one is kept. */
export type AssemblyPaper = {
  id: string;
  kind: PaperKind;
  file: StoredFile;
  replaced: boolean;
  replaced_at: IsoInstant | null;
  /** The day whose figures it shows. */
  as_of: IsoDay;
  year_shown: number | null;
  language: Language;
  produced_at: IsoInstant;
  /** Null for the vendor's support. */
  produced_by: { name: string } | null;
};

type PaperPage = PagedList<AssemblyPaper>;

const readPapers = (
  id: string,
  page: Pick<PaperPage, "page"> & { page_size: number },
  replaced: "true" | "false",
) =>
  api.get("/assemblies/{assembly_id}/papers/", { path: { assembly_id: id }, query: { replaced, ...page } });

/**
 * Whether a paper of the assembly's own may stand on a page that was not read yet. Each unit has one as well, and the
 * server promises no order: what the list counts beyond the units has to be somewhere.
 */
function lacksPapers(read: readonly PaperPage[], { counts, invitations_produced_at: producedAt }: Assembly) {
  const kinds = new Set(read.flatMap(({ results }) => results.map(({ kind }) => kind)));
  if (PAPER_ORDER.every((kind) => kinds.has(kind))) return false;
  if (producedAt && !kinds.has("INVITATIONS")) return true;
  kinds.delete("INVITATION");
  const others = (read[0]?.count ?? 0) - (producedAt ? counts.count : 0);
  // A unit that was added later has no invitation yet, so the other end of the list is looked at in any case.
  return read.length === 1 || kinds.size < others;
}

/**
 * The page to read next, from both ends to the middle: sorted by their day or their kind, those of single units stand
 * together. Nothing once no paper is missing.
 */
export function nextPapers(read: readonly PaperPage[], assembly: Assembly | undefined): number | undefined {
  const total = read[0]?.total_pages ?? 0;
  const count = read.length;
  if (!assembly || count >= total || !lacksPapers(read, assembly)) return undefined;
  return count % 2 ? total - (count - 1) / 2 : count / 2 + 1;
}

/**
 * The assembly's own papers that no newer one replaces. Those that are there show at once; `isPartial` while one may stand
 * on a page that was not read yet, or could not be. They are read on as long as somebody looks at the screen.
 */
export function useAssemblyPapers(id: string) {
  const { data: assembly } = useAssembly(id);
  const isShown = useIsFocused();
  const readPage = (page: unknown) => readPapers(id, { page: Number(page), page_size: 100 }, "false");
  const { data, error, refetch, ...read } = useInfiniteQuery({
    queryKey: keys.assembly.papers(id),
    queryFn: (asked) => readPage(pageOf(asked, 1)),
    meta: { pages: { read: readPage } },
    initialPageParam: 1,
    getNextPageParam: (_, pages) => nextPapers(pages, assembly),
    enabled: !!id,
  });
  const { hasNextPage, isFetching, isFetchNextPageError, fetchNextPage } = read;
  const goesOn = isShown && hasNextPage && !isFetching && !isFetchNextPageError;
  useEffect(() => {
    if (goesOn) void fetchNextPage();
  }, [goesOn, fetchNextPage]);
  // What may be missing is only known with the assembly.
  const isUnsure = !assembly && (data?.pages[0]?.total_pages ?? 0) > 1;
  const papers = data?.pages.flatMap(({ results }) => results.filter(({ kind }) => kind !== "INVITATION"));
  return {
    // Between two reads a page may still hold what another page has replaced.
    data: papers?.filter((paper) => paper === currentPaper(papers, paper.kind)),
    error,
    refetch,
    isPartial: hasNextPage || isUnsure,
  };
}

/** Those that a newer one has replaced, the units' own among them. */
export const useOlderPapers = (id: string) =>
  usePages(keys.assembly.papers(id, "older"), (page) => readPapers(id, page, "true"), { enabled: !!id });

export const usePaperOf = (id: string, paperId: string) =>
  useQuery({
    queryKey: keys.assembly.paper(id, paperId),
    queryFn: () =>
      api.get("/assemblies/{assembly_id}/papers/{paper_id}/", {
        path: { assembly_id: id, paper_id: paperId },
      }),
    enabled: !!id && !!paperId,
  });

/** The newest of a kind that nothing replaces. */
export const currentPaper = (papers: readonly AssemblyPaper[], kind: PaperKind): AssemblyPaper | undefined =>
  papers
    .filter((paper) => paper.kind === kind && !paper.replaced)
    .reduce<AssemblyPaper | undefined>(
      (newest, paper) => (newest && newest.produced_at >= paper.produced_at ? newest : paper),
      undefined,
    );

const placeOf = ({ kind }: AssemblyPaper) => {
  const place = PAPER_ORDER.indexOf(kind);
  return place < 0 ? PAPER_ORDER.length : place;
};

/** In their order, without the invitations of single units. */
export const sortPapers = (papers: readonly AssemblyPaper[]): AssemblyPaper[] =>
  papers.filter(({ kind }) => kind !== "INVITATION").sort((one, other) => placeOf(one) - placeOf(other));

const ask = (id: string, path: PaperPath, language: Language, idempotencyKey: string): Promise<unknown> =>
  api.post(PLACES[path], { path: { assembly_id: id }, body: { language }, idempotencyKey });

/** The work that a write has started; null when what was asked for is there already. */
function jobIdOf(answer: unknown): string | null {
  const id = answer instanceof Object && "job_id" in answer ? answer.job_id : null;
  return typeof id === "string" || typeof id === "number" ? String(id) : null;
}

/** A paper of an assembly takes a minute at most. */
const JOB_WAIT_MS = 180_000;

/**
 * Has the server make a paper, and waits until it is there. Called again after a lost answer, or a wait that took too
 * long, it goes on with the same work.
 */
export const producing = (id: string, path: PaperPath, language: Language): (() => Promise<void>) =>
  making(
    (key) => ask(id, path, language, key),
    async (answer) => {
      const job = jobIdOf(answer);
      if (job) await waitForJob(job, { limit: JOB_WAIT_MS });
    },
  );
