import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import type { IsoDay } from "@/core/format";
import { daysBetween } from "@/core/format/days";
import { usePages } from "@/shell/kits/list/paged";

/** The removed documents, the soonest to be deleted for good first. */
export const useTrash = (search: string) =>
  usePages(keys.documents.trash(search), (page) =>
    api.get("/documents/", {
      query: { ...page, status: "REMOVED", ordering: "purge_after", search: search || undefined },
    }),
  );

/** How many days a removed document can still be brought back; null while no end is set. */
export const daysLeft = (purgeAfter: string | null | undefined, today: IsoDay): number | null =>
  purgeAfter ? Math.max(0, daysBetween(today, purgeAfter.slice(0, 10))) : null;
