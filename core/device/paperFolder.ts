import { Directory, File, Paths } from "expo-file-system";

const PAPERS_FOLDER = "papers";

/** A document on the phone, to share or print. */
export type Paper = { readonly uri: string; readonly name: string };

const folder = () => new Directory(Paths.cache, PAPERS_FOLDER);

function fileOf(name: string): File {
  folder().create({ intermediates: true, idempotent: true });
  return new File(folder(), name);
}

/** The cached documents, in a folder of their own. Each operation replaces a file of the same name and may fail. */
export const paperFolder = {
  download: async (url: string, name: string): Promise<Paper> => {
    const { uri } = await File.downloadFileAsync(url, fileOf(name), { idempotent: true });
    return { uri, name };
  },
  write: async (base64: string, name: string): Promise<Paper> => {
    const file = fileOf(name);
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
  /** Deletes the files that were last written before a point in time. */
  clearBefore: async (time: number): Promise<void> => {
    if (!folder().exists) return;
    for (const file of folder().list())
      if (file instanceof File && (file.lastModified ?? 0) < time) file.delete();
  },
};
