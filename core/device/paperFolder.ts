import { Directory, File, Paths } from "expo-file-system";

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
  download: async (url: string, name: string): Promise<Paper> => {
    const { uri } = await File.downloadFileAsync(url, fileIn(folder(), name), {
      idempotent: true,
      // Without it the file is copied on the thread that the session's tokens are read on: all calls would wait.
      onProgress: () => undefined,
    });
    return { uri, name };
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
