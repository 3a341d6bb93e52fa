import { createStore } from "zustand/vanilla";
import { api } from "@/core/api";
import { answeredOnce } from "@/core/api/submission";
import { type DistantFile, forgetPicked, type PickedFile } from "@/core/files";
import { poll, tookTooLong } from "../kits/poll";
import { fileBody } from "./fileBody";
import { making } from "./making";
import { type QueuedUpload, stateOfStatus, type UploadedFile, type UploadPurpose } from "./uploads";

export const SCAN_WAIT_MS = 120_000;

export type Attaching = {
  /** Gives a checked file to its record. `key` stays the same when the step is tried again after a lost answer. */
  attach: (fileId: string, key: string) => Promise<unknown>;
  /** The record has the file. */
  attached: (upload: QueuedUpload) => void;
  /** The upload ended badly while no screen showed it. */
  missed: (upload: QueuedUpload) => void;
};

type Once = ReturnType<typeof answeredOnce>;
type Steps = {
  attaching?: Attaching;
  once?: Once;
  /** What is still to be fetched from another app. */
  distant?: DistantFile;
};
type Task = Steps & { once: Once; stop: AbortController };

/** The app that holds the file didn't hand it over. */
export class NotFetched extends Error {
  override name = "NotFetched";
}

async function post(
  file: PickedFile,
  purpose: UploadPurpose,
  idempotencyKey: string,
  onUploadProgress?: (part: number) => void,
) {
  const body = await fileBody(file);
  body.append("purpose", purpose);
  return api.post("/files/", { body, idempotencyKey, onUploadProgress, needs: "id" });
}

const check = (id: string) => api.get("/files/{file_id}/", { path: { file_id: id } });

/** The file as it stands when the server has looked it over, or when that takes too long. */
function scanned(file: UploadedFile, signal?: AbortSignal): Promise<UploadedFile> | UploadedFile {
  const isPending = ({ status }: UploadedFile) => stateOfStatus(status) === "checking";
  if (!isPending(file)) return file;
  return poll(
    () => check(file.id),
    (now) => !isPending(now),
    { limit: SCAN_WAIT_MS, signal },
  );
}

/** The server's check turned the file down. */
export class FileRefused extends Error {
  override name = "FileRefused";
}

/** Sends the one file of a form without a queue, and gives its id once the server has looked it over. */
export const sendingFile = (file: PickedFile, purpose: UploadPurpose) =>
  making(
    (key) => post(file, purpose, key),
    async (sent, signal) => {
      const { id, status } = await scanned(sent, signal);
      const state = stateOfStatus(status);
      if (state === "ready") return id;
      throw state === "checking" ? tookTooLong() : new FileRefused(status);
    },
  );

type Holder = {
  hold: (upload: Omit<QueuedUpload, "key">, steps?: Steps) => string;
  retry: (key: string) => void;
};

/** Files on their way to the server, side by side. What becomes of a removed one changes nothing here. */
export function uploadQueue(purpose: UploadPurpose) {
  const store = createStore<{ uploads: readonly QueuedUpload[] }>(() => ({ uploads: [] }));
  const tasks = new Map<string, Task>();
  let added = 0;
  let watchers = 0;

  const find = (key: string) => store.getState().uploads.find((upload) => upload.key === key);
  const change = (key: string, fields: Partial<QueuedUpload>) =>
    store.setState(({ uploads }) => ({
      uploads: uploads.map((upload) => (upload.key === key ? { ...upload, ...fields } : upload)),
    }));
  /** The files that a record has taken over. */
  const left = new Set<string>();
  const remove = (key: string) => {
    tasks.get(key)?.stop.abort();
    tasks.delete(key);
    const file = find(key)?.file;
    if (file && !left.has(file.uri)) forgetPicked(file);
    store.setState(({ uploads }) => ({ uploads: uploads.filter((upload) => upload.key !== key) }));
  };

  const hold: Holder["hold"] = (upload, steps) => {
    added += 1;
    const key = `upload-${added}`;
    tasks.set(key, { once: answeredOnce(), ...steps, stop: new AbortController() });
    store.setState(({ uploads }) => ({ uploads: [...uploads, { ...upload, key }] }));
    return key;
  };

  const fetched = async (key: string, distant: DistantFile, task: Task): Promise<PickedFile> => {
    change(key, { state: "fetching", error: null });
    const copy = await distant.fetch().catch((cause) => {
      throw new NotFetched("The file can't be fetched", { cause });
    });
    task.distant = undefined;
    if (task.stop.signal.aborted) forgetPicked(copy);
    change(key, { file: copy });
    return copy;
  };

  const send = async (upload: QueuedUpload, task: Task) => {
    const { attaching, once, stop } = task;
    const { key, fileId } = upload;
    const file = task.distant ? await fetched(key, task.distant, task) : upload.file;
    if (stop.signal.aborted) return;
    change(key, fileId ? { state: "checking", error: null } : { state: "sending", progress: 0, error: null });
    const stored = await (fileId
      ? check(fileId)
      : once({ purpose }, ({ idempotencyKey }) =>
          post(file, purpose, idempotencyKey, (progress) => change(key, { progress })),
        ));
    change(key, { state: "checking", fileId: stored.id, progress: 1 });
    const { status } = await scanned(stored, stop.signal);
    if (stop.signal.aborted) return;
    const state = stateOfStatus(status);
    if (state === "ready" && attaching) {
      await once({ file: stored.id }, ({ idempotencyKey }) => attaching.attach(stored.id, idempotencyKey));
      attaching.attached(upload);
      remove(key);
    } else change(key, { state: state === "checking" ? "failed" : state });
  };

  const run = async (key: string) => {
    const upload = find(key);
    const task = tasks.get(key);
    if (!upload || !task) return;
    await send(upload, task).catch((error) => change(key, { state: "failed", error }));
    const ended = find(key);
    if (ended && ended.state !== "ready" && !watchers) task.attaching?.missed(ended);
  };

  return {
    store,
    /** `coming` gives the file itself where that takes a while; null when there will be none. */
    add: (file: PickedFile, attaching?: Attaching, coming?: Promise<PickedFile | DistantFile | null>) => {
      const state = coming ? "fetching" : "sending";
      const key = hold({ file, state, progress: 0, fileId: null, error: null }, { attaching });
      if (!coming) return void run(key);
      void coming.then((file) => {
        const task = tasks.get(key);
        if (!file) return remove(key);
        if (!task) return forgetPicked(file);
        if ("fetch" in file) task.distant = file;
        change(key, { file });
        void run(key);
      });
    },
    retry: (key: string) => {
      if (find(key)?.state === "failed") void run(key);
    },
    remove,
    hold,
    /** Leaves to a record, by its queue, what it was made without: all but the files that were `taken`, and refused ones. */
    leave: (record: Holder, taken: readonly string[], attaching: Attaching) => {
      for (const { key, ...upload } of store.getState().uploads) {
        const { state, fileId } = upload;
        if (state === "refused" || (fileId && taken.includes(fileId))) continue;
        left.add(upload.file.uri);
        const held = record.hold({ ...upload, state: "failed" }, { ...tasks.get(key), attaching });
        if (state !== "failed") record.retry(held);
      }
    },
    reset: () => {
      for (const { key } of store.getState().uploads) remove(key);
    },
    /** Says that a screen shows the queue, until the answer is called. */
    watch: () => {
      watchers += 1;
      return () => {
        watchers -= 1;
      };
    },
  };
}

export type UploadQueue = ReturnType<typeof uploadQueue>;
