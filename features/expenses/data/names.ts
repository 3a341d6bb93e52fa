import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { everyPage } from "@/shell/kits/everyPage";
import { partOf } from "@/shell/kits/listed";
import type { Read } from "@/shell/kits/read";

/** What the residence names in both languages, with the most letters that a name may have. */
export const NAME_MAX = { category: 100, job: 80 } as const;

export type NameKind = keyof typeof NAME_MAX;

export const isNameKind = (kind: string): kind is NameKind => Object.hasOwn(NAME_MAX, kind);

/** Both names of one. The server only gives them all. */
export const useNames = (kind: NameKind, id: string): Read<NamesBody & { id: string }> => {
  const all = useQuery({
    queryKey: kind === "job" ? keys.workers.names() : keys.categories.names(),
    queryFn: async (): Promise<{ results: (NamesBody & { id: string })[] }> => {
      if (kind === "job") return api.get("/worker-jobs/", { query: { page_size: 100 } });
      return { results: await everyPage((query) => api.get("/expense-categories/", { query })) };
    },
    enabled: !!id,
  });
  return partOf(all, ({ results }) => results.find((each) => each.id === id));
};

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
