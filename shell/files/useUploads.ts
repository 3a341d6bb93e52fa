import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";
import { useStore } from "zustand";
import { say } from "@/core/device/speech";
import type { DistantFile, PickedFile } from "@/core/files";
import { useT } from "@/core/messages";
import { onReset } from "@/core/session/resets";
import { showNotice } from "@/ui";
import { type Attaching, type UploadQueue, uploadQueue } from "./uploadQueue";
import { readyIds, type UploadPurpose, uploadsBusy } from "./uploads";
import { type ChooseOptions, useFileMenu } from "./useFileMenu";

/** Files that go to a record as soon as they are checked. */
export type ToRecord = Pick<Attaching, "attach"> & {
  /** The record's id: its queue goes on when the screen closes, and is found again when it comes back. */
  record: string;
};

const recordQueues = new Map<string, UploadQueue>();
onReset(() => {
  for (const queue of recordQueues.values()) queue.reset();
  recordQueues.clear();
});

function queueOf(purpose: UploadPurpose, record: string): UploadQueue {
  const name = `${purpose} ${record}`;
  const queue = recordQueues.get(name) ?? uploadQueue(purpose);
  recordQueues.set(name, queue);
  return queue;
}

/**
 * The files that a screen sends. A form collects the `ids` of those that are ready for its own body, and its queue
 * ends with it. A record gives an `attach` step; whoever leaves it while a photo is on its way does not lose the photo.
 */
export function useUploads(purpose: UploadPurpose, toRecord?: ToRecord) {
  const t = useT("mobile.files");
  const [own] = useState(() => uploadQueue(purpose));
  const queue = toRecord ? queueOf(purpose, toRecord.record) : own;
  const uploads = useStore(queue.store, (state) => state.uploads);

  useEffect(() => own.reset, [own]);
  const isShown = useIsFocused();
  useEffect(() => (isShown ? queue.watch() : undefined), [isShown, queue]);

  const attaching = ({ record, attach }: ToRecord): Attaching => ({
    attach,
    attached: ({ file }) => say(`${file.name}, ${t("ready")}`),
    missed: ({ key, state }) =>
      state === "refused"
        ? showNotice(t("refused"))
        : showNotice(t("failed"), { label: t("retry"), run: () => queueOf(purpose, record).retry(key) }),
  });
  const add = (file: PickedFile, coming?: Promise<PickedFile | DistantFile | null>) =>
    queue.add(file, toRecord && attaching(toRecord), coming);
  const openMenu = useFileMenu();

  return {
    purpose,
    uploads,
    add,
    /** Lets the user choose a file. It counts from then on: a form waits for it, and a record that is left gets it. */
    choose: (options: ChooseOptions = {}) => openMenu(options, ({ expected, file }) => add(expected, file)),
    retry: queue.retry,
    remove: queue.remove,
    /** The form made a record with the files `taken`. That one gets the others, or offers them to be tried again. */
    leaveTo: (made: ToRecord, taken: readonly string[] = []) =>
      queue.leave(queueOf(purpose, made.record), taken, attaching(made)),
    ids: readyIds(uploads),
    busy: uploadsBusy(uploads),
  };
}

export type Uploads = ReturnType<typeof useUploads>;
