import { modelName } from "expo-device";
import { Platform } from "react-native";

/** The Android API level and the model's name, as the server's device list shows them. */
export const phone = { system: String(Platform.Version), model: modelName };

/** Unless a request forbids it, the phone keeps the answer on its disk, where it outlives the session. */
export const ownHeaders = (userAgent: string): Record<string, string> => ({
  "User-Agent": userAgent,
  "Cache-Control": "no-store",
});
