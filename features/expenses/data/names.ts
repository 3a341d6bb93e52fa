import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { everyPage } from "@/shell/kits/list/everyPage";
import { partOf, useShown } from "@/shell/kits/list/recordInList";
import type { Read } from "@/shell/kits/read";
import { useJobs } from "./workers";

/** What the residence names in both languages, with the most letters that a name may have. */
export const NAME_MAX = { category: 100, job: 80 } as const;

export type NameKind = keyof typeof NAME_MAX;

export const isNameKind = (kind: string): kind is NameKind => Object.hasOwn(NAME_MAX, kind);

type Names = NamesBody & { id: string };

/** Both names of one. The server only gives them all; the list that it was opened from tells them at once. */
export function useNames(kind: NameKind, id: string): Read<Names> {
  const isIt = (each: Names) => each.id === id;
  const ofJob = kind === "job";
  const job = partOf(useJobs(false, ofJob && !!id), ({ results }) => results.find(isIt));
  const categories = useQuery({
    queryKey: keys.categories.names(),
    queryFn: () => everyPage((query) => api.get("/expense-categories/", { query })),
    enabled: !ofJob && !!id,
  });
  const shown = useShown<Names>(keys.categories.list(), isIt);
  const category = partOf(categories, (all) => all.find(isIt));
  return ofJob ? job : { ...category, data: category.data ?? shown };
}

export type NamesBody = { name_fr: string; name_ar: string };

/** Gives it a new name, or adds it. */
export function saveName(kind: NameKind, id: string, body: NamesBody, idempotencyKey: string) {
  const sent = { body, idempotencyKey, needs: "id" } as const;
  if (kind === "category") {
    return id
      ? api.patch("/expense-categories/{category_id}/", { path: { category_id: id }, ...sent })
      : api.post("/expense-categories/", sent);
  }
  return id
    ? api.patch("/worker-jobs/{job_id}/", { path: { job_id: id }, ...sent })
    : api.post("/worker-jobs/", sent);
}
