import { useQuery } from "@tanstack/react-query";
import { api, PAGE_SIZE } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoDay, IsoInstant } from "@/core/format";
import { usePages } from "@/shell/kits/list/paged";

export const AGENDA_MAX = 50;
export const POINT_MAX = 500;

export type AgendaPoint = { id: string; text: string; position: number };

/** One line for each unit that is convened: whether its invitation was handed over, and who came. */
export type AssemblyCounts = {
  count: number;
  given: number;
  not_given: number;
  present: number;
  represented: number;
  absent: number;
};

export type Assembly = {
  id: string;
  title: string;
  date: IsoDay;
  /** Begins with "18:30". */
  time: string;
  place: string;
  /** The year whose money its papers show. */
  year_shown: number;
  /** In no order: `agendaOf` puts it in its own. */
  agenda: AgendaPoint[];
  counts: AssemblyCounts;
  invitations_produced_at: IsoInstant | null;
  /** Its day, place or agenda changed after the invitations were made. */
  invitations_outdated: boolean;
  has_minutes: boolean;
  decision_count: number;
  accepted_count: number;
  refused_count: number;
  is_past: boolean;
};

export const useUpcomingAssemblies = () =>
  useQuery({
    queryKey: keys.assemblies.upcoming(),
    queryFn: () =>
      api.get("/assemblies/", { query: { upcoming: "true", ordering: "date", page_size: PAGE_SIZE } }),
  });

export const usePastAssemblies = () =>
  usePages(keys.assemblies.past(), (page) =>
    api.get("/assemblies/", { query: { upcoming: "false", ...page } }),
  );

export const useAssembly = (id: string) =>
  useQuery({
    queryKey: keys.assembly.of(id),
    queryFn: () => api.get("/assemblies/{assembly_id}/", { path: { assembly_id: id } }),
    enabled: !!id,
  });

/** "18:30" of a time that may come with its seconds. */
export const hourOf = (time: string): string => time.slice(0, 5);

export type Placed = { id: string; position: number };

export const inOrder = <Item extends Placed>(items: readonly Item[]): Item[] =>
  [...items].sort((one, other) => one.position - other.position);

export const agendaOf = ({ agenda }: Pick<Assembly, "agenda">): AgendaPoint[] => inOrder(agenda);

/** The place that an item takes over from its neighbour, one above (-1) or below (1); null at either end. */
export function newPosition(sorted: readonly Placed[], id: string, step: -1 | 1): number | null {
  const index = sorted.findIndex((item) => item.id === id);
  return index < 0 ? null : (sorted[index + step]?.position ?? null);
}
