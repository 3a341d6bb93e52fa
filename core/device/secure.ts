import {
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
  WHEN_UNLOCKED_THIS_DEVICE_ONLY,
} from "expo-secure-store";

const options = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY };

/** The phone's encrypted storage, for secrets. Every operation may fail. */
export const secure = {
  read: (key: string): Promise<string | null> => getItemAsync(key, options),
  write: (key: string, value: string): Promise<void> => setItemAsync(key, value, options),
  remove: (key: string): Promise<void> => deleteItemAsync(key, options),
};
