/*
 * Works out what can be done with a worker, from the user's rights and from whether the worker
 * still works here. Ending the work and bringing the worker back exclude each other through
 * `is_current`. Bringing back and deleting are sent from here by the shared confirmed write, while
 * editing and ending open forms of their own.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { sheetHref, useGoBack, workerFormHref } from "@/shell/addresses";
import { useConfirmedWrite } from "@/shell/kits/act";
import type { Read } from "@/shell/kits/read";
import { type Move, moves } from "@/shell/kits/record/moves";
import { recordMoves } from "@/shell/kits/record/recordMoves";
import { useCan } from "@/shell/me";
import type { Worker } from "../data/workers";

/** What can be done with a worker's record. */
export function useWorkerMoves(read: Read<unknown>): { busy: boolean; movesOf: (worker: Worker) => Move[] } {
  const t = useT("syndics.workers.detail");
  const dialog = useT("syndics.workers.deleteDialog");
  const router = useRouter();
  const goBack = useGoBack();
  const can = useCan();
  const write = useConfirmedWrite();
  const record = recordMoves(write, { read });
  const mayChange = can("payees.change");

  const movesOf = ({ id, name, is_current }: Worker) => {
    const path = { worker_id: id };
    // Ending needs a day, so it opens the date sheet, which sends the request itself. That is also
    // why this move is a plain object and not one made by `record`.
    const end = () => router.push(sheetHref("/corrections-date", { kind: "worker-end", id }));
    return moves(
      mayChange && record.edit(t("edit"), () => router.push(workerFormHref(id))),
      mayChange && is_current && { key: "end", label: t("archive"), icon: "calendar", run: end },
      mayChange &&
        !is_current &&
        record.switchOn(t("bringBack"), {
          // An explicit null wipes the last day of work. Leaving the field out of a PATCH would
          // mean no change to it.
          call: () => api.patch("/workers/{worker_id}/", { path, body: { ended_on: null } }),
          done: t("broughtBack", { name }),
        }),
      can("payees.delete") &&
        record.remove(t("delete"), {
          title: dialog("title", { name }),
          body: dialog("description"),
          keep: dialog("keep"),
          submit: dialog("submit"),
          call: () => api.delete("/workers/{worker_id}/", { path }),
          done: dialog("done"),
          next: goBack,
        }),
    );
  };
  return { busy: write.busy, movesOf };
}
