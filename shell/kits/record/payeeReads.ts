import { useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";

/** Whoever supplies the residence: their record, and the start of forms that name them. */
export const usePayee = (id: string) =>
  useQuery({
    queryKey: keys.payee.of(id),
    queryFn: () => api.get("/payees/{payee_id}/", { path: { payee_id: id } }),
    enabled: !!id,
  });
