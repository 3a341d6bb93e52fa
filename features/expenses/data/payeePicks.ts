import { useMutation, useQuery, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { api } from "@/core/api";
import { keys } from "@/core/api/keys";
import { answeredOnce } from "@/core/api/submission";
import { formatPhone } from "@/core/format";
import { inLine } from "@/core/messages";
import type { PickedPayee } from "@/shell/kits/form/picks";
import { everyPage } from "@/shell/kits/list/everyPage";
import { type ListRead, usePages } from "@/shell/kits/list/paged";
import { useCan } from "@/shell/me";
import { refreshPayees } from "@/shell/refresh";

/** One row of the payee picker. */
export type PayeeChoice = PickedPayee & { detail: string };

/** The fewest characters that narrow a picker's list. */
const PICKER_SEARCH_MIN = 2;

export const pickerSearch = (text: string): string | undefined =>
  text.length >= PICKER_SEARCH_MIN ? text : undefined;

export type PayeeRow = { id: string; name: string; contact_name?: string; phone?: string | null };
type WorkerRow = { id: string; name: string; job: { name: string } };

const supplierChoice = ({ id, name, contact_name, phone }: PayeeRow): PayeeChoice => ({
  kind: "PAYEE",
  id,
  name,
  detail: inLine(contact_name, phone && formatPhone(phone)),
});

const workerChoice = ({ id, name, job }: WorkerRow): PayeeChoice => ({
  kind: "WORKER",
  id,
  name,
  detail: job.name,
});

const withRows = <Row, Choice>(list: ListRead<Row>, choice: (row: Row) => Choice): ListRead<Choice> => ({
  ...list,
  rows: list.rows.map(choice),
});

/** The suppliers or the workers to choose from; only the asked kind is read. */
export function usePayeeChoices(
  kind: PickedPayee["kind"],
  search: string | undefined,
): ListRead<PayeeChoice> {
  // Whoever may not see the suppliers' records still chooses among their names.
  const full = useCan()("payees.see");
  const suppliers = usePages(
    keys.payees.picker(full, search),
    (page) =>
      api.get(full ? "/payees/" : "/payees/choices/", {
        query: { ...page, is_active: "true", ordering: "name", search },
      }),
    { enabled: kind === "PAYEE" },
  );
  const workers = usePages(
    keys.workers.picker(search),
    (page) => api.get("/workers/", { query: { ...page, current: "true", search } }),
    { enabled: kind === "WORKER" },
  );
  return kind === "PAYEE" ? withRows(suppliers, supplierChoice) : withRows(workers, workerChoice);
}

/** The sought name when no supplier has it. After a failed read nobody knows, so nothing is offered to add. */
export function missingSupplier(
  { rows, state }: Pick<ListRead<PayeeChoice>, "rows" | "state">,
  search: string | undefined,
): string | undefined {
  const isKnown = rows.some(({ name }) => name.toLowerCase() === search?.toLowerCase());
  return isKnown || state === "failed" ? undefined : search;
}

/** Adds a supplier by the name alone. */
export function useAddSupplier() {
  const client = useQueryClient();
  const [once] = useState(answeredOnce);
  return useMutation({
    mutationFn: (name: string) =>
      once({ name }, (request) => api.post("/payees/", { ...request, needs: "id" })),
    // A picker that still lacks the new name would offer to add it once more.
    onSettled: () => void refreshPayees(client),
  });
}

export const useCategoryChoices = () =>
  useQuery({
    queryKey: keys.expenses.categories(),
    queryFn: async () => ({
      results: await everyPage((page) =>
        api.get("/expense-categories/", { query: { is_active: "true", ...page } }),
      ),
    }),
    staleTime: 300_000,
  });
