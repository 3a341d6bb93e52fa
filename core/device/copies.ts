import { Directory, File, Paths } from "expo-file-system";
import { randomId } from "./random";

const FETCHED = "fetched";
/** The camera, the choice of photos and whatever makes them small leave theirs in folders of their own. */
const FOLDERS = [FETCHED, "ImagePicker", "ImageManipulator"];
/** Pictures that came from the server, such as the photos of the staff: React Native keeps those that it has shown. */
const SHOWN = "image_cache";

const folder = (name: string) => new Directory(Paths.cache, name);

/**
 * The phone's copies of what the user chose, and of pictures that were shown. They are other people's: none stays longer
 * than it is needed.
 */
export const copies = {
  /** Fetches a file that another app holds, such as a drive or a mail; gives the address of the copy. */
  fetch: async (uri: string): Promise<string> => {
    folder(FETCHED).create({ intermediates: true, idempotent: true });
    const copy = new File(folder(FETCHED), randomId());
    try {
      await new File(uri).copy(copy);
      return copy.uri;
    } catch (error) {
      if (copy.exists) copy.delete();
      throw error;
    }
  },
  remove: async (uri: string): Promise<void> => {
    // A photo of no known kind comes without a copy: its address is that of the user's own file, and may be deleted, too.
    if (!FOLDERS.some((name) => uri.startsWith(folder(name).uri))) return;
    const copy = new File(uri);
    if (copy.exists) copy.delete();
  },
  clear: async (): Promise<void> => {
    for (const name of [...FOLDERS, SHOWN]) if (folder(name).exists) folder(name).delete();
  },
};
