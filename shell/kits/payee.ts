import { queryOptions, useQuery } from "@tanstack/react-query";
import { api } from "@/core/api";
import { useFresh } from "./read";

const payeeQuery = (id: string) =>
  queryOptions({
    queryKey: ["payee", id],
    queryFn: () => api.get("/payees/{payee_id}/", { path: { payee_id: id } }),
    enabled: !!id,
  });

/** Whoever supplies the residence: their record, and the start of forms that name them. */
export const usePayee = (id: string) => useQuery(payeeQuery(id));

/** The record as it is now, for the form that sends it back whole. */
export const usePayeeToEdit = (id: string) => useFresh(payeeQuery(id));
