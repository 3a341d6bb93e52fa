import { Directory, File, Paths } from "expo-file-system";
import { type FileWait, SILENCE_MS } from "../api/transport";

const PAPERS_FOLDER = "papers";
/** Papers that hold a secret stand apart: none outlives the run. */
const SLIPS_FOLDER = "slips";

/** A document on the phone, to share or print. */
export type Paper = { readonly uri: string; readonly name: string };

const folder = () => new Directory(Paths.cache, PAPERS_FOLDER);
const slips = () => new Directory(folder(), SLIPS_FOLDER);

/** The library leaves brackets in an address as they are, and can then open no such file. */
function fileIn(place: Directory, name: string): File {
  place.create({ intermediates: true, idempotent: true });
  return new File(`${place.uri.replace(/\/$/, "")}/${encodeURIComponent(name)}`);
}

/** The cached documents, in a folder of their own. Each operation replaces a file of the same name and may fail. */
export const paperFolder = {
  download: async (url: string, name: string, { signal, onArrival }: FileWait): Promise<Paper> => {
    const file = fileIn(folder(), name);
    let giveUp: () => void = () => undefined;
    const silence = new Promise<never>((_, reject) => {
      giveUp = () => reject(new Error("Nothing arrives any more"));
    });
    let timer = setTimeout(giveUp, SILENCE_MS);
    // The library's simpler way of downloading gives up after ten seconds of silence.
    const task = File.createDownloadTask(url, file, {
      signal,
      onProgress: ({ bytesWritten, totalBytes }) => {
        clearTimeout(timer);
        timer = setTimeout(giveUp, SILENCE_MS);
        onArrival({ bytes: bytesWritten, length: totalBytes > 0 ? totalBytes : null });
      },
    });
    try {
      await Promise.race([task.downloadAsync(), silence]);
    } finally {
      clearTimeout(timer);
      task.cancel();
    }
    return { uri: file.uri, name };
  },
  writeSlip: async (base64: string, name: string): Promise<Paper> => {
    const file = fileIn(slips(), name);
    await file.write(base64, { encoding: "base64" });
    return { uri: file.uri, name };
  },
  remove: async ({ uri }: Paper): Promise<void> => {
    const file = new File(uri);
    if (file.exists) file.delete();
  },
  clear: async (): Promise<void> => {
    if (folder().exists) folder().delete();
  },
  /**
   * At a start: deletes the files that were last written before a point in time, and all slips. One that seems to be yet
   * to come was written before the clock was set back, nobody knows when.
   */
  clearBefore: async (time: number): Promise<void> => {
    if (slips().exists) slips().delete();
    if (!folder().exists) return;
    for (const file of folder().list()) {
      if (!(file instanceof File)) continue;
      const written = file.lastModified ?? 0;
      if (written < time || written > Date.now()) file.delete();
    }
  },
};
