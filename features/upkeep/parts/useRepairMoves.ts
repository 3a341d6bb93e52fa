/*
 * Sorts what can be done with a repair into the three places where its screen shows actions. The
 * status of the repair gives the steps in order: the first becomes the leading action and the
 * others go further down, among the moves for its details. Starting, marking as urgent and
 * deleting send requests through the write passed in, while the other steps open a route or sheet.
 * Permissions are checked here, so a person who may not change repairs gets no steps, note or
 * photo.
 */
import { useRouter } from "expo-router";
import { api } from "@/core/api";
import { useT } from "@/core/messages";
import { officeFormHref, useGoBack, useWorkRecords } from "@/shell/addresses";
import type { Uploads } from "@/shell/files";
import { type Move, moves } from "@/shell/kits/record/moves";
import { recordMoves } from "@/shell/kits/record/recordMoves";
import { useCan } from "@/shell/me";
import { canAddFiles, movesOf, REPAIR_FILES_MAX, type Repair, type RepairMove } from "../data/repairs";
import type { RepairWrite } from "./useRepairWrite";

/**
 * With `as const` the values stay literal names instead of plain strings, and each step of a
 * repair finds its icon by its own key.
 */
const ICONS = { start: "start", complete: "success", cancel: "cancel", reopen: "reopen" } as const;

/** What can be done with a repair: `next` leads, `head` stands beside it, `rest` is further down. */
export function useRepairMoves(repair: Repair, write: RepairWrite, files: Uploads) {
  const t = useT("mobile.repair");
  const words = useT("syndics.repairs.actions");
  const { repairNote, repairComplete, reason } = useWorkRecords();
  const mayChange = useCan()("repairs.change");
  const { edit, urgent, remove } = useDetailMoves(repair, write);
  const { id, status, attachments } = repair;

  // Only `start` is sent at once. The other three hand over the id of the repair and leave the
  // sending to what they open.
  const run: Record<RepairMove, () => void> = {
    start: () =>
      void write.send({
        call: () => api.post("/repairs/{repair_id}/start/", { path: { repair_id: id }, body: {} }),
        done: t("started"),
      }),
    complete: () => repairComplete(id),
    cancel: () => reason("repair-cancel", id),
    reopen: () => reason("repair-reopen", id),
  };
  // Cancelling is the one step marked as destructive, wherever it ends up being shown.
  const move = (key: RepairMove): Move => ({
    key,
    icon: ICONS[key],
    label: words(key),
    tone: key === "cancel" ? "destructive" : undefined,
    run: run[key],
  });
  // If the status gave complete and then cancel, `first` would be complete and `others` would hold
  // cancel. An empty list leaves `first` undefined and `others` empty, so no step is shown at all.
  const [first, ...others] = mayChange ? movesOf(status) : [];
  // Uploads on this device count together with the files already attached. With one place left and
  // one upload in the list, the repair counts as full and the photo button is gone.
  const isFull = attachments.length + files.uploads.length >= REPAIR_FILES_MAX;

  // Moves that do not apply are passed to `moves` as false or undefined. In `rest`, cancel is
  // taken out of its own place and put back after the urgent mark, so that it stands next to
  // deleting and away from the ordinary steps.
  return {
    next: moves(first && move(first)),
    head: moves(
      mayChange && { key: "note", icon: "note", label: t("note"), run: () => repairNote(id) },
      mayChange &&
        canAddFiles(status) &&
        !isFull && { key: "photo", icon: "camera", label: t("photo"), run: () => files.choose() },
    ),
    rest: moves(
      edit,
      ...others.filter((key) => key !== "cancel").map(move),
      urgent,
      others.includes("cancel") && move("cancel"),
      remove,
    ),
  };
}

/** Its details, and the way out for one that was noted by mistake. */
function useDetailMoves({ id, number, status, is_urgent }: Repair, write: RepairWrite) {
  const t = useT("mobile.repair");
  const words = useT("syndics.repairs.actions");
  const detail = useT("syndics.repairs.detail");
  const router = useRouter();
  const goBack = useGoBack();
  const can = useCan();
  const path = { repair_id: id };
  // A cancelled repair can be neither edited nor marked as urgent, even by someone with the
  // permission. Deleting does not depend on this value, so it stays possible there.
  const changes = can("repairs.change") && status !== "CANCELLED";
  const record = recordMoves(write);
  const edit =
    changes && record.edit(detail("actions.edit"), () => router.push(officeFormHref("repair-edit", { id })));
  // When `changes` is false this is false as well, which is why the type allows it.
  const urgent: Move | false = changes && {
    key: "urgent",
    icon: "urgent",
    label: words(is_urgent ? "unmarkUrgent" : "markUrgent"),
    run: () =>
      void write.send({
        // The new value is the opposite of the one this render was given: an urgent repair sends
        // false, another one true.
        call: () =>
          api.patch("/repairs/{repair_id}/", { path, body: { is_urgent: !is_urgent }, needs: "is_urgent" }),
        // The words follow the value in the answer, not the one that was sent, so the message
        // tells what the server now holds.
        done: (answer) => t(answer.is_urgent ? "markedUrgent" : "unmarkedUrgent"),
      }),
  };
  // Deleting has a permission of its own, apart from the one for changes.
  const remove =
    can("repairs.delete") &&
    record.remove(detail("actions.delete"), {
      title: detail("delete.title", { number }),
      body: detail("delete.description"),
      keep: detail("delete.keep"),
      submit: detail("delete.submit"),
      call: () => api.delete("/repairs/{repair_id}/", { path }),
      done: detail("delete.done"),
      next: goBack,
    });
  return { edit, urgent, remove };
}
