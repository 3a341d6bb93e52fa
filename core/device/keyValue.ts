import storage from "@react-native-async-storage/async-storage";

/** The phone's plain storage, for small settings. Every operation may fail. */
export const keyValue = {
  read: (key: string): Promise<string | null> => storage.getItem(key),
  write: (key: string, value: string): Promise<void> => storage.setItem(key, value),
  remove: (key: string): Promise<void> => storage.removeItem(key),
};
